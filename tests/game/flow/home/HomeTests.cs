/*
 * Runs the home screen of one shared game and checks what is open, what a tap or key leads to, and
 * what is announced. The fixture starts the game once and keeps the data of a fresh player; Enter
 * puts that data back, sets the level and sends the events of coming home. Tests therefore call
 * Enter before they look at anything, and again when a dialog has covered the screen. Taps go
 * through Tap, which turns a node's place into a point of the screen, and answers are read from
 * the dialog stack, from the collected tips or from the nodes themselves.
 */
namespace Orvane.Game.Tests;

/// <summary>The home screen of the running game: what it offers at which level, and what that does.</summary>
public sealed class HomeTests(HomeTests.Home home) : IClassFixture<HomeTests.Home>
{
    /// <summary>One game for all of these tests; each begins with a new way home.</summary>
    public sealed class Home : IDisposable
    {
        /// <summary>
        /// Taken once, before any test has changed the player; Enter loads it again, so that coins,
        /// levels and told features of one test don't reach the next.
        /// </summary>
        private readonly System.Text.Json.Nodes.JsonObject _newcomer;

        /// <summary>
        /// The property initializers have run by now, so the game exists and the list of tips is
        /// there for the listener.
        /// </summary>
        public Home()
        {
            Game.Until(() => ZGameRuntime.Instance.GetLogic<ZNetCheckLogic>() is not null);
            ZEventManager.Instance.Listen<PromptShowTip>(e => Tips.Add(e.text));
            _newcomer = ZGameRuntime.UserData.ToJson();
        }

        public GameRun Game { get; } = new("Main");
        public List<string> Tips { get; } = [];
        public ZMainHomeDialog Dialog => (ZMainHomeDialog)ZUIManager.Instance.FindDialogByName("Main_Home_Dialog")!;
        public string Top => ZUIManager.Instance.GetTop()!.dialogName;

        /// <summary>Comes home as a new player of that level, who has heard of everything unless a reason lets pop-ups open.</summary>
        public void Enter(int level, GameToHome.Reason reason = GameToHome.Reason.none)
        {
            // The load comes first because it replaces the whole state, the levels set below
            // included. A player of level 8 has finished 7.
            var user = ZGameRuntime.UserData;
            user.Load(_newcomer);
            user.SetFinishedLevel(level - 1);
            user.SetLevel(level);
            // Else the new day would begin while the player looks around.
            if (ZNewTimeUtils.isTimeValid && ZGameLogic.RefreshNormalDayChange())
                ZEventManager.Instance.Send<NormalDayRefresh>();
            // Without a reason, each feature whose level is reached counts as told, so no
            // announcement covers the home screen. With a reason they stay untold and may pop up.
            if (reason == GameToHome.Reason.none)
                foreach (var row in ZTableManager.Instance.GetNewFeature().entries)
                    if (level >= row.UnlockLevel)
                        user.AddPoppedFeature(row.Id);
            ZGameRuntime.Instance.GetLogic<ZTarImproveLogic>()!.NotifyButtonVisible();
            ZEventManager.Instance.Send<ShowOrvane>();
            ZEventManager.Instance.Send(GameToHome.Create(reason));
            // Gives the way home time to run out. Tips are cleared only after it, so a test finds
            // just those that its own taps bring.
            Game.Host.Play(1.5f);
            Tips.Clear();
        }

        public void Dispose() => Game.Dispose();
    }

    /// <summary>
    /// Node paths below the home dialog; each place has a child "lock" and a child "plate".
    /// Expected strings are joined in the order of these arrays, so a new order here breaks the
    /// inline data.
    /// </summary>
    private static readonly string[] Places = ["owl", "tent", "improve", "deep"];
    private static readonly string[] Menu = ["left/grid/bag", "right/grid/bonus", "right/grid/tasks", "right/grid/mushroom", "right/grid/recommend"];

