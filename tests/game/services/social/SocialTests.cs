/*
 * Checks signing in with a simulated Apple account, the friends list that comes with it, the
 * questions about tracking, and the answers where no platform exists. Requests are sent as events
 * to the logics on the "logic" object, and _heard collects sign-ins and tips in order. A binding
 * takes two steps: SignIn gets the account, and Confirm writes it to the player's save. The
 * account has to be installed before the first sign-in, and a test that leaves this out shows the
 * desktop's behaviour.
 */
using ZSocial;

namespace Orvane.Game.Tests;

/// <summary>Binding a game to an account, a simulated one; and what is answered where there is none.</summary>
public sealed class SocialTests : IDisposable
{
    private readonly GameRun _game = GameRun.Empty();
    private readonly SimulatedAccount _account = new();
    private readonly List<string> _heard = [];

    public SocialTests()
    {
        ZMainThreadRunner.Init();
        ZStage.Show("Dialogs/Common_Prompt_Layer");
        ZGameRuntime.UserData = new ZUserData();
        ZGameRuntime.UserData.SetUserId("me");
        ZGameRuntime.HasLoggedIn = true;
        var logic = new SceneObject("logic");
        logic.Add<ZUserDataLogic>();
        logic.Add<ZSocialLogic>();
        logic.Add<ZIosIdfaLogic>();
        ZEventManager.Instance.Listen<SocialLoggedIn>(e => _heard.Add("signed in"));
        ZEventManager.Instance.Listen<PromptShowTip>(e => _heard.Add(e.text));
    }

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Who_signs_in_and_confirms_is_paid_once_and_leaves_nothing_behind_when_he_signs_out()
    {
        _account.Install();
        SignIn();
        Assert.True(ZSocialManager.Instance.IsBinding);
        _game.Wait(2);
        Assert.Equal(["signed in"], _heard);
        // Signing in alone must not touch the save; the id appears there after the confirmation.
        Assert.Null(Record.AppleId);

        // Read before confirming, so that both later checks measure against the same amount: the
        // first confirmation adds the reward, the second adds nothing.
        var gems = Record.GetGems();
        Confirm(true);
        Assert.Equal(("42", "Wilhelmina v...", true, false), (Record.AppleId, Record.AppleName, Record.HasBoundSocial(SocialPlatformType.Apple), ZSocialManager.Instance.IsBinding));
        Assert.Equal(gems + ZGameRuntime.TableGameConfig.FbGemReward, Record.GetGems());
        Assert.NotNull(ZUIManager.Instance.FindDialogByName("Common_Reward_Full_Screen_Dialog"));
        Confirm(true);
        Assert.Equal(gems + ZGameRuntime.TableGameConfig.FbGemReward, Record.GetGems());

        // Withdrawing the permission has to clear the save, the platform and the stored key
        // together, or a later start could sign in again with what remains.
        _account.Revoked!("the player has changed his mind");
        Assert.Equal(("", "", false, ""), (Record.AppleId, Record.AppleName, Apple.IsLoggedIn(), KeyValueStore.GetString(ZSocialApple.AppleUserIdKey)));
    }

    [Fact]
    public void An_answer_that_comes_too_late_signs_out_again()
    {
        _account.Delay = 35;
        _account.Install();
        SignIn();
        SignIn(); // one at a time
        // The account needs 35 seconds, and after 31 the game has already given up with one
        // message. The answer that arrives during the next 10 is turned into a sign-out and is not
        // reported.
        _game.Wait(31);
        Assert.Single(_heard);
        Assert.False(ZSocialManager.Instance.IsBinding);
        _game.Wait(10);
        // A single form shows that the second SignIn was ignored while the first was running.
        Assert.Equal(["form"], _account.Asked);
        Assert.False(Apple.IsLoggedIn());
        Assert.Single(_heard);
    }

