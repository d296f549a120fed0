namespace Orvane;

/// <summary>Asks for the permission to track. No system that the game runs on knows one, so the answer is no.</summary>
public sealed class ZIosIdfaLogic : ZLogicBase
{
    /// <summary>What the permission is asked for.</summary>
    public enum RequestIdfaType
    {
        Interstitial = 0,
        RewardVideo = 1,
    }

    protected override void registerEvents()
    {
        GetEventComp().Listen<RequestIdfa>(static e => e.callback(false));
        GetEventComp().Listen<GotoAppSetting>(static e => e.callback(false));
    }
}
