/*
 * Adds the MATCH3 and TREASURE tabs. Commands for a level in play get it from RunningLevel, which
 * has already told the reason when it returns null. The others change the player's record,
 * directly or through Change, and some then send an event so that listeners can follow. Where both
 * happen, the record is changed first.
 */
using ZMatch3;

namespace Orvane;

// The commands for levels, and for the treasure trail.
public sealed partial class ZCommonDebugDialog
{
    /// <summary>
    /// CostMoveOrTime gets this number in either mode, so it counts against the time left in a
    /// timed level and against the moves left in others.
    /// </summary>
    private const int MovesTaken = 10;

    /// <summary>One more than there are: then all are won.</summary>
    private const int LastTreasureStep = 16;

    private void AddLevelButtons()
    {
        const GMGroupKind tab = GMGroupKind.MATCH3;
        AddButton(tab, "Clear boosters", () => Change(static record => record.m3UserData.ClearBoosters(), "No boosters left"));
        AddButton(tab, "Unlock All Elements", () => Change(static record =>
        {
            foreach (var target in ZGameTools.GetTargetsCanImprove(false))
                record.m3UserData.UnlockTarget(target.ToString());
        }, "The player knows all targets"));
        AddButton(tab, "Pass Level", PassLevel);
        AddButton(tab, "Reduce Move", () =>
        {
            if (RunningLevel() is not { } level)
                return;
            level.eraseRuntime.CostMoveOrTime(MovesTaken);
            // Read after the cost was taken. F0 drops the decimals: 12.6 is shown as 13.
            Tell(level.eraseRuntime.mode == ZMapMode.TIME ? $"{level.eraseRuntime.timeLeft:F0} seconds left" : $"{level.eraseRuntime.moveLeft} moves left");
        });
        AddButton(tab, "Reset target levels", () =>
        {
            // TargetLevelClear carries no data, so whoever hears it must find the levels already
            // cleared.
            ZGameRuntime.UserData.m3UserData.ClearTargetLevel();
            SendAndTell(TargetLevelClear.Create(), "All targets are back at level 1, without skills");
        });
        AddButton(tab, "Reset failures", () => Change(static record =>
        {
            record.m3UserData.failedCount = 0;
            record.NotifyDataChange();
        }, "No failures counted"));
    }

    private void AddTreasureButtons()
    {
        const GMGroupKind tab = GMGroupKind.TREASURE;
        AddInput(tab, "level", "Set step", text =>
        {
            if (!IsNumber(text, out var step))
                return;
            // Both ends are allowed: 1 and 16 pass, 0 and 17 are refused before the record is
            // touched.
            if (step is < 1 or > LastTreasureStep)
            {
                Tell($"Nothing done: steps go from 1 to {LastTreasureStep}");
                return;
            }
            ZOrvaneTreasureHelper.OrvaneTreasureData.DebugSetLevel(step);
            SendAndTell(DebugOrvaneTreasureLevel.Create(step), $"The player is at step {step} of the treasure trail");
        });
        AddButton(tab, "Reset chests", () => Change(static record => record.orvaneTreasureData.DebugResetChest(), "All chests of the trail are closed again"));
        AddButton(tab, "Reset levels", () => Change(static record =>
        {
            record.orvaneTreasureData.levelsSelected.Clear();
            record.NotifyDataChange();
        }, "The trail's levels will be chosen anew"));
        AddButton(tab, "Reset start page", () => Change(static record => record.orvaneTreasureData.isPopStart = false, "The trail will be announced again"));
    }

    /// <summary>
    /// DebugFinish comes first, because the end of a chain is where the win is noticed. When the
    /// level waits for input no chain is under way, so one is started and ended by hand; without
    /// that the level would stay open until the next move.
    /// </summary>
    private void PassLevel()
    {
        if (RunningLevel() is not { } level)
            return;
        level.eraseRuntime.DebugFinish();
        // While pieces move their chain comes to its end by itself, and then sees that the level is won.
        if (level.isWaitingForInput)
        {
            level.eraseFlow.DebugInput();
            level.eraseFlow.ChainOver(false);
        }
        Tell("The level is passed");
    }

    /// <summary>The level in which the player can act; without one this says why.</summary>
    private ZEraseMapController? RunningLevel()
    {
        var level = ZEraseManager.Instance.eraseController;
        // The pattern also fails when eraseFlow or eraseRuntime is null, so the goal is asked only
        // once both are there. A level whose targets are all reached counts as over, even if
        // hasEnded isn't set yet.
        if (level is { eraseFlow: not null, appearAnimPlaying: false, IsInBonusTime: false, eraseRuntime.hasEnded: false } && !level.eraseRuntime.goal.IsTargetFinished())
            return level;
        // A null controller means no level at all; every other failed condition gets the second
        // answer.
        Tell(level is null ? "Nothing done: no level is running" : "Nothing done: the level has yet to appear, or is over");
        return null;
    }
}
