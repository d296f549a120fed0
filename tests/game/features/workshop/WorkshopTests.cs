/*
 * Plays the running game through a Person who clicks nodes by path, then checks the outcome in the
 * static user data and in the open workshop dialog. Most tests start from Experienced, which gives
 * a known stock of coins and fragments, and reach the workshop either through LoseLevel and the
 * hint that follows a lost level, or through GoToWorkshop from home. The user data and dialogs are
 * global, so one game must be disposed before the next starts. Most tests end by checking that the
 * game has logged no errors.
 */
namespace Orvane.Game.Tests;

/// <summary>From a lost level to the workshop and back, and what can go wrong there.</summary>
public sealed class WorkshopTests
{
    private const int Level = 25;
    /// <summary>
    /// Start and Improve are looked up in whatever dialog is on top at that moment, so the right
    /// one must be in front before they are clicked.
    /// </summary>
    private const string Workshop = "Main_Improve_Dialog", Start = "panel/prepare/buttons/start/root", Improve = "bench/normal/improve";

    private static ZUserData User => ZGameRuntime.UserData;
    private static ZM3UserData Progress => User.m3UserData;
    /// <summary>
    /// Usable only while the workshop is on top: with another dialog there the cast throws.
    /// </summary>
    private static ZMainTarImproveDialog Dialog => (ZMainTarImproveDialog)ZUIManager.Instance.GetTop()!;

    [Fact]
    public void After_a_loss_the_hint_leads_to_the_weak_target_and_back_to_an_easier_level()
    {
        using var person = Experienced(Level);
        var goal = LoseLevel(person);
        // PlayUntil tests its condition again before it acts, so it stops at the start dialog
        // without pressing start by habit. The press that brings up the hint is left to the next
        // line.
        person.PlayUntil(() => Person.Sees == "Game_Level_Start_Dialog");
        person.Click("Game_Level_Start_Dialog", Start);
        person.Click("Common_Message_Dialog", "panel/two/left");
        person.WaitUntil(() => Person.Sees == Workshop);
        person.Wait(1);
        var target = Dialog.improveSelected.targetData!.target;
        // Taken at level 1, before the improvement, to compare with the score afterwards.
        var worth = ZTarImproveHelper.GetTargetScore(target, 1);
        Assert.Equal(new CheckTargetLevelResult(target, 2), ZWeakTargetHint.CheckTargetLevel(ZTableManager.Instance.GetLevelByID(Level)!));

        person.Click(Improve);
        // Two clicks in a row must count as one improvement: the target goes from 1 to 2, where a
        // second one that counted would give 3.
        person.Click(Improve);
        person.WaitUntil(() => !Dialog.isImproving);
        Assert.Equal(2, Progress.GetTargetLevel(target.ToString()));
        Assert.Equal(2, Dialog.improveSelected.targetData!.level);

        person.Click("close");
        person.Click("Game_Level_Start_Dialog", Start);
        person.WaitUntil(() => person.IsReady);
        // The goal is still that of the lost attempt while the target now scores more, and that is
        // what makes the level easier.
        Assert.Equal(goal, ZEraseManager.Instance.eraseController!.eraseRuntime.goal.targetLevelScore);
        Assert.True(ZTargetHelper.GetTargetLevelScore(target, -1) > worth);
        Assert.Empty(person.Game.Errors);
    }

    [Fact]
    public void Who_improves_what_the_hint_names_learns_a_skill_and_wins_the_lost_level()
    {
        using var person = Experienced(Level);
        var goal = LoseLevel(person);
        person.PlayUntil(() => Person.Sees == "Game_Level_Start_Dialog");
        person.Click("Game_Level_Start_Dialog", Start);
        person.Click("Common_Message_Dialog", "panel/two/left");
        person.WaitUntil(() => Person.Sees == Workshop);
        var target = Dialog.selected!.target;
        // After so many failures the next attempt succeeds.
        while (User.skillData.improveOperationCount < 20)
            User.skillData.UnlockSkillFailed(target.ToString());
        person.Click(Workshop, Improve);
        // The start has to be awaited first. Before the improvement begins, isImproving is still
        // false and the next wait would end at once.
        person.WaitUntil(() => Dialog.isImproving);
        person.WaitUntil(() => !Dialog.isImproving);
        Assert.Single(ZSkillHelper.GetTargetSkillList(target)!);

        person.Click("close");
        person.Click("Game_Level_Start_Dialog", Start);
        person.WaitUntil(() => person.IsReady);
        Assert.Equal(goal, ZEraseManager.Instance.eraseController!.eraseRuntime.goal.targetLevelScore);
        person.PlayUntil(() => User.GetFinishedLevel() == Level, 1200);
        Assert.Empty(person.Game.Errors);
    }

