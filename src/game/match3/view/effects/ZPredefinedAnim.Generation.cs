namespace ZMatch3;

// Pieces that come onto the board, and boosters that strike it.
public sealed partial class ZPredefinedAnim
{
    // Of the time that something grows, until its view is there.
    private const float GROWN = 0.75f;

    // What spreads over a cell begins with this share of its size.
    private const float SPREAD_START = 0.4f, SPREAD_TIME = 0.18f;

    // Blades and drops that are in the air then still come down.
    private const float COVER_REST = 0.35f;

    // A thrown thing lands a little before its time is over; in ticks: its shortest and longest flight.
    private const float LANDING = 0.05f;
    private const int LEAST_THROW = 35, MOST_THROW = 50;

    // The sound of the mallet begins with its swing.
    private const float SWING = 0.27f;

    /// <summary>A new piece enters from above. Falling brings it into sight.</summary>
    public IEraseAnim? DropGen(ZEraseElement e)
    {
        if (!_isEmptyAnim && e.elementView is null && e.currentCell is not null)
            Board.CreateElement(e)?.SetAlpha(0);
        return null;
    }

    /// <summary>A piece is there, at once or after a while.</summary>
    public IEraseAnim[]? SimpleGen(ZEraseElement e, float delay)
    {
        if (CreateElementView(e) is not { } view || delay <= 0.000001f)
            return null;
        var use = view.use;
        view.SetVisible(false);
        return Anims(Steps().Wait(delay).Call(() =>
        {
            if (!use.IsOver)
                view.SetVisible(true);
        }));
    }

    /// <summary>Jam grows over the floor.</summary>
    public IEraseAnim[]? GenJam(ZEraseElement e, float delay)
    {
        if (_isEmptyAnim)
            return null;
        return Anims(Cover(e, "Fx_grass", Timing.JAM_GEN_SEG, () =>
        {
            ShowScoreHUD(e.coordinate, ScoreOf(e.name));
            PlayAudio("m3_grass");
        }, ""));
    }

    public IEraseAnim[]? GenSpreadSand(ZEraseElement e, float delay) =>
        _isEmptyAnim ? null : Anims(Cover(e, "fx_spread_sand", Timing.SPREAD_GEN_SEG, null, "m3_venom_gen"));

    public IEraseAnim[]? GenHoney(ZEraseElement e, float delay) =>
        _isEmptyAnim ? null : Anims(Cover(e, "fx_honey", Timing.HONEY_GEN_SEG, null, ""));

    // An effect covers the cell, under which the new view appears.
    private Sequence Cover(ZEraseElement e, string fxName, uint ticks, Action? begin, string soundName)
    {
        var time = ticks * Timing.SecPerSeg;
        return Steps(() =>
        {
            begin?.Invoke();
            FxWithDuration(fxName, e.coordinate, time + COVER_REST);
        }).Wait(time * GROWN).Call(() =>
        {
            if (CreateElementView(e) is { } view)
            {
                view.Node.LocalScale = new(SPREAD_START);
                view.Grow(Vector3.One, SPREAD_TIME).Eased(appear);
            }
            PlayAudio(soundName);
        });
    }

    /// <param name="duration">Until it strikes.</param>
    public IEraseAnim? Hammer(ZCoordinate co, float duration) => _isEmptyAnim ? null
        : Anim(Steps(() => FxWithDuration("fx_hammer", co, duration + 0.5f)).Wait(duration - SWING).Call(() => PlayAudio("m3_hammer")));

    /// <summary>A hutch opens and an animal leaps to another cell.</summary>
    /// <param name="delay">Its flight in ticks.</param>
    public IEraseAnim? CollectionGen(ZEraseElement e, ZCoordinate co, ZElementName gen, out int delay) =>
        Throw(e, co, gen, "FX_collection_gen", "m_drop_basket", out delay, () => PlayElementTap(co), () =>
        {
            FxWithDuration("FX_tishi_1", co, 1);
            PlayAudio("m_drop_landing");
        });

