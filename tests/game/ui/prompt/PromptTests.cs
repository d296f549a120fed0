/*
 * Plays the prompt layer together with the dialogs beneath it: the tests send events or push
 * dialogs, let time pass with Host.Step and Host.Play, then read nodes, labels and recorded
 * callbacks. xUnit builds the class anew for each test, so every test starts with its own game and
 * layer, and Dispose ends that game. Events, dialogs, language and user data are reached through
 * shared instances, so the game has to run before any of them is used. Several results depend on
 * what happens within one frame, which makes a Step between two calls part of the test.
 */
namespace Orvane.Game.Tests;

/// <summary>What shows over the dialogs, with the game's own templates.</summary>
public sealed class PromptTests : IDisposable
{
    /// <summary>
    /// Field initialisers run before the constructor body, so the game is already up when the
    /// constructor shows the layer.
    /// </summary>
    private readonly GameRun _game = new("");
    private readonly ZCommonPromptLayer _layer;

    public PromptTests() => _layer = ZStage.Show("Dialogs/Common_Prompt_Layer").Get<ZCommonPromptLayer>()!;

    public void Dispose() => _game.Dispose();

    private static void Send(ZGameEvent e) => ZEventManager.Instance.Send(e);

    [Fact]
    public void A_new_tip_gets_its_full_two_seconds()
    {
        Send(PromptShowTip.Create("one"));
        _game.Host.Play(1.5f);
        // Sent 1.5 s into the first tip, this one takes over the same label, and its text id is
        // shown translated.
        Send(PromptShowTip.Create("TID_UI_OK"));
        Assert.Equal("OK", _layer.tipLabel.Text);
        _game.Host.Play(1.5f);
        // This is 3 s after the first tip but 1.5 s after the second. If the first tip's time
        // still counted, the label would have gone at 2 s.
        Assert.True(_layer.tip.Object.Active);
        // Brings the second tip to 2.1 s, just past its two seconds.
        _game.Host.Play(0.6f);
        Assert.False(_layer.tip.Object.Active);
    }

    [Fact]
    public void A_tip_goes_with_its_screen_but_stays_over_the_dialog_that_it_came_with()
    {
        Send(PromptShowTip.Create("one"));
        // No step lies between the tip and this dialog, so the two belong together and the tip
        // stays.
        ZUIManager.Instance.PushDialog("Main_Quit_Dialog");
        Assert.True(_layer.tip.Object.Active);
        // Ends the frame that the tip and the first dialog shared. Without this step the next
        // dialog would also count as having come with the tip.
        _game.Host.Step();
        ZUIManager.Instance.PushDialog("Main_Setting_Dialog");
        Assert.False(_layer.tip.Object.Active);
    }

    [Fact]
    public void Praise_makes_way_for_a_dialog()
    {
        var praise = ZStage.Show("Dialogs/Image_Prompt_Layer").Node.Find("good")!.Object;
        _game.Host.Step();
        Send(PromptShowImage.Create("good", null));
        _game.Host.Step();
        Assert.True(praise.Active);
        // Praise sent in the same frame as the dialog must lose to it, whichever was asked for
        // first.
        Send(PromptShowImage.Create("good", null));
        var dialog = ZUIManager.Instance.PushDialog("Main_Quit_Dialog");
        _game.Host.Step();
        Assert.False(praise.Active);
        // A chain that still runs earns more, which nobody is to read over the dialog.
        Send(PromptShowImage.Create("good", null));
        _game.Host.Play(0.5f);
        Assert.False(praise.Active);
        dialog.OnClose();
        // Gives the dialog time to close, so that the next praise has nothing above it to give way
        // to.
        _game.Host.Play(1);
        Send(PromptShowImage.Create("good", null));
        // Praise is still there after 1.8 s and gone after 2.2 s, so the test pins its length only
        // to that span.
        _game.Host.Play(1.8f);
        Assert.True(praise.Active);
        _game.Host.Play(0.4f);
        Assert.False(praise.Active);
    }

