/*
 * Turns loading, intros and levels into named funnel steps for the tracking manager. Handlers
 * build a step's name from a prefix and the intro or level, and IsStep thins out the levels.
 * Nothing is remembered here: the manager drops a step that this installation has reported before,
 * so replays need no check.
 */
namespace Orvane;

/// <summary>Reports how far new players come.</summary>
public sealed class ZNewUserFunnelLogic : ZLogicBase
{
    // Every level below the first of these is a step, then every fifth up to the last.
    private const int FirstBigStep = 50, LastStep = 100;

    protected override void registerEvents()
    {
        var events = GetEventComp();
        events.Listen<LoadingFinish>(static _ => Report("complete_loading"));
        events.Listen<StartIntro>(static e => Report("start_" + e.introName));
        events.Listen<EndIntro>(static e => Report("end_" + e.introName));
        events.Listen<FinishOneStepIntro>(static e => Report("step_" + e.introName));
        events.Listen<EraseStartGame>(static e =>
        {
            if (IsStep(e.gameMode, e.levelId))
                Report("start_" + e.levelId);
        });
        events.Listen<EraseGameFinish>(static e =>
        {
            if (e.success && IsStep(e.runtime.gameMode, e.runtime.levelId))
                Report("end_" + e.runtime.levelId);
        });
    }

    /// <summary>
    /// In normal mode 49 is a step, 50 and 55 are, 51 isn't; 100 is the last, so 105 is none.
    /// </summary>
    private static bool IsStep(ZGameMode mode, int level) =>
        mode == ZGameMode.NORMAL && level <= LastStep && (level < FirstBigStep || level % 5 == 0);

    private static void Report(string step) => ZTrackingManager.Instance?.LogFunnelEvent(step);
}
