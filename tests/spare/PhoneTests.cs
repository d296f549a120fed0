/*
 * Asks the platform for what only phones can do and collects the resulting events and callbacks in
 * _heard as short texts, whose order counts. On a desktop the answers come within the call. With
 * SimulatedPhone as NativeUtils, they are prepared on its Answers task and delivered by the next
 * step of the host. A test with the phone therefore sets NativeUtils first, asks, waits for
 * Answers and then steps.
 */
using SDKManagerEvents;
using static Orvane.ZPlatformUtils;

namespace Orvane.Spare.Tests;

/// <summary>What only phones can do: what a desktop answers, and how the answers of a simulated phone reach the game.</summary>
public sealed class PhoneTests : IDisposable
{
    private readonly GameRun _game = GameRun.Empty();
    private readonly SimulatedPhone _phone = new();
    private readonly List<string> _heard = [];

    public PhoneTests()
    {
        ZMainThreadRunner.Init();
        var events = ZEventManager.Instance;
        events.Listen<SDKManagerCB>(e => _heard.Add($"{e.cbType} {e.cbStr}"));
        events.Listen<FailedToShareFbm>(e => _heard.Add("messenger " + e.errorMessage));
        events.Listen<SucceedInSharingFbm>(_ => _heard.Add("messenger"));
        events.Listen<CancelShareFbm>(_ => _heard.Add("no messenger"));
        events.Listen<SucceedInGrantingPermissionToGallery>(_ => _heard.Add("gallery"));
        events.Listen<FailedToGrantPermissionToGallery>(_ => _heard.Add("no gallery"));
        events.Listen<SaveImageToGalleryDone>(e => _heard.Add("picture " + e.successful));
        events.Listen<SaveVideoToGalleryDone>(e => _heard.Add("video " + e.successful));
        // On the phone the third callback is heard before the decision, whichever way that goes.
        // On a desktop only the second is called.
        ZSDKManager.Instance.SetGdprCallbacks(() => _heard.Add("consent"), () => _heard.Add("no consent"), () => _heard.Add("reads"));
    }

    public void Dispose()
    {
        // What is still to come must not reach the next test.
        _phone.Answers.Wait();
        _game.Dispose();
    }

    [Fact]
    public void On_a_desktop_whoever_asks_is_answered_at_once()
    {
        AskAll();
        Assert.Equal(["KavoSDK_NativeShareDone not available", "messenger not available", "no consent", "no gallery", "picture False", "video False",
            "KavoSDK_RequestIosNotificationAuthorization authorized", "tracking UnderIOS14", "tracking UnderIOS14"], _heard);
    }

    /// <summary>
    /// Agreeing or not changes what is answered, not the order, which is that of AskAll. The video
    /// stays False even for a player who agrees, as AskAll gives "none" for its path.
    /// </summary>
    [Theory]
    [InlineData(true, "KavoSDK_NativeShareDone success", "messenger", "reads", "consent", "gallery", "picture True", "video False",
        "KavoSDK_RequestIosNotificationAuthorization authorized", "tracking Authorized", "tracking Authorized")]
    [InlineData(false, "KavoSDK_NativeShareDone cancel", "no messenger", "reads", "no consent", "no gallery", "picture False", "video False",
        "KavoSDK_RequestIosNotificationAuthorization denied", "tracking Denied", "tracking Denied")]
    public void A_phone_answers_each_question_once_in_its_turn_and_on_the_main_thread(bool agrees, params string[] answers)
    {
        ZSDKManager.Instance.NativeUtils = _phone;
        _phone.Agrees = agrees;
        AskAll();
        _phone.Answers.Wait();
        // The phone has finished, yet nothing is heard: its answers are held back until the main
        // thread takes its next step. That single step then delivers them all.
        Assert.Empty(_heard);
        _game.Host.Step();
        Assert.Equal(answers, _heard);
        Assert.Equal(agrees, ZSDKManager.Instance.SysNotificationSwitch);
        var tracking = agrees ? IOSIDFAState.Authorized : IOSIDFAState.Denied;
        Assert.Equal((tracking, true), (ZPlatformUtils.Instance.GetIosIDFAState(), ZPlatformUtils.Instance.IsInstallPackage("another game")));
        Assert.Empty(_game.Errors);
    }

    [Fact]
    public void What_the_player_permits_in_the_systems_settings_counts_once_he_is_back()
    {
        ZSDKManager.Instance.NativeUtils = _phone;
        new SceneObject("logic").Add<ZIosIdfaLogic>();
        // The callback must wait until the player returns from the settings. Leaving the game
        // alone, the pause below, does not call it.
        ZEventManager.Instance.Send(GotoAppSetting.Create(allowed => _heard.Add("tracking " + allowed)));
        _game.Host.Pause(true);
        Assert.Empty(_heard);
        // The second return shows that the callback is used up: _heard still holds one entry after
        // it.
        for (var returns = 0; returns < 2; returns++)
        {
            _game.Host.Pause(false);
            _phone.Answers.Wait();
            _game.Host.Step();
            Assert.Equal(["tracking True"], _heard);
            _game.Host.Pause(true);
        }
    }

    /// <summary>
    /// "3" is a known state. "17" is a number without one and "yes" is no number at all; both end
    /// as UnderIOS14, never as a permission.
    /// </summary>
    [Theory]
    [InlineData("3", IOSIDFAState.Denied)]
    [InlineData("17", IOSIDFAState.UnderIOS14)]
    [InlineData("yes", IOSIDFAState.UnderIOS14)]
    public void An_answer_that_nobody_understands_permits_nothing(string answer, IOSIDFAState state)
    {
        ZSDKManager.Instance.NativeUtils = _phone;
        ZSDKManager.Instance.RequestIosIDFA(heard => _heard.Add(heard.ToString()));
        // Hands the answer in by name and text, past the simulated phone. The host takes no step
        // in this test, so the phone's own answer is not delivered and cannot mix with this one.
        ZSDKManager.SendMessage("RequestIDFADone", answer);
        // A name that nobody handles logs the one expected error. The answers above log none, even
        // those that cannot be understood.
        ZSDKManager.SendMessage("KavoSDK_Unheard");
        Assert.Equal([state.ToString()], _heard);
        Assert.Single(_game.Errors);
    }

    /// <summary>
    /// The order of these calls is the order of the expected lists in both tests that use it, so a
    /// call added or moved here changes them as well.
    /// </summary>
    private void AskAll()
    {
        var platform = ZPlatformUtils.Instance;
        platform.NativeShare("", "", "", "");
        platform.ShareToFbMessenger("", "", "", "");
        platform.ShowSystemGdpr("", "", "", "", "", "");
        platform.RequestGalleryPermission();
        platform.SaveToGallery(Path.Combine(GameRun.Content, "GLOSSARY.md"), isImage: true);
        platform.SaveToGallery("none", isImage: false);
        platform.RequestNotificationAuthorization();
        // Two who ask before the player has answered.
        platform.RequestIosIDFA(state => _heard.Add("tracking " + state));
        // Both callbacks have to be kept while the question is open; with room for only one, the
        // expected lists could not end with two tracking lines.
        platform.RequestIosIDFA(state => _heard.Add("tracking " + state));
    }
}
