namespace Orvane;

/// <summary>Notes at each start of a level whether the machine is online.</summary>
public sealed class ZNetCheckLogic : ZLogicBase
{
    protected override void registerEvents() =>
        GetEventComp().Listen<EraseStartGame>(_ => ZGameRuntime.IsInternetConnection = Machine.Online);
}
