/*
 * Runs AdManager against a mediation service played by the test and notes which events the game
 * hears. The service's words are spoken on another thread, and reach the listeners only when the
 * main thread takes its next step. The constructor starts the main thread runner, sets the
 * listeners, hands over the service and then starts both kinds of ads, which asks for the first
 * load of each. The tests then speak for the service, step the game and compare the notes and the
 * load counts.
 */
namespace Orvane.Spare.Tests;

/// <summary>Ads from a mediation service that the test plays: what it says on its own threads, and what the game hears of it.</summary>
public sealed class AdMediationTests : IDisposable
{
    private readonly GameRun _game = GameRun.Empty();
    private readonly Mediation _service = new();
    private readonly List<string> _heard = [];

    public AdMediationTests()
    {
        // Started first, so that it is there before the service can say anything from its own
        // thread.
        ZMainThreadRunner.Init();
        var events = ZEventManager.Instance;
        events.Listen<RewardVideoLoaded>(_ => _heard.Add("loaded"));
        events.Listen<OpenRewardVideoAdSuccess>(_ => _heard.Add("open"));
        events.Listen<OpenRewardVideoAdFailed>(_ => _heard.Add("not open"));
        events.Listen<UserEarnedReward>(_ => _heard.Add("reward"));
        events.Listen<CloseRewardVideoAd>(_ => _heard.Add("closed"));
        events.Listen<OpenInterstitialAdSuccess>(_ => _heard.Add("open"));
        events.Listen<OpenInterstitialAdFailed>(_ => _heard.Add("not open"));
        events.Listen<CloseInterstitialAd>(_ => _heard.Add("closed"));
        events.Listen<ClickAd>(e => _heard.Add("clicked " + e.type));
        AdManager.Instance.Init();
        AdManager.Instance.Use(_service, "app", "key");
        AdManager.Instance.InitRewardVideo();
        AdManager.Instance.InitInterstitialAd();
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_video_is_heard_in_its_order_and_the_next_one_loaded()
    {
        var videos = _service.Videos;
        // Nothing is loaded yet, so the request is refused and doesn't reach the service: the
        // count of shows at the end is 1.
        Assert.False(AdManager.Instance.ShowRewardVideoAd());
        videos.Say(says => says.OnLoaded("place"));
        Assert.True(AdManager.Instance.ShowRewardVideoAd());
        videos.Say(says =>
        {
            says.OnPlayStart("place", "");
            says.OnClicked("place", "");
            says.OnPlayEnd("place", "");
            says.OnClosed("place", true, "");
            // Some networks pay after the close.
            says.OnReward("place", "");
        });
        // The service has finished speaking, but the game hears nothing before its next step.
        Assert.Empty(_heard);
        _game.Host.Step();
        // The end of playing has no event of its own, and a reward that comes after the close is
        // still passed on.
        Assert.Equal(["loaded", "open", "clicked REWARDVIDEO", "closed", "reward"], _heard);
        // One load came from the start and one followed this video.
        Assert.Equal(("app key", 2, 1), (_service.Account, videos.Loads, videos.Shows));
    }

    [Fact]
    public void An_ad_that_fails_on_the_screen_is_told_and_another_one_loaded()
    {
        var pauses = _service.Pauses;
        pauses.Say(says => says.OnLoaded("place"));
        _game.Host.Step();
        Assert.True(AdManager.Instance.ShowInterstitialAd());
        // Fails after it was shown, so the game hears "not open" and a new load is asked for.
        pauses.Say(says => says.OnVideoFailed("place", "7", "torn"));
        _game.Host.Step();
        pauses.Say(says =>
        {
            says.OnLoaded("place");
            says.OnShown("place", "");
            says.OnVideoStart("place", "");
            says.OnVideoEnd("place", "");
            says.OnClosed("place", "");
        });
        _game.Host.Step();
        // OnShown and OnVideoStart both tell of the same opening, yet the game hears "open" once.
        Assert.Equal(["not open", "open", "closed"], _heard);
        // One load at the start, one after the failure and one after the close.
        Assert.Equal(3, pauses.Loads);
    }

    [Fact]
    public void What_could_not_be_loaded_is_asked_for_again_a_minute_later()
    {
        _service.Videos.Say(says => says.OnLoadFailed("place", "3", "nothing there"));
        // After 58 s there is still only the first load, and after 63 s the second, so the wait
        // lies between the two.
        _game.Wait(58);
        Assert.Equal(1, _service.Videos.Loads);
        _game.Wait(5);
        Assert.Equal(2, _service.Videos.Loads);
    }

    /// <summary>
    /// Keeps one client for each kind of ad, so that their loads and shows are counted apart, and
    /// joins id and key into one text for checking.
    /// </summary>
    private sealed class Mediation : IAdMediation
    {
        public Client<IRewardedVideoCallbacks> Videos { get; } = new();
        public Client<IInterstitialCallbacks> Pauses { get; } = new();
        public string Account { get; private set; } = "";

        public IAdMediationClient<IRewardedVideoCallbacks> RewardedVideos => Videos;
        public IAdMediationClient<IInterstitialCallbacks> Interstitials => Pauses;

        public void SetLogDebug(bool on) { }
        public void Init(string appId, string appKey) => Account = appId + " " + appKey;
    }

    /// <summary>
    /// Only counts loads and shows and never answers by itself. Whatever should follow a load or a
    /// show has to be spoken by the test through Say.
    /// </summary>
    private sealed class Client<TCallbacks> : IAdMediationClient<TCallbacks>
    {
        private TCallbacks _listener = default!;
        private bool _isReady;

        public int Loads { get; private set; }
        public int Shows { get; private set; }
        public bool NeedsNetwork => false;

        public void SetListener(TCallbacks listener) => _listener = listener;
        public void Load(string placement, Dictionary<string, string> settings) => Loads++;
        public bool IsReady(string placement) => _isReady;
        public void Show(string placement) => Shows++;

        /// <summary>As the service does it, on another thread.</summary>
        public void Say(Action<TCallbacks> words)
        {
            var thread = new Thread(() => words(_listener));
            thread.Start();
            // Waits until the other thread has said everything, so a test can check right after
            // Say without a race.
            thread.Join();
            // Set after any words, even those of a failed load, and never taken back. Tests that
            // need an ad that isn't ready must ask before the first Say.
            _isReady = true;
        }
    }
}
