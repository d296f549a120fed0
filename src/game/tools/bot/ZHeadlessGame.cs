namespace ZMatch3Editor;

/// <summary>
/// A game that nobody watches: the same board and rules as the player's, without views, effects or waiting. It counts as
/// the level being played while it runs.
/// </summary>
public abstract class ZHeadlessGame : IPlayedLevel, IEraseFlowListener
{
    /// <summary>The level row that gives the targets of test plays their worth.</summary>
    private const int TestLevel = 1;

    /// <summary>No honest game comes near.</summary>
    private const int MaxTicks = 200_000;

    protected readonly ZEraseMap _eraseMap;
    protected readonly ZEraseFlow _eraseFlow;

    private readonly bool _playsBonus;

    /// <param name="playsBonus">A won game goes on through its bonus time; else it ends there, since that only adds coins.</param>
    protected ZHeadlessGame(ZEraseMapData mapData, ZEraseMapExtraData? extraData, string[]? usedItems, bool playsBonus = false)
    {
        _playsBonus = playsBonus;
        _eraseMap = new(mapData, extraData, true);
        runtimeData = new(TestLevel, [mapData], usedItems, extraData, ZGameMode.NORMAL, true);
        _eraseFlow = new(runtimeData, SilentEffects.Instance, null, this);
    }

    public ZEraseRuntimeData runtimeData { get; }
    public ZEraseMap eraseMap => _eraseMap;
    public bool isEnded { get; protected set; }
    public bool isSuccess { get; private set; }

    /// <summary>The rules never came to rest.</summary>
    public bool isEndless { get; private set; }
    public int ticks { get; private set; }

    ZEraseRuntimeData IPlayedLevel.eraseRuntime => runtimeData;
    ZEraseFlow IPlayedLevel.eraseFlow => _eraseFlow;

    /// <summary>Starts the game; what is returned gives the place of the played level back.</summary>
    protected IDisposable Begin()
    {
        var place = new Place(ZPlayedLevel.current);
        ZPlayedLevel.current = this;
        isEnded = isSuccess = false;
        ticks = 0;
        _eraseFlow.Start(_eraseMap, true);
        return place;
    }

    /// <summary>One step of the rules. False when they go on for ever.</summary>
    protected bool Tick()
    {
        if (++ticks > MaxTicks)
        {
            isEndless = true;
            Log.Error($"the game did not end within {MaxTicks} ticks");
            return false;
        }
        _eraseFlow.timeline.Tick();
        return true;
    }

    /// <summary>The board waits, and nothing runs but the drop step that always does: a swap taken back counts as running.</summary>
    protected bool IsReady => !isEnded && _eraseFlow.isWaitingForInput && _eraseFlow.timeline.AllSegmentCount() <= 1;

    void IEraseFlowListener.EraseEnd(bool success)
    {
        isEnded = true;
        isSuccess = success;
    }

    void IEraseFlowListener.WaitForEnterBonusMode()
    {
        if (_playsBonus)
            _eraseFlow.EnterBonusMode();
        else
            isEnded = isSuccess = true;
    }

    void IEraseFlowListener.WaitForInput() { }
    void IEraseFlowListener.MapClear() => _eraseFlow.MapClearDone();

    private sealed class Place(IPlayedLevel? before) : IDisposable
    {
        public void Dispose() => ZPlayedLevel.current = before;
    }
}
