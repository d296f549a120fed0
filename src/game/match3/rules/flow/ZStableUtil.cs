using System.Runtime.InteropServices;

namespace ZMatch3;

/// <summary>
/// What the board does on its own at set moments: when a play starts, after a move, at each drop step, at the end of a
/// chain, on a won board and in the bonus time. Each answers whether it did something, so that the chain goes on.
/// </summary>
public static partial class ZStableUtil
{
    private const int DebugPower = 100000;

    /// <summary>Shows the mice of the loaded board.</summary>
    public static void StabilizeInit(ZEraseFlow flow)
    {
        var map = flow.eraseMap;
        if (flow.predefinedAnim.isEmptyAnim || !map.HasElementGroupByInit(ZElementGroup.MOUSE_HOLE) || flow.runtime.goal.IsTargetFinished())
            return;
        foreach (var cell in map.cells)
        {
            if (cell?.piece is ZEraseMouseHoleElement { holeState: ZEraseMouseHoleElement.HoleState.MOUSE } hole)
                flow.Play(flow.predefinedAnim.SyncMouseHoleState(hole, false));
        }
    }

    /// <summary>Pieces that have reached their goal leave: animals at collect points, diamonds that nothing covers, shells.</summary>
    public static bool StabilizeDropDone(ZEraseMsgResponse rsp, ZEraseFlow flow)
    {
        var map = flow.eraseMap;
        foreach (var cell in map.cells)
        {
            if (cell?.piece is not { group: ZElementGroup.COLLECTION or ZElementGroup.DIAMOND } e)
                continue;
            if (cell.IsBlocked || IsFalling(e) || cell.GetTopElementExceptBubble(ZElementLayer.SAND) != e)
                continue;
            if (e.group == ZElementGroup.COLLECTION)
            {
                if (!e.dropInfo.hasMove && map.collectPoints.Contains(cell.coordinate))
                    rsp.Erase(e).Animate(flow.predefinedAnim.AnimalCollect(e));
            }
            else if (!cell.isFrozen)
            {
                rsp.Erase(e)
                    .BlockCell(cell.coordinate, (int)ZEraseConfig.segConfig.DIAMOND_ERASE_MIN_BLOCK_SEG)
                    .Animate(flow.predefinedAnim.FishCollect(e, 0));
            }
        }
        return rsp.erases.Count > 0 || StabilizeShell(rsp, flow);
    }

    /// <summary>The shells leave together, once all of them are open.</summary>
    public static bool StabilizeShell(ZEraseMsgResponse rsp, ZEraseFlow flow)
    {
        var map = flow.eraseMap;
        if (!map.HasElementGroupByInit(ZElementGroup.SHELL))
            return false;
        foreach (var cell in map.cells)
            if (cell?.piece is { group: ZElementGroup.SHELL } shell && (shell.name != ZElementName.SHELL1 || cell!.IsBlocked))
                return false;

        foreach (var cell in map.cells)
        {
            if (cell?.piece is not { group: ZElementGroup.SHELL } shell)
                continue;
            rsp.Erase(shell)
                .BlockCell(shell.coordinate, (int)ZEraseConfig.segConfig.Common_Element_Erase_Seg)
                .Animate(flow.predefinedAnim.EraseWithCfg(shell, 0));
        }
        return rsp.erases.Count > 0;
    }

    /// <summary>The end of a chain: mice come back, a full power meter fires, a board without a move is shuffled.</summary>
    public static bool StabilizeChainOver(ZEraseFlow flow, bool isInitChain, bool checkShuffle)
    {
        StabilizeMouseHole(flow, isInitChain);
        if (flow.runtime.goal.IsTargetFinished())
            return false;
        if (TriggerEnergyItem(flow))
            return true;
        if (!checkShuffle || !flow.eraseMap.CheckAndShuffle(false))
            return false;
        flow.runtime.AutoShuff();
        ShuffleAnimation(flow);
        return true;
    }