    [Fact]
    public void Who_leaves_the_workshop_before_it_has_opened_stands_before_the_level_again()
    {
        using var person = Experienced(Level);
        LoseLevel(person);
        person.PlayUntil(() => Person.Sees == "Game_Level_Start_Dialog");
        person.Click("Game_Level_Start_Dialog", Start);
        person.Click("Common_Message_Dialog", "panel/two/left");
        // Checked without waiting, because the case needs Escape to arrive while the dialog is on
        // top but not yet open. A wait here would let it open.
        Assert.Equal(Workshop, Person.Sees);
        person.Game.Host.Press(Key.Escape);
        person.Game.Host.Step();
        person.WaitUntil(() => Person.Sees == "Game_Level_Start_Dialog");
    }

    [Fact]
    public void Missing_essence_leads_to_the_owl_who_sells_it_and_back_to_the_bench()
    {
        using var person = Experienced(35);
        // ChangeTargetLevel adds to the level, so a target at 1 comes to 5. The keys are copied
        // first, so the loop does not depend on the dictionary staying unchanged.
        foreach (var name in Progress.targetUnlock.Keys.ToArray())
            Progress.ChangeTargetLevel(name, 4);
        foreach (var item in ZTableManager.Instance.GetItem().entries.Where(item => item is { Type: ZUserData.ItemType.FRAGMENT, Quality: 2 }))
            User.otherItemData.ModifyItem(item.Id, 20);
        // Subtracts whatever is held, which leaves exactly none. Coins and fragments are in stock,
        // so essence is what stops the improvement.
        User.otherItemData.ModifyItem(ZTarImproveHelper.ITEM_ESSENCE_ID, -User.otherItemData.GetItemCount(ZTarImproveHelper.ITEM_ESSENCE_ID));
        GoToWorkshop(person);
        person.Click(Improve);
        person.Click("Common_Message_Dialog", "panel/one/single");
        person.WaitUntil(() => Person.Sees == "Main_Owl_Shop_Dialog");
        person.Wait(1.5f);
        var cell = Person.Find("shelves/rows").Object.Below<ZOwlShopItem>().First(cell => cell.ItemId == ZTarImproveHelper.ITEM_ESSENCE_ID);
        person.Click(cell.priceLabel.Node);
        for (var i = 0; i < 3; i++)
            person.Click("Main_Buy_Dialog", "panel/count/more");
        person.Click("panel/buy");
        person.TakeReward();
        person.Click("Main_Buy_Dialog", "panel/close");
        person.WaitUntil(() => Person.Sees == "Main_Owl_Shop_Dialog");
        person.Wait(1);
        person.Game.Host.Press(Key.Escape);
        person.WaitUntil(() => Person.Sees == Workshop);
        person.Wait(1);
        var target = Dialog.selected!;
        // Read before the click, since the improvement raises it. The check below runs while
        // isImproving still holds: the new level is booked at the start of the improvement, not at
        // its end.
        var level = target.level;
        person.Click(Improve);
        person.WaitUntil(() => Dialog.isImproving);
        Assert.Equal(level + 1, Progress.GetTargetLevel(target.target.ToString()));
        Assert.Empty(person.Game.Errors);
    }

