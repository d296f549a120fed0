/*
 * Holds one unit for rewarded videos and one for interstitials, and the service that each is
 * given. Init creates the units, then InitRewardVideo and InitInterstitialAd hand them their
 * services; until then showing answers false. A service can be exchanged before or after that.
 */
namespace Orvane;

/// <summary>The ads that this machine has to offer.</summary>
public sealed class AdManager : Singleton<AdManager>
{
    private ZRewardAd? _rewardAd;
    private ZInterstitialAd? _interstitialAd;
    private IAdService _videos = new DesktopAds(AdType.REWARDVIDEO);
    private IAdService _interstitials = new NoInterstitials();

    public void Init()
    {
        Log.Info("InitAd");
        _rewardAd = CreateComponent<ZRewardAd>();
        _interstitialAd = CreateComponent<ZInterstitialAd>();
    }

    /// <summary>
    /// Without a prior Init there is no unit, and the call does nothing.
    /// </summary>
    public void InitRewardVideo() => _rewardAd?.Init(_videos);
    public void InitInterstitialAd() => _interstitialAd?.Init(_interstitials);

    /// <summary>Videos come from here from now on.</summary>
    public void UseVideos(IAdService videos)
    {
        _videos = videos;
        // A unit not yet started needs nothing now: InitRewardVideo will pass it the stored
        // service. One already started is initialised again with the new one.
        if (_rewardAd is { State: not AdState.NOT_INITED })
            InitRewardVideo();
    }

    /// <summary>The same for ads between two levels.</summary>
    public void UseInterstitials(IAdService interstitials)
    {
        _interstitials = interstitials;
        if (_interstitialAd is { State: not AdState.NOT_INITED })
            InitInterstitialAd();
    }

    /// <summary>
    /// IsVideoReady is false for a missing unit, which is what allows the "!" after it.
    /// </summary>
    public bool ShowRewardVideoAd() => IsVideoReady() && _rewardAd!.ShowAd();
    public bool ShowInterstitialAd() => _interstitialAd is { State: not AdState.NOT_INITED } unit && unit.ShowAd();
    public bool IsVideoReady() => _rewardAd is { State: not AdState.NOT_INITED } unit && unit.IsAdReady();

    /// <summary>False where no ad ever comes between two levels.</summary>
    public bool HasInterstitials => _interstitials is not NoInterstitials;

    public bool IsVideoOnScreen() => _rewardAd is { State: not AdState.NOT_INITED, IsOnScreen: true };

    private T CreateComponent<T>() where T : Component, new() => new SceneObject(typeof(T).Name, Object).Add<T>();
}