    /// <summary>
    /// With a valid state the platform is asked for that state and nothing more. A revoked one
    /// leads on to the quick sign-in and finally to the form, and in both cases the id and name in
    /// the save stay.
    /// </summary>
    [Theory]
    [InlineData(AppleCredentialState.Authorized, "state")]
    [InlineData(AppleCredentialState.Revoked, "state quick form")]
    public void A_returning_player_is_signed_in_and_sees_a_form_only_if_he_must(AppleCredentialState state, string asked)
    {
        _account.Install();
        // Nobody has signed in yet, so the answer is None, which is different from no answer at
        // all.
        Assert.Equal(SocialPlatformType.None, Retrieve());

        SignIn();
        _game.Wait(8);
        Confirm(true);
        // The next run.
        ZSocialManager.Instance.Init([SocialPlatformType.Apple]);
        Assert.False(Apple.IsLoggedIn());
        _account.State = state;
        _account.Asked.Clear();
        Assert.Equal(SocialPlatformType.Apple, Retrieve());
        Assert.Equal(asked, string.Join(" ", _account.Asked));
        Assert.Equal(("42", "Wilhelmina v..."), (Record.AppleId, Record.AppleName));

        SocialPlatformType? Retrieve()
        {
            // Stays null if the callback is not called within the 4 seconds, so a missing answer
            // cannot pass for None.
            SocialPlatformType? found = null;
            ZEventManager.Instance.Send(SocialRetrieveLogin.Create(type => found = type));
            _game.Wait(4);
            return found;
        }
    }

    [Fact]
    public void Friends_who_play_too_are_found_after_a_sign_in_and_kept_until_the_sign_out()
    {
        List<(string, string, string, int)> friends = [];
        ZEventManager.Instance.Listen<SocialProps.Friends>(e => friends = [.. e.list.Select(static friend => (friend.id, friend.name, friend.gameUserName, friend.level))]);
        _account.Install();
        SignIn();
        _game.Wait(8);
        Assert.Equal([("7", "Bartholomew ...", "Bart", 61)], friends);
        BeginNextRun();
        Assert.Equal("Bart", Assert.Single(friends).Item3);
        ZEventManager.Instance.Send(SocialLogout.Create(SocialPlatformType.Apple));
        Assert.Empty(friends);
        BeginNextRun();
        Assert.Empty(friends);

        void BeginNextRun()
        {
            // Emptied first, so that friends seen afterwards can only come from what the new logic
            // has loaded.
            friends = [];
            Scene.Find("logic")!.Destroy();
            // This step lets the old logic go before the new one is added; the step at the end
            // gives the new one time to start and send its list.
            _game.Host.Step();
            new SceneObject("logic").Add<ZSocialLogic>();
            _game.Host.Step();
        }
    }

    [Theory]
    [InlineData("""{"friends":[{"id":"1","name":"Anna","level":7},{"id":"2","cheaterCount":2},{"id":"3"}]}""", "1 Anna 7, 3  -1")]
    [InlineData("""{"friends":null}""", "")]
    [InlineData("""{"friends":[{"id":""", "")]
    [InlineData("[]", "")]
    [InlineData("", "")]
    public void Stored_friends_are_read_without_cheats_and_a_broken_list_is_an_empty_one(string stored, string expected)
    {
        // Friend 2 is left out for its cheaterCount. Friend 3 has neither name nor level and is
        // read with an empty name and level -1, hence the two spaces in the expected text. Broken,
        // empty or unexpected JSON must give an empty list and not an exception.
        KeyValueStore.Set(ZGameFriendsList.GetLocalStorageKey(), stored);
        var list = new ZGameFriendsList(true);
        list.Load();
        Assert.Equal(expected, string.Join(", ", list.friends.Select(static friend => $"{friend.id} {friend.name} {friend.level}")));
    }

