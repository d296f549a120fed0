/*
 * Checks that a request for an ad gets exactly one answer, whichever way the ad ends. Requests go
 * out as events with _answers.Add as callback, ZAdLogic handles them, and the tests then play time
 * and tap the buttons of the simulated ad. Comparing the whole list catches a missing answer as
 * well as a second one.
 */
namespace Orvane.Game.Tests;

/// <summary>Rewarded videos from the request to the answer, which must always come, once.</summary>
public sealed class AdTests : IDisposable
{
    private readonly GameRun _game = new("");
    private readonly List<bool> _answers = [];

    public AdTests()
    {
        ZMainThreadRunner.Init();
        ZStage.Show("UI/Common/GreenButton");
        ZGameRuntime.UserData = new ZUserData();
        var logic = new SceneObject("logic");
        logic.Add<ZUserDataLogic>();
        logic.Add<ZAdLogic>();
        ZGameRuntime.UserData.SetLevel(35);
        _game.Host.Play(3);
    }

    public void Dispose() => _game.Dispose();

    private void Ask(string slot = "add_step") => ZEventManager.Instance.Send(ShowRewardVideoAd.Create(slot, false, false, _answers.Add));

    [Fact]
    public void A_video_that_is_watched_pays_once()
    {
        Ask();
        _game.Host.Play(6);
        _game.Host.Tap("reward");
        _game.Host.Play(3);
        Assert.Equal([true], _answers);
        Assert.Null(ZUIManager.Instance.FindDialogByName("Editor_Ad"));
    }

    /// <summary>
    /// The outcome depends on slot and time: after 40 seconds closing still pays for add_step but
    /// not for energy, and after 1 second for neither.
    /// </summary>
    [Theory]
    [InlineData("add_step", 1, false)]
    [InlineData("energy", 1, false)]
    [InlineData("add_step", 40, true)] // so long a video is paid, though no reward was told
    [InlineData("energy", 40, false)]
    public void A_video_that_is_closed_answers_too(string slot, float seconds, bool paid)
    {
        Ask(slot);
        _game.Wait(seconds);
        _game.Host.Tap("close");
        _game.Host.Play(2);
        Assert.Equal([paid], _answers);
    }

    [Fact]
    public void Who_comes_back_late_from_a_video_is_paid_too()
    {
        Ask();
        // A time limit that answered false during these 400 seconds would show up as an extra
        // entry before the true.
        _game.Wait(400);
        _game.Host.Tap("reward");
        _game.Host.Play(2);
        Assert.Equal([true], _answers);
    }

    [Fact]
    public void While_a_video_plays_the_next_is_refused()
    {
        Ask();
        _game.Wait(12);
        Ask();
        // The refusal comes within the call itself, and the first video stays open and can still
        // pay.
        Assert.Equal([false], _answers);
        _game.Host.Tap("reward");
        _game.Host.Play(2);
        Assert.Equal([false, true], _answers);
    }

    [Fact]
    public void A_cleared_screen_answers_and_the_settings_keep_their_sound()
    {
        Ask();
        _game.Host.Play(1);
        ZUIManager.Instance.ClearDialogs();
        _game.Host.Play(3);
        Assert.Equal([false], _answers);
        Assert.Equal(0, KeyValueStore.GetInt("settings.music"));
        // GetInt gives 0 for a missing key too, so this second check is what shows that no value
        // was left behind.
        Assert.False(KeyValueStore.Has("settings.music"));
    }

    [Fact]
    public void Between_levels_ads_come_where_there_are_some_and_not_too_often()
    {
        // No source of interstitials is set yet, so the answer is an immediate false.
        ShowBetween();
        AdManager.Instance.UseInterstitials(new DesktopAds(AdType.INTERSTITIAL));
        ShowBetween();
        Assert.Equal([false], _answers);
        _game.Host.Play(1);
        Assert.False(Scene.Find("Editor_Ad")!.Node.Find("reward")!.Object.Active);
        _game.Host.Tap("close");
        Assert.Equal([false, true], _answers);

        // An ask 100 seconds after the last ad is refused, and one after another 100 is accepted.
        // The refused ask therefore does not restart the waiting time, or the later one would fail
        // as well.
        _game.Wait(100);
        ShowBetween();
        Assert.Equal([false, true, false], _answers);
        _game.Wait(100);
        ShowBetween();
        // Nobody taps here: the ad ends by itself within its longest time and still answers true.
        _game.Wait(ZAdLogic.INTERSTITIAL_MAX_TIME);
        Assert.Equal([false, true, false, true], _answers);
    }

    private void ShowBetween() => ZEventManager.Instance.Send(ShowInterstitialAd.Create(ZAdLogic.INTERSTITIAL_SLOT_LEVEL_SUCCESS, _answers.Add));
}
