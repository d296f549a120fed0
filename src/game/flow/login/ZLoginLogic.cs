namespace Orvane;

/// <summary>Lets the player in, and lets him choose when there are two saves of his.</summary>
public sealed class ZLoginLogic : ZLogicBase
{
    protected override void registerEvents()
    {
        GetEventComp().Listen<StartLogin>(_ =>
        {
            GetEventComp().Send(LoadLocalUserData.Create());
            ZUserDataLogic.TellOfLoss(() => GetEventComp().Send(GameStart.Create()));
        });
        GetEventComp().Listen<UserProfilesMergeConflict>(static e =>
            ((ZUserDataSelectDialog)ZUIManager.Instance.PushDialog("Main_User_Data_Select_Dialog")).Init(e.localData, e.serverData, e.callback));
    }
}
