/*
 * Checks the list of levels already won, from which one can be played again or run through quickly
 * for its rewards. InWoods starts a player with a chosen level and energy and opens the list;
 * Stone then opens the start dialog of one level, from which the tests play or start the runs. A
 * run costs 5 energy and raises quickPassLevelNum, the count most tests wait for before they stop,
 * leave or compare. Sums are compared with values read before the first run, because energy, coins
 * and counters live in the static user data that each run changes.
 */
namespace Orvane.Game.Tests;

/// <summary>The way back to known levels: to play them again, or to send somebody through them.</summary>
public sealed class DeepWoodsTests
{
    private const string Woods = "Main_Level_List_Dialog", Start = "Game_Level_Start_Dialog", Rewards = "Common_Reward_Full_Screen_Dialog";
    private const string QuickRun = "panel/prepare/buttons/pass/root", Stop = "panel/run/stop";

    /// <summary>
    /// Read anew on each access, so that after a restart it gives the data of the game now running.
    /// </summary>
    private static ZUserData User => ZGameRuntime.UserData;
    private static int Energy => User.energyData.curValue;

    [Fact]
    public void An_old_level_is_played_again_then_run_through_until_the_player_stops()
    {
        using var person = InWoods(35);
        // The markers stand for the pages; the second one has level 10.
        person.Click("place/points/1");
        person.Wait(0.5f);
        Stone(person, 10);
        person.Click(Start, "panel/prepare/buttons/start/root");
        person.GoHome();
        // Replaying level 10 must not move the player's own level.
        Assert.Equal(35, User.GetLevel());
        Assert.True(Days.HasBadge(ZMenuButtonManager.MenuButtonId.Orvane_Deep));

        // Remembered before the first run, as the checks below compare sums and not fixed amounts.
        var (coins, energy, tasks) = (User.GetCoins(), Energy, User.m3UserData.quickPassLevelNum);
        var task = ZTableManager.Instance.GetDailyTaskByID(ZDailyTaskHelper.GetTaskIdByType(DailyTaskType.pass_level))!;
        var played = User.dailyTaskData.GetProgress(task.Id);
        person.Click("Main_Home_Dialog", "deep/plate");
        person.WaitUntil(() => Person.Sees == Woods);
        person.Wait(0.7f);
        // What the first run of all brings is of use: fragments of the level's own target, the gopher.
        Assert.Equal([1121], ZDropHelper.GetDropItems(ZQuickRun.GetDropId(0), false, 0, [ZLvTarget.MOUSE]).Keys);
        // It opens where he was last.
        Stone(person, 10);
        person.Click(Start, QuickRun);
        // "Stop" comes up below its right half: a double click there mustn't hit it.
        person.Click(Stop);
        person.WaitUntil(() => User.m3UserData.quickPassLevelNum == tasks + 5);
        // The label keeps the old amount while runs go on; the new sum is checked at the reward
        // dialog.
        Assert.Equal(coins, Counter("coin"));
        Assert.False(Days.HasBadge(ZMenuButtonManager.MenuButtonId.Orvane_Deep));
        // The node is kept, because once the rewards are on top the same spot is to be clicked
        // again, whatever lies there now.
        var stop = Person.Find(Stop);
        person.Click(stop);
        person.WaitUntil(() => Person.Sees == Rewards);
        // A double click: the second one falls on the button for a video.
        person.Click(stop);
        person.Wait(2);
        Assert.Equal(Rewards, Person.Sees);
        // Five runs at 5 energy each.
        Assert.Equal(energy - 25, Energy);
        // Progress of the daily task stops at its target. With 3 already done and a target of 5,
        // five runs give 5 and not 8.
        Assert.Equal(Math.Min(played + 5, ZDailyTaskHelper.Target(task)), User.dailyTaskData.GetProgress(task.Id));
        // A lower bound: five times the coins of level 10, while a run may bring more.
        Assert.True(User.GetCoins() >= coins + 5 * ZTableManager.Instance.GetLevelByID(10)!.Coin);
        Assert.Equal(User.GetCoins(), Counter("coin"));
        person.Click("close");
        person.WaitUntil(() => Person.Sees == Start);
        person.Wait(0.7f);
        // Once more: "Run again" makes way for "Stop".
        var again = Person.Find("panel/run/start");
        person.Click(again);
        person.Wait(0.2f);
        // This click falls where "Stop" has just appeared. The runs must go on, so the start
        // dialog is still on top a second later.
        person.Click(again);
        person.Wait(1);
        Assert.Equal(Start, Person.Sees);
        Assert.Empty(person.Game.Errors);

        // Keeps only the digits, so separators in the label don't disturb the parsing. Single
        // throws unless exactly one coin label lies below the node.
        static long Counter(string name) => long.Parse(string.Concat(
            ZUIManager.Instance.FindDialogByName(Start)!.Node.Find("top/" + name)!.Object.Below<ZUserCoinLabel>().Single().Object.Get<Label>()!.Text.Where(char.IsDigit)));
    }

