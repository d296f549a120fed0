namespace ZMatch3;

// What the player's hand does: swaps, refused moves, taps.
public sealed partial class ZPredefinedAnim
{
    private const string TAP_MARKER = "TapEffect";
    private const string SWAP_SOUND = "m3_swap", REFUSED_SOUND = "m3_keep";

    // The piece that passes above the other grows, the other shrinks.
    private const float ABOVE_SCALE = 1.2f, BELOW_SCALE = 0.8f;

    // The selected cell's frame; held while a cell is selected, hidden over cells that can't swap.
    private SceneObject? _tapEffect;

    /// <summary>One element's move in a swap.</summary>
    /// <param name="isFrom">It ends in the cell that the drag began in, and passes below.</param>
    /// <param name="checkEnd">The swap is taken back: the piece must end exactly on its cell.</param>
    public IEraseAnim? Swap(ZEraseElement? e, bool isFrom, bool checkEnd)
    {
        if (_isEmptyAnim || e?.elementView is not { } view)
            return null;
        KillHintBounce(view.root);

        var use = view.use;
        var duration = Timing.SWAP_SEG * Timing.SecPerSeg;
        var scale = isFrom ? BELOW_SCALE : ABOVE_SCALE;
        var size = new Sequence()
            .Append(view.Grow(new(scale, scale, 1), duration * 0.5f))
            .Append(view.Grow(Vector3.One, duration * 0.5f));
        return Anim(Steps(() =>
        {
            PlayAudio(SWAP_SOUND);
            if (use.IsOver)
                return;
            view.EndBounce();
            if (!isFrom)
                view.ChangeRenderOrder(ZEraseDefine.ORDER_LAYER_EFFECT, 0, true);
        }).Append(view.Slide(e.coordinate.ToMapPosition(), duration)).Join(size).Call(() =>
        {
            if (use.IsOver)
                return;
            view.ChangeRenderOrder(ZEraseDefine.ORDER_LAYER_ELEMENT, 0, true);
            view.Node.LocalScale = Vector3.One;
            if (checkEnd)
                view.SetPosition(e.coordinate);
        }));
    }

    /// <summary>The cross of a swap that matches nothing.</summary>
    public void SwapEffect(ZEraseElement? e, bool horizontal)
    {
        if (_isEmptyAnim || e?.elementView is not { } view)
            return;
        // The pieces still stand where they were: between here and there.
        var middle = (view.Node.Position + Board.Coordinate2WordPos(e.coordinate)) / 2;
        FxWithDuration("fx_cuowu", e.coordinate, 0.6f, 0, fx =>
        {
            fx.Node.LocalAngle = horizontal ? 0 : 90;
            Put(fx, middle);
        });
    }

    /// <summary>Two special pieces melt into each other.</summary>
    public IEraseAnim? SpecialSwapEffect(ZCoordinate from, ZCoordinate to) => _isEmptyAnim ? null : Anim(Steps(() =>
    {
        PlayAudio("m_combine_special");
        FxWithDuration("fx_ronghe", to, 2, 0, fx => fx.Node.LocalAngle = from.x == to.x ? 90 : 0);
    }));

    /// <summary>A cell was dragged where it can't swap: its pieces strain towards it and fall back.</summary>
    public IEraseAnim[]? InValidMove(ZCoordinate co, ZDirection dir)
    {
        if (_isEmptyAnim || _eraseMap?.GetCell(co) is not { } cell)
            return null;
        if (!cell.canSwap)
        {
            if (cell.GetTopElementExceptBubble(ZElementLayer.SAND)?.group is ZElementGroup.CIRRUS or ZElementGroup.JELLY or ZElementGroup.ICE)
            {
                PlayAudio(REFUSED_SOUND);
                PlayElementTap(co);
            }
            return null;
        }
        var anims = new List<IEraseAnim>();
        for (var layer = ZElementLayer.ROPE; layer <= ZElementLayer.OBJECT; layer++)
        {
            if (InValidMoveAnim(cell.Get(layer, ZCellShape.CENTER), dir) is { } anim)
                anims.Add(anim);
        }
        if (anims.Count > 0)
            PlayAudio(REFUSED_SOUND);
        return [.. anims];
    }

    public IEraseAnim? InValidMoveAnim(ZEraseElement? element, ZDirection dir)
    {
        if (_isEmptyAnim || element?.elementView is not { } view || element.dropInfo.hasMove)
            return null;
        var cell = element.coordinate;
        var home = cell.ToMapPosition();
        var way = ZEraseDefine.DirectionToVec(dir);
        return Anim(Steps()
            .Append(view.Slide(home + 15 * way, 0.09f, cell).Eased(Ease.OutCubic))
            .Append(view.Slide(home - 5 * way, 0.15f, cell).Eased(Ease.InOutSine))
            .Append(view.Slide(home, 0.15f, cell).Eased(Ease.InOutSine)));
    }

    /// <summary>What lies on top of a cell answers a touch.</summary>
    public void PlayElementTap(ZCoordinate co)
    {
        if (_eraseMap?.GetTopElement(co) is not { elementView: { } view } top)
            return;
        if (top is ZEraseRopeElement rope)
        {
            // The cords to the left and down belong to the views there.
            (view as ZEraseRopeView)?.PlayClick();
            (rope.left?.elementView as ZEraseRopeView)?.PlayClick();
            (rope.bottom?.elementView as ZEraseRopeView)?.PlayClick();
            return;
        }
        var config = ZEraseConfig.elementConfig.GetConfig(top.name);
        if (config.tap_anim.Length > 0)
            PlayElementAnim(top, config.tap_anim, config.anim_pass);
        FxWithDuration(config.tap_fx, co, 2);
    }

    /// <summary>Marks the cell that a first tap has selected.</summary>
    public void ShowTapEffect(ZCoordinate co, bool canSwap)
    {
        if (_isEmptyAnim)
            return;
        if (canSwap && !_tapEffect.Exists())
            _tapEffect = ZEraseElementPool.Instance.GetFx(TAP_MARKER, Board.currentMapGrid.effectRoot);
        if (_tapEffect.Exists())
        {
            if (canSwap)
                Put(_tapEffect, Board.Coordinate2WordPos(co));
            _tapEffect.Active = canSwap;
        }
        PlayElementTap(co);
    }

    public void HideTapEffect()
    {
        if (_isEmptyAnim || _tapEffect is null)
            return;
        ZEraseElementPool.Instance.PutFx(TAP_MARKER, _tapEffect);
        _tapEffect = null;
    }
}
