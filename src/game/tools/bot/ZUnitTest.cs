/*
 * Applies the actions of a rule test to a game by index and compares the final board with the
 * goals. ZUnitRunner sets the pace: it calls DoAction when the board is ready, and Faults once
 * after the last action.
 */
namespace ZMatch3Editor;

/// <summary>Plays the moves of a rule test and judges the board.</summary>
public sealed class ZUnitTest(ZUnitTestData taskData)
{
    public int actionCount => taskData.actions.Length;

    /// <summary>
    /// False stands for a missing flow, an index past the end or an unknown action as well as for a
    /// move that the flow refuses.
    /// </summary>
    public bool DoAction(ZEraseFlow? eraseFlow, int actionIdx)
    {
        if (eraseFlow is null || actionIdx >= actionCount)
            return false;
        var action = taskData.actions[actionIdx];
        return action.action switch
        {
            ZUnitTestData.ActionType.Move => eraseFlow.Swap(action.from, action.to),
            ZUnitTestData.ActionType.Tap => eraseFlow.DoubleTap(action.from),
            _ => false,
        };
    }

    public bool IsTaskPassed(ZEraseMap map, bool isSucceed) => Faults(map, isSucceed).Count == 0;

    /// <summary>A line for every goal that isn't met.</summary>
    public List<string> Faults(ZEraseMap map, bool isSucceed)
    {
        var faults = new List<string>();
        foreach (var goal in taskData.goals)
        {
            if (goal.type == ZUnitTestData.GoalType.Success)
            {
                if (!isSucceed)
                    faults.Add("the level should be won");
                // A Success goal names no piece, so it must not reach the lookup below.
                continue;
            }
            var row = ZTableManager.Instance.GetM3ElementByID(goal.element);
            if (row is null)
                faults.Add($"no such piece: {goal.element}");
            else if (map.CountElementOfName(goal.element, row.Layer) is var count && count != goal.elementCount)
                faults.Add($"{goal.element}: expected {goal.elementCount}, found {count}");
        }
        return faults;
    }
}
