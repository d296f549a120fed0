/*
 * Holds one played level for the rest of the game to ask about and steer. The runtime data comes
 * in at construction and cannot be swapped afterwards, so another level needs another controller.
 * The two settable flags are the exception: they may change from outside while the level exists.
 */
namespace ZMatch3;

/// <summary>Runs one played level from its first appearance to its end.</summary>
public sealed partial class ZEraseMapController : IEraseFlowListener, IPlayedLevel
{
    public enum State
    {
        INIT = 0,
        RUNNING = 1,
        PAUSED = 2,
        BONUS_TIME = 3,
        ENDED = 4,
    }

    public ZEraseMapController(ZEraseRuntimeData runtime, ZEraseGameDialog gameUI, bool isEditor)
    {
        eraseRuntime = runtime;
        this.isEditor = isEditor;
        _ = gameUI;
    }

    public ZEraseRuntimeData eraseRuntime { get; }

    /// <summary>The board of the current page.</summary>
    public ZEraseMap eraseMap => throw new NotImplementedException();

    /// <summary>None until <see cref="Start"/>.</summary>
    public ZEraseFlow eraseFlow => throw new NotImplementedException();
    public ZEraseMapBoard eraseMapBoard => throw new NotImplementedException();
    /// <summary>
    /// The answer belongs to the flow, so it can be asked for only when eraseFlow can be read.
    /// </summary>
    public bool isWaitingForInput => eraseFlow.isWaitingForInput;
    public bool appearAnimPlaying => throw new NotImplementedException();
    public bool isSkipping => throw new NotImplementedException();
    public bool boosterButtonPressed => throw new NotImplementedException();
    public bool IsInBonusTime => throw new NotImplementedException();
    public bool isEditor { get; set; }
    /// <summary>
    /// ZEraseLogic sets this right after Start from the map's forceFirstSquare, and may turn it on
    /// later when an intro ends.
    /// </summary>
    public bool hintIntro { get; set; }

    public void Start() => throw new NotImplementedException();
    public void EraseEnd(bool success) => throw new NotImplementedException();
    public void WaitForEnterBonusMode() => throw new NotImplementedException();
    public void WaitForInput() => throw new NotImplementedException();
    public void MapClear() => throw new NotImplementedException();
}
