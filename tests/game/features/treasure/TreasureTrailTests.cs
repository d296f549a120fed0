/*
 * Walks the treasure trail by clicks, key presses and waits, and checks the step, the reward rate
 * and the chests in Trail. Most tests begin with OnTheTrail, which leaves the player on the map at
 * level 45. Win and Lose then play one step from the map, both through Start, while GoHome and
 * GoBack change between map and home. Some tests set Trail.level by hand to skip steps; they do it
 * at home, so that the map is built from the new value when it opens. Trail and Play read the
 * static game state, so a test with several runs disposes one before it begins the next.
 */
using static Orvane.ZMenuButtonManager;

namespace Orvane.Game.Tests;

/// <summary>The treasure trail, walked by somebody who only sees the screen.</summary>
public sealed class TreasureTrailTests
{
    private const string Map = "Main_Orvane_Treasure_Dialog", Invitation = "Main_Orvane_Treasure_Open_Dialog";
    /// <summary>
    /// FirstLevel is where the trail opens, as the promise shown at level 30 says; Coin is the item
    /// id under which coins are given.
    /// </summary>
    private const int FirstLevel = 45, Coin = 1;

    private static ZOrvaneTreasureData Trail => ZGameRuntime.UserData.orvaneTreasureData;
    /// <summary>
    /// Null while there is no level; Help relies on that between two levels.
    /// </summary>
    private static ZEraseRuntimeData? Play => ZEraseManager.Instance.eraseController?.eraseRuntime;

    [Fact]
    public void Three_wins_open_a_chest_and_a_loss_costs_part_of_the_next()
    {
        using var person = OnTheTrail();
        var given = new Dictionary<int, int>();
        // Counts are added up per item, so a reward given in several portions is still compared as
        // one sum.
        ZEventManager.Instance.Listen<UserAddItem>(e => given[e.itemId] = given.GetValueOrDefault(e.itemId) + e.count);
        for (var step = 1; step <= 3; step++)
            Win(person, step);
        // Each win adds 20 to the rate, which begins at 100: 120, 140, 160.
        Assert.Equal(160, Trail.rewardRate);

        person.WaitUntil(() => Person.Sees == "Common_Reward_Full_Screen_Dialog");
        Assert.Contains("160%", Person.Find("desc").Object.Get<Label>()!.Text);
        person.TakeReward();
        // The first chest holds 300 coins, and 160% of that is 480. Opening it sets the rate back
        // to 100.
        Assert.Equal(480, given[Coin]);
        Assert.True(Trail.HaveClaimed(1));
        Assert.Equal(100, Trail.rewardRate);

        Win(person, 4);
        Lose(person, 5);
        // Win 4 raised the rate to 120 and the loss took 20 away again. The step stays at 5, to be
        // tried once more.
        Assert.Equal((5, 100), (Trail.level, Trail.rewardRate));
        Assert.Empty(person.Game.Errors);
    }

    [Fact]
    public void Who_leaves_comes_back_to_his_step_and_walks_to_the_end()
    {
        using var person = OnTheTrail();
        Win(person, 1);
        person.WaitUntil(() => Person.Sees == Map);
        person.Wait(1);
        // Escape leaves the map as the return button does, which GoHome uses.
        person.Game.Host.Press(Key.Escape);
        person.WaitUntil(() => Person.Sees == "Main_Home_Dialog");
        GoBack(person);
        Assert.Equal(2, Trail.level);
        // Most of the way, with all chests but the last one open.
        GoHome(person);
        // Otherwise the chests passed by the jump to step 15 would count as earned and wait to be
        // opened on the map.
        for (var chest = 1; chest <= 3; chest++)
            Trail.OpenChest(chest);
        Trail.level = 15;
        GoBack(person);

        Win(person, 15);
        person.WaitUntil(() => Person.Sees == "Common_Reward_Full_Screen_Dialog");
        person.TakeReward();
        person.WaitUntil(() => Person.Sees == Map);
        person.Wait(1.5f);
        Assert.Equal("You've walked it all, right to the golden root!", Person.Find("top/sign/end/words").Object.Get<Label>()!.Text);
        person.Click("bottom/home");
        person.WaitUntil(() => Person.Sees == "Main_Home_Dialog");
        Assert.Empty(person.Game.Errors);
    }

