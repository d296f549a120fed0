/*
 * Requests arrive as events, and starting a level runs in two steps given to the loading fade: the
 * first clears the home screen and builds the level, the second begins play or returns home. The
 * controller, runtime and dialog fields are filled together in BuildLevel and emptied together in
 * EndUnFinishedErase, with the controller mirrored in ZEraseManager. Between levels they are null,
 * and the handlers for time, gestures and extra moves then do nothing.
 */
namespace ZMatch3;

/// <summary>
/// Owns the played level: builds it behind the loading fade, passes time and gestures on to it, and clears up after it.
/// All of it is asked for over the bus.
/// </summary>
public sealed class ZEraseLogic : ZLogicBase
{
    /// <summary>Up to this level the tutorial is followed by a hint.</summary>
    private const int LastHintedLevel = 20;

    private ZEraseGameDialog? _gameDialog;
    private ZEraseRuntimeData? _runtime;
    private ZEraseMapController? _eraseController;
    /// <summary>
    /// One bit for each gesture kind, tested in OnAction. EndGame puts it back to ALL, so a
    /// restriction set during one level does not outlive that teardown.
    /// </summary>
    private uint _eraseActionMask = (uint)ZEraseActionType.ALL;

    /// <summary>A level is being built behind its fade; no other may start or be left meanwhile.</summary>
    public bool isStarting { get; private set; }

    protected override void registerEvents()
    {
        var events = GetEventComp();
        events.Listen<EraseStartGame>(OnStartGame);
        events.Listen<EraseExitManually>(e => _eraseController?.EndGame(e.option));
        events.Listen<EraseEndGame>(_ => EndGame());
        events.Listen<GameCloses>(_ => _eraseController?.Close());
        events.Listen<EraseSetActionAllowed>(e => _eraseActionMask = e.mask);
        events.Listen<PauseEraseGame>(_ => _eraseController?.Pause(true));
        events.Listen<TriggerBoosterUnlockIntro>(e => PreparePlane(e.boosterId));
        events.Listen<EraseAction>(e => OnAction(e.eventType, e.coordinate, e.direction));
        events.Listen<InvalidAction>(_ => _eraseController?.HideTapEffect());
        events.Listen<EraseIncreaseMove>(e => IncreaseMove(e.move, e.booster, e.boosterBeside));
        events.Listen<EndIntro>(_ => HintAfterIntro());
        events.Listen<ExitMatch>(e => ExitMatch(e.gameMode, e.success));
    }

    protected override void OnFrame() => _eraseController?.Update();
    protected override void OnFixedStep() => _eraseController?.FixedUpdate();

    private void OnStartGame(EraseStartGame e)
    {
        // A start request that comes in during a build is dropped, not queued.
        if (isStarting)
            return;
        isStarting = true;
        // The event is used again once it has been sent.
        var (endLastGame, gameMode, isEditor) = (e.endLastGame, e.gameMode, e.isEditor);
        var (levelId, mapDatas, usedItems, extraData) = (e.levelId, e.mapDatas, e.usedItems, e.extraData);
        // Shared by both fade callbacks: it is assigned only after BuildLevel returns, so null in
        // the second one means that the build failed.
        ZEraseMapController? started = null;
        ReadAhead();
        GetEventComp().Send(LoadingFade.Create(LoadingFade.LoadType.EnterLevel, () =>
        {
            LeaveHome(endLastGame);
            try
            {
                started = BuildLevel(new(levelId, mapDatas, usedItems, extraData, gameMode, isEditor), isEditor);
                // A level makes so little garbage that what loading left would lie there for minutes. Now nobody sees the pause.
                GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
            }
            catch (Exception error)
            {
                Log.Error(error);
                // A build that threw may already have set the fields and opened the dialog, so the
                // whole teardown runs before home is shown again.
                EndGame();
                ShowHome(gameMode);
            }
        }, () =>
        {
            isStarting = false;
            // Three outcomes: a failed build reports a loss to the home screen, a level that is
            // still current begins, and one that was ended or replaced meanwhile is left alone.
            if (started is null)
                SendToHome(gameMode, false);
            else if (started == _eraseController)
                BeginLevel(started, gameMode);
        }));
    }

