/*
 * Plays the actions of a rule test on a headless game and keeps what went wrong in faults. Run
 * ticks until the board is ready, gives the next action to ZUnitTest, and has it judge the board
 * at the end.
 */
namespace ZMatch3Editor;

/// <summary>Runs one rule test at once.</summary>
public sealed class ZUnitRunner : ZHeadlessGame
{
    private readonly ZUnitTest _unitTask;

    public ZUnitRunner(ZEraseMapData mapData, ZUnitTestData taskData) : base(mapData, null, [])
    {
        _unitTask = new(taskData);
        if (!taskData.canDrop)
            _eraseFlow.DisableDrop();
    }

    /// <summary>What went wrong in the last run.</summary>
    public List<string> faults { get; private set; } = [];

    /// <summary>True when the test passed.</summary>
    public bool Run()
    {
        using var _ = Begin();
        var action = 0;
        // A game that ends early skips the remaining actions and goes straight to the judgement.
        while (!isEnded)
        {
            if (!Tick())
                return Fail("the board never rests");
            if (!IsReady)
                continue;
            // Asked after IsReady, so the board has come to rest from the last action before it is
            // judged.
            if (action == _unitTask.actionCount)
                break;
            if (!_unitTask.DoAction(_eraseFlow, action))
                return Fail($"move refused: {action + 1}");
            action++;
        }
        faults = _unitTask.Faults(_eraseMap, isSuccess);
        return faults.Count == 0;
    }

    private bool Fail(string fault)
    {
        Log.Error(fault);
        faults = [fault];
        return false;
    }
}