    [Fact]
    public void A_touch_beside_the_bubble_of_an_item_closes_it_and_counts()
    {
        // Two rewards give two cells to tap, and the 300 extra coins add the offer of more. The
        // dialog gets a second to open before the first tap.
        var dialog = ZCommonRewardFullScreenDialog.Show(new() { [1] = 10, [2] = 5 }, "", 300);
        _game.Host.Play(1);
        Tap(dialog.rewardGrid.Node.Children[0]);
        // Single also proves that one bubble serves the layer. The second tap must change its text
        // and not open another.
        var bubble = _layer.Object.Below<ZItemInfo>().Single();
        var first = bubble.nameLabel.Text;
        Tap(dialog.rewardGrid.Node.Children[1]);
        // A full second shows that the bubble opened by the second tap stays, and isn't closed
        // late by the touch that fell beside the first one.
        _game.Host.Play(1);
        Assert.True(bubble.Object.Active);
        Assert.NotEqual(first, bubble.nameLabel.Text);
        // What opens by itself isn't covered by it.
        var next = ZUIManager.Instance.PushDialog("Main_Quit_Dialog");
        _game.Host.Play(0.5f);
        Assert.False(bubble.Object.Active);
        next.OnClose();
        _game.Host.Play(1);
        Tap(dialog.rewardGrid.Node.Children[1]);
        Assert.True(bubble.Object.Active);
        // One tap has to do both: close the open bubble and press the button under it, which
        // leaves no dialog.
        Tap(dialog.closeBtn.Node);
        _game.Host.Play(1);
        Assert.Equal((false, 0), (bubble.Object.Active, ZUIManager.Instance.GetDialogCount()));

        void Tap(Node cell)
        {
            // Node positions are measured from the middle of a 1920 by 1080 screen, and taps from
            // its corner. A cell at (0, 0) is therefore tapped at (960, 540).
            _game.Host.Tap(new Vector2(cell.Position.X + 960, cell.Position.Y + 540));
            _game.Host.Play(0.1f);
        }
    }

    // A second change of scene begins while the leaves close, are closed, open, or are gone.
    [Theory]
    [InlineData(0.3f)]
    [InlineData(0.58f)]
    [InlineData(0.9f)]
    [InlineData(2f)]
    public void The_scene_changes_behind_closed_leaves_only(float second)
    {
        // The left leaf stands for both: its x lies between -490 and -460 when closed and below
        // -900 when open.
        var leaves = (RectNode)_layer.enterLevelLoading!.Node.Find("left")!;
        var (calls, places) = (new List<string>(), new List<float>());
        Fade("a");
        _game.Host.Play(second);
        Fade("b");
        _game.Host.Play(2);
        // The end of the first change is left out of the order, because where it falls may depend
        // on when the second one begins. The next line only asks that it came.
        Assert.Equal(["a in", "b in", "b out"], calls.Where(call => call != "a out"));
        Assert.Contains("a out", calls);
        // The places were taken inside the two "in" callbacks, so this checks the leaf at the very
        // moment the scene changes. The list can't be empty here, since the order above already
        // holds both calls.
        Assert.All(places, place => Assert.InRange(place, -490, -460));
        Assert.False(_layer.enterLevelLoading!.Active);
        // They have opened before they went.
        Assert.True(leaves.AnchoredPosition.X < -900);

        void Fade(string name) => Send(LoadingFade.Create(LoadingFade.LoadType.EnterLevel, () =>
        {
            calls.Add(name + " in");
            // Read during the callback, because the leaf moves on afterwards.
            places.Add(leaves.AnchoredPosition.X);
        }, () => calls.Add(name + " out")));
    }

    [Fact]
    public void The_way_to_the_treasure_has_leaves_of_its_own_that_close_too()
    {
        Send(LoadingFade.Create(LoadingFade.LoadType.EnterTreasure, () => { }, () => { }));
        _game.Host.Play(0.1f);
        // The leaves made for this change are the newest child of the layer, hence the last one.
        var own = _layer.Node.Children[^1];
        // The range lies between the open and the closed place, so after 0.1 s the leaf must be on
        // its way.
        Assert.InRange(((RectNode)own.Find("left")!).AnchoredPosition.X, -1300, -700);
        _game.Host.Play(2);
        // These leaves are destroyed at the end, unlike those of the level, which are only
        // switched off.
        Assert.False(own.Object.Exists());
    }