    [Fact]
    public void All_fifteen_steps_can_be_walked_with_a_loss_and_a_rest_on_the_way()
    {
        using var person = OnTheTrail();
        var rates = new List<int>();
        // The rate is read at the moment the event arrives, before the opened chest sets it back
        // to 100.
        ZEventManager.Instance.Listen<OpenChest>(_ => rates.Add(Trail.rewardRate));
        for (var step = 1; step <= 15; step++)
        {
            if (step == 5)
                Lose(person, step);
            // A rest must cost nothing: the third chest still reaches its full 180.
            if (step == 8)
            {
                GoHome(person);
                GoBack(person);
            }
            Start(person, step);
            Shorten();
            Finish(person, step);
            // The chests lie behind steps 3, 6, 10 and 15, so the legs are 3, 3, 4 and 5 steps
            // long.
            if (step is 3 or 6 or 10 or 15)
                person.TakeReward();
        }
        // Wins add 20 to 100 and a loss takes 20. Three wins give 160; the second leg has three
        // wins and one loss, so 140; four wins give 180 and five give 200.
        Assert.Equal([160, 140, 180, 200], rates);
        Assert.All([1, 2, 3, 4], chest => Assert.True(Trail.HaveClaimed(chest)));
        person.WaitUntil(() => Person.Sees == Map);
        person.Wait(1.5f);
        person.Click("bottom/home");
        person.WaitUntil(() => Person.Sees == "Main_Home_Dialog");
        Assert.Empty(person.Game.Errors);
    }

    /// <summary>
    /// This level is started from a fragment's source in the bag and not by the map's play button,
    /// so winning it must not move the trail, and the way back leads home instead of to the map.
    /// </summary>
    [Fact]
    public void A_level_begun_from_the_bag_on_the_map_ends_at_home()
    {
        using var person = OnTheTrail();
        var planks = ZTableManager.Instance.GetItem().entries.First(item => item is { Type: ZUserData.ItemType.FRAGMENT, Quality: 1 });
        // Emptied first, so that the three fragments are all this store of items holds and the
        // first source shown is theirs.
        ZGameRuntime.UserData.otherItemData.ClearItem();
        ZGameRuntime.UserData.otherItemData.ModifyItem(planks.Id, 3);
        person.Wait(1);
        person.Click(Scene.Find("Canvas")!.Below<ZNotifyButton>().Single(button => button.id == MenuButtonId.Bag).Node);
        person.Click("Main_Bag_Dialog", "tabs/fragment");
        person.Click("Main_Bag_Dialog", "sheet/sources/first");
        person.Click("Game_Level_Start_Dialog", "panel/prepare/buttons/start/root");
        person.WaitUntil(() => person.IsReady);
        Shorten();
        person.PlayUntil(() => Person.Sees == "Main_Home_Dialog");
        Assert.Equal(1, Trail.level);
        person.Wait(1);
        Assert.Null(Scene.Find("trail"));
        Assert.Empty(person.Game.Errors);
    }

    [Fact]
    public void A_game_that_ends_in_the_middle_has_lost_the_level_once_and_keeps_the_chest()
    {
        // Declared before the runs and so disposed after them; the runs hand their saved state on
        // through this folder.
        using var data = new TempFolder();
        // The block ends the run in the middle of level 3, without leaving the level in any
        // dialog.
        using (var person = OnTheTrail(data.Path))
        {
            Win(person, 1);
            Win(person, 2);
            Start(person, 3);
        }
        // The first pass finds the loss: two wins made 140, and the broken level costs 20. The
        // second finds the same 120, so the loss is not taken again at each start.
        for (var times = 0; times < 2; times++)
        {
            using var person = new Person(new GameRun("Main", data: data.Path));
            // The user data is loaded during the start; before that Trail would have nothing to
            // read from.
            person.Game.Until(() => ZGameRuntime.UserData is not null);
            Assert.Equal((3, 120), (Trail.level, Trail.rewardRate));
            person.WaitUntil(() => ZUIManager.Instance.FindDialogByName("Main_Home_Dialog") is not null);
            // The first pass writes 3, which changes nothing. The second writes 4, so the last run
            // begins with step 3 done and its chest still unopened.
            Trail.level = 3 + times;
            person.Wait(1);
        }
        using var last = new Person(new GameRun("Main", data: data.Path));
        last.Habits.Remove("Main_Home_Dialog");
        last.Habits["Main_Daily_Bonus_Dialog"] = "panel/close";
        last.GoHome();
        last.Press(MenuButtonId.Event_Treasure);
        last.TakeReward();
        Assert.True(Trail.HaveClaimed(1));
        Assert.Empty(last.Game.Errors);
    }

