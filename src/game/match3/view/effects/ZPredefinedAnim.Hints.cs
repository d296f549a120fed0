namespace ZMatch3;

// What an idle player is shown: the pieces of a move glow, and the one to move breathes towards its new cell.
public sealed partial class ZPredefinedAnim
{
    private const string HINT_MARKER = "FX_hint";
    private const float BREATH_LOOP = 1.82f, FAR = 16.64f, NEAR = 12.8f;
    private const float GROW_TIME = 0.5f, PULSE_TIME = 0.175f, REST_TIME = 0.9f, LARGE = 1.1f, MIDDLE = 1.08f;

    // After a hint its pieces go back to their own size.
    private const float SETTLE_TIME = 0.15f;

    private static readonly float[] wobble = [1.15f, 0.85f, 1.05f, 0.95f, 1];
    private static readonly Func<float, float> rest = Ease.OutBack();

    // Pieces and glows may serve others by the time the hint comes back to them.
    private readonly List<(SpriteView Glow, ZPooledFx Fx, int Use)> _outLineRenders = [];
    private readonly List<ZViewUse> _outLineElementViews = [];
    private readonly List<(ZViewUse Use, Sequence Breath)> _breathing = [];
    private Tween? _hintSeq;

    // Tells the breaths of one hint from the next.
    private int _hintNumber;

    // Between two special pieces to swap.
    private SceneObject? _fxSpecialHint;

    /// <summary>A move is on show, and stays until <see cref="HideHint"/>.</summary>
    public bool isHintShown => _hintSeq is not null;

    /// <summary>Shows a move until <see cref="HideHint"/>; what is on show stays.</summary>
    /// <param name="cos">The cells of the pattern.</param>
    /// <param name="isSpecialSwap">The piece in <paramref name="to"/> glows too.</param>
    /// <param name="scale">The pattern's pieces pulse.</param>
    public IEraseAnim? HintNormal(List<ZCoordinate> cos, ZCoordinate from, ZCoordinate to, bool isSpecialSwap, bool scale)
    {
        if (_isEmptyAnim || _hintSeq is not null || _eraseMap is null)
            return null;
        foreach (var co in cos)
        {
            if (co != from && co != to)
                AddHintOutLine(co);
        }
        AddHintOutLine(from);
        if (isSpecialSwap)
            AddHintOutLine(to);
        if (!_eraseMap.IsInside(from))
            return null;

        ZCoordinate[] pattern = scale ? [.. cos] : [];
        _hintSeq = Steps(() =>
        {
            _breathing.Clear();
            Breathe(from, to);
            foreach (var co in pattern)
            {
                if (co != to && co != from)
                    Pulse(co);
            }
        })
            .Append(Glow(0, 1, GROW_TIME))
            .Append(Glow(1, 0.9f, PULSE_TIME))
            .Append(Glow(0.9f, 1, PULSE_TIME))
            .Append(Glow(1, 0, REST_TIME).Eased(rest))
            .Wait(BREATH_LOOP - GROW_TIME - 2 * PULSE_TIME - REST_TIME).Looped(-1);
        return null;
    }

    /// <summary>A move that makes a special piece.</summary>
    public IEraseAnim? HintMerge(List<ZCoordinate> cos, ZCoordinate from, ZCoordinate to) => HintNormal(cos, from, to, true, false);

    /// <summary>Two special pieces to swap.</summary>
    public IEraseAnim? HintSpecial(List<ZCoordinate> cos, ZCoordinate from, ZCoordinate to)
    {
        if (_isEmptyAnim)
            return null;
        HintNormal(cos, from, to, true, false);
        if (!_fxSpecialHint.Exists())
            _fxSpecialHint = ZEraseElementPool.Instance.GetFx(HINT_MARKER, Board.currentMapGrid.effectRoot);
        if (_fxSpecialHint is null)
            return null;
        // It reaches from its cell into the one above.
        var lies = from.y == to.y;
        Put(_fxSpecialHint, Board.Coordinate2WordPos((lies ? from.x < to.x : from.y < to.y) ? from : to));
        _fxSpecialHint.Node.LocalAngle = lies ? -90 : 0;
        return null;
    }

    /// <summary>A piece to tap twice.</summary>
    public IEraseAnim? HintDoubleTap(ZCoordinate doubleTap)
    {
        if (_isEmptyAnim || _eraseMap?.GetPiece(doubleTap)?.elementView is not { } view)
            return null;
        var steps = new Sequence();
        foreach (var size in wobble)
            steps.Append(view.root.ScaleTo(new(size), 0.1f).Eased(Ease.OutSine));
        steps.On(view.root);
        FxWithDuration("FX_tishi_1", doubleTap, 1);
        FxWithDuration(CELL_FLASH, doubleTap, 1.8f, 0, fx =>
        {
            fx.Node.LocalScale = new(1.1f);
            fx.Get<ZEraseCellFlash>()?.Hint(1.7f);
        });
        return null;
    }

    /// <summary>A breath that has begun comes to its end by itself.</summary>
    public void HideHint()
    {
        if (_isEmptyAnim)
            return;
        _hintNumber++;
        foreach (var use in _outLineElementViews)
        {
            if (!use.IsOver)
                use.View.HideOutLine();
        }
        _outLineElementViews.Clear();
        _outLineRenders.Clear();
        _hintSeq?.Kill();
        _hintSeq = null;
        foreach (var (use, breath) in _breathing)
        {
            if (!breath.Alive)
                Settle(use);
        }
        _breathing.Clear();
        if (_fxSpecialHint is not null)
            ZEraseElementPool.Instance.PutFx(HINT_MARKER, _fxSpecialHint);
        _fxSpecialHint = null;
    }

