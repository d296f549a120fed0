namespace Orvane;

/// <summary>The ads that this machine has to offer.</summary>
public sealed class AdManager : Singleton<AdManager>
{
    private ZRewardAd? _rewardAd;
    private ZInterstitialAd? _interstitialAd;
    private readonly IAdService _interstitials = new NoInterstitials();

    public void Init()
    {
        Log.Info("InitAd");
        _rewardAd = CreateComponent<ZRewardAd>();
        _interstitialAd = CreateComponent<ZInterstitialAd>();
    }

    public void InitRewardVideo() => _rewardAd?.Init(new DesktopVideos());
    public void InitInterstitialAd() => _interstitialAd?.Init(_interstitials);

    public bool ShowRewardVideoAd() => IsVideoReady() && _rewardAd!.ShowAd();
    public bool ShowInterstitialAd() => _interstitialAd is { State: not AdState.NOT_INITED } unit && unit.ShowAd();
    public bool IsVideoReady() => _rewardAd is { State: not AdState.NOT_INITED } unit && unit.IsAdReady();

    /// <summary>False where no ad ever comes between two levels.</summary>
    public bool HasInterstitials => _interstitials is not NoInterstitials;

    public bool IsVideoOnScreen() => _rewardAd is { State: not AdState.NOT_INITED, IsOnScreen: true };

    private T CreateComponent<T>() where T : Component, new() => new SceneObject(typeof(T).Name, Object).Add<T>();
}