    [Fact]
    public void A_chest_opens_once_whatever_is_pressed_meanwhile()
    {
        using var person = OnTheTrail();
        GoHome(person);
        // Step 4 with chest 1 unclaimed means that the chest is due and opens once the map is
        // shown.
        Trail.level = 4;
        var opened = 0;
        ZEventManager.Instance.Listen<OpenChest>(_ => opened++);
        person.Press(MenuButtonId.Event_Treasure);
        person.WaitUntil(() => Person.Sees == Map);
        var chest = Scene.Find("chest1")!.Node.Find("touch")!;
        // Goes on until the reward covers the map, at most 12 times, so that Escape and click fall
        // into the opening itself.
        for (var i = 0; i < 12 && Person.Sees == Map; i++)
        {
            person.Game.Host.Press(Key.Escape);
            person.Click(chest);
        }
        person.TakeReward();
        // Chest 1 is already claimed and chest 2 not yet earned. The listener counts both events,
        // 1 + 2 = 3, but no reward may appear and chest 2 stays unclaimed.
        ZEventManager.Instance.Send(OpenChest.Create(1));
        ZEventManager.Instance.Send(OpenChest.Create(2));
        person.Wait(1);
        Assert.Equal((3, Map), (opened, Person.Sees));
        Assert.False(Trail.HaveClaimed(2));
        Assert.Empty(person.Game.Errors);
    }

    [Fact]
    public void The_map_is_dragged_also_by_its_stones()
    {
        using var person = OnTheTrail();
        person.Wait(1);
        var stone = Scene.Find("stone1")!.Node;
        var trail = (RectNode)Scene.Find("trail")!.Node;
        var before = trail.AnchoredPosition.X;
        // Adding 960 and 540 turns the stone's position into the point that the host's pointer
        // expects.
        var at = new Vector2(stone.Position.X + 960, stone.Position.Y + 540);
        person.Game.Host.Press(at);
        // A step after the press and one after the move let the game see them one by one, as a
        // drag and not as a tap.
        person.Game.Host.Step();
        person.Game.Host.Move(at - new Vector2(200, 0));
        person.Game.Host.Step();
        person.Game.Host.Release();
        person.Wait(0.5f);
        // The pointer moves 200 to the left; 150 leaves room for what is lost before the drag
        // takes hold. The map must still be on top, as a drag is no click on the stone.
        Assert.True(trail.AnchoredPosition.X < before - 150);
        Assert.Equal(Map, Person.Sees);
        // A tap on it begins the level.
        person.Wait(2);
        // Undoes the drag, so that the stone is again where it was at first.
        trail.AnchoredPosition = trail.AnchoredPosition with { X = before };
        person.Click(stone);
        person.WaitUntil(() => Person.Sees == "Game_Level_Start_Dialog");
        Assert.Empty(person.Game.Errors);
    }

    [Fact]
    public void A_level_counts_that_outlasts_the_trail_and_then_the_map_leads_home()
    {
        using var person = OnTheTrail();
        Start(person, 1);
        // Three days pass within the level, which is enough for the trail to close.
        person.Sleep(3);
        Assert.False(ZOrvaneTreasureHelper.IsTreasureEventRunning());
        Finish(person, 1);
        Assert.Equal(2, Trail.level);
        person.Wait(1.5f);
        Assert.Equal("The trail has closed. See you next time!", Person.Find("top/sign/end/words").Object.Get<Label>()!.Text);
        // A stone tells the same.
        person.Click(Scene.Find("stone2")!.Node);
        person.Wait(0.5f);
        Assert.Equal(Map, Person.Sees);
        person.Click("bottom/home");
        person.WaitUntil(() => Person.Sees == "Main_Home_Dialog");
        person.Wait(1);
        // With no earned chest left to fetch, the button goes away with the trail;
        // An_earned_chest_outlives_the_trail shows the other case.
        Assert.False(Button.ActiveInTree);
        Assert.Empty(person.Game.Errors);
    }