    [Theory]
    [InlineData(2, "", "bag")]
    [InlineData(8, "tent improve", "bag")]
    [InlineData(12, "tent improve", "bag bonus tasks")]
    [InlineData(35, "owl tent improve deep", "bag bonus tasks")]
    public void Places_and_buttons_open_with_the_levels(int level, string places, string buttons)
    {
        home.Enter(level);
        // A place is open when its lock is inactive. At level 8 the locks of owl and deep are
        // still active, which leaves "tent improve".
        Assert.Equal(places, string.Join(' ', Places.Where(place => !home.Dialog.Node.Find(place + "/lock")!.Object.Active)));
        // Only the last part of a path is compared: "right/grid/bonus" gives "bonus".
        Assert.Equal(buttons, string.Join(' ', Menu.Where(path => home.Dialog.Node.Find(path)!.Object.Active).Select(path => path[(path.LastIndexOf('/') + 1)..])));
        Assert.Empty(home.Game.Errors);
    }

    [Theory]
    [InlineData(7, "tent/plate", "Tent: from level 8")]
    [InlineData(8, "tent/plate", "Main_Energy_Recovery_Dialog")]
    [InlineData(8, "deep/plate", "Deep woods: from level 32")]
    [InlineData(8, "owl/plate", "Owl's shop: from level 31")]
    [InlineData(4, "improve/plate", "Workshop: from level 5")]
    [InlineData(8, "top/energy/Energy", "Main_Buy_Energy_Dialog")]
    [InlineData(8, "bottom/play/root/button", "Game_Level_Start_Dialog")]
    public void A_tap_opens_what_it_names_or_tells_when_that_opens(int level, string path, string answer)
    {
        home.Enter(level);
        Tap(path);
        // The second tap of an impatient player.
        Tap(path);
        home.Game.Host.Play(1);
        // The ending of the answer picks the check. A dialog must lie on the stack once, right
        // above home, although it was tapped twice; a hint such as "Tent: from level 8" must come
        // once for each of the two taps.
        if (answer.EndsWith("_Dialog", StringComparison.Ordinal))
            Assert.Equal([answer, "Main_Home_Dialog"], Stack());
        else
            Assert.Equal([answer, answer], home.Tips);
        Assert.Empty(home.Game.Errors);
    }

    [Fact]
    public void The_places_of_the_clearing_do_what_their_signs_do()
    {
        home.Enter(8);
        // Hits the scenery itself instead of the plate "tent/plate", and must open the same dialog
        // as the plate does at level 8.
        home.Game.Host.Tap(new Vector2(1620, 560));
        Assert.Equal("Main_Energy_Recovery_Dialog", home.Top);
    }

    [Fact]
    public void What_calls_the_player_with_a_badge_has_something_for_him()
    {
        string[] badges = [.. Places.Select(place => place + "/plate"), .. Menu, "left/grid/chest/open"];
        home.Enter(35);
        foreach (var path in badges)
        {
            // Looks at the parents too, since a badge on a hidden button calls nobody.
            if (!home.Dialog.Node.Find(path + "/badge")!.Object.ActiveInTree)
                continue;
            Tap(path);
            home.Game.Host.Play(1);
            Assert.True(home.Top != "Main_Home_Dialog", path + " leads nowhere");
            // The opened dialog covers the other buttons, and opening it may have changed the
            // player, so each path starts from a new way home.
            home.Enter(35);
        }
    }

    [Fact]
    public void The_tent_calls_while_the_gift_of_the_day_waits()
    {
        home.Enter(8);
        // Gives the game a synchronised time. The second Enter then comes home with that time
        // known, which the first one couldn't do if no earlier test had set it.
        ZNewTimeUtils.SyncNtpTime(ZGameConfig.BuildTime + 3600);
        home.Enter(8);
        var badge = home.Dialog.Node.Find("tent/plate/badge")!.Object;
        Assert.True(badge.Active);
        ZEventManager.Instance.Send<ClaimEnergyReward>();
        // Nothing is played after the event, so the badge has to go out while the event is being
        // handled.
        Assert.False(badge.Active);
    }

