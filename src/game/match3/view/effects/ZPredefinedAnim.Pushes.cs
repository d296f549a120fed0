namespace ZMatch3;

// The board comes and goes; blasts push the pieces around them.
public sealed partial class ZPredefinedAnim
{
    private const float APPEAR_TIME = 0.3f, APPEAR_FADE_TIME = 0.4f, HIDDEN_WAIT = 0.8f;

    private static readonly Func<float, float> appear = Ease.OutBack(1.7f);

    /// <summary>A piece of the new board grows into its cell.</summary>
    public IEraseAnim? Appearance(ZEraseElement e, float delay)
    {
        if (e.elementView is not { } view)
            return null;
        var use = view.use;
        view.Node.LocalScale = Vector3.Zero;
        view.OnAppear();
        // The views' own fade: their colours stay what the kind has set.
        view.SetAlpha(0);
        var steps = new Sequence().Call(() =>
        {
            if (!use.IsOver)
                view.SetVisible(true);
        })
            .Append(view.Grow(Vector3.One, APPEAR_TIME).Eased(appear))
            .Join(Tween.Run(0f, 1f, APPEAR_FADE_TIME, alpha =>
            {
                if (!use.IsOver)
                    view.SetAlpha(alpha);
            }))
            .Call(() =>
            {
                if (!use.IsOver)
                    view.OnAppearFinished();
            });
        steps.After(delay).On(view);
        return Anim(steps);
    }

    /// <summary>A piece that another one covers is in its place when that has grown over it.</summary>
    public IEraseAnim? AppearanceForHide(ZEraseElement e, float delay)
    {
        if (e.elementView is not { } view)
            return null;
        var use = view.use;
        view.SetVisible(true);
        view.Node.LocalScale = Vector3.Zero;
        var steps = new Sequence().Wait(HIDDEN_WAIT).Call(() =>
        {
            if (!use.IsOver)
                view.Node.LocalScale = Vector3.One;
        });
        steps.After(delay).On(view);
        return Anim(steps);
    }

    public IEraseAnim? Disappear(ZEraseElementView? view, float duration)
    {
        if (!view.Exists())
            return null;
        view.OnDisappear(duration);
        return new ZTweenAnim(view.DoAlpha(1, 0, duration));
    }

    /// <summary>Pushes the piece of a cell, if nothing holds or covers it.</summary>
    public void PushCell(ZCoordinate co, Vector2 f, float delay)
    {
        if (_eraseMap?.GetCell(co)?.GetTopElement(ZElementLayer.OBJECT) is not
            { layer: ZElementLayer.OBJECT, group: ZElementGroup.NORMAL or ZElementGroup.COIN or ZElementGroup.TIRE or ZElementGroup.JAM_BAG } piece)
            return;
        if (piece.elementView is not { body: { } body } view || f == Vector2.Zero)
            return;
        KillHintBounce(view.root);
        body.AddForce(f, delay);
    }

    /// <summary>A shock wave: strongest beside the centre, nothing at the rim.</summary>
    /// <param name="range">In cells.</param>
    /// <param name="speed">Seconds from the centre to the rim.</param>
    public void BombAreaPush(ZCoordinate co, int range, int force, float speed, float delay)
    {
        for (var i = -range; i <= range; i++)
        {
            for (var j = -range; j <= range; j++)
            {
                var way = new Vector2(i, j);
                var distance = way.Length();
                if (distance > 0 && distance < range)
                    PushCell(new(co.x + i, co.y + j), way / distance * ((range - distance) * force), delay + distance / range * speed);
            }
        }
    }

    /// <summary>What a rocket leaves behind: pieces on its way are dragged along, those beside it give way.</summary>
    /// <param name="len">In cells; most of it may lie outside the board.</param>
    /// <param name="speed">Seconds a cell.</param>
    /// <param name="range">How many cells to each side give way.</param>
    public void LinePush(ZCoordinate co, ZDirection dir, int len, float speed, int range, int force, float delay, bool includeStart)
    {
        var way = ZEraseDefine.DirectionToVec(dir);
        var side = new Vector2(Math.Abs(way.Y), Math.Abs(way.X));
        for (var i = includeStart ? 0 : 1; i <= len; i++)
        {
            var cell = new ZCoordinate(co.x + i * (int)way.X, co.y + i * (int)way.Y);
            PushCell(cell, way * force, delay + i * speed);
            for (var j = -range; j <= range; j++)
            {
                if (j != 0)
                    PushCell(new(cell.x + j * (int)side.X, cell.y + j * (int)side.Y), side * (Math.Sign(j) * force * 0.5f), Math.Max(0, delay - 0.2f) + i * speed);
            }
        }
    }
}
