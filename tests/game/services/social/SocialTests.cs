using ZSocial;

namespace Orvane.Game.Tests;

/// <summary>Binding a game to an account, on a platform made for the purpose; and what is answered where there is none.</summary>
public sealed class SocialTests : IDisposable
{
    private readonly GameRun _game = GameRun.Empty();
    private readonly Platform _platform = new();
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
        ZSocialManager.Instance.Init([_platform]);
        SignIn();
        Assert.True(ZSocialManager.Instance.IsBinding);
        _platform.Answer(ActionResult.Success);
        Assert.Equal(["signed in"], _heard);
        Assert.Null(Record.AppleId);

        var gems = Record.GetGems();
        Confirm(true);
        Assert.Equal(("42", "Wilhelmina v...", true, false), (Record.AppleId, Record.AppleName, Record.HasBoundSocial(SocialPlatformType.Apple), ZSocialManager.Instance.IsBinding));
        Assert.Equal(gems + ZGameRuntime.TableGameConfig.FbGemReward, Record.GetGems());
        Assert.NotNull(ZUIManager.Instance.FindDialogByName("Common_Reward_Full_Screen_Dialog"));
        Confirm(true);
        Assert.Equal(gems + ZGameRuntime.TableGameConfig.FbGemReward, Record.GetGems());

        ZEventManager.Instance.Send(SocialLogout.Create(SocialPlatformType.Apple));
        Assert.Equal(("", "", false), (Record.AppleId, Record.AppleName, _platform.SignedIn));
    }

    [Fact]
    public void An_answer_that_comes_too_late_signs_out_again()
    {
        ZSocialManager.Instance.Init([_platform]);
        SignIn();
        SignIn(); // one at a time
        _game.Wait(31);
        Assert.Single(_heard);
        Assert.False(ZSocialManager.Instance.IsBinding);
        _platform.Answer(ActionResult.Success);
        Assert.False(_platform.SignedIn);
        Assert.Single(_heard);
    }

    [Fact]
    public void A_returning_player_is_signed_in_without_a_question()
    {
        ZSocialManager.Instance.Init([_platform]);
        SocialPlatformType? found = null;
        Retrieve();
        Assert.Equal(SocialPlatformType.None, found);

        KeyValueStore.Set("Applesocial.id", "42");
        Retrieve();
        _platform.Answer(ActionResult.Success);
        Assert.Equal((SocialPlatformType.Apple, "42"), (found, Record.AppleId));

        void Retrieve()
        {
            ZEventManager.Instance.Send(SocialRetrieveLogin.Create(type => found = type));
            _game.Host.Play(0.2f);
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
            Assert.Equal(day == 0, Record.adData.freeAdEndTime > ZNewTimeUtils.GetServerTime() + 86000);
            _game.Host.Sleep(86400);
        }
    }

    [Fact]
    public void Without_a_platform_everybody_is_answered_at_once()
    {
        SignIn();
        ZEventManager.Instance.Send(SocialRetrieveLogin.Create(type => _heard.Add("retrieved " + type)));
        ZEventManager.Instance.Send(SocialSendMessage.Create("", "", [], sent => _heard.Add("sent " + sent.Count)));
        ZEventManager.Instance.Send(RequestIdfa.Create(answer => _heard.Add("tracking " + answer)));
        ZEventManager.Instance.Send(GotoAppSetting.Create(answer => _heard.Add("settings " + answer)));
        Tracking.ShowRvIdfaDialog(ZPlatformUtils.Instance.GetIosIDFAState(), null, answer => _heard.Add("video " + answer));
        _game.Host.Play(0.5f);
        Assert.Equal(["Not available here", "sent 0", "tracking False", "settings False", "video True", "retrieved None"], _heard);
    }

    [Theory]
    [InlineData("Anna", "Anna")]
    [InlineData("12345678901234", "12345678901234")]
    [InlineData("123456789012345", "123456789012...")]
    [InlineData("12345678901🦉2345", "12345678901...")]
    public void A_long_name_is_cut_between_letters(string name, string shown) => Assert.Equal(shown, new UserInfo { name = name }.name);

    private static ZUserData Record => ZGameRuntime.UserData;
    private static ZIosIdfaLogic Tracking => Scene.Find("logic")!.Get<ZIosIdfaLogic>()!;

    private static void SignIn() => ZEventManager.Instance.Send(SocialManualLogin.Create(SocialPlatformType.Apple));
    private static void Confirm(bool use) => ZEventManager.Instance.Send(SocialConfirmLogIn.Create(use, true, SocialPlatformType.Apple));

    private sealed class Platform : ISocialPlatform
    {
        private Action<ActionResult>? _asked;

        public bool SignedIn { get; private set; }
        public SocialPlatformType platformType => SocialPlatformType.Apple;
        public bool IsSupport => true;
        public bool IsInitialized { get; private set; }

        public void Init() => IsInitialized = true;
        public bool IsLoggedIn() => SignedIn;
        public void LogIn(Action<ActionResult> callback) => _asked = callback;
        public void LogOut() => SignedIn = false;
        public void FetchUserInfo(Action<ActionResult, UserInfo?> callback) => callback(ActionResult.Success, new UserInfo { id = "42", name = "Wilhelmina von Moos" });
        public string GetAuthToken() => "";

        public void Answer(ActionResult result)
        {
            SignedIn = result == ActionResult.Success;
            _asked!(result);
        }
    }
}