    [Fact]
    public void After_the_last_level_a_sign_stands_where_the_number_was()
    {
        var last = ZTableManager.Instance.GetLevel().entries[^1].Id;
        home.Enter(last);
        // Enter leaves the last level unfinished, as it sets the finished one to one less.
        // Finishing it here and coming home again makes the button choose its sign anew.
        ZGameRuntime.UserData.SetFinishedLevel(last);
        ZEventManager.Instance.Send(GameToHome.Create(GameToHome.Reason.none));
        home.Game.Host.Play(1.5f);
        bool Shows(string name) => home.Dialog.Node.Find("bottom/play/root/button/" + name)!.Object.Active;
        Assert.Equal((true, false), (Shows("again"), Shows("level")));
    }

    [Fact]
    public void Who_unlocks_everything_for_a_look_can_go_on_playing()
    {
        home.Enter(8);
        // The event alone isn't enough for this check: the way home is sent again before the locks
        // are read.
        ZEventManager.Instance.Send<UnlockAllFeature>();
        ZEventManager.Instance.Send(GameToHome.Create(GameToHome.Reason.none));
        home.Game.Host.Play(1.5f);
        Assert.All(Places, place => Assert.False(home.Dialog.Node.Find(place + "/lock")!.Object.Active));
        Tap("bottom/play/root/button");
        // Open locks would be worth little if the level had no board, so the start dialog must
        // have loaded one.
        Assert.NotEmpty(((ZGameLevelStartDialog)ZUIManager.Instance.GetTop()!).eraseMapDatas);
        Assert.Empty(home.Game.Errors);
    }

