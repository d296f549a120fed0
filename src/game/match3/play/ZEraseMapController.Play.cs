namespace ZMatch3;

// What the player does, and what happens while nothing is done.
public sealed partial class ZEraseMapController
{
    private const float ClearedWait = 1.5f;

    private readonly float _hintTime = 3;
    private float _noOperationTime;
    private bool _boosterButtonPressed;
    private string _boosterId = "";
    private int _itemIndex;

    /// <summary>A booster is armed and waits for a tap on the board.</summary>
    public bool boosterButtonPressed => _boosterButtonPressed;

    /// <summary>The next hint comes at once.</summary>
    public bool hintIntro { get; set; }

    /// <summary>Seconds during which a continued level takes no action.</summary>
    public float continueProtectTime { get; set; } = -1;

    /// <summary>The rules advance here and nowhere else, also while a dialog pauses the play.</summary>
    public void FixedUpdate()
    {
        if (_state != State.ENDED && !_isSkipping)
            _eraseFlow.timeline.Tick();
    }

    public void Update()
    {
        if (_state == State.ENDED || _isSkipping)
            return;
        var dt = Clock.Delta;
        if (eraseRuntime.mode == ZMapMode.TIME && _state == State.RUNNING && !_boosterButtonPressed)
            _eraseFlow.DecreaseTime(dt);
        CountIdleTime(dt);
        if (continueProtectTime > -0.1f)
            continueProtectTime -= dt;
    }

    private void CountIdleTime(float dt)
    {
        // Before the board waits for the first time there is nobody to hint to.
        if (!IsInHintState() || _appearAnimPlaying || !_eraseFlow.isWaitingForInput)
            return;
        _noOperationTime += dt;
        if (_boosterButtonPressed || !hintIntro && _noOperationTime <= _hintTime)
            return;
        hintIntro = false;
        _noOperationTime = 0;
        if (!_predefinedAnim.isHintShown)
            HintErase();
    }

    public bool IsInHintState() => _state is State.INIT or State.RUNNING && !_eraseMapBoard.isMoving && !_animPlayer.isRunning
        && !ZIntroHelper.isLessonOn;

    /// <summary>Shows a possible move, unless the player has switched hints off.</summary>
    public void HintErase()
    {
        if (!isEditor && !ZGameRuntime.UserData.m3UserData.isHintEnable)
            return;
        if (eraseMap.GetHintMove(eraseRuntime) is not { cos.Count: > 0 } move)
            return;
        _animPlayer.AddAnim(move.cos.Count switch
        {
            1 => _predefinedAnim.HintDoubleTap(move.cos[0]),
            2 => _predefinedAnim.HintSpecial(move.cos, move.from, move.to),
            3 => _predefinedAnim.HintNormal(move.cos, move.from, move.to, false, true),
            _ => _predefinedAnim.HintMerge(move.cos, move.from, move.to),
        });
    }

    /// <summary>The player may act now.</summary>
    public bool canOperate
    {
        get
        {
            var segments = _eraseFlow.timeline.AllSegmentCount();
            if (!_eraseFlow.operatableWhileSegmentsNotEmpty && segments >= 2)
            {
                Log.Warning("Operation check " + segments);
                return false;
            }
            return _eraseFlow.isRunning && !_appearAnimPlaying && !_eraseMapBoard.isMoving && _state != State.BONUS_TIME
                && !eraseRuntime.IsLevelEnded() && _eraseFlow.hasMoveLeft && !eraseRuntime.goal.IsTargetFinished() && continueProtectTime <= 0;
        }
    }

    /// <summary>After every action that was accepted.</summary>
    public void OnOperate()
    {
        _noOperationTime = 0;
        HideHintEffect();
        if (_state == State.INIT)
            _state = State.RUNNING;
        // While a booster is armed the play is paused.
        else if (_state == State.PAUSED && _stateBeforePause == State.INIT)
            _stateBeforePause = State.RUNNING;
        Send(EraseLevelOperated.Create());
    }

