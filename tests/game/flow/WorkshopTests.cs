/*
 * Loses level 25, follows the hint to the workshop, improves a target there and starts the level
 * again. Experienced supplies what that path needs: unlocked targets, coins and fragments.
 * LoseLevel plays to the loss, goes home and returns the score to reach, which the test compares
 * with that of the second try: the goal stays as it was while the target has become worth more.
 */
namespace Orvane.Game.Tests.Flow;

/// <summary>From a lost level to the workshop and back, and what can go wrong there.</summary>
public sealed class WorkshopTests
{
    private const int Level = 25;
    private const string Workshop = "Main_Improve_Dialog", Start = "panel/prepare/buttons/start/root", Improve = "bench/normal/improve";

    private static ZUserData User => ZGameRuntime.UserData;
    private static ZM3UserData Progress => User.m3UserData;
    /// <summary>
    /// The cast fails unless the workshop is on top, so this may be used only after Sees has
    /// reported it.
    /// </summary>
    private static ZMainTarImproveDialog Dialog => (ZMainTarImproveDialog)ZUIManager.Instance.GetTop()!;

    [Fact]
    public void After_a_loss_the_hint_leads_to_the_weak_target_and_back_to_an_easier_level()
    {
        using var person = Experienced(Level);
        var goal = LoseLevel(person);
        person.PlayUntil(() => Person.Sees == "Game_Level_Start_Dialog");
        person.Click("Game_Level_Start_Dialog", Start);
        person.Click("Common_Message_Dialog", "panel/two/left");
        person.WaitUntil(() => Person.Sees == Workshop);
        person.Wait(1);
        var target = Dialog.improveSelected.targetData!.target;
        var worth = ZTarImproveHelper.GetTargetScore(target, 1);
        Assert.Equal(new CheckTargetLevelResult(target, 2), ZWeakTargetHint.CheckTargetLevel(ZTableManager.Instance.GetLevelByID(Level)!));

        person.Click(Improve);
        // Pressed twice, yet the target must stand at level 2, one above the level 1 whose score
        // was noted as worth.
        person.Click(Improve);
        person.WaitUntil(() => !Dialog.isImproving);
        Assert.Equal(2, Progress.GetTargetLevel(target.ToString()));
        Assert.Equal(2, Dialog.improveSelected.targetData!.level);

        person.Click("close");
        person.Click("Game_Level_Start_Dialog", Start);
        person.WaitUntil(() => person.IsReady);
        Assert.Equal(goal, ZEraseManager.Instance.eraseController!.eraseRuntime.goal.targetLevelScore);
        Assert.True(ZTargetHelper.GetTargetLevelScore(target, -1) > worth);
        Assert.Empty(person.Game.Errors);
    }

    private static Person Experienced(int level, string? data = null)
    {
        var person = Person.At(level, data);
        foreach (var row in ZTableManager.Instance.GetLevel().entries.Where(row => row.Id < level))
        {
            // Considers only the first target of each level with a lower id, so below 25 for level
            // 25, and skips names that don't parse, targets without a goal row and those that
            // can't be improved.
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
        // Held in a variable because its goal is read after the return home, when the controller
        // may no longer be there.
        var play = ZEraseManager.Instance.eraseController!.eraseRuntime;
        play.CostMoveOrTime(1000);
        person.WaitUntil(() => person.Move());
        person.Click("Game_Continue_Dialog", "panel/close");
        person.Click("Game_Lose_Restart_Dialog", "panel/close");
        person.WaitUntil(() => Person.Sees == "Main_Home_Dialog");
        return play.goal.targetLevelScore;
    }
}
