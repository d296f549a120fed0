namespace ZMatch3;

/// <summary>Whoever plays the board: the level controller, the bot, a rule test.</summary>
public interface IEraseFlowListener
{
    /// <summary>The play is over and the timeline stands still.</summary>
    void EraseEnd(bool success);

    /// <summary>The level is won. Bonus time begins with <see cref="ZEraseFlow.EnterBonusMode"/>.</summary>
    void WaitForEnterBonusMode();

    /// <summary>The board is stable; <see cref="ZEraseFlow.autoEraseRound"/> still counts the chain that just ended.</summary>
    void WaitForInput();

    /// <summary>The board of a won level was cleared; play goes on with <see cref="ZEraseFlow.MapClearDone"/>.</summary>
    void MapClear();
}
