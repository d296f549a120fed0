namespace ZMatch3;

/// <summary>
/// Everything that a board shows of a play. The rules and the level controller call one method for each outcome while
/// they change the model; the library only reads the model and moves views, effects, sounds and counters. An answer
/// covers what the animation player shall count as running; flights, sparks and popups go on by themselves.
/// Delays and durations are seconds unless an argument says ticks.
/// </summary>
public sealed partial class ZPredefinedAnim : IEraseEffects
{
    private readonly ZEraseMapBoard? _mapBoard;
    private ZEraseGameDialog? _gameUI;
    private ZEraseRuntimeData? _runtimeData;
    private ZEraseMap? _eraseMap;
    private bool _isEmptyAnim;

    /// <param name="mapBoard">None for a game that nobody watches: the library is then silent for good.</param>
    public ZPredefinedAnim(ZEraseMapBoard? mapBoard)
    {
        _mapBoard = mapBoard;
        _isEmptyAnim = mapBoard is null;
    }

    public ZAnimationPlayer? player => _mapBoard?.animPlayer;

    /// <summary>
    /// No effects: every method shows, plays and answers nothing. Switched on in the middle of a play, it also ends
    /// all that is still going on, and what the rules have already taken off the board disappears.
    /// </summary>
    public bool isEmptyAnim
    {
        get => _isEmptyAnim;
        set
        {
            if (value && !_isEmptyAnim)
                StopAll();
            _isEmptyAnim = value || _mapBoard is null;
        }
    }

    // Reached only while there is something to see.
    private ZEraseMapBoard Board => _mapBoard!;
    private static ZSegmentConfig Timing => ZEraseConfig.segConfig;

    /// <summary>The HUD may be missing: then nothing flies to it.</summary>
    public void Init(ZEraseGameDialog? ui, ZEraseRuntimeData? runtime)
    {
        _gameUI = ui;
        _runtimeData = runtime;
    }

    public void SetCurrentMap(ZEraseMap? map)
    {
        _eraseMap = map;
        if (map is not null && !_isEmptyAnim)
            Preload(map);
    }

    /// <summary>The kind is a coin of a coin level.</summary>
    public bool NeedFlyTarget(ZElementName name) => ZTargetHelper.GetTarget(name) == ZLvTarget.COIN && HasTarget(ZLvTarget.COIN);

    /// <summary>The kind counts for a target of the page whose pieces are seen to be collected.</summary>
    public bool NeedCollectTarget(ZElementName name)
    {
        var target = ZTargetHelper.GetTarget(name);
        return ZTargetHelper.TargetNeedCollectAnim(target) && HasTarget(target);
    }

    private bool HasTarget(ZLvTarget target) => target != ZLvTarget.NULL && _runtimeData is not null && _runtimeData.goal.HasTarget(target);

    // What an erased piece adds to the level score; 0 for most.
    private static int ScoreOf(ZElementName name) => ZTargetHelper.GetElementLevelScore(name, null);

    /// <summary>Something has arrived at its counter. Only coins are counted one by one.</summary>
    public void IncreaseTargetDisplay(ZLvTarget target)
    {
        if (target == ZLvTarget.COIN)
            ZEventManager.Instance.Send(EraseSyncCoinDisplay.Create());
    }

    public void AddLevelScoreDisplay(int score) => ZEventManager.Instance.Send(EraseAddLevelScoreDisplay.Create(score));
    public void IncreaseSubscriptDisplay(ZEraseElement e) => ZEventManager.Instance.Send(EraseCollectOneSubscript.Create(e));

    public void PlayAudio(string audioName)
    {
        if (audioName.Length > 0)
            ZEventManager.Instance.Send(GameEvents.PlayAudio.Create(audioName));
    }

    /// <summary>The element's view on its cell; none for an element that has left the board meanwhile.</summary>
    public ZEraseElementView? CreateElementView(ZEraseElement? e)
    {
        if (_isEmptyAnim || e?.currentCell is null || Board.CreateElement(e) is not { } view)
            return null;
        view.SetVisible(true);
        // It may have begun to fall before it was to be seen.
        if (e.dropInfo.hasMove)
            view.SetPosition(e.dropInfo.position);
        else
            view.SetPosition(e.coordinate);
        return view;
    }

    public void ReleaseElementView(ZEraseElement? e)
    {
        if (_isEmptyAnim || e is null)
            return;
        if (e.elementView is { } view)
        {
            StopFxOn(view);
            view.Release(true);
        }
        e.view = null;
    }

    // Steps that play by themselves, or as an animation of the player. They end silently with the board.
    private Sequence Steps()
    {
        var steps = new Sequence();
        steps.On(Board);
        return steps;
    }

    private Sequence Steps(Action first) => Steps().Call(first);

    /// <summary>Runs a callback later, on the clock of the tweens.</summary>
    public void DoTweenDelay(Action callback, float duration) => Steps().Wait(duration).Call(callback);

    private static ZTweenAnim Anim(Sequence steps) => new(steps);
    private static IEraseAnim[] Anims(Sequence steps) => [new ZTweenAnim(steps)];

    // The effects off, in the middle of whatever was going on.
    private void StopAll()
    {
        HideHint();
        HideTapEffect();
        Tween.KillTarget(Board);
        for (var i = _shownFx.Count - 1; i >= 0; i--)
            _shownFx[i].Stop();
        _globalHud.Clear();
        foreach (var view in Board.currentMapGrid.elementRoot.Object.Below<ZEraseElementView>(inactive: true).ToArray())
        {
            if (view.element.currentCell is null || view.element.elementView != view)
            {
                view.Release(true);
                continue;
            }
            view.HideOutLine();
            // A gopher times its own squeaks.
            if (view is ZEraseMouseHoleView)
                Tween.KillTarget(view.Node);
        }
    }
}