    [Fact]
    public void A_level_of_an_earlier_opening_means_nothing()
    {
        using var person = OnTheTrail();
        Start(person, 1);
        // Opens the trail anew while a level of the former opening is still being played. Its win
        // must change neither the step nor the rate.
        Trail.Open();
        Trail.isPopStart = true;
        person.PlayUntil(() => Help() && Person.Sees == Map);
        Assert.Equal((1, 100), (Trail.level, Trail.rewardRate));
        Assert.Empty(person.Game.Errors);
    }

    [Fact]
    public void An_earned_chest_outlives_the_trail()
    {
        using var person = OnTheTrail();
        GoHome(person);
        // Makes chest 1 due without playing, so the rate is still 100 and the chest is worth its
        // plain 300 coins.
        Trail.level = 4;
        person.Sleep(3);
        Assert.False(ZOrvaneTreasureHelper.IsTreasureEventRunning());
        Assert.True(Button.ActiveInTree && Days.HasBadge(MenuButtonId.Event_Treasure));

        // The next trail pays what still lies in it.
        var coins = ZGameRuntime.UserData.GetCoins();
        // The coins are paid as soon as the event opens, before any dialog; the reward shown later
        // only tells of them. The trail itself starts again at step 1 with its chests closed.
        ZEventManager.Instance.Send(EventOpen.Create(ZEventHelper.GetEventIdByType("treasure"), true));
        Assert.Equal(coins + 300, ZGameRuntime.UserData.GetCoins());
        Assert.Equal((1, false), (Trail.level, Trail.HaveClaimed(1)));
        ZEventManager.Instance.Send(GameToHome.Create(GameToHome.Reason.game_start));
        person.Habits["Main_Daily_Bonus_Dialog"] = "panel/close";
        person.PlayUntil(() => Person.Sees == "Common_Reward_Full_Screen_Dialog");
        Assert.Equal("You left this on the last trail", Person.Find("desc").Object.Get<Label>()!.Text);
        Assert.Empty(person.Game.Errors);
    }

    [Fact]
    public void After_what_was_left_on_the_last_trail_comes_the_invitation_to_the_next()
    {
        using var person = OnTheTrail();
        GoHome(person);
        Trail.level = 4;
        person.Wait(1);
        // Seven days, unlike the three used elsewhere, reach into the next opening, so both the
        // old reward and a new invitation are waiting.
        person.Sleep(7);
        person.Habits["Main_Daily_Bonus_Dialog"] = "panel/close";
        ZEventManager.Instance.Send(GameToHome.Create(GameToHome.Reason.game_start));
        person.PlayUntil(() => Person.Sees == "Common_Reward_Full_Screen_Dialog");
        person.TakeReward();
        person.WaitUntil(() => Person.Sees == Invitation);
        Assert.Empty(person.Game.Errors);
    }

    [Fact]
    public void At_home_one_thing_is_told_after_the_other_and_the_trail_leads_away()
    {
        // The start time is fixed because the expected dialogs depend on the events that run on
        // that day.
        using var person = Days.AtHome(FirstLevel, now: new(2026, 1, 9, 10, 0, 0, DateTimeKind.Utc));
        person.Habits["Main_Daily_Bonus_Dialog"] = "panel/close";
        person.Habits["Main_Mushroom_Open_Dialog"] = person.Habits[Invitation] = "panel/ok";
        person.PlayUntil(() => Person.Sees == Map);
        // Seen keeps the order of appearance, and the comparison is by order too, so this also
        // fails if two dialogs change places.
        Assert.Equal(["Main_Daily_Bonus_Dialog", "Main_Mushroom_Open_Dialog", Invitation], person.Seen.Where(dialog => dialog is not ("" or "Main_Home_Dialog")));
        Assert.Empty(person.Game.Errors);
    }

    [Fact]
    public void Half_way_to_its_level_the_trail_is_promised()
    {
        using var person = Days.AtHome(30);
        person.Click("Main_Daily_Bonus_Dialog", "panel/close");
        person.Press(MenuButtonId.Event_Treasure);
        Assert.Equal(Invitation, Person.Sees);
        Assert.Contains("Reach level 45", Person.Find("panel/words").Object.Get<Label>()!.Text);
        // Below level 45 the same button only closes the invitation and leads home, not to the
        // map.
        person.Click(Invitation, "panel/ok");
        person.WaitUntil(() => Person.Sees == "Main_Home_Dialog");
        Assert.Empty(person.Game.Errors);
    }

