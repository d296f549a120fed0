/*
 * Fills the response when a special piece goes off: lines, bombs, colour clearers, missiles and
 * energy bombs. The reactions have the shape of ZMsgAction, through which SendMsg calls them, and
 * they add erasures, cell blocks, patterns for the next waves, animations and scores. Rows and
 * columns go through FireRow and FireColumn, and bombs through Blast, whether the piece stood on
 * the board or a plane brought it. Colour clearers and missiles gather cells in _cells, one set
 * per thread, so whoever uses it clears it first and must be done with it before the next user
 * starts.
 */
namespace ZMatch3;

/// <summary>How special pieces go off.</summary>
public static partial class ZMsgUtil
{
    /// <summary>Ticks for which the neighbours of a colour clearer's targets are held.</summary>
    private const int BesideTargetBlock = 34;

    public static void Line_H(ZEraseElement e, ZEraseMsg ptr, ZEraseFlow bundle, ZEraseMsgResponse resp)
    {
        // The block outlasts the one in SquareLineH by LINE_ERASE_WAIT_SEG, because here the piece
        // itself is erased too.
        resp.Erase(e).BlockCell(e.coordinate, (int)(Timing.LINE_ERASE_MIN_BLOCK_SEG + Timing.LINE_ERASE_WAIT_SEG));
        FireRow(e, bundle, resp, ptr.hasJam, ignoreCenter: false);
        resp.AddScore("eraseStripe");
    }

    public static void Line_V(ZEraseElement e, ZEraseMsg ptr, ZEraseFlow bundle, ZEraseMsgResponse resp)
    {
        resp.Erase(e).BlockCell(e.coordinate, (int)(Timing.LINE_ERASE_MIN_BLOCK_SEG + Timing.LINE_ERASE_WAIT_SEG));
        FireColumn(e, bundle, resp, ptr.hasJam, ignoreCenter: false);
        resp.AddScore("eraseStripe");
    }

    /// <summary>A plane has brought a row effect. Unlike a row special the piece isn't erased here: the wave begins with it.</summary>
    public static void SquareLineH(ZEraseElement e, ZEraseMsg ptr, ZEraseFlow bundle, ZEraseMsgResponse resp)
    {
        resp.BlockCell(e.coordinate, (int)Timing.LINE_ERASE_MIN_BLOCK_SEG);
        FireRow(e, bundle, resp, ptr.hasJam, ignoreCenter: false);
        resp.AddScore("eraseStripe");
    }

    public static void SquareLineV(ZEraseElement e, ZEraseMsg ptr, ZEraseFlow bundle, ZEraseMsgResponse resp)
    {
        resp.BlockCell(e.coordinate, (int)Timing.LINE_ERASE_MIN_BLOCK_SEG);
        FireColumn(e, bundle, resp, ptr.hasJam, ignoreCenter: false);
        resp.AddScore("eraseStripe");
    }

    /// <summary>
    /// EraseH finds both ends of the row while it builds the pattern, and the animation needs them,
    /// so Pattern has to stay ahead of Animate in the chain.
    /// </summary>
    private static void FireRow(ZEraseElement e, ZEraseFlow bundle, ZEraseMsgResponse resp, bool hasJam, bool ignoreCenter) =>
        resp.Pattern(ZPatternHelper.EraseH(bundle.eraseMap, e.coordinate, out var left, out var right, hasJam, ignoreCenter, false))
            .Animate(bundle.predefinedAnim.LineHErase(e, left, right, -1, true, true, ZEraseDefine.fx_dj_daodan_boom));

    private static void FireColumn(ZEraseElement e, ZEraseFlow bundle, ZEraseMsgResponse resp, bool hasJam, bool ignoreCenter) =>
        resp.Pattern(ZPatternHelper.EraseV(bundle.eraseMap, e.coordinate, out var up, out var down, hasJam, ignoreCenter, false))
            .Animate(bundle.predefinedAnim.LineVErase(e, up, down, -1, true, true, ZEraseDefine.fx_dj_daodan_boom));

    public static void Bomb(ZEraseElement e, ZEraseMsg ptr, ZEraseFlow bundle, ZEraseMsgResponse resp)
    {
        resp.Erase(e);
        Blast(e, ptr, bundle, resp);
    }