    [Fact]
    public void Without_leaves_the_scene_changes_all_the_same()
    {
        // With no leaves to wait for, both callbacks still have to run, "in" before "out", or the
        // game would hang between two scenes.
        _layer.enterLevelLoading = null;
        var calls = new List<string>();
        Send(LoadingFade.Create(LoadingFade.LoadType.EnterLevel, () => calls.Add("in"), () => calls.Add("out")));
        _game.Host.Play(1.2f);
        Assert.Equal(["in", "out"], calls);
    }

    [Fact]
    public void Rewards_without_a_counter_land_at_once_and_the_end_of_a_level_stops_no_flight()
    {
        var landed = new List<int>();
        var bar = Assets.Load<Template>("Prefabs/Coin")!.Copy(ZUIManager.Instance.Object);
        // Item 2 has no counter here and lands at once, while both lots of item 1 fly to the coin
        // bar and land later. The entry with count 0 is passed over, so three landings are
        // expected and not four.
        Send(PlayAddItemsAnimation.Create([new ItemData { itemId = 1, count = 5 }, new ItemData { itemId = 2, count = 0 },
            new ItemData { itemId = 2, count = 3 }, new ItemData { itemId = 1, count = 7 }], null, landed.Add));
        _game.Host.Play(0.1f);
        // Comes while the coins are in the air. They land afterwards only because their tween goes
        // by one of the names that are spared.
        Tween.KillAllBut("prompt_fly_res", "screen_fade_tween", "audio_stop_fade_tween");
        _game.Host.Play(2.5f);
        Assert.Equal([2, 1, 1], landed);
        Assert.True(bar.Exists());
    }

    [Fact]
    public void Rewards_never_fly_to_a_counter_that_is_covered()
    {
        ZGameRuntime.UserData = new ZUserData();
        new SceneObject("record").Add<ZUserDataLogic>();
        ZUIManager.Instance.PushDialog("Main_Buy_Energy_Dialog");
        // The energy dialog brings a gem counter, which is a target as long as nothing lies above
        // it.
        Assert.NotNull(_layer.GetTargetByFlyType(ZUserData.ItemType.GEM));
        var above = ZUIManager.Instance.PushDialog("Main_Quit_Dialog");
        Assert.Null(_layer.GetTargetByFlyType(ZUserData.ItemType.GEM));
        var landed = new List<int>();
        Send(PlayAddItemsAnimation.Create(2, 5, default, landed.Add));
        _game.Host.Play(0.5f);
        // With the counter covered, the gems are shown by an item display of their own, and the
        // landing is still reported once.
        Assert.Single(_layer.Object.Below<ZAddItemUI>());
        _game.Host.Play(1);
        Assert.Equal([2], landed);
        above.OnClose();
        Assert.NotNull(_layer.GetTargetByFlyType(ZUserData.ItemType.GEM));
    }

    [Fact]
    public void What_was_earned_out_of_sight_is_counted_up_before_the_player()
    {
        ZGameRuntime.UserData = new ZUserData();
        new SceneObject("record").Add<ZUserDataLogic>();
        var first = Bar();
        // The bar needs a step before its number can be read as the old amount.
        _game.Host.Step();
        var old = first.Text;
        first.Node.Parent!.Object.Destroy();
        _game.Host.Step();
        // No bar is on the screen now, so the 50 coins are earned unseen.
        ZWallet.Give(1, 50, ResourceSlot.Other);
        var label = Bar();
        // The new bar starts from the amount last shown, holds it for at least 0.8 s and has
        // reached the real one by 1.4 s.
        _game.Host.Play(0.8f);
        Assert.Equal(old, label.Text);
        _game.Host.Play(0.6f);
        Assert.Equal(ZGameRuntime.UserData.GetCoins().ToString(), label.Text);
        // Guards the test itself: had the coins not been added, old and new would be equal and the
        // checks above would prove nothing.
        Assert.NotEqual(old, label.Text);

        static Label Bar() => Assets.Load<Template>("Prefabs/Coin")!.Copy(ZUIManager.Instance.Object).Node.Find("number")!.Object.Get<Label>()!;
    }

