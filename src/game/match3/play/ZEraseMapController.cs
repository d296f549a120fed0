namespace ZMatch3;

/// <summary>
/// Runs one played level from its first appearance to its end: builds the boards of its pages, shows them and hears from
/// the move flow how the play goes. What it starts may go on after the player has left; whatever follows later looks
/// first whether this level is still the one being played.
/// </summary>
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

    private readonly ZEraseGameDialog _gameUI;
    private int _currentPage;
    private ZEraseMap[] _eraseMaps = [];
    private ZEraseMapBoard _eraseMapBoard = null!;
    private ZAnimationPlayer _animPlayer = null!;
    private ZPredefinedAnim _predefinedAnim = null!;
    private ZEraseFlow _eraseFlow = null!;
    private bool _hasFinishGame;
    // Coins are never enough: such a level is won when its time is up and the player doesn't go on.
    private bool _isDecidedWon;
    private State _state;
    private State _stateBeforePause;
    private bool _appearAnimPlaying;
    private bool _isTargetDue;

    public ZEraseMapController(ZEraseRuntimeData runtime, ZEraseGameDialog gameUI, bool isEditor)
    {
        eraseRuntime = runtime;
        _gameUI = gameUI;
        this.isEditor = isEditor;
    }

    public ZEraseRuntimeData eraseRuntime { get; }

    /// <summary>The board of the current page.</summary>
    public ZEraseMap eraseMap => _eraseMaps[_currentPage];

    /// <summary>None until the level is built.</summary>
    public ZEraseFlow eraseFlow => _eraseFlow;
    public ZEraseMapBoard eraseMapBoard => _eraseMapBoard;
    public bool isWaitingForInput => _eraseFlow.isWaitingForInput;

    /// <summary>The page is still appearing: the player can't act yet.</summary>
    public bool appearAnimPlaying => _appearAnimPlaying;
    public bool IsInBonusTime => _state == State.BONUS_TIME;
    private bool isWon => _isDecidedWon || !eraseRuntime.HasNextPage && eraseRuntime.goal.IsTargetFinished();

    /// <summary>A test play of the level editor.</summary>
    public bool isEditor { get; set; }

    // The board is this level's until the next one is built or the player is back home.
    private bool isHeld => ZEraseManager.Instance?.eraseController == this;
    private bool isPlayed => isHeld && !_hasFinishGame;

    /// <summary>Builds the level, out of sight, and begins its first page.</summary>
    public void Start()
    {
        Init();
        _gameUI.SetHide(true);
        if (eraseRuntime.totalPage == 1)
        {
            HideBoardForAppear();
            StartGame();
            return;
        }
        _eraseMapBoard.SetMapContentHide(false);
        _eraseMapBoard.Wander(WhilePlayed(() =>
        {
            StartGame();
            if (_isTargetDue)
                ShowTarget();
        }));
    }

    public void Init()
    {
        var pages = eraseRuntime.mapDatas;
        _eraseMaps = new ZEraseMap[pages.Length];
        for (var i = 0; i < pages.Length; i++)
            _eraseMaps[i] = new(pages[i], eraseRuntime.extraMapData, i == pages.Length - 1);
        _currentPage = 0;

        _eraseMapBoard = ZEraseManager.Instance.LoadMapBoard<ZEraseMapBoard>() ?? throw new InvalidOperationException("the level has no board");
        _eraseMapBoard.InitMap(pages);
        _eraseMapBoard.FullFillMap(_eraseMaps);
        _gameUI.FixMapArea(eraseRuntime.goal.IsCoinGoal);
        _eraseMapBoard.FixBoardIntoRect(_gameUI.mapArea);
        _eraseMapBoard.input.RegisterGesture(
            [ZGestureRecognizer2d.GestureType.TAP, ZGestureRecognizer2d.GestureType.DOUBLE_TAP, ZGestureRecognizer2d.GestureType.DRAG]);
        _eraseMapBoard.SetMapContentHide(true);

        _animPlayer = _eraseMapBoard.animPlayer;
        _predefinedAnim = _eraseMapBoard.predefinedAnim;
        _predefinedAnim.Init(_gameUI, eraseRuntime);
        _eraseMapBoard.dropDriver.Init(eraseMap, _eraseMapBoard);
        _eraseFlow = new(eraseRuntime, _predefinedAnim, _animPlayer, this);
        _noOperationTime = 0;
    }

    /// <summary>Begins a page.</summary>
    public void StartGame()
    {
        _state = State.INIT;
        eraseRuntime.Start();
        _appearAnimPlaying = true;
        _predefinedAnim.SetCurrentMap(eraseMap);
    }

    public void NextPage()
    {
        eraseRuntime.NextPage();
        _currentPage = eraseRuntime.currentPage;
        Send(EraseGamePageChanged.Create(eraseRuntime));
        _gameUI.SetHide(true);
        _eraseMapBoard.MoveToPage(_currentPage, WhilePlayed(() =>
        {
            _eraseMapBoard.dropDriver.Init(eraseMap, _eraseMapBoard);
            StartGame();
            ShowTarget();
        }));
    }

    /// <summary>Removes the board at once, and with it all that still moves there.</summary>
    public void Release()
    {
        if (_eraseMapBoard.Exists())
            _eraseMapBoard.Object.DestroyNow();
    }

    private Action WhilePlayed(Action next) => () =>
    {
        if (isPlayed)
            next();
    };

    private static void Send(ZGameEvent e) => ZEventManager.Instance.Send(e);
}