    /// <summary>A plane has brought a bomb; see <see cref="SquareLineH"/>.</summary>
    public static void SquareBomb(ZEraseElement e, ZEraseMsg ptr, ZEraseFlow bundle, ZEraseMsgResponse resp) => Blast(e, ptr, bundle, resp);

    private static void Blast(ZEraseElement e, ZEraseMsg ptr, ZEraseFlow bundle, ZEraseMsgResponse resp)
    {
        // Asked once and kept, so that the area and the animation agree even when the skill rolls
        // for it.
        var improved = IsBombImproved(bundle);
        var area = ZMapPickUtil.Bomb(bundle, e.coordinate, improved, false);
        resp.BlockCell(e.coordinate, (int)Timing.BOMB_ERASE_MIN_BLOCK_SEG)
            .Animate(bundle.predefinedAnim.BombErase(e, area, improved))
            .Pattern(ZPatternHelper.EraseBomb(bundle.eraseMap, e.coordinate, area, ptr.hasJam))
            .AddScore("eraseBomb");
        // Comes last, since the animation and the pattern above are both built from this list.
        Recycle(bundle, area);
    }

    /// <summary>This explosion has the larger area. Ask once for each: the skill may roll for it.</summary>
    public static bool IsBombImproved(ZEraseFlow bundle) =>
        bundle.runtime.extraMapData?.skillData.GetSkill(SkillType.ImproveBomb) is ZImproveBombSkill skill && skill.IsBombImproved();

    public static void Color_Erase(ZEraseElement e, ZEraseMsg ptr, ZEraseFlow bundle, ZEraseMsgResponse resp)
    {
        // EraseColor hands out the targets, their times and rayFinishTime, which the later calls
        // use, so Pattern must come before BlockCell and Animate. The clearer's own cell stays
        // blocked until the last ray is done.
        resp.Erase(e)
            .Pattern(ZPatternHelper.EraseColor(bundle.eraseMap, e, e, ptr.hasJam, out var targets, out var delays, out var flyTimes, out var rayFinishTime, out var color))
            .BlockCell(e.coordinate, (int)rayFinishTime)
            .Animate(bundle.predefinedAnim.MagicErase(e, e, targets, delays, flyTimes, rayFinishTime, color, null))
            .AddScore("eraseMagic");
        BlockBesideTargets(bundle.eraseMap, targets, resp);
    }

    /// <summary>Holds the cells beside the targets of a colour clearer that the erasure will hit, each once.</summary>
    public static void BlockBesideTargets(ZEraseMap map, ZCoordinate[]? targets, ZEraseMsgResponse resp)
    {
        if (targets is null)
            return;
        // A cell left over from another reaction would look as if it had been handled already and
        // would not be held.
        _cells.Clear();
        foreach (var target in targets)
        {
            foreach (var dir in ZEraseDefine.ALL_DIRS)
            {
                var co = target + dir;
                // Add comes first, so a cell that lies beside two targets is looked up and held
                // only once. A target that is itself the neighbour of another target isn't left
                // out. Where GetCell finds no cell, or nothing there takes the neighbour message,
                // no block is set.
                if (_cells.Add(co) && map.GetCell(co)?.MsgTarget(ZEraseDefine.MSG_NEIGHBOR_NOTIFY, 0) is not null)
                    resp.BlockCell(co, BesideTargetBlock);
            }
        }
    }