    private static SceneObject Button => ZMenuButtonManager.Instance.GetState(MenuButtonId.Event_Treasure).button!.Object;

    /// <summary>
    /// Brings a player of level 45 through the daily bonus and the invitation to the map. Pass a
    /// folder if a later run is to continue from the same data.
    /// </summary>
    private static Person OnTheTrail(string? data = null)
    {
        var person = Days.AtHome(FirstLevel, data);
        ZGameRuntime.UserData.energyData.IncreaseEnergy(500, false);
        // Unlocks the first target of the 44 levels before, as having played them would, since the
        // trail picks its levels by known targets.
        foreach (var row in ZTableManager.Instance.GetLevel().entries.Take(FirstLevel - 1).Where(row => row.GetTargetByIndex(0) != ""))
            ZGameRuntime.UserData.m3UserData.UnlockTarget(row.GetTargetByIndex(0));
        person.Click("Main_Daily_Bonus_Dialog", "panel/waits/claim");
        person.TakeReward();
        person.Click("Main_Daily_Bonus_Dialog", "panel/close");
        person.Click(Invitation, "panel/ok");
        person.WaitUntil(() => Person.Sees == Map);
        return person;
    }

    private static void GoHome(Person person)
    {
        person.WaitUntil(() => Person.Sees == Map);
        person.Wait(1);
        person.Click("left/return");
        person.WaitUntil(() => Person.Sees == "Main_Home_Dialog");
    }

    private static void GoBack(Person person)
    {
        person.Press(MenuButtonId.Event_Treasure);
        person.WaitUntil(() => Person.Sees == Map);
    }

    /// <summary>
    /// Must be called with the map on top or about to come. Steps count from 1 and levelsSelected
    /// from 0, so step 1 is compared with entry 0.
    /// </summary>
    private static void Start(Person person, int step)
    {
        person.WaitUntil(() => Person.Sees == Map);
        person.Wait(1);
        person.Click("bottom/play/button");
        person.Click("Game_Level_Start_Dialog", "panel/prepare/buttons/start/root");
        person.WaitUntil(() => person.IsReady);
        Assert.Equal(Trail.levelsSelected[step - 1], Play!.levelId);
    }

    private static void Win(Person person, int step)
    {
        Start(person, step);
        Finish(person, step);
    }

    /// <summary>
    /// "is Map or ..." is one pattern, so all three conditions must hold. The reward dialog counts
    /// as well, because after a chest step it covers the map. Help stands first so that it runs at
    /// each check, even while the others are still false.
    /// </summary>
    private static void Finish(Person person, int step) =>
        person.PlayUntil(() => Help() && Trail.level > step && Person.Sees is Map or "Common_Reward_Full_Screen_Dialog");

    /// <summary>Leaves only the last points to be won.</summary>
    private static void Shorten() => Play!.IncreaseLevelScore(Play.goal.targetLevelScore - 1);

    // Nobody loses here but on purpose.
    private static bool Help()
    {
        // Five moves are added when fewer than three are left. With no level, or one that has
        // ended, the pattern doesn't match and nothing happens.
        if (Play is { hasEnded: false, moveLeft: < 3 } play)
            play.AddMove(5, false);
        return true;
    }

    /// <summary>
    /// Leaves a begun level by the settings and returns once the map is back. The step is not
    /// advanced, so the same one can be started again.
    /// </summary>
    private static void Lose(Person person, int step)
    {
        Start(person, step);
        person.Game.Host.Press(Key.Escape);
        person.Click("Game_Setting_Dialog", "panel/leave");
        person.Click("Game_Confirm_Dialog", "panel/yes");
        // It costs something, and says so first; a double click doesn't pass that by.
        person.Wait(0.2f);
        person.Click("panel/yes");
        person.Wait(0.5f);
        Assert.Equal("Game_Confirm_Dialog", Person.Sees);
        person.Click("Game_Confirm_Dialog", "panel/yes");
        person.WaitUntil(() => Person.Sees == Map);
    }
}
