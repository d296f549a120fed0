namespace ZMatch3;

/// <summary>
/// The move pipeline of one board. It puts the player's actions on the timeline, carries out what the rules answer
/// (<see cref="PlayRsp"/> is the only place that changes a board in play), lets pieces fall and cascade, and tells
/// its listener when the board waits and how the play ends. It draws nothing and knows nobody who does.
/// </summary>
public sealed partial class ZEraseFlow
{
    public enum BonusMode
    {
        INIT = 0,

        /// <summary>Won; the listener was asked to enter the bonus time.</summary>
        WAITING = 1,
        RUNNING = 2,
    }

    /// <summary>Seconds after which the combo counter begins again.</summary>
    public const float ComboMaxInterval = 1.5f;

    private readonly ZEraseRuntimeData _eraseRuntime;
    private readonly ZTimelineExecutor _timelineExecutor = new();
    private readonly IEraseEffects _predefinedAnim;
    private readonly ZAnimationPlayer? _animPlayer;
    private readonly IEraseFlowListener? _listener;
    private readonly int _bonusTimeMaxSpecial;

    private ZEraseMap _eraseMap = null!;
    private BonusMode _bonusMode;
    private bool _isRunning;
    private bool _hasBonusMode;
    private bool _isWaitingForInput;
    private bool _isCleared;
    private bool _dropEnable = true;
    private int _autoEraseRound;
    private int _comboEraseRound = 1;
    private float _lastComboTimestamp;

    /// <param name="player">None for a game that nobody watches: nothing is played, and the bus hears nothing of it.</param>
    /// <param name="listener">May be none; bonus time then begins by itself.</param>
    public ZEraseFlow(ZEraseRuntimeData runtime, IEraseEffects anim, ZAnimationPlayer? player, IEraseFlowListener? listener)
    {
        _eraseRuntime = runtime;
        _predefinedAnim = anim;
        _animPlayer = player;
        _listener = listener;
        _bonusTimeMaxSpecial = ZEraseDefine.GameConfig?.M3LimitCombineMax ?? 0;
    }

    public ZEraseRuntimeData runtime => _eraseRuntime;

    /// <summary>None before <see cref="Start"/>.</summary>
    public ZEraseMap eraseMap => _eraseMap;
    public ZTimelineExecutor timeline => _timelineExecutor;
    public IEraseEffects predefinedAnim => isTrial ? SilentEffects.Instance : _predefinedAnim;
    public ZAnimationPlayer? animPlayer => _animPlayer;

    public bool isRunning => _isRunning;

    /// <summary>The board is stable and waits for the player.</summary>
    public bool isWaitingForInput => _isWaitingForInput;
    public bool isInBonusMode => _bonusMode == BonusMode.RUNNING;
    public bool isBonusModeWaiting => _bonusMode == BonusMode.WAITING;

    /// <summary>Cascade rounds since the board last waited.</summary>
    public int autoEraseRound => _autoEraseRound;
    public int comboEraseRound => _comboEraseRound;

    /// <summary>Finished moves of the player.</summary>
    public int operationRound { get; set; }

    /// <summary>Moves that were accepted and are still to be paid: they count as spent.</summary>
    public int unpaidMoves { get; set; }

    /// <summary>A further move can be paid.</summary>
    public bool hasMoveLeft => _eraseRuntime.mode == ZMapMode.TIME || _eraseRuntime.moveLeft > unpaidMoves;

    /// <summary>Steps that run and allow no action meanwhile.</summary>
    public uint operationBlockCount { get; set; }

    /// <summary>The player may act although the board is still busy elsewhere.</summary>
    public bool operatableWhileSegmentsNotEmpty => operationBlockCount == 0;

    /// <summary>Moves are only tried out: nobody will play what they would show.</summary>
    public bool isTrial { get; set; }

    /// <summary>A test switch: the power meter is there at any level, counts as full as soon as there is any power, and each move fills it.</summary>
    public bool debugEnergyItem { get; set; }

    /// <summary>The cell that a first tap selected, or none.</summary>
    public ZCoordinate lastTapCoordinate { get; set; } = ZCoordinate.invalid;

    /// <summary>Cells that planes leave alone, as something else reaches them already; usually none.</summary>
    public List<ZCoordinate>? rocketList { get; set; }

    /// <summary>Begins to play a board. Its first drop steps settle it, then it waits for input.</summary>
    public void Start(ZEraseMap eraseMap, bool hasBonusMode)
    {
        _eraseMap = eraseMap;
        _bonusMode = BonusMode.INIT;
        _isWaitingForInput = false;
        _isCleared = false;
        _autoEraseRound = 0;
        _cascadeRounds = 0;
        operationRound = 0;
        operationBlockCount = 0;
        unpaidMoves = 0;
        _restingSince = null;
        hasFalls = true;
        _lastComboTimestamp = float.NegativeInfinity;
        _isRunning = true;
        _hasBonusMode = hasBonusMode;
        lastTapCoordinate = ZCoordinate.invalid;
        ZPatternHelper.Reset();
        _timelineExecutor.StartTimeline();
        ZStableUtil.StabilizeInit(this);
        _timelineExecutor.InsertDropSegment(this, true);
    }

    public void WaitForInput()
    {
        if (_isWaitingForInput)
            return;
        if (isWatched)
            ZEventManager.Instance.Send(GameMatchWaitForInput.Create());
        _isWaitingForInput = true;
        _eraseMap.StandStill();
        _listener?.WaitForInput();
        _autoEraseRound = 0;
    }

    /// <summary>Goes on after a bought continue.</summary>
    public void Continue()
    {
        _timelineExecutor.ResumeTimeline();
        _bonusMode = BonusMode.INIT;
        // A board without a move would be lost again at once, and the continue with it.
        if (!_eraseMap.HasPossibleMove())
            ReplaceBoosterItems(false, [ZEraseDefine.BOOSTER_AFTER_LINE_R], null, false);
    }

    /// <summary>The level is left: everything stops, and the listener isn't told.</summary>
    public void ForceEndGame()
    {
        _timelineExecutor.StopTimeline();
        _eraseRuntime.End();
    }

    public void MapClearDone() => _timelineExecutor.ResumeTimeline();

    /// <summary>From now on nothing falls, enters the board or is shuffled.</summary>
    public void DisableDrop() => _dropEnable = false;

    public void DebugInput() => _isWaitingForInput = false;

    /// <summary>Time runs in a level with a time limit. When it is up while the board waits, the play ends at once; else at the end of the chain.</summary>
    public void DecreaseTime(float dt)
    {
        if (_bonusMode == BonusMode.WAITING || !_timelineExecutor.IsStarted)
            return;
        _eraseRuntime.DecreaseTime(dt);
        // A swap made in the last moment still counts: what it leads to decides at the end of its chain.
        if (!_isWaitingForInput || !_eraseRuntime.IsLimitReached() || _timelineExecutor.AllSegmentCount() > 1)
            return;
        if (_eraseRuntime.goal.IsCoinGoal)
            BonusModeChain();
        else
            EndGame(false);
    }

    /// <summary>Someone sees this board; a game without a screen keeps its events to itself.</summary>
    internal bool isWatched => _animPlayer is not null;

    internal void Play(IEraseAnim? anim) => _animPlayer?.AddAnim(anim);
}