    /// <summary>A missile: a small blast where it stood, and planes to the cells that help most.</summary>
    public static void Square_Erase(ZEraseElement e, ZEraseMsg ptr, ZEraseFlow bundle, ZEraseMsgResponse resp)
    {
        var map = bundle.eraseMap;
        var anim = bundle.predefinedAnim;
        // Also true when the missile's own elements carry jam. It decides only about jam at the
        // planes' targets; the jam of the small blast goes by ptr.hasJam alone.
        var hasJam = ptr.hasJam || ZPatternHelper.HasJamsInElements(map, e);
        var blast = ZPatternHelper.EraseSquare(map, e, out var area, Timing.Square_Erase_Delay);
        resp.Erase(e)
            .Animate(anim.SmallCrossErase(e))
            .Pattern(blast);
        // May be null, and the choice of targets below is told whether jam was made.
        var jam = ZPatternHelper.CreateJamArea(map, e.coordinate, 0, area, ptr.hasJam);
        resp.Pattern(jam).AddScore("eraseSquare");

        // The set given to GetRocketTarget joins the cells of this blast with the targets that
        // earlier missiles of the flow have put in rocketList.
        _cells.Clear();
        _cells.UnionWith(area);
        if (bundle.rocketList is not null)
            _cells.UnionWith(bundle.rocketList);
        // The cells were copied into the set above; area must not be read after this, since the
        // list may already be in other hands.
        Recycle(bundle, area);

        // One more than the rocket count is asked for, so a count of 0 still asks for one target
        // and a count of 2 for three. The result may be empty, and then no plane flies.
        var targets = ZMapPickUtil.GetRocketTarget(bundle.runtime, map, jam is not null, ZEraseDefine.GetRocketCount(bundle.runtime) + 1, _cells);
        resp.Animate(anim.NoEffectErase(e, targets.Length > 0));
        foreach (var target in targets)
        {
            // Recorded at once, so that the next missile of the flow finds this target in its set.
            // Without a list nothing is remembered between missiles.
            bundle.rocketList?.Add(target);
            // This one delay, in ticks, times the hit, the flight, the target mark and the block,
            // so they stay in step. Only the animation takes it in seconds, hence SecPerSeg.
            var wait = ZPatternHelper.GetNextRocketDelay(bundle.timeline.CurrentTick());
            resp.Pattern(ZPatternHelper.EraseSquareSquare_SingleCell(target, wait))
                .Animate(anim.FlyPlane(e, "fx_cross_extra", wait * Timing.SecPerSeg, target, bundle))
                .RocketTarget(target, wait);
            // A piece may cover several cells, and all of them are blocked until the plane
            // arrives, not just the one it aims at.
            if (map.GetPiece(target) is { } piece)
            {
                foreach (var co in piece.GetCoordinates())
                    resp.BlockCell(co, (int)wait);
            }
            else
            {
                resp.BlockCell(target, (int)wait);
            }
            // Jam starts JAM_GEN_PRE_SEG ticks ahead of the hit, but not before 0: with a lead of
            // 10, a wait of 30 gives 20 and a wait of 6 gives 0.
            if (hasJam && map.GetCell(target) is { canSpreadJam: true })
                resp.Pattern(ZPatternHelper.CreateJamPattern([target], target, wait - Math.Min(wait, Timing.JAM_GEN_PRE_SEG)));
        }
    }

    /// <summary>Any hit while it still needs charges only shows how many.</summary>
    public static void EnergyBomb(ZEraseElement e, ZEraseMsg ptr, ZEraseFlow bundle, ZEraseMsgResponse resp)
    {
        var anim = bundle.predefinedAnim;
        // The charge is only read here, not lowered. An element of another class counts as 0 and
        // goes off at once.
        var energy = e is ZEraseEnergyBombElement bomb ? bomb.energy : 0;
        if (energy < 0)
        {
            Log.Error("energy below 0");
            return;
        }
        resp.Animate(anim.IncreaseEnergy(e, 0));
        if (energy > 0)
            return;

        var map = bundle.eraseMap;
        // A vine in the middle of the bomb's cell is erased along with it, with a block and an
        // animation of its own.
        if (map.GetElement(e.coordinate, ZElementLayer.CIRRUS, ZCellShape.CENTER) is { } vine)
        {
            resp.Erase(vine)
                .BlockCell(vine.coordinate, (int)Timing.Normal_Element_Erase_Seg)
                .Animate(anim.EraseWithCfg(vine, 0));
        }
        // The third argument is false, so this blast keeps the normal area and the ImproveBomb
        // skill isn't asked.
        var area = ZMapPickUtil.Bomb(bundle, e.coordinate, false, false);
        // Jam spreads here if the bomb's own elements carry it; ptr.hasJam isn't used.
        resp.Erase(e)
            .Animate(anim.NormalErase(e, 0, false, 1))
            .Pattern(ZPatternHelper.EraseBomb(map, e.coordinate, area, ZPatternHelper.HasJamsInElements(map, e)))
            .Animate(anim.ColorBombErase(e, area));
        Recycle(bundle, area);
    }

    // Cells gathered by one reaction.
    private static HashSet<ZCoordinate> _cells => ZRulesPerThread.Current.reactionCells;

    /// <summary>Takes back a list of cells once the response is written, unless an effect may still hold it.</summary>
    private static void Recycle(ZEraseFlow bundle, List<ZCoordinate> cells)
    {
        if (bundle.predefinedAnim.isEmptyAnim)
            ZCellLists.Give(cells);
    }
}