    /// <summary>While the fade closes, what makes most work is read in the background: the level finds it done.</summary>
    private static void ReadAhead()
    {
        // Nothing waits for these loads or keeps their results; BuildLevel does not depend on them
        // having finished.
        ZGameRuntime.audioManager?.PreloadAudioAsync(ZAudioManager.PlayType.Game, null);
        Assets.LoadAsync<Texture>("Match3/Texture/background/forest");
        Assets.LoadAsync<Template>(ZEraseManager.BoardTemplate);
        Assets.LoadAsync<Template>("Dialogs/Game_Dialog");
    }

    private void LeaveHome(bool endLastGame)
    {
        var events = GetEventComp();
        ZUIManager.Instance.ClearDialogs();
        events.Send(HideOrvane.Create(false));
        events.Send(HideTreasureScene.Create(false));
        events.Send(UnloadSound.Create(ZAudioManager.PlayType.Lobby));
        events.Send(PreLoadSound.Create(ZAudioManager.PlayType.Game));
        // This comes back to EndGame through the listener above, which also clears the pools, the
        // gesture mask and the tweens. Without the flag, only the shorter cleanup below runs.
        if (endLastGame)
            events.Send(EraseEndGame.Create());
        EndUnFinishedErase();
    }

    private ZEraseMapController BuildLevel(ZEraseRuntimeData runtime, bool isEditor)
    {
        _runtime = runtime;
        _gameDialog = (ZEraseGameDialog)ZUIManager.Instance.PushDialog("Game_Dialog");
        // The field is set and the controller published in ZEraseManager before Start, so code
        // that runs during Start can already find the level, and EndGame can release it if Start
        // throws.
        _eraseController = new(runtime, _gameDialog, isEditor);
        ZEraseManager.Instance.eraseController = _eraseController;
        _eraseController.Start();
        _eraseController.hintIntro = runtime.extraMapData?.forceFirstSquare ?? false;
        return _eraseController;
    }

    private void BeginLevel(ZEraseMapController level, ZGameMode gameMode)
    {
        level.ShowTarget();
        GetEventComp().Send(PlayMusic.Create(gameMode == ZGameMode.TREASURE ? PlayMusic.SceneType.Treasure_Game : PlayMusic.SceneType.Game));
    }

    /// <summary>Lets go of whatever level is still there.</summary>
    public void EndUnFinishedErase()
    {
        if (_eraseController is { } level)
        {
            // Sent before Release, so that listeners get the runtime while the level has not yet
            // been let go.
            GetEventComp().Send(EraseExitGame.Create(level.eraseRuntime));
            level.Release();
            _eraseController = null;
        }
        // The setter clears ZPlayedLevel.current as well. This runs even when there was no level.
        ZEraseManager.Instance.eraseController = null;
        _runtime = null;
        _gameDialog = null;
    }

    private void EndGame()
    {
        ZUIManager.Instance.ClearDialogs();
        _eraseActionMask = (uint)ZEraseActionType.ALL;
        EndUnFinishedErase();
        // The pools are emptied after the level has been released, not while it may still be using
        // them.
        ZEraseElementPool.Instance.Clear();
        ZErasePool.Instance.Clear();
        GetEventComp().Send(CloseTip.Create());
        // What flies over all dialogs goes on.
        Tween.KillAllBut("prompt_fly_res", "screen_fade_tween", "audio_stop_fade_tween");
    }

    private void ExitMatch(ZGameMode gameMode, bool success) => GetEventComp().Send(LoadingFade.Create(
        gameMode == ZGameMode.TREASURE ? LoadingFade.LoadType.EnterTreasure : LoadingFade.LoadType.EnterOrvane,
        () =>
        {
            // Sent as an event instead of calling EndGame directly, so other listeners hear of the
            // teardown too.
            GetEventComp().Send(EraseEndGame.Create());
            ZUIManager.Instance.ClearDialogs();
            ShowHome(gameMode);
        },
        () => SendToHome(gameMode, success)));

    private void ShowHome(ZGameMode gameMode)
    {
        var events = GetEventComp();
        if (gameMode == ZGameMode.TREASURE)
            events.Send(ShowTreasureScene.Create());
        else
            events.Send(ShowOrvane.Create());
        // The reverse of the sound swap in LeaveHome: game sounds go out, lobby sounds come in.
        events.Send(UnloadSound.Create(ZAudioManager.PlayType.Game));
        events.Send(PreLoadSound.Create(ZAudioManager.PlayType.Lobby));
    }

