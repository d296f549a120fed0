namespace ZMatch3;

// Rockets along rows and columns. Flight, floor and the rules' erasure go by the same ticks, cell by cell.
public sealed partial class ZPredefinedAnim
{
    private const float HALF_CELL = ZEraseDefine.CELL_SIZE / 2f;

    private static float RocketWait => Timing.LINE_ERASE_WAIT_SEG * Timing.SecPerSeg;

    /// <summary>Two rockets along a row.</summary>
    /// <param name="leftEnd">The last cell reached; it may lie outside the board.</param>
    /// <param name="delay">Until they leave.</param>
    /// <param name="color">Of a coloured source, else negative.</param>
    public IEraseAnim? RocketLineH(ZCoordinate center, ZCoordinate leftEnd, ZCoordinate rightEnd, float delay, int color) =>
        RocketLine(center, ZDirection.LEFT, leftEnd, ZDirection.RIGHT, rightEnd, delay, color);

    /// <summary>The same along a column.</summary>
    public IEraseAnim? RocketLineV(ZCoordinate center, ZCoordinate upEnd, ZCoordinate downEnd, float delay, int color) =>
        RocketLine(center, ZDirection.TOP, upEnd, ZDirection.BOTTOM, downEnd, delay, color);

    private bool IsOnPage(ZCoordinate co) => co.IsInBox(Board.currentMapGrid.width, Board.currentMapGrid.height);

    private ZTweenAnim? RocketLine(ZCoordinate center, ZDirection one, ZCoordinate oneEnd, ZDirection other, ZCoordinate otherEnd, float delay, int color)
    {
        if (_isEmptyAnim)
            return null;
        return Anim(Steps(() =>
        {
            FlashCellGround(center, delay);
            FlyRocket(center, one, oneEnd, delay, color);
            FlyRocket(center, other, otherEnd, delay, color);
        }).Wait(delay).Call(() => PlayAudio("m3_line_erase")));
    }

    private void FlyRocket(ZCoordinate center, ZDirection direction, ZCoordinate end, float delay, int color)
    {
        var perCell = Timing.LINE_ERASE_GAP_SEG * Timing.SecPerSeg;
        var cells = Math.Max(Math.Abs(end.x - center.x), Math.Abs(end.y - center.y));
        if (cells == 0)
            return;
        var next = center;
        for (var i = 1; i <= cells; i++)
        {
            next += direction;
            if (!IsOnPage(next))
                break;
            FlashCellGround(next, delay + perCell * i);
        }

        // It stops at the near edge of its last cell.
        var way = ZEraseDefine.DirectionToVec(direction);
        var goal = end.ToMapPosition() - way * HALF_CELL;
        var flyTime = perCell * cells;
        FxWithDuration(ZEraseDefine.GetRocketFxByColor(color), center + direction, delay + flyTime + Timing.LINE_ERASE_EFFECT_REMOVE_DELAY, 0, fx =>
        {
            fx.Node.LocalAngle = float.RadiansToDegrees(MathF.Atan2(way.Y, way.X));
            StepsOf(fx).Wait(delay).Append(fx.Node.DOLocalMove(goal, flyTime).Eased(Ease.Linear));
        });
        if (IsOnPage(end))
            FxWithDuration(ZEraseDefine.fx_dj_daodan_b, end, 1, delay + flyTime, fx => fx.Node.LocalPosition = new(goal, 0));
    }

    /// <summary>Something clears its row.</summary>
    /// <param name="removeView">The element itself goes with the launch.</param>
    /// <param name="hasBomb">The launch is seen as <paramref name="fxName"/>.</param>
    public IEraseAnim[]? LineHErase(ZEraseElement e, ZCoordinate leftEnd, ZCoordinate rightEnd, int color, bool removeView, bool hasBomb, string fxName)
    {
        if (_isEmptyAnim)
            return null;
        // A large element may be hit in any of its rows.
        var co = new ZCoordinate(e.coordinate.x, leftEnd.y);
        return
        [
            Anim(Steps(() =>
            {
                Launch(e, co, removeView, hasBomb ? fxName : "", 0);
                PushByRocket(co, ZDirection.LEFT, co.x - leftEnd.x, true);
                PushByRocket(co, ZDirection.RIGHT, rightEnd.x - co.x, false);
            })),
            RocketLineH(co, leftEnd, rightEnd, RocketWait, color)!,
        ];
    }

    /// <summary>Something clears its column.</summary>
    public IEraseAnim[]? LineVErase(ZEraseElement e, ZCoordinate upEnd, ZCoordinate downEnd, int color, bool removeView, bool hasBomb, string fxName)
    {
        if (_isEmptyAnim)
            return null;
        var co = new ZCoordinate(upEnd.x, e.coordinate.y);
        return
        [
            Anim(Steps(() =>
            {
                Launch(e, co, removeView, hasBomb ? fxName : "", 90);
                PushByRocket(co, ZDirection.TOP, upEnd.y - co.y, true);
                PushByRocket(co, ZDirection.BOTTOM, co.y - downEnd.y, false);
            })),
            RocketLineV(co, upEnd, downEnd, RocketWait, color)!,
        ];
    }