    [Fact]
    public void The_hint_can_be_closed_and_silenced_and_the_goal_stays_over_night()
    {
        using var data = new TempFolder();
        int goal;
        // The first game is disposed at the end of this block, before the second one opens the
        // same folder. The goal is kept outside to be compared there.
        using (var person = Experienced(Level, data.Path))
        {
            goal = LoseLevel(person);
            person.PlayUntil(() => Person.Sees == "Game_Level_Start_Dialog");
            person.Click("Game_Level_Start_Dialog", Start);
            person.Click("Common_Message_Dialog", "panel/close");
            person.WaitUntil(() => Person.Sees == "Main_Home_Dialog");
            // Looks once more after a second, in case another dialog follows the closed hint.
            person.Wait(1);
            Assert.Equal("Main_Home_Dialog", Person.Sees);

            person.PlayUntil(() => Person.Sees == "Game_Level_Start_Dialog");
            person.Click("Game_Level_Start_Dialog", Start);
            person.Click("Common_Message_Dialog", "panel/tip/box");
            person.Click("panel/two/right");
            person.WaitUntil(() => person.IsReady);
        }
        using var nextDay = new Person(new GameRun("Main", data: data.Path));
        nextDay.Game.Until(() => ZGameRuntime.UserData is not null);
        // Four levels more on WOOD must not move the goal that was kept from the lost attempt.
        Progress.ChangeTargetLevel("WOOD", 4);
        nextDay.PlayUntil(() => Person.Sees == "Game_Level_Start_Dialog");
        Assert.Equal(goal, ((ZGameLevelStartDialog)ZUIManager.Instance.GetTop()!).totalScore);
        // Makes WOOD weak again, so that the hint would have a reason to appear. If it did, the
        // board would not become ready and the wait below, which only watches, would time out.
        Progress.ChangeTargetLevel("WOOD", -4);
        nextDay.Click("Game_Level_Start_Dialog", Start);
        nextDay.WaitUntil(() => nextDay.IsReady);
        Assert.Empty(nextDay.Game.Errors);
    }

    /// <summary>
    /// Each row gives a level, the known targets as name:level, and the target to be named. In
    /// level 25 both WOOD and SAND at 1 give WOOD; with WOOD at 2 the turn passes to SAND; with
    /// SAND at 3 as well there is no hint.
    /// </summary>
    [Theory]
    [InlineData(25, "WOOD:1 SAND:1", "WOOD")]
    [InlineData(25, "WOOD:2 SAND:1", "SAND")]
    [InlineData(25, "WOOD:2 SAND:3", null)]
    [InlineData(25, "SAND:1", "SAND")] // new in this level, and not in the workshop yet
    [InlineData(30, "COIN:1", null)]
    public void The_hint_names_the_first_target_that_can_and_should_be_improved(int level, string known, string? expected)
    {
        using var game = new GameRun("");
        ZTableManager.Instance.LoadTables("Tables/0");
        // A fresh record replaces the global one, so the targets of the row are the ones that
        // Progress knows.
        ZGameRuntime.UserData = new ZUserData();
        foreach (var target in known.Split(' ').Select(target => target.Split(':')))
        {
            Progress.UnlockTarget(target[0]);
            // An unlocked target already stands at 1, so only the difference is added: WOOD:2 adds
            // 1 and WOOD:1 adds 0.
            Progress.ChangeTargetLevel(target[0], int.Parse(target[1]) - 1);
        }
        Assert.Equal(expected, ZWeakTargetHint.CheckTargetLevel(ZTableManager.Instance.GetLevelByID(level)!)?.target.ToString());
    }

    [Fact]
    public void An_improvement_that_is_broken_off_leaves_neither_a_slow_world_nor_a_half_improved_target()
    {
        using var person = Experienced(Level);
        GoToWorkshop(person);
        var target = Dialog.improveSelected.targetData!.target;
        // After so many failures the next attempt succeeds.
        while (User.skillData.improveOperationCount < 20)
            User.skillData.UnlockSkillFailed(target.ToString());
        person.Click(Improve);
        // The improvement slows the clock for a while. The dialogs are cleared in just that phase,
        // and the clock must be back at 1 within a second.
        person.WaitUntil(() => Clock.Scale < 1);
        ZUIManager.Instance.ClearDialogsTillLevel(1);
        person.WaitUntil(() => Clock.Scale == 1, 1);
        // Although the dialog went away in the middle, both the level and the skill have been
        // granted.
        Assert.Equal((2, 1), (Progress.GetTargetLevel(target.ToString()), User.skillData.SkillDic[target.ToString()].Count));

        GoToWorkshop(person);
        person.Click(Improve);
        person.Wait(0.3f);
        // Ends the running animation from outside. The dialog must notice that and leave its
        // improving state, or the next click would have no effect.
        Tween.KillAllBut();
        person.Wait(0.1f);
        Assert.False(Dialog.isImproving);

        // Whoever asks to leave in the middle leaves at the end.
        person.Click(Improve);
        person.Game.Host.Press(Key.Escape);
        person.Wait(0.3f);
        Assert.Equal(Workshop, Person.Sees);
        // Nothing is pressed here: the Escape from the middle of the improvement is remembered and
        // carried out once it is over.
        person.WaitUntil(() => Person.Sees == "Main_Home_Dialog", 5);
        Assert.Empty(person.Game.Errors);
    }