    [Fact]
    public void The_woods_call_again_though_the_clock_was_years_ahead_at_the_last_run()
    {
        using var person = Days.AtHome(35, online: false, now: new(2035, 1, 1, 8, 0, 0, DateTimeKind.Utc));
        // Stands for a run and stores its time, which here lies in 2035.
        ZEventManager.Instance.Send<StartSweep>();
        Assert.False(Days.HasBadge(ZMenuButtonManager.MenuButtonId.Orvane_Deep));
        // The network time sets the clock back to a day long before the stored one. A check for
        // "later than the last run" would then keep the badge away for years, so a different day
        // must be enough.
        ZNewTimeUtils.SyncNtpTime(ZGameConfig.BuildTime + 3600);
        Assert.True(Days.HasBadge(ZMenuButtonManager.MenuButtonId.Orvane_Deep));
    }

    [Fact]
    public void Who_loses_an_old_level_is_offered_another_try_and_no_quick_run()
    {
        using var person = InWoods(35);
        Stone(person, 34);
        person.Click(Start, "panel/prepare/buttons/start/root");
        person.WaitUntil(() => person.IsReady);
        // Spends far more moves than a level has, so that the next move made ends it as lost.
        ZEraseManager.Instance.eraseController!.eraseRuntime.CostMoveOrTime(1000);
        person.WaitUntil(() => person.Move());
        // Declining to continue leads to the dialog that offers another try.
        person.Click("Game_Continue_Dialog", "panel/close");
        person.WaitUntil(() => Person.Sees == "Game_Lose_Restart_Dialog");
        Assert.False(Person.Find(QuickRun).Object.ActiveInTree);
        Assert.Empty(person.Game.Errors);
    }

