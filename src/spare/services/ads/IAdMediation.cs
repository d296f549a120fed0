namespace Orvane;

/// <summary>What the game needs of a service that finds ads among many networks.</summary>
public interface IAdMediation
{
    void SetLogDebug(bool on);
    void Init(string appId, string appKey);

    IAdMediationClient<IRewardedVideoCallbacks> RewardedVideos { get; }
    IAdMediationClient<IInterstitialCallbacks> Interstitials { get; }
}

/// <summary>Its part for one kind of ad.</summary>
public interface IAdMediationClient<TCallbacks>
{
    /// <summary>False for a simulated one.</summary>
    bool NeedsNetwork { get; }

    void SetListener(TCallbacks listener);
    void Load(string placement, Dictionary<string, string> settings);
    bool IsReady(string placement);
    void Show(string placement);
}

/// <summary>What the service says of videos, on its own threads.</summary>
public interface IRewardedVideoCallbacks
{
    void OnLoaded(string placement);
    void OnLoadFailed(string placement, string code, string message);
    void OnPlayStart(string placement, string info);
    void OnPlayEnd(string placement, string info);
    void OnPlayFailed(string placement, string code, string message);
    void OnClosed(string placement, bool isRewarded, string info);
    void OnClicked(string placement, string info);
    void OnReward(string placement, string info);
}

/// <summary>What it says of ads between two levels. Some of them are videos too.</summary>
public interface IInterstitialCallbacks
{
    void OnLoaded(string placement);
    void OnLoadFailed(string placement, string code, string message);
    void OnShown(string placement, string info);
    void OnShowFailed(string placement);
    void OnClosed(string placement, string info);
    void OnClicked(string placement, string info);
    void OnVideoStart(string placement, string info);
    void OnVideoEnd(string placement, string info);
    void OnVideoFailed(string placement, string code, string message);
}