    /// <summary>
    /// Only TREASURE has reasons of its own; any other mode reports an m3 result. A level that
    /// failed to build arrives here with success false.
    /// </summary>
    private void SendToHome(ZGameMode gameMode, bool success) => GetEventComp().Send(GameToHome.Create(gameMode == ZGameMode.TREASURE
        ? success ? GameToHome.Reason.treasure_success : GameToHome.Reason.treasure_fail
        : success ? GameToHome.Reason.m3_success : GameToHome.Reason.m3_fail));

    // The tutorial shows the plane: its meter stands one short of the start.
    private void PreparePlane(string boosterId)
    {
        if (boosterId != ZEraseDefine.BOOSTER_IN_PLANE || _runtime is null)
            return;
        // With a fullPower of 10, for example, this adds 9, so one more point fills a meter that
        // was empty.
        _runtime.IncreasePower(_runtime.fullPower - 1);
    }

    private void OnAction(ZEraseActionType eventType, ZCoordinate coordinate, ZDirection direction)
    {
        if (_eraseController is not { } level)
            return;
        // A gesture passes if its bit is in the mask: bit 2 passes mask 6 (2 & 6 = 2) but not mask
        // 5 (2 & 5 = 0). A mask of 0 blocks every gesture.
        if (((uint)eventType & _eraseActionMask) == 0)
        {
            Log.Warning(eventType + " is blocked by action mask!");
            return;
        }
        switch (eventType)
        {
            // Guarded cases must stand before the plain case of the same gesture. Here the
            // editor's drags skip the tutorial check.
            case ZEraseActionType.DRAG when level.isEditor:
                level.DragElement(coordinate, direction);
                break;
            case ZEraseActionType.DRAG:
                // Asks about both the dragged cell and its neighbour in the drag direction. The
                // move happens only inside the callback, so without an answer of true nothing is
                // dragged.
                GetEventComp().Send(IsCoordsValidInFTE.Create([coordinate, coordinate + direction], valid =>
                {
                    if (valid)
                        level.DragElement(coordinate, direction);
                }));
                break;
            case ZEraseActionType.DOUBLE_TAP:
                level.DoubleTapElement(coordinate);
                break;
            // While a booster button is pressed, a tap picks the booster's target instead of
            // tapping the piece.
            case ZEraseActionType.TAP when level.boosterButtonPressed:
                UseBooster(level, coordinate);
                break;
            case ZEraseActionType.TAP:
                level.SingleTapElement(coordinate);
                break;
        }
    }

    private void UseBooster(ZEraseMapController level, ZCoordinate coordinate)
    {
        var done = level.BoosterTapElement(coordinate, out var boosterId);
        if (done)
            GetEventComp().Send(UseBoosterItemDone.Create(true, boosterId));
        else
            GetEventComp().Send(PlayAudio.Create("m3_keep"));
        // The dialog hears of failed attempts too, through done; with an empty id there is no
        // booster to report.
        if (boosterId.Length > 0)
            _gameDialog?.FinishBooster(boosterId, done);
    }

    private void IncreaseMove(int move, string[]? booster, bool boosterBeside)
    {
        if (_eraseController is not { } level)
            return;
        // The same number counts as moves in MOVE mode and as time in any other: 5 gives five
        // moves or five seconds. It is added before Continue, so the level resumes with its limit
        // already raised.
        var isMove = level.eraseRuntime.mode == ZMapMode.MOVE;
        if (isMove)
            level.eraseRuntime.AddMove(move, false);
        else
            level.eraseRuntime.AddTime(move, false);
        level.Continue(booster, boosterBeside, isMove, move);
    }

    private void HintAfterIntro()
    {
        // Level 20 still gets the hint, level 21 does not, nor does any mode but NORMAL. The flag
        // is only ever turned on here, so a hint already asked for by the map stays.
        if (_eraseController is { eraseRuntime: { gameMode: ZGameMode.NORMAL, levelId: <= LastHintedLevel } } level)
            level.hintIntro = true;
    }
}