    [Fact]
    public void The_back_key_leads_out_of_the_game()
    {
        home.Enter(8);
        // Not before home has opened: what opens by itself then would cover the question.
        ZEventManager.Instance.Send(GameToHome.Create(GameToHome.Reason.none));
        // Pressed with no time played since the way home began, so the key arrives too early and
        // must change nothing. The same key opens a question once home is there, and the third
        // press closes that again.
        home.Game.Host.Press(Key.Escape);
        home.Game.Host.Play(1);
        Assert.Equal("Main_Home_Dialog", home.Top);
        home.Game.Host.Press(Key.Escape);
        home.Game.Host.Play(1);
        Assert.Contains(home.Top, new[] { "Main_Setting_Dialog", "Main_Quit_Dialog" });
        home.Game.Host.Press(Key.Escape);
        home.Game.Host.Play(1);
        Assert.Equal("Main_Home_Dialog", home.Top);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_edges_slide_away_for_a_pop_up_and_come_back_however_it_goes(bool cleared)
    {
        home.Enter(8);
        ZUIManager.Instance.PushDialog("Main_Quit_Dialog");
        home.Game.Host.Play(1);
        // The comparison is exact, so the movement must have ended within the time played: the top
        // bar stands 300 off its place and the first of the edge pieces is scaled to nothing.
        Assert.Equal((new Vector2(0, 300), 0f), (home.Dialog.top.AnchoredPosition, home.Dialog.hudsComponents[0].hudAnimation.Node.LocalScale.X));
        // A pop-up can go by the back key or by clearing the stack down to its first dialog. Both
        // must bring the edges back to offset zero and scale one.
        if (cleared)
            ZUIManager.Instance.ClearDialogsTillLevel(1);
        else
            home.Game.Host.Press(Key.Escape);
        home.Game.Host.Play(1.2f);
        Assert.Equal((Vector2.Zero, 1f), (home.Dialog.top.AnchoredPosition, home.Dialog.hudsComponents[0].hudAnimation.Node.LocalScale.X));
    }

    [Fact]
    public void Each_way_home_announces_one_feature_and_none_counts_as_told_that_was_not()
    {
        var user = ZGameRuntime.UserData;
        // The reason keeps Enter from marking features as told, so at level 12 both "improve"
        // (from 5) and "tent" (from 8) wait. Only the first is announced on this way home.
        home.Enter(12, GameToHome.Reason.m3_success);
        Assert.True(user.IsFeaturePopped("improve"));
        Assert.False(user.IsFeaturePopped("tent"));
        // Unlike the tent, this place keeps its lock while its announcement is open, and loses it
        // when that is closed below.
        Assert.True(home.Dialog.Node.Find("improve/lock")!.Object.Active);
        // The tent opens with its level.
        Assert.False(home.Dialog.Node.Find("tent/lock")!.Object.Active);

        // While this one is open the next is refused, and stays to be told.
        ZEventManager.Instance.Send(PopCondition.Create(ZPopDialogLogic.PopCondition.m3_pass));
        Assert.False(user.IsFeaturePopped("tent"));

        home.Game.Host.Press(Key.Escape);
        home.Game.Host.Play(1.5f);
        Assert.False(home.Dialog.Node.Find("improve/lock")!.Object.Active);
        ZEventManager.Instance.Send(GameToHome.Create(GameToHome.Reason.m3_success));
        home.Game.Host.Play(1.5f);
        Assert.True(user.IsFeaturePopped("tent"));
        // The second way home told the tent and nothing more; what comes later must wait for its
        // own turn.
        Assert.False(user.IsFeaturePopped("seven_login"));
    }

    [Fact]
    public void What_was_earned_and_is_spent_again_before_it_was_counted_is_not_shown()
    {
        home.Enter(35);
        // Takes the home dialog off the stack first, so that the coins are earned while it isn't
        // there to show them.
        ZUIManager.Instance.ClearDialogs();
        home.Game.Host.Step();
        ZWallet.Give((int)ZUserData.ItemType.COIN, 60, ResourceSlot.Other);
        ZEventManager.Instance.Send(GameToHome.Create(GameToHome.Reason.none));
        home.Game.Host.Play(0.5f);
        // Paid after only 0.5 of play, while the earned 60 may still be on their way to the label.
        // Once all has settled the label must equal the real balance, without those 60.
        ZWallet.Pay(ZUserData.ItemType.COIN, 60, ResourceSlot.Other);
        home.Game.Host.Play(3);
        Assert.Equal(ZGameRuntime.UserData.GetCoins().ToString(), home.Dialog.Object.Below<ZUserCoinLabel>().First().Object.Get<Label>()!.Text);
    }

    [Fact]
    public void The_owl_sleeps_until_its_shop_opens_and_greets_no_more_than_once_a_moment()
    {
        // It looks at the player's level when it comes into sight.
        ZEventManager.Instance.Send(HideOrvane.Create(false));
        home.Enter(8);
        var owl = Scene.Find("Orvane")!.Below<ZOrvaneOwl>().First();
        Assert.Equal(ZOrvaneOwl.OwlState.Sleep, owl.State);
        // The owl was awakened by nothing but a new appearance: hidden here, it is shown again by
        // Enter, now at level 31 where its shop opens.
        ZEventManager.Instance.Send(HideOrvane.Create(false));
        home.Enter(31);
        Assert.Equal(ZOrvaneOwl.OwlState.Idle, owl.State);
        // Starts the pause between greetings. At 1.19 the owl is idle again but a second greeting
        // is refused; at 1.29 the third is accepted, so the refused one hasn't started the pause
        // anew.
        owl.OwlPleasure();
        home.Game.Host.Play(1.19f);
        Assert.Equal(ZOrvaneOwl.OwlState.Idle, owl.State);
        owl.OwlPleasure();
        Assert.Equal(ZOrvaneOwl.OwlState.Idle, owl.State);
        home.Game.Host.Play(0.1f);
        owl.OwlPleasure();
        Assert.Equal(ZOrvaneOwl.OwlState.Welcome, owl.State);
    }

    /// <summary>
    /// Node positions count from the middle of a 1920 by 1080 screen, while the host counts from
    /// its corner: a node at (0, 0) is tapped at (960, 540).
    /// </summary>
    private void Tap(string path)
    {
        var place = home.Dialog.Node.Find(path)!.Position;
        home.Game.Host.Tap(new Vector2(place.X + 960, place.Y + 540));
    }

    /// <summary>
    /// One dialog name for each entry, the topmost first.
    /// </summary>
    private static string[] Stack() => ZUIManager.Instance.DumpUIStack().Split('\n', StringSplitOptions.RemoveEmptyEntries);
}
