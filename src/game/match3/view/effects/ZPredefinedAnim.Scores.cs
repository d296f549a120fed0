namespace ZMatch3;

// Score popups: a number over the board and a spark that brings it to the score bar.
public sealed partial class ZPredefinedAnim
{
    // Scores of one cell follow each other so closely.
    private const float SCORE_INTERVAL = 0.35f;

    private const float SCORE_TIME = 2, SCORE_RISE = 100;

    private static readonly Color scoreColor = new(1, 1, 0), scoreOutline = new(0.11372549f, 0.07058824f, 0.007843138f, 0.52f);

    // A single point.
    private static readonly Color pointColor = new(0.23985407f, 0.6856624f, 0.9245283f), pointOutline = new(0.023529412f, 0.015686275f, 0.1882353f, 0.52f);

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
        FxWithDuration("score_hud", ZCoordinate.invalid, SCORE_TIME, 0, fx =>
        {
            fx.Node.SetParent(_gameUI.hubRoot);
            Put(fx, pos);
            fx.Node.LocalScale = Vector3.One;
            var text = fx.Get<TextView>()!;
            text.Text = ScoreText(score);
            text.Color = score == 1 ? pointColor : scoreColor;
            var outline = fx.Get<Outline>()!;
            outline.Color = score == 1 ? pointOutline : scoreOutline;
            var start = fx.Node.LocalPosition;
            Tween.Run(0f, 1f, SCORE_TIME, t =>
            {
                fx.Node.LocalPosition = start + new Vector3(0, SCORE_RISE * t, 0);
                text.Color = text.Color with { A = 1 - t };
                outline.Color = outline.Color with { A = scoreOutline.A * (1 - t) };
            }).On(fx.Node);
        });
    }

    // Most scores are small.
    private static readonly string[] scoreTexts = [.. Enumerable.Range(0, 100).Select(score => $"+{score}")];

    private static string ScoreText(int score) => score < scoreTexts.Length ? scoreTexts[score] : $"+{score}";

    // The score bar counts a score on its way from the start on, and shows it when it arrives.
    private void FlyToScoreBar(SceneObject fx, Vector3 start, Vector3 control, Vector3 end, int score)
    {
        _gameUI!.scoreProgress.AddRealTimeScore(score);
        var duration = Math.Clamp(Vector3.Distance(start, end) / 1200, 0.8f, 1.2f);
        Tween.Run(0f, 1f, duration, t => Put(fx, CommonUtils.CalculateCubicBezierPoint(t, start, control, end)))
            .Eased(Ease.InSine).On(fx.Node).OnDone(() =>
            {
                fx.Active = false;
                AddLevelScoreDisplay(score);
                PlayAudio("m3_add_score");
            });
    }
}