    [Theory]
    [InlineData(ZPlatformUtils.IOSIDFAState.NotDetermined, "Main_IDFA_Dialog")]
    [InlineData(ZPlatformUtils.IOSIDFAState.Denied, "Main_IDFA_Guid_Dialog")]
    [InlineData(ZPlatformUtils.IOSIDFAState.Restricted, null)]
    [InlineData(ZPlatformUtils.IOSIDFAState.Authorized, null)]
    public void Before_a_video_only_those_are_asked_who_can_still_permit_something(ZPlatformUtils.IOSIDFAState state, string? question)
    {
        var answers = new List<bool>();
        Tracking.ShowRvIdfaDialog(state, null, answers.Add);
        // Without a question the answer is there at once. With one it waits for the dialog, and
        // closing that must bring it, so both ways end with one answer.
        Assert.Equal((question, question is null ? 1 : 0), (ZUIManager.Instance.GetTop()?.dialogName, answers.Count));
        ZUIManager.Instance.ClearDialogs();
        Assert.Single(answers);
    }

    [Fact]
    public void Who_permits_it_has_a_day_without_ads_once()
    {
        ZPlatformUtils.Instance.debugState = ZPlatformUtils.IOSIDFAState.Authorized;
        for (var day = 0; day < 2; day++)
        {
            ((ZMainIdfaDialog)Tracking.ShowInterAdIdfaDialog(ZPlatformUtils.IOSIDFAState.NotDetermined)!).OnYes();
            // A day has 86400 seconds, so 86000 leaves a small margin. On the second round the
            // first gift has run out, and permitting again brings no new one.
            Assert.Equal(day == 0, Record.adData.freeAdEndTime > ZNewTimeUtils.GetServerTime() + 86000);
            _game.Host.Sleep(86400);
        }
    }

    [Fact]
    public void Without_a_platform_everybody_is_answered_at_once()
    {
        // A desktop can't sign in with an Apple account even if the game would like to.
        ZSocialManager.Instance.Init([SocialPlatformType.Apple]);

        SignIn();
        ZEventManager.Instance.Send(SocialRetrieveLogin.Create(type => _heard.Add("retrieved " + type)));
        ZEventManager.Instance.Send(SocialSendMessage.Create("", "", [], sent => _heard.Add("sent " + sent.Count)));
        ZEventManager.Instance.Send(RequestIdfa.Create(answer => _heard.Add("tracking " + answer)));
        ZEventManager.Instance.Send(GotoAppSetting.Create(answer => _heard.Add("settings " + answer)));
        Tracking.ShowRvIdfaDialog(ZPlatformUtils.Instance.GetIosIDFAState(), null, answer => _heard.Add("video " + answer));
        _game.Host.Play(0.5f);
        // The retrieval is requested second but answered last, after some time has passed. The
        // video may go on without a question.
        Assert.Equal(["Not available here", "sent 0", "tracking False", "settings False", "video True", "retrieved None"], _heard);
    }

    /// <summary>
    /// Up to 14 characters stay as they are, and 15 are cut to 12 and three dots. The owl takes two
    /// UTF-16 units, the 12th and 13th, so a cut after 12 would split it; the name ends after 11
    /// instead.
    /// </summary>
    [Theory]
    [InlineData("Anna", "Anna")]
    [InlineData("12345678901234", "12345678901234")]
    [InlineData("123456789012345", "123456789012...")]
    [InlineData("12345678901🦉2345", "12345678901...")]
    public void A_long_name_is_cut_between_letters(string name, string shown) => Assert.Equal(shown, new UserInfo { name = name }.name);

    private static ZUserData Record => ZGameRuntime.UserData;
    /// <summary>
    /// Null until the manager has been initialised with Apple, so tests install the account before
    /// using it.
    /// </summary>
    private static ISocialPlatform Apple => ZSocialManager.Instance.GetSocialPlatform(SocialPlatformType.Apple)!;
    private static ZIosIdfaLogic Tracking => Scene.Find("logic")!.Get<ZIosIdfaLogic>()!;

    private static void SignIn() => ZEventManager.Instance.Send(SocialManualLogin.Create(SocialPlatformType.Apple));
    private static void Confirm(bool use) => ZEventManager.Instance.Send(SocialConfirmLogIn.Create(use, true, SocialPlatformType.Apple));
}
