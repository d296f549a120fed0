namespace ZMatch3;

// Score popups: a number over the board and a spark that brings it to the score bar.
public sealed partial class ZPredefinedAnim
{
    // Scores of one cell follow each other so closely.
    private const float SCORE_INTERVAL = 0.35f;

    private const float SCORE_TIME = 2;

    // The number itself must not stay in the way of the pieces that land below it.
    private const float NUMBER_TIME = 0.9f;

    // By cell; the head of a queue is on show.
    private readonly Dictionary<ZCoordinate, Queue<int>> _globalHud = [];

    // Time is shown in place of points there.
    private bool ShowsScores => !_isEmptyAnim && _runtimeData?.mode != ZMapMode.TIME;

    public IEraseAnim? ShowScoreHUD(ZCoordinate co, int score, float delay) =>
        score > 0 && ShowsScores ? Anim(Steps().Wait(delay).Call(() => ShowScoreHUD(co, score))) : null;

    /// <summary>Over a cell, after the scores that the cell still shows.</summary>
    public IEraseAnim? ShowScoreHUD(ZCoordinate co, int score)
    {
        if (score <= 0 || !ShowsScores)
            return null;
        if (!_globalHud.TryGetValue(co, out var scores))
            _globalHud[co] = scores = new();
        scores.Enqueue(score);
        if (scores.Count == 1)
            ShowHUDInQueue(co);
        return null;
    }

    public void ShowHUDInQueue(ZCoordinate co)
    {
        if (!_globalHud.TryGetValue(co, out var scores) || !scores.TryPeek(out var score))
            return;
        DoTweenDelay(() =>
        {
            scores.TryDequeue(out _);
            ShowHUDInQueue(co);
        }, SCORE_INTERVAL);
        ShowScoreHUD(Board.Coordinate2WordPos(co), score);
    }

    /// <summary>At a place in the world, at once.</summary>
    public IEraseAnim? ShowScoreHUD(Vector3 pos, int score)
    {
        if (score <= 0 || !ShowsScores)
            return null;
        ShowScoreText(pos, score);
        FxWithDuration("fx_add_score", ZCoordinate.invalid, SCORE_TIME, 0, fx =>
        {
            Put(fx, pos);
            if (_gameUI?.scoreProgress.GetFxRoot() is not { } root)
                return;
            // It bulges to one side of the straight way by a third of its length.
            var way = root.Position - pos;
            var side = SharedRandom.Range(0f, 1f) > 0.5f ? 1 : -1;
            var control = pos + new Vector3(-side * way.Y, side * way.X, 0) / 3;
            FlyToScoreBar(fx, pos, control, root.Position, score);
        });
        return null;
    }

    // The number rises and fades.
    private void ShowScoreText(Vector3 pos, int score)
    {
        if (score <= 0 || !_gameUI.Exists())
            return;
        FxWithDuration("score_hud", ZCoordinate.invalid, NUMBER_TIME, 0, fx =>
        {
            fx.Node.SetParent(_gameUI.hubRoot);
            Put(fx, pos);
            fx.Node.LocalScale = Vector3.One;
            fx.Get<ZRisingScore>()!.Show(score, NUMBER_TIME);
        });
    }

    // The score bar counts a score on its way from the start on, and shows it when it arrives.
    private void FlyToScoreBar(SceneObject fx, Vector3 start, Vector3 control, Vector3 end, int score)
    {
        _gameUI!.scoreProgress.AddRealTimeScore(score);
        fx.Get<ZFlyingScore>()!.Fly(start, control, end, score, this);
    }
}
