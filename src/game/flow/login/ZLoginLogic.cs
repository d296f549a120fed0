namespace Orvane;

/// <summary>Lets the player in.</summary>
public sealed class ZLoginLogic : ZLogicBase
{
    protected override void registerEvents() => GetEventComp().Listen<StartLogin>(_ =>
    {
        GetEventComp().Send(LoadLocalUserData.Create());
        ZUserDataLogic.TellOfLoss(() => GetEventComp().Send(GameStart.Create()));
    });
}