    [Fact]
    public void A_game_that_ends_in_the_middle_has_paid_for_a_whole_level()
    {
        using var data = new TempFolder();
        ZLvTarget target;
        using (var person = Experienced(Level, data.Path))
        {
            GoToWorkshop(person);
            target = Dialog.improveSelected.targetData!.target;
            person.Click(Improve);
            // Long enough for the click to take effect, and the block then ends the game without
            // waiting for the improvement.
            person.Wait(0.2f);
        }
        using var game = new GameRun("Main", data: data.Path);
        game.Until(() => ZGameRuntime.UserData is not null);
        // The price was 100 of the 5000 coins, and below it one of the 20 fragments. Payment and
        // new level were saved together, so neither is found without the other.
        Assert.Equal((2, 4900), (Progress.GetTargetLevel(target.ToString()), User.GetCoins()));
        Assert.Equal(19, ZGameTools.GetItemCount(target, 1, out _));
    }

    [Fact]
    public void What_is_missing_is_told_and_the_way_to_it_is_offered()
    {
        using var person = Experienced(35);
        GoToWorkshop(person);
        User.SetCoins(0);
        person.Click(Improve);
        person.Click("Common_Message_Dialog", "panel/close");
        person.WaitUntil(() => Person.Sees == Workshop);
        person.Wait(0.5f);
        person.Click(Improve);
        person.Click("Common_Message_Dialog", "panel/one/single");
        person.WaitUntil(() => Person.Sees == "Game_Level_Start_Dialog");
        // Somebody at level 35 has won 34, so the way to more coins is a level that he has already
        // won.
        Assert.Equal(34, ((ZGameLevelStartDialog)ZUIManager.Instance.GetTop()!).levelId);
        Assert.Empty(person.Game.Errors);
    }

    [Fact]
    public void Up_to_level_30_a_bubble_points_at_what_is_missing()
    {
        using var person = Experienced(12);
        foreach (var name in Progress.targetUnlock.Keys.ToArray())
            Progress.ChangeTargetLevel(name, 4);
        GoToWorkshop(person);
        // With 5000 coins the bubble points at the essence. With none it points at the coins,
        // although the essence is still missing too, so coins come first.
        foreach (var (coins, missing) in new[] { (5000, ZTarImproveHelper.ITEM_ESSENCE_ID), (0, (int)ZUserData.ItemType.COIN) })
        {
            User.SetCoins(coins);
            person.Click(Improve);
            person.Wait(0.5f);
            Assert.True(Dialog.costTipRoot.Active);
            // The tail has to stand under the cell of the missing item, give or take one unit.
            Assert.Equal(Dialog.costGrid.Object.Below<ZCommonItem>().Single(cell => cell.ItemId == missing).Node.Position.X, Dialog.costTipTail.Position.X, 1f);
            person.Click("costTip/root/mask");
            person.Wait(0.5f);
            Assert.False(Dialog.costTipRoot.Active);
        }
        Assert.Empty(person.Game.Errors);
    }

    [Fact]
    public void A_finished_target_costs_nothing_any_more()
    {
        using var person = Experienced(Level);
        // From level 1 this adds up to exactly Max_Level.
        foreach (var name in Progress.targetUnlock.Keys.ToArray())
            Progress.ChangeTargetLevel(name, ZTarImproveHelper.Max_Level - 1);
        GoToWorkshop(person);
        Assert.True(Dialog.maxRoot.Active);
        Assert.False(Dialog.normalRoot.Active);
        // The button lies under the hidden normalRoot, so the handler is called directly. It must
        // leave coins and dialog as they are.
        Dialog.OnImprove();
        person.Wait(0.5f);
        Assert.Equal((Workshop, 5000), (Person.Sees, User.GetCoins()));
        Assert.Empty(person.Game.Errors);
    }