    [Fact]
    public void A_cell_that_was_empty_shows_its_next_count_or_price()
    {
        var cell = Assets.Load<Template>("Prefabs/Item/ItemCell")!.Copy(_layer.Object).Get<ZCommonItem>()!;
        // A count of 0 switches the label off, so each later setter has to switch it on again as
        // well as fill it.
        cell.SetNormalItem(1, 0);
        Assert.False(cell.count!.Object.Active);
        // The price of 5 is more than the 3 it is set against, and is written in a warning colour.
        cell.SetCostItem(1, 5, 3);
        Assert.Equal((true, "<color=#ff9a85>5</color>"), (cell.count.Object.Active, cell.count.Text));
        cell.SetNormalItem(1, 0);
        cell.SetNormalItem(1, 7);
        Assert.Equal((true, "7"), (cell.count.Object.Active, cell.count.Text));
    }

    [Fact]
    public void A_text_changes_with_the_language_and_keeps_its_number()
    {
        var label = new SceneObject("label", _layer.Object, rect: true).Add<Label>();
        ZLocalizeLabel.SetText(label, "TID_CODE_LEVEL", 12);
        var english = label.Text;
        // Setting the language is enough: the label keeps its text id and the 12, and is written
        // anew without another SetText.
        ZLocalizationManager.Instance.CurrentLang = "CHS";
        Assert.NotEqual(english, label.Text);
        Assert.Contains("12", label.Text);
        // An unknown language is ignored and the one before it stays.
        ZLocalizationManager.Instance.CurrentLang = "XX";
        Assert.Equal("CHS", ZLocalizationManager.Instance.CurrentLang);
        // A text that is no known id comes back as it is.
        Assert.Equal("no such text", ZLocalizationManager.Instance.Translate("no such text"));
    }

    [Fact]
    public void One_sound_starts_once_in_six_hundredths_of_a_second()
    {
        var root = new SceneObject("sounds");
        var audio = new ZAudioManager(root);
        audio.PlayAudio("ui_button");
        // Falls in the same moment as the first call, so it is dropped and one source remains.
        audio.PlayAudio("ui_button");
        Assert.Single(root.Below<AudioSource>());
        // 0.07 s is just beyond the limit of 0.06 s. The first sound still holds its source, so a
        // second one is made.
        _game.Host.Play(0.07f);
        audio.PlayAudio("ui_button");
        Assert.Equal(2, root.Below<AudioSource>().Count());
        _game.Host.Play(1);
        audio.Update();
        audio.Update();
        audio.PlayAudio("ui_button");
        // After a second of rest, playing again adds no third source.
        Assert.Equal(2, root.Below<AudioSource>().Count());
    }

    [Theory]
    [InlineData(0)]
    [InlineData(300)]
    public void The_back_key_leaves_rewards_with_and_without_an_offer_of_more(int extraCoin)
    {
        var dialogs = ZUIManager.Instance;
        ZCommonRewardFullScreenDialog.Show(new() { [1] = 10 }, "", extraCoin);
        _game.Host.Play(1);
        // One press must be enough with either amount, and the dialog is off the count at once,
        // with no time played in between.
        dialogs.OnBackKey();
        Assert.Equal(0, dialogs.GetDialogCount());
    }

    [Fact]
    public void The_video_button_grants_once()
    {
        var dialog = Assets.Load<Template>("Dialogs/Common_Reward_Full_Screen_Dialog")!.Copy(_layer.Object).Get<ZCommonRewardFullScreenDialog>()!;
        var events = dialog.GetEventComp();
        var asked = new List<Action<bool>>();
        var granted = 0;
        // Keeps the callbacks, so that the test decides when and how each video ends.
        events.Listen<ShowRewardVideoAd>(e => asked.Add(e.onFinish));
        events.Listen<UserAddItem>(e => granted += e.count);
        dialog.Init(new Dictionary<int, int> { [1] = 10, [2] = 5, [3] = 1 }, "", 300);
        dialog.OnVideo();
        // The first video hasn't reported back yet, so this press must not ask for another.
        dialog.OnVideo();
        Assert.Single(asked);
        // A video that failed grants nothing but frees the button, which is why the next press
        // asks again.
        asked[0](false);
        dialog.OnVideo();
        asked[1](true);
        // The same callback comes twice, as a service may do. Coins granted twice would make 600
        // instead of 300.
        asked[1](true);
        // After the grant the button asks for nothing more, so the count of requests stays at two.
        dialog.OnVideo();
        Assert.Equal((2, 300), (asked.Count, granted));
        // Four stand as close as if they had been four from the start.
        Assert.Equal(new Vector2(156), dialog.rewardGrid.CellSize);
    }
}