    private void Launch(ZEraseElement e, ZCoordinate co, bool removeView, string fxName, float angle)
    {
        if (fxName.Length == 0)
        {
            if (removeView)
                ReleaseElementView(e);
            return;
        }
        FxWithDuration(fxName, co, 4, 0, fx =>
        {
            if (removeView)
                ReleaseElementView(e);
            fx.Node.LocalAngle = angle;
        });
    }

    private void PushByRocket(ZCoordinate co, ZDirection direction, int cells, bool includeStart) =>
        LinePush(co, direction, cells, Timing.PUSH_LINE_SPEED, Timing.PUSH_LINE_AREA, Timing.PUSH_LINE_FORCE, Timing.PUSH_LINE_DELAY, includeStart);

    /// <summary>Two line pieces combined.</summary>
    public IEraseAnim[]? LineCross(ZEraseElement ef, ZEraseElement et, ZCoordinate leftEnd, ZCoordinate rightEnd, ZCoordinate upEnd, ZCoordinate downEnd)
    {
        if (_isEmptyAnim)
            return null;
        var co = ef.coordinate;
        return
        [
            Anim(Steps(() =>
            {
                FxWithDuration(ZEraseDefine.fx_dj_daodan_b, co, 4, 0, _ =>
                {
                    ReleaseElementView(ef);
                    ReleaseElementView(et);
                });
                PushByRocket(co, ZDirection.LEFT, co.x - leftEnd.x, true);
                PushByRocket(co, ZDirection.RIGHT, rightEnd.x - co.x, false);
                PushByRocket(co, ZDirection.TOP, upEnd.y - co.y, true);
                PushByRocket(co, ZDirection.BOTTOM, co.y - downEnd.y, false);
            })),
            RocketLineH(co, leftEnd, rightEnd, RocketWait, -1)!,
            RocketLineV(co, upEnd, downEnd, RocketWait, -1)!,
        ];
    }

    /// <summary>A line piece and a bomb: three rows, then three columns.</summary>
    /// <param name="edges">Rows 0 and 1: left and right ends of the rows, lowest first; 2 and 3: lower and upper ends of the columns, leftmost first.</param>
    public IEraseAnim[]? ThreeLineErase(ZEraseElement center, ZEraseElement other, int[,] edges)
    {
        if (_isEmptyAnim)
            return null;
        var c = center.coordinate;
        var wait = Timing.LINE_ERASE_THREE_WAIT_SEG * Timing.SecPerSeg;
        // So soon after the launch the first pieces burst: these rockets don't warm up like those of a single piece.
        var rocketWait = Timing.JAM_GEN_PRE_SEG * Timing.SecPerSeg;
        return Anims(Steps(() => FxWithDuration("FX_QY_heng_bao", c, 2)).Wait(wait).Call(() =>
        {
            for (var k = 0; k < 3; k++)
            {
                var start = new ZCoordinate(c.x, c.y - 1 + k);
                if (!IsOnPage(start))
                    continue;
                RocketLineH(start, new(edges[0, k], start.y), new(edges[1, k], start.y), rocketWait, -1)?.Play();
                PushByThree(start, ZDirection.LEFT, c.x - edges[0, k], k, true);
                PushByThree(start, ZDirection.RIGHT, edges[1, k] - c.x, k, false);
            }
            ReleaseElementView(center);
            ReleaseElementView(other);
        }).Wait(Timing.LINE_ERASE_THREE_INTERVAL * Timing.SecPerSeg).Call(() => FxWithDuration("FX_QY_heng_bao", c, 2, 0, fx => fx.Node.LocalAngle = 90)).Wait(wait).Call(() =>
        {
            for (var k = 0; k < 3; k++)
            {
                var start = new ZCoordinate(c.x - 1 + k, c.y);
                if (!IsOnPage(start))
                    continue;
                RocketLineV(start, new(start.x, edges[3, k]), new(start.x, edges[2, k]), rocketWait, -1)?.Play();
                PushByThree(start, ZDirection.TOP, edges[3, k] - c.y, k, true);
                PushByThree(start, ZDirection.BOTTOM, c.y - edges[2, k], k, false);
            }
        }));
    }

    // Only the outer lines push to the sides.
    private void PushByThree(ZCoordinate co, ZDirection direction, int cells, int line, bool includeStart) =>
        LinePush(co, direction, cells, Timing.PUSH_LINE_SPEED, line == 1 ? 0 : Timing.PUSH_THREE_LINE_AREA, Timing.PUSH_LINE_FORCE, Timing.PUSH_THREE_LINE_DELAY, includeStart);

    /// <summary>Two colour pieces combined: the whole board.</summary>
    public IEraseAnim[]? FullScreenErase(ZEraseElement from, ZEraseElement to) => _isEmptyAnim ? null : Anims(Steps(() =>
    {
        PlayAudio("m_color_color");
        FxWithDuration("FX_ts_C", from.coordinate, 2);
    }).Wait(Timing.FULLSCREEN_DELAY * Timing.SecPerSeg).Call(() =>
    {
        ReleaseElementView(from);
        ReleaseElementView(to);
    }));
}
