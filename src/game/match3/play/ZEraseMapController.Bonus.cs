namespace ZMatch3;

// The bonus time of a won level, and its end without waiting.
public sealed partial class ZEraseMapController
{
    /// <summary>No bonus time comes near; one that never ends must not hold the player.</summary>
    private const int MaxSkipTicks = 7000;
    private const int SkipTicksPerFrame = 20;

    /// <summary>Seconds that even an endless bonus time would hardly exceed.</summary>
    private const float LongestBonus = 8.5f;

    private bool _isSkipping;
    private bool _isSkipEnded;
    private bool _isWinReported;
    private bool _skipSimFinished;
    private bool _skipAnimFinished;

    /// <summary>The rest of the bonus time is computed without being shown.</summary>
    public bool isSkipping => _isSkipping;

    /// <summary>The level is won. One with a time limit can be continued first.</summary>
    public void WaitForEnterBonusMode()
    {
        _isDecidedWon = true;
        if (_isSkipping)
            return;
        HideHintEffect();
        HideTapEffect();
        if (eraseRuntime.goal.IsCoinGoal)
            TryContinueGame(BeginBonusTime);
        else
            BeginBonusTime();
    }

    private void BeginBonusTime()
    {
        _state = State.BONUS_TIME;
        ShowLevelSuccess(WhilePlayed(() =>
        {
            if (_eraseFlow.EnterBonusMode())
                _eraseMapBoard.StartRoutine(HurryBonus());
        }));
    }

    /// <summary>
    /// The longer it lasts, the faster it goes: after t seconds of its own (1 + t / L)² times as fast, which adds up to
    /// L seconds of the player's, however many pieces there are still to go off.
    /// </summary>
    private IEnumerator<Wait> HurryBonus()
    {
        try
        {
            for (var time = 0f; IsInBonusTime && !_isSkipping; time += Clock.Delta)
            {
                Clock.Scale = MathF.Pow(1 + time / LongestBonus, 2);
                yield return Wait.Frame;
            }
        }
        finally
        {
            Clock.Scale = 1;
        }
    }

    /// <summary>Ends the level at once. Runs on the hub, which outlives the board.</summary>
    public IEnumerator<Wait> SkipBonusMode()
    {
        _isSkipEnded = false;
        _skipAnimFinished = false;
        _skipSimFinished = _state != State.BONUS_TIME;
        if (_skipSimFinished)
        {
            DoSkipBonusMode();
            yield return Wait.Frame;
            yield break;
        }

        _isSkipping = true;
        _eraseMapBoard.dropDriver.ClearAllDrop();
        _predefinedAnim.isEmptyAnim = true;
        if (_eraseFlow.isBonusModeWaiting)
            _eraseFlow.EnterBonusMode();
        DoSkipBonusMode();
        try
        {
            for (var ticks = 0; isPlayed && _state == State.BONUS_TIME && ticks < MaxSkipTicks;)
            {
                // While the dialog closes there is time; then nobody waits.
                var batch = _skipAnimFinished ? 1 : SkipTicksPerFrame;
                for (; batch > 0 && _state == State.BONUS_TIME; batch--, ticks++)
                    _eraseFlow.timeline.Tick();
                if (!_skipAnimFinished)
                    yield return Wait.Frame;
            }
        }
        finally
        {
            _skipSimFinished = true;
            CheckSkipEnd();
        }
        yield return Wait.Frame;
    }

    public void DoSkipBonusMode()
    {
        ZUIManager.Instance.PopDialog(_gameUI);
        eraseRuntime.isSkip = true;
        MapDisappear(null);
        if (ZUIManager.Instance.GetTop() is ZGameSuccessDialog dialog)
            dialog.CloseWithSkip(EndSkipAnim);
        else
            EndSkipAnim();
    }

    private void EndSkipAnim()
    {
        _skipAnimFinished = true;
        CheckSkipEnd();
    }

    /// <summary>The level is over when both the rules and the dialog have come to their end.</summary>
    public void CheckSkipEnd()
    {
        if (!_skipSimFinished || !_skipAnimFinished || _isSkipEnded || !isPlayed)
            return;
        _isSkipEnded = true;
        _hasFinishGame = true;
        ReportWin(ZEraseExitOption.NULL);
    }

    /// <summary>The game closes. A level that is won counts, with all that its bonus time would have brought.</summary>
    public void Close()
    {
        if (isEditor || !isHeld || !isWon || _isWinReported)
            return;
        _isSkipping = true;
        _hasFinishGame = true;
        _eraseMapBoard.dropDriver.ClearAllDrop();
        _predefinedAnim.isEmptyAnim = true;
        for (var ticks = 0; !eraseRuntime.hasEnded && ticks < MaxSkipTicks; ticks++)
        {
            _eraseFlow.EnterBonusMode();
            _eraseFlow.timeline.Tick();
        }
        ReportWin(ZEraseExitOption.NULL);
    }

    private void ReportWin(ZEraseExitOption option)
    {
        _isWinReported = true;
        Send(EraseGameFinish.Create(eraseRuntime, true, option));
    }
}