    /// <summary>Ends what a hint does to a piece, with all that it still owes: above all the drawing order.</summary>
    public void KillHintBounce(Node? root)
    {
        if (root is not null)
            Tween.KillTarget(root, complete: true);
    }

    // Unseen until the first breath lights it up.
    private void AddHintOutLine(ZCoordinate co)
    {
        if (_eraseMap!.GetPiece(co) is not { elementView: { } view } element
            || !(element.group == ZElementGroup.NORMAL || ZEraseDefine.IsSpecialElement(element.group))
            || view.ShowOutLine() is not { } outLine)
            return;
        outLine.Color = new(1, 1, 1, 0);
        var fx = outLine.Object.Get<ZPooledFx>()!;
        _outLineRenders.Add((outLine, fx, fx.useNumber));
        _outLineElementViews.Add(view.use);
    }

    private Tween Glow(float from, float to, float duration) => Tween.Run(from, to, duration, alpha =>
    {
        foreach (var (outLine, fx, use) in _outLineRenders)
        {
            if (fx.useNumber == use)
                outLine.Color = new(1, 1, 1, Math.Clamp(alpha, 0, 1));
        }
    }).Eased(Ease.OutSine);

    // Everything in the cell goes along with its piece.
    private void Breathe(ZCoordinate from, ZCoordinate to)
    {
        var way = Vector2.Normalize(to.ToMapPosition() - from.ToMapPosition());
        var over = _eraseMap!.GetTopElement(to)?.elementView;
        for (var layer = ZElementLayer.ROPE; layer <= ZElementLayer.OBJECT; layer++)
        {
            if (_eraseMap.GetElement(from, layer, ZCellShape.CENTER)?.elementView is not { } view)
                continue;
            StartBreath(view);
            var orders = LiftOver(view, over, ZElementLayer.COUNT - layer);
            Breath(view, steps => steps
                .Append(Pose(view, way * FAR, LARGE, GROW_TIME))
                .Append(Pose(view, way * NEAR, MIDDLE, PULSE_TIME))
                .Append(Pose(view, way * FAR, LARGE, PULSE_TIME))
                .Append(Pose(view, Vector2.Zero, ZEraseDefine.NORMAL_SCALE, REST_TIME, rest))
                .Call(() =>
                {
                    foreach (var (sprite, order) in orders)
                        sprite.SortingOrder = order;
                    view.FixOutLineOrder(0);
                }));
        }
    }

    private void Pulse(ZCoordinate co)
    {
        if (_eraseMap!.GetTopElement(co) is not { elementView: not null } top
            || !(top.group == ZElementGroup.NORMAL || ZEraseDefine.IsSpecialElement(top.group))
            || _eraseMap.GetPiece(co)?.elementView is not { } view)
            return;
        StartBreath(view);
        Breath(view, steps => steps
            .Append(Pose(view, Vector2.Zero, LARGE, GROW_TIME))
            .Append(Pose(view, Vector2.Zero, MIDDLE, PULSE_TIME))
            .Append(Pose(view, Vector2.Zero, LARGE, PULSE_TIME))
            .Append(Pose(view, Vector2.Zero, ZEraseDefine.NORMAL_SCALE, REST_TIME, rest)));
    }

    private static void StartBreath(ZEraseElementView view)
    {
        view.Reset();
        view.root.LocalScale = new(ZEraseDefine.NORMAL_SCALE);
    }

    private void Breath(ZEraseElementView view, Func<Sequence, Sequence> phases)
    {
        var (hint, use) = (_hintNumber, view.use);
        var breath = phases(new Sequence()).Call(() =>
        {
            // The hint was hidden meanwhile: no further breath follows.
            if (hint != _hintNumber)
                Settle(use);
        });
        breath.On(view.root);
        _breathing.Add((use, breath));
    }

    private static Tween Pose(ZEraseElementView view, Vector2 place, float scale, float duration, Func<float, float>? ease = null) =>
        new Sequence()
            .Append(view.root.LocalMoveTo(place, duration).Eased(ease ?? Ease.OutSine))
            .Join(view.root.ScaleTo(new(scale), duration).Eased(ease ?? Ease.OutSine));

    private static void Settle(ZViewUse use)
    {
        if (!use.IsOver)
            use.View.root.ScaleTo(Vector3.One, SETTLE_TIME);
    }

    // Draws a piece over the one that it leans on. Answers the orders to put back.
    private (SpriteView Sprite, int Order)[] LiftOver(ZEraseElementView view, ZEraseElementView? over, int layers)
    {
        // The glow has an order of its own.
        var sprites = view.root.Object.Below<SpriteView>().Where(sprite => sprite.Object.Above<ZPooledFx>() is null).ToArray();
        if (sprites.Length == 0 || over?.Object.Below<SpriteView>().FirstOrDefault() is not { } below)
            return [];
        var orders = Array.ConvertAll(sprites, sprite => (sprite, sprite.SortingOrder));
        var lift = below.SortingOrder + layers * ZEraseDefine.elementLayerStep - sprites[0].SortingOrder + 2;
        foreach (var sprite in sprites)
            sprite.SortingOrder += lift;
        view.FixOutLineOrder(below.SortingOrder + 1);
        return orders;
    }
}