    public bool DragElement(ZCoordinate co, ZDirection dir)
    {
        HideTapEffect();
        if (!canOperate || _boosterButtonPressed)
            return false;
        if (eraseMap.CanSwap(co, co + dir))
            return Swap(co, co + dir);
        if (eraseMap.GetCell(co) is { IsSwapping: false })
            _animPlayer.AddAnim(_predefinedAnim.InValidMove(co, dir));
        return false;
    }

    public bool Swap(ZCoordinate cf, ZCoordinate ct) => Accepted(_eraseFlow.Swap(cf, ct));

    public bool DoubleTapElement(ZCoordinate co)
    {
        HideTapEffect();
        return canOperate && !_boosterButtonPressed && DoubleTap(co);
    }

    public bool DoubleTap(ZCoordinate co) => _eraseFlow.isRunning && Accepted(_eraseFlow.DoubleTap(co));

    public bool SingleTapElement(ZCoordinate co)
    {
        if (canOperate && !_boosterButtonPressed && _eraseFlow.isWaitingForInput)
            return SingleTap(co);
        HideTapEffect();
        return false;
    }

    /// <summary>Selects a cell, or swaps it with the one selected before.</summary>
    public bool SingleTap(ZCoordinate co)
    {
        if (_eraseFlow.isRunning)
            return Accepted(_eraseFlow.SingleTap(co));
        HideTapEffect();
        return false;
    }

    private bool Accepted(bool accepted)
    {
        if (accepted)
            OnOperate();
        return accepted;
    }

    public void HideTapEffect()
    {
        _eraseFlow.lastTapCoordinate = ZCoordinate.invalid;
        _predefinedAnim.HideTapEffect();
    }

    public void HideHintEffect() => _predefinedAnim.HideHint();

    /// <summary>A booster can be armed now.</summary>
    public bool CanUserBooster() =>
        canOperate && !_animPlayer.isRunning && _eraseFlow.isWaitingForInput && _eraseFlow.timeline.AllSegmentCount() < 2;

    /// <summary>Arms a booster.</summary>
    public void OnBooster(string boosterId, int itemIndex)
    {
        HideTapEffect();
        HideHintEffect();
        _boosterId = boosterId;
        _itemIndex = itemIndex;
        _boosterButtonPressed = true;
    }

    /// <summary>The armed booster was used or put back.</summary>
    public void OnEndBooster()
    {
        HideTapEffect();
        _boosterId = "";
        _itemIndex = 0;
        _boosterButtonPressed = false;
    }

    /// <summary>Uses the armed booster on a cell. False when it can't act there; it is disarmed all the same.</summary>
    public bool BoosterTapElement(ZCoordinate co, out string boosterId)
    {
        boosterId = _boosterId;
        if (!canOperate || !_boosterButtonPressed)
            return false;
        _boosterButtonPressed = false;
        return Accepted(_eraseFlow.UseBooster(boosterId, co));
    }

    public void Pause(bool disableInput)
    {
        if (disableInput)
            _eraseMapBoard.input.canOperation = false;
        if (_state is State.PAUSED or State.BONUS_TIME)
            return;
        _stateBeforePause = _state;
        _state = State.PAUSED;
        HideHintEffect();
    }

    /// <summary>The board takes touches again. While a booster is armed the play itself stays paused.</summary>
    public void Resume()
    {
        _eraseMapBoard.input.canOperation = true;
        if (_state == State.PAUSED && !_boosterButtonPressed)
            _state = _stateBeforePause;
    }

    /// <summary>The board waits for the player; a long chain is praised.</summary>
    public void WaitForInput()
    {
        ZTableM3Encourage.Entry? praise = null;
        foreach (var row in ZTableManager.Instance.GetM3Encourage().entries)
        {
            if (row.Round > 0 && row.Round <= _eraseFlow.autoEraseRound && row.Round > (praise?.Round ?? 0))
                praise = row;
        }
        if (praise is not null)
            Send(PromptShowImage.Create(praise.Text, null));
        Send(EraseWaitForInput.Create());
    }

    public void MapClear() => _animPlayer.DelayCall(ClearedWait, WhilePlayed(_eraseFlow.MapClearDone));
}