    /// <summary>A gift opens and its content flies to another cell.</summary>
    /// <param name="delay">Its flight in ticks.</param>
    public IEraseAnim? GiftBox(ZEraseElement e, ZCoordinate co, ZElementName gen, out int delay) =>
        Throw(e, co, gen, "FX_gift_1", "m_gift_box", out delay, () =>
        {
            if (_eraseMap?.GetTopElement(co) is { elementView: { } view } top && top.name == gen)
                view.PlayAnimation("item_change", 0);
        }, () => PlayAudio("m3_combine"));

    private ZTweenAnim? Throw(ZEraseElement e, ZCoordinate co, ZElementName gen, string fxName, string soundName, out int delay, Action land, Action end)
    {
        delay = 0;
        if (_isEmptyAnim)
            return null;
        var ticks = delay = ThrowTicks(e.coordinate, co, Timing.Collection_Fly_Seg);
        var time = ticks * Timing.SecPerSeg;
        return Anim(Steps(() =>
        {
            PlayAudio(soundName);
            FxWithDuration(fxName, e.coordinate, 1, 0, _ => ReleaseElementView(e));
            FxWithDuration(FLY, e.coordinate, time, 0, fx =>
            {
                var copy = fx.Get<ZEraseFlyElement>()!;
                copy.SetElement(Loose(gen, e));
                copy.FlyUpWithDuration(time - LANDING, ticks / 30f * 256, Board);
                PlayAudio("m_drop_jump");
                fx.Node.DOLocalMove(co.ToMapPosition(), time - LANDING).OnDone(() =>
                {
                    land();
                    fx.Active = false;
                });
            }, _ => end());
        }));
    }

    private static int ThrowTicks(ZCoordinate from, ZCoordinate to, uint perCell) => Math.Clamp(
        (int)MathF.Ceiling(Vector2.Distance(from.ToMapPosition(), to.ToMapPosition()) / ZEraseDefine.CELL_SIZE * perCell), LEAST_THROW, MOST_THROW);

    /// <summary>The energy bomb has taken a charge.</summary>
    public IEraseAnim? IncreaseEnergy(ZEraseElement e, float delay)
    {
        if (_isEmptyAnim || e.elementView is not ZEraseEnergyBombView view)
            return null;
        FxWithDuration("fx_dj_dingshi_A", e.coordinate, 1, 0, null, null, view.GetFxPosition());
        view.Reset();
        view.PlayAnimation("ColorBomb", 0);
        PlayAudio("m3_color_bomb");
        view.EnergyChanged();
        return null;
    }

    /// <summary>A piece swings out, passes the middle of the board and lands in its new cell; all arrive together.</summary>
    public IEraseAnim? Shuffle(ZEraseElement? e)
    {
        if (_isEmptyAnim || e?.elementView is not { } view)
            return null;
        var use = view.use;
        var start = view.Node.LocalPosition;
        var center = Board.GetMapBoardCenter();
        var near = new Vector3(center.X + 2, center.Y + 2, start.Z);
        var way = start - near;
        var aside = near + (way + new Vector3(-way.Y, way.X, 0)) / 2;
        var end = new Vector3(e.coordinate.ToMapPosition(), start.Z);
        var late = SharedRandom.Range(5, 20);
        return Anim(Steps().Wait((Timing.Shuff_Animation_Wait_Seg + late) * Timing.SecPerSeg)
            .Append(Tween.Run(0f, 1f, (Timing.Shuff_Animation_Seg - late) * Timing.SecPerSeg, t =>
            {
                if (use.IsOver)
                    return;
                var u = 1 - t;
                view.Node.LocalPosition = u * u * u * start + 3 * t * u * u * aside + 3 * t * t * u * near + t * t * t * end;
            }).Eased(shuffleEnd)));
    }

    private static readonly Func<float, float> shuffleEnd = Ease.OutBack(0.8f);

    public IEraseAnim? ShuffleFx()
    {
        if (_isEmptyAnim)
            return null;
        PlayAudio("m3_shuffle");
        FxWithDuration("fx_ui_dj_A", ZCoordinate.zero, (Timing.Shuff_Animation_Seg + Timing.Shuff_Animation_Wait_Seg) * Timing.SecPerSeg, 0,
            fx => fx.Node.LocalPosition = new(Board.GetMapBoardCenter(), 0));
        return null;
    }
}