    [Fact]
    public void Every_new_skill_makes_the_player_stronger()
    {
        using var person = Experienced(60);
        User.SetCoins(1_000_000);
        foreach (var item in ZTableManager.Instance.GetItem().entries.Where(item => item.Type is ZUserData.ItemType.FRAGMENT or ZUserData.ItemType.ITEM))
            User.otherItemData.ModifyItem(item.Id, 1000);
        var won = new List<(SkillType Skill, int More)>();
        foreach (var target in Progress.GetTargetList())
        {
            Progress.ChangeTargetLevel(target.ToString(), 12);
            for (var place = 0; place < ZTarImproveHelper.Max_Skill_Count; place++)
            {
                // After so many failures the next attempt succeeds.
                for (var failed = 0; failed < ZTarImproveHelper.Skill_Unlock_Protects; failed++)
                    User.skillData.UnlockSkillFailed(target.ToString());
                // Copies the counts as numbers. The skill objects themselves change with the
                // improvement and could not serve as the state before it.
                var before = ZSkillHelper.skillDic.ToDictionary(held => held.Key, held => held.Value.overrideCount);
                // Goes to the game's logic by event, without the dialog. A skill not held before
                // counts as 0, so a first grant from 0 to 1 and a repeated one from 1 to 2 both
                // give 1.
                ZEventManager.Instance.Send(ImproveTarget.Create(new ImproveTargetData { target = target }, (_, info) =>
                    won.Add((info!.skillType, ZSkillHelper.GetSkill(info.skillType)!.overrideCount - before.GetValueOrDefault(info.skillType)))));
            }
        }
        // Assert.All also passes on an empty list, so this makes sure that skills were won at all.
        Assert.True(won.Count > 40);
        Assert.All(won, skill => Assert.Equal(1, skill.More));
    }

    [Fact]
    public void Without_any_target_the_workshop_says_what_to_do_first()
    {
        // Not Experienced, which would unlock targets; those that Person.At brings are cleared in
        // the next line.
        using var person = Person.At(8);
        ZGameRuntime.UserData.m3UserData.targetUnlock.Clear();
        GoToWorkshop(person);
        Assert.True(Dialog.emptyRoot.Active);
        Assert.False(Dialog.normalRoot.Active || Dialog.maxRoot.Active);
        Dialog.OnImprove();
        person.Click("close");
        person.WaitUntil(() => Person.Sees == "Main_Home_Dialog");
        Assert.Empty(person.Game.Errors);
    }

    /// <summary>Goes there from home, by the mushrooms.</summary>
    private static void GoToWorkshop(Person person)
    {
        // Tries again until the workshop is on top, since an announcement may cover home or the
        // button may not be there yet. PlayUntil clears away what lies over home.
        while (Person.Sees != Workshop)
        {
            person.PlayUntil(() => Person.Sees == "Main_Home_Dialog");
            person.Wait(1);
            if (Scene.Find("Canvas")!.Below<ZNotifyButton>().FirstOrDefault(button => button.id == ZMenuButtonManager.MenuButtonId.Improve) is { } button)
                person.Click(button.Node);
            person.Wait(1);
        }
    }

    /// <summary>
    /// Takes a Person at the given level and unlocks, at level 1, the first target of each earlier
    /// level if it can be improved. Coins are set to exactly 5000, and 20 of each fragment of
    /// quality 1 are added; the tests count on these numbers.
    /// </summary>
    private static Person Experienced(int level, string? data = null)
    {
        var person = Person.At(level, data);
        foreach (var row in ZTableManager.Instance.GetLevel().entries.Where(row => row.Id < level))
        {
            if (ZNames<ZLvTarget>.TryParse(row.GetTargetByIndex(0), out var target) && ZTableManager.Instance.GetM3GoalByID(target) is { CanImprove: > 0 })
                Progress.UnlockTarget(target.ToString());
        }
        User.SetCoins(5000);
        foreach (var item in ZTableManager.Instance.GetItem().entries)
        {
            if (item is { Type: ZUserData.ItemType.FRAGMENT, Quality: 1 })
                User.otherItemData.ModifyItem(item.Id, 20);
        }
        return person;
    }

    /// <summary>Answers the score that would have won it.</summary>
    private static int LoseLevel(Person person)
    {
        person.PlayUntil(() => ZEraseManager.Instance.IsInM3());
        person.WaitUntil(() => person.IsReady);
        // Held from here on, because the goal is read from it only after the person has left the
        // board.
        var play = ZEraseManager.Instance.eraseController!.eraseRuntime;
        play.CostMoveOrTime(1000);
        // The condition itself makes the move: Move answers false until the board accepts one.
        // With the moves or the time used up, this one ends the attempt.
        person.WaitUntil(() => person.Move());
        person.Click("Game_Continue_Dialog", "panel/close");
        person.Click("Game_Lose_Restart_Dialog", "panel/close");
        person.WaitUntil(() => Person.Sees == "Main_Home_Dialog");
        return play.goal.targetLevelScore;
    }
}