    /// <summary>Mice come back to empty holes, as many as the board wants to see. The chain doesn't wait for them.</summary>
    public static bool StabilizeMouseHole(ZEraseFlow flow, bool isInitChain)
    {
        var map = flow.eraseMap;
        if (isInitChain || !map.HasElementGroupByInit(ZElementGroup.MOUSE_HOLE))
            return false;

        var holes = new List<ZEraseMouseHoleElement>();
        var mice = 0;
        foreach (var cell in map.cells)
        {
            if (cell?.piece is not ZEraseMouseHoleElement hole)
                continue;
            holes.Add(hole);
            if (hole.holeState == ZEraseMouseHoleElement.HoleState.MOUSE)
                mice++;
        }
        if (mice >= map.currentMouseRefresh)
            return false;

        ZEraseRandom.ArrayShuffle(CollectionsMarshal.AsSpan(holes));
        foreach (var hole in holes)
        {
            if (mice >= map.currentMouseRefresh)
                break;
            if (hole.holeState == ZEraseMouseHoleElement.HoleState.MOUSE || !map.IsTopElement(hole))
                continue;
            hole.SetHoleState(ZEraseMouseHoleElement.HoleState.MOUSE);
            flow.Play(flow.predefinedAnim.SyncMouseHoleState(hole, true));
            mice++;
        }
        return false;
    }

    public static bool IsEnergyFull(ZEraseFlow flow)
    {
        var power = flow.runtime.powerValue;
        return flow.debugEnergyItem ? power > 0 : power >= flow.runtime.fullPower;
    }

    /// <summary>A full power meter sends spades to the cells that help most. It is emptied even when there are none.</summary>
    public static bool TriggerEnergyItem(ZEraseFlow flow)
    {
        if (!IsEnergyFull(flow))
            return false;
        var map = flow.eraseMap;
        flow.runtime.ClearPower();
        ZCoordinate[] targets = [.. ZMapPickUtil.GetRocketTarget(flow.runtime, map, true, ZEraseDefine.GameConfig?.M3PowerRocketCount ?? 0, null)];
        if (targets.Length == 0)
            return false;

        var config = ZEraseConfig.segConfig;
        var isCoinGoal = flow.runtime.goal.IsCoinGoal;
        var hasJamTarget = flow.runtime.goal.HasTarget(ZLvTarget.JAM);
        var anims = new List<IEraseAnim>();
        foreach (var target in targets)
        {
            if (flow.predefinedAnim.EnergySpade(flow, target, out var flyTime) is { } anim)
                anims.Add(anim);
            flow.timeline.InsertRocketTargetSegment(flow, target, config.Square_Plane_Seg);
            var delay = (uint)(flyTime / config.SecPerSeg);
            var inBonus = flow.isInBonusMode;
            if (inBonus)
                flow.runtime.IncreaseEnergyBonus();
            Action? onTrigger = flow.isWatched
                ? () => ZEventManager.Instance.Send(EnergyItemExplore.Create(inBonus, target, isCoinGoal))
                : null;
            flow.timeline.InsertMatchSegment(flow, ZPatternHelper.SpadeItemNormalPattern(target, delay), onTrigger);
            if (hasJamTarget)
                flow.timeline.InsertMatchSegment(flow, ZPatternHelper.CreateJamPattern([target], target, delay));
        }
        flow.timeline.InsertAnimSegment(flow, anims);
        return true;
    }

    /// <summary>Shows a shuffle that the board has made, and lets the player wait for it.</summary>
    public static void ShuffleAnimation(ZEraseFlow flow)
    {
        var map = flow.eraseMap;
        var effects = flow.predefinedAnim;
        if (!effects.isEmptyAnim)
        {
            var anims = new List<IEraseAnim>();
            foreach (var cell in map.cells)
            {
                if (cell is not { canShuffle: true })
                    continue;
                for (var layer = ZElementLayer.ROPE; layer <= ZElementLayer.OBJECT; layer++)
                    if (cell.Get(layer, ZCellShape.CENTER) is { } e && effects.Shuffle(e) is { } anim)
                        anims.Add(anim);
            }
            if (effects.ShuffleFx() is { } fx)
                anims.Add(fx);
            flow.timeline.InsertAnimSegment(flow, anims);
        }
        var config = ZEraseConfig.segConfig;
        flow.timeline.InsertBlockOperationSegment(flow, config.Shuff_Animation_Seg + config.Shuff_Animation_Wait_Seg);
    }


    private static bool IsFalling(ZEraseElement e) => e.GetCommonValue(ZEraseElement.CommonIntKey.FALLING) != 0;
}
