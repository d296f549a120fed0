namespace ZMatch3;

// What leaves the board for the HUD.
public sealed partial class ZPredefinedAnim
{
    private const string FLY = "fx_fly_target", COLLECT = "fx_collect_target";

    // How high a piece rises on its way.
    private const float RISE = 128;

    // Item pictures count a hundred pixels as one unit.
    private const float ITEM_SCALE = 40, ITEM_END_SCALE = 60, ITEM_RISE = 2.56f, PICTURE_TOP = 540;

    // What brings no score is gone by then.
    private const float DISSOLVE_TIME = 0.6f;

    private readonly ZCoinSounds coinSounds = new();

    /// <summary>A counted piece flies to its counter. The answer lasts only the delay.</summary>
    /// <param name="removeOldView">The piece leaves the board as its copy starts.</param>
    public IEraseAnim? FlyToTarget(ZEraseElement e, bool removeOldView, float delay) =>
        FlyToTarget(e, removeOldView, Vector3.Zero, delay, 0);

    /// <param name="birthPos">Where the copy starts in the world; zero for the element's cell.</param>
    /// <param name="addFlyTime">Makes the flight longer.</param>
    public IEraseAnim? FlyToTarget(ZEraseElement e, bool removeOldView, Vector3 birthPos, float delay, float addFlyTime)
    {
        if (_isEmptyAnim)
            return null;
        var target = ZTargetHelper.GetTarget(e.name);
        var home = Board.Coordinate2WordPos(e.coordinate);
        var end = _gameUI.Exists() ? _gameUI.GetTargetPosition(target) : home;
        var distance = Vector3.Distance(home, end);
        var flyTime = Math.Clamp(distance / 2000, 0.8f, 1.2f) + addFlyTime;
        return Anim(Steps().Wait(delay).Call(() => FxWithDuration(FLY, e.coordinate, flyTime + 0.04f, 0, fx =>
        {
            if (birthPos != Vector3.Zero)
                Put(fx, birthPos);
            fx.Node.LocalScale = Vector3.One;
            var copy = fx.Get<ZEraseFlyElement>()!;
            copy.SetElement(e);
            var start = fx.Node.Position;
            fx.Node.DoBezier(start + new Vector3(0.3f * distance, 0, 0), end + new Vector3(512, 0, 0), end, flyTime, Space.World);
            copy.TargetFlyUpWithDuration(flyTime, RISE, Board, true);
            // Not a step of the effect: the counter must move even if the effect has gone by then.
            DoTweenDelay(() =>
            {
                if (_gameUI.Exists())
                    _gameUI.PlayTargetCollect(target);
                PlayAudio(coinSounds.Next());
                IncreaseTargetDisplay(target);
            }, flyTime);
            if (removeOldView)
                ReleaseElementView(e);
        })));
    }

    /// <summary>The event item of a piece flies to its counter.</summary>
    public IEraseAnim? FlySubscript(ZEraseElement e)
    {
        if (_isEmptyAnim)
            return null;
        var home = Board.Coordinate2WordPos(e.coordinate);
        var end = _gameUI.Exists() ? _gameUI.GetSubscriptPosition() : home;
        var flyTime = Math.Clamp(Vector3.Distance(home, end) / 1500, 0.6f, 1);
        return Anim(Steps(() => FxWithDuration(FLY, e.coordinate, flyTime, 0, fx =>
        {
            fx.Node.LocalScale = new(ITEM_SCALE, ITEM_SCALE, 1);
            if (e.elementView is ZEraseSubscriptElementView view)
            {
                Put(fx, view.subscriptIcon.Node.Position);
                view.HideSubscript();
            }
            var copy = fx.Get<ZEraseFlyElement>()!;
            copy.SetSubscriptElement(e);
            // The counter stands at the upper edge: the arc must not leave the picture.
            copy.FlyUpWithDuration(flyTime, Math.Clamp((PICTURE_TOP - end.Y) / ITEM_END_SCALE - 0.5f, 0, ITEM_RISE), Board);
            var start = fx.Node.Position;
            fx.Node.DoBezier(new(start.X, end.Y, 0), end, flyTime, Space.World);
            fx.Node.ScaleTo(new(ITEM_END_SCALE), flyTime);
            DoTweenDelay(() =>
            {
                if (_gameUI.Exists())
                    _gameUI.PlaySubscriptCollect();
                PlayAudio("m3_collect_subscript");
                IncreaseSubscriptDisplay(e);
            }, flyTime);
        })));
    }

    /// <summary>A piece of a target is collected on the spot; then its score flies to the score bar.</summary>
    /// <param name="animationName">The clip of the collected copy.</param>
    /// <param name="sprite">The picture to start from; none for the kind's own on its cell.</param>
    public void CollectTarget(ZEraseElement target, string animationName, bool removeOldView, float delay, SpriteView? sprite = null)
    {
        if (_isEmptyAnim)
            return;
        FxWithDuration(COLLECT, target.coordinate, 3, delay, fx =>
        {
            var copy = fx.Get<ZEraseCollectTargetView>()!;
            copy.Init(target, sprite);
            var length = copy.PlayAnimation(animationName);
            var score = ScoreOf(target.name);
            if (removeOldView)
                ReleaseElementView(target);
            StepsOf(fx).Wait(length + 0.05f).Call(() =>
            {
                var start = copy.GetTargetPosition();
                // From here on it dissolves; what it is worth flies on as a trail.
                copy.StartFly();
                ShowScoreText(start, score);
                if (score <= 0 || _gameUI?.scoreProgress.GetFxRoot() is not { } root)
                {
                    StepsOf(fx).Wait(DISSOLVE_TIME).Call(() => LetFade(fx));
                    return;
                }
                var end = root.Position;
                var side = SharedRandom.Range(0f, 1f) > 0.5f ? 1 : -1;
                FlyToScoreBar(fx, start, start + new Vector3(0.5f * side * Vector3.Distance(start, end), 0, 0), end, score);
            });
        });
    }
}