    /// <summary>
    /// A level costs 5 energy and, unless told otherwise, that much is kept. From 15 two runs leave
    /// 5. From 12 one run leaves 7 and a second would leave 2, so it is made only without the
    /// reserve. From 9 the first run is made although it leaves 4.
    /// </summary>
    [Theory]
    [InlineData(9, true, 1)]
    [InlineData(12, true, 1)]
    [InlineData(12, false, 2)]
    [InlineData(15, true, 2)]
    public void Runs_leave_the_energy_of_a_level_unless_there_is_hardly_more(int energy, bool keep, int runs)
    {
        using var person = InWoods(35, energy);
        // The stored value 1 lifts the reserve.
        if (!keep)
            KeyValueStore.Set("orvane_pass_level_reserve", 1);
        Stone(person, 34);
        person.Click(Start, QuickRun);
        person.WaitUntil(() => Person.Sees == Rewards);
        Assert.Equal((runs, energy - 5 * runs), (User.m3UserData.quickPassLevelNum, Energy));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_leaves_while_somebody_runs_sees_the_sum_once(bool byKey)
    {
        using var person = InWoods(35);
        var seen = 0;
        // Listens before the first run, so that each time the rewards are opened is counted.
        ZEventManager.Instance.Listen<ZUIEvents.DialogPush>(e => seen += e.dialogName == Rewards ? 1 : 0);
        Stone(person, 34);
        person.Click(Start, QuickRun);
        person.WaitUntil(() => User.m3UserData.quickPassLevelNum == 2);
        if (byKey)
            person.Game.Host.Press(Key.Escape);
        else
            person.Click("panel/close");
        // Long enough for a third run or a second reward dialog to happen, which the next line
        // rules out.
        person.Wait(3);
        Assert.Equal((1, 2, Rewards), (seen, User.m3UserData.quickPassLevelNum, Person.Sees));
        // A film would bring more coins.
        person.Click("close");
        person.WaitUntil(() => Person.Sees == Woods);
        Assert.Empty(person.Game.Errors);
    }

    [Fact]
    public void A_run_that_was_paid_has_brought_its_reward_whenever_the_game_ends()
    {
        using var copy = new TempFolder();
        // Declared outside the block, because they are compared after the first game is gone.
        var (energy, coins) = (0, 0L);
        using (var person = InWoods(35))
        {
            coins = User.GetCoins();
            Stone(person, 34);
            person.Click(Start, QuickRun);
            person.WaitUntil(() => User.m3UserData.quickPassLevelNum == 3);
            person.Wait(0.2f);
            // As after a power cut: nothing is told that the game ends.
            foreach (var file in Directory.GetFiles(person.Game.Data, "userData*"))
                File.Copy(file, Path.Combine(copy.Path, Path.GetFileName(file)));
            // Read before the game is disposed of. The copied files must agree with it: whatever
            // was saved as paid has to come with its reward.
            energy = Energy;
        }
        using var game = new GameRun("Main", data: copy.Path);
        game.Until(() => ZGameRuntime.UserData is not null);
        // Three runs, the energy as it was at the copy, and exactly three times the coins of level
        // 34.
        Assert.Equal((3, energy, coins + 3 * ZTableManager.Instance.GetLevelByID(34)!.Coin), (User.m3UserData.quickPassLevelNum, Energy, User.GetCoins()));
    }

    [Fact]
    public void A_coin_level_brings_owl_coins_and_nothing_else()
    {
        using var person = InWoods(35);
        var (coins, owlCoins) = (User.GetCoins(), User.GetOwlCoin());
        Stone(person, 30);
        person.Click(Start, QuickRun);
        person.WaitUntil(() => User.m3UserData.quickPassLevelNum == 2);
        person.Click(Stop);
        person.WaitUntil(() => Person.Sees == Rewards);
        // Distinct leaves one entry only if all items shown are owl coins.
        Assert.Equal([(int)ZUserData.ItemType.OWLCOIN], Person.Find("grid").Object.Below<ZCommonItem>().Select(item => item.ItemId).Distinct());
        Assert.Equal(coins, User.GetCoins());
        // The amount varies, so only a range is checked for the two runs.
        Assert.InRange(User.GetOwlCoin() - owlCoins, 20, 40);
        Assert.Empty(person.Game.Errors);
    }

    [Fact]
    public void A_long_row_of_runs_is_nothing_that_the_log_complains_about()
    {
        using var person = InWoods(35);
        // Fifteen runs take 75 energy, more than the 50 that InWoods provides.
        User.energyData.IncreaseEnergy(50, false);
        Stone(person, 34);
        person.Click(Start, QuickRun);
        person.WaitUntil(() => User.m3UserData.quickPassLevelNum == 15);
        Assert.Empty(person.Game.Errors);
    }

    [Fact]
    public void Energy_that_comes_in_meanwhile_is_run_off_too()
    {
        using var person = InWoods(35, 10);
        Stone(person, 34);
        person.Click(Start, QuickRun);
        person.WaitUntil(() => User.m3UserData.quickPassLevelNum == 1);
        // With 10 energy one run leaves 5, which the reserve would keep. The 5 added make it 10
        // again, so a second run fits and leaves 5. The runs must therefore look at the energy
        // anew each time, not settle their number at the start.
        User.energyData.IncreaseEnergy(5, false);
        person.WaitUntil(() => Person.Sees == Rewards);
        Assert.Equal((2, 5), (User.m3UserData.quickPassLevelNum, Energy));
    }

    [Fact]
    public void The_last_page_says_what_comes_next_once()
    {
        using var person = InWoods(35);
        var said = 0;
        ZEventManager.Instance.Listen<PromptShowTip>(_ => said++);
        // A page holds six levels, so level 35 is on page 6. The first click leads to page 7, the
        // others meet the end, and only one of them may bring the tip.
        for (var i = 0; i < 4; i++)
        {
            person.Click("place/view/right");
            person.Wait(0.5f);
        }
        Assert.Equal(1, said);
        // The next page is there, and closed.
        Stone(person, 37);
        // The closed stone brings a second tip instead of the start dialog.
        Assert.Equal((2, Woods), (said, Person.Sees));
    }

    [Fact]
    public void Who_has_won_every_level_is_congratulated_at_the_end_once()
    {
        var last = GameTables.Loaded.GetLevel().entries[^1].Id;
        using var person = InWoods(last);
        // InWoods counts only the levels before the given one as won, so the last one is added
        // here.
        User.SetFinishedLevel(last);
        person.Click("place/view/right");
        person.Click("Common_Message_Dialog", "panel/one/single");
        person.WaitUntil(() => Person.Sees == Woods);
        person.Wait(0.5f);
        // The same click at the end once more: this time no message may come up.
        person.Click("place/view/right");
        person.Wait(1);
        Assert.Equal(Woods, Person.Sees);
    }

    [Theory]
    [InlineData(1, new[] { 0 }, new[] { 1 })]
    [InlineData(35, new[] { 0, 3, 5, 6 }, new[] { 1, 4, 6, 7 })]
    [InlineData(200, new[] { 0, 4, 9 }, new[] { 1, 16, 34 })]
    public void A_marker_leads_to_the_page_that_lights_it(int level, int[] markers, int[] pages)
    {
        using var person = InWoods(level);
        var list = ZUIManager.Instance.GetTop()!.Object.Below<RecyclingList>().Single();
        // Six levels to a page, rounded up: level 1 gives 6 / 6 = 1, level 35 gives 40 / 6 = 6,
        // level 200 gives 205 / 6 = 34.
        Assert.Equal((level + 5) / 6, list.Nearest);
        for (var i = 0; i < markers.Length; i++)
        {
            person.Click("place/points/" + markers[i]);
            person.Wait(0.5f);
            Assert.Equal(pages[i], list.Nearest);
            // Of the ten markers only the clicked one may be lit.
            Assert.Equal([markers[i]], Enumerable.Range(0, 10).Where(m => Person.Find($"place/points/{m}/lit").Object.Active));
            var page = (RectNode)list.Shown(pages[i])!.Node;
            // The page must have come to rest in the middle, not just be the nearest one.
            Assert.Equal(0, page.Position.X, 1f);
        }
    }

    private static Person InWoods(int level, int energy = 50)
    {
        // Starts at 32 or above, even for a lower level; the level wanted is set afterwards.
        var person = Person.At(Math.Max(level, 32));
        person.GoHome();
        User.SetFinishedLevel(level - 1);
        User.SetLevel(level);
        // Takes away the difference to reach the wanted value: from 30 to 12 it takes 18.
        User.energyData.DecreaseEnergy(Energy - energy);
        // Below level 32 the list is pushed directly instead of going through the home screen.
        if (level < 32)
            ZUIManager.Instance.PushDialog(Woods);
        else
            person.Click("Main_Home_Dialog", "deep/plate");
        person.WaitUntil(() => Person.Sees == Woods);
        person.Wait(1);
        return person;
    }

    /// <summary>Clicks the stone with a number.</summary>
    private static void Stone(Person person, int level)
    {
        // Single throws if no stone or more than one bears the number, so the page with that level
        // must be the one in view.
        person.Click(ZUIManager.Instance.GetTop()!.Object.Below<ZLevelItem>().Single(item => item.levelText.Text == level.ToString()).Node);
        person.Wait(0.3f);
    }
}
