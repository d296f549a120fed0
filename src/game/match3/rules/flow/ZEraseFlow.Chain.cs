namespace ZMatch3;

// From a move to a stable board, and what comes then.
public sealed partial class ZEraseFlow
{
    /// <summary>No honest chain comes near: beyond it something on the board matches for ever.</summary>
    private const int MaxCascadeRounds = 200;

    private readonly List<ZErasePattern> _found = [];
    private readonly List<ZEraseMsg> _cascade = [];
    private int _cascadeRounds;

    // Until something changes the board, further drop steps would find what the last one found.
    private uint _changes;
    private uint? _restingSince;

    /// <summary>Some piece falls, or its view still does.</summary>
    internal bool hasFalls { get; set; }

    internal bool isAtRest => _restingSince == _changes + _timelineExecutor.StepCount;

    /// <summary>Nothing falls or matches, but other segments still run.</summary>
    internal void Rest() => _restingSince = _changes + _timelineExecutor.StepCount;

    /// <summary>One step of falling and refilling. Answers the pieces that moved or entered, or none.</summary>
    public HashSet<ZEraseElement>? DropOneSeg()
    {
        if (!_dropEnable)
            return null;
        var dropped = _eraseMap.DropOneSeg(this);
        if (dropped.Count == 0)
            return null;
        foreach (var e in dropped)
        {
            if (_predefinedAnim.isEmptyAnim)
                e.dropInfo.Clear();
            else if (e.dropInfo.isGen)
                Play(_predefinedAnim.DropGen(e));
        }
        return dropped;
    }

    /// <summary>The messages of all matches on the settled board. The list stands until the next call.</summary>
    public List<ZEraseMsg> AutoMatchPattern()
    {
        _cascade.Clear();
        if (_cascadeRounds >= MaxCascadeRounds)
        {
            if (_cascadeRounds++ == MaxCascadeRounds)
                Log.Error($"The board still matches after {MaxCascadeRounds} rounds; the chain ends here.");
            return _cascade;
        }
        _found.Clear();
        ZPatternHelper.PatternMsgs(_eraseMap, ZPatternUtil.FindErasePatterns(_eraseMap, null, _found), _cascade);
        if (_cascade.Count > 0)
        {
            _autoEraseRound++;
            _cascadeRounds++;
            Combo();
        }
        return _cascade;
    }

    /// <summary>Nothing moves, matches or runs any more: the player goes on, or the play is decided.</summary>
    /// <param name="initChain">The first chain of a play, which no move began.</param>
    public void ChainOver(bool initChain)
    {
        // The board rests until the bonus time or a continue.
        if (_bonusMode == BonusMode.WAITING)
            return;
        if (ZStableUtil.StabilizeChainOver(this, initChain, _dropEnable))
            return;

        var goal = _eraseRuntime.goal;
        if (goal.IsTargetFinished())
        {
            if (!_isCleared)
            {
                _isCleared = true;
                if (ZStableUtil.StableMapClear(this))
                    return;
            }
            BonusModeChain();
        }
        else if (isInBonusMode)
        {
            // Coins are never enough, and without a move the bonus time comes before the time is up.
            BonusModeChain();
        }
        else if (!_eraseRuntime.IsLimitReached() && _eraseMap.HasPossibleMove())
        {
            WaitForInput();
        }
        else if (goal.IsCoinGoal && _eraseRuntime.mode == ZMapMode.TIME)
        {
            BonusModeChain();
        }
        else
        {
            EndGame(false);
        }
    }

    /// <summary>The next step of a won play: ask for the bonus time, go on with it, or end.</summary>
    public void BonusModeChain()
    {
        if (_bonusMode == BonusMode.RUNNING)
        {
            if (!ZStableUtil.StabilizeBonus(this))
                EndGame(true);
            return;
        }
        if (_hasBonusMode && ZStableUtil.IsNeedEnterBonusMode(this))
        {
            if (_bonusMode == BonusMode.WAITING)
                return;
            _eraseRuntime.RecordLevelSuccess();
            _bonusMode = BonusMode.WAITING;
            if (_listener is not null)
                _listener.WaitForEnterBonusMode();
            else
                EnterBonusMode();
            return;
        }
        _eraseRuntime.RecordLevelSuccess();
        EndGame(true);
    }

    public bool EnterBonusMode()
    {
        if (!_hasBonusMode || _bonusMode != BonusMode.WAITING)
            return false;
        _bonusMode = BonusMode.RUNNING;
        StopWaiting();
        BonusModeChain();
        return true;
    }

    public void EndGame(bool success)
    {
        _timelineExecutor.PauseTimeline();
        _eraseRuntime.End();
        _listener?.EraseEnd(success);
    }

    /// <summary>The bonus time has made all the special pieces that it may.</summary>
    public bool IsBonusTimeReachMax() =>
        isInBonusMode && _eraseRuntime.EraseStatisticsData.genSpecialCountInBonus >= _bonusTimeMaxSpecial;
}
