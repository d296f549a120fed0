/*
 * Changes one cell of a won level's board when its turn on the timeline comes. The Init that is
 * called chooses the work: with an element the segment clears it, with a coordinate and a name it
 * generates something there. Either way the trigger looks at the board again, since it may have
 * changed since Init, then fills a response and hands it to the flow to play and schedule.
 */
namespace ZMatch3;

/// <summary>On the board of a won level: clears one obstacle away, or lays jam on one cell.</summary>
public sealed class ZElementClearSegment() : ZTimelineSegmentBase(ETimelineSegmentType.ElementClear)
{
    /// <summary>Ticks that a nest's cells stay blocked for each egg.</summary>
    private const int EggTicks = 6;

    private ZEraseFlow _eraseFlow = null!;
    /// <summary>
    /// Null means that the segment generates _name at _co. Each Init sets all of these fields, so
    /// nothing of an earlier use can choose the wrong work.
    /// </summary>
    private ZEraseElement? _e;
    private ZElementName _name;
    private ZCoordinate _co;

    public void Init(ZEraseFlow flow, ZEraseElement e)
    {
        _segCount = 1;
        _eraseFlow = flow;
        _e = e;
        _name = ZElementName.NULL;
        _co = ZCoordinate.invalid;
    }

    public void Init(ZEraseFlow flow, ZCoordinate co, ZElementName name)
    {
        _segCount = 1;
        _eraseFlow = flow;
        _e = null;
        _name = name;
        _co = co;
    }

    public override void OnSegmentTriggered()
    {
        var rsp = ZEraseFlow.NewResponse();
        if (_e is null)
            Generate(rsp);
        // A match since may have taken it, or left its next layer in its place.
        else if (_eraseFlow.eraseMap.GetElement(_e.coordinate, _e.layer, _e.shape) is { } e && e.group == _e.group)
            Clear(e, rsp);
        // Also reached with an empty response, when the obstacle has gone or the place is taken.
        _eraseFlow.PlayAndSchedule(rsp);
    }

    private void Generate(ZEraseMsgResponse rsp)
    {
        // The row tells which layer the element belongs to; a name without a row generates
        // nothing.
        if (ZTableManager.Instance.GetM3ElementByID(_name) is not { } row)
            return;
        // What already lies in the centre of that layer stays.
        if (_eraseFlow.eraseMap.GetElement(_co, row.Layer, ZCellShape.CENTER) is not null)
            return;
        rsp.Gen(_co, _name, 0, null, _name == ZElementName.JAM ? _eraseFlow.predefinedAnim.GenJam : null);
    }

    /// <summary>
    /// Gets the element found on the board now, which may be another one of the same group than the
    /// one given to Init. A group without a case adds nothing to the response.
    /// </summary>
    private void Clear(ZEraseElement e, ZEraseMsgResponse rsp)
    {
        var effects = _eraseFlow.predefinedAnim;
        var config = ZEraseConfig.segConfig;
        var commonBlock = (int)config.Common_Element_Erase_Seg;
        switch (e.group)
        {
            case ZElementGroup.BALLOON or ZElementGroup.TIRE or ZElementGroup.ICE:
                rsp.Erase(e).Animate(effects.EraseWithCfg(e, 0)).BlockCell(e.coordinate, commonBlock);
                break;
            case ZElementGroup.HONEY or ZElementGroup.WOOD:
                // Besides the block, HoldElement holds what is on the cell for a time of its own.
                rsp.Erase(e).BlockCell(e.coordinate, commonBlock).HoldElement(e.coordinate, config.Common_Element_Hold_Seg)
                    .Animate(effects.EraseWithCfg(e, 0));
                break;
            case ZElementGroup.BUBBLE:
                rsp.Erase(e).Animate(effects.EraseWithCfg(e, 0));
                break;
            case ZElementGroup.CIRRUS or ZElementGroup.HANOI:
                rsp.Erase(e).BlockCell(e.coordinate, (int)config.Normal_Element_Erase_Seg).Animate(effects.EraseWithCfg(e, 0));
                break;
            case ZElementGroup.DISH when e is ZEraseDishElement dish:
                ClearNest(dish, rsp, commonBlock);
                break;
            case ZElementGroup.COLLECTION:
                rsp.Erase(e).Animate(effects.AnimalCollect(e));
                break;
            case ZElementGroup.HONEY_JAR:
                rsp.Erase(e).Animate(effects.HoneyJarErase(e, null));
                break;
            case ZElementGroup.JEWELRY_BOX:
                rsp.Erase(e).BlockCell(e.coordinate, commonBlock);
                // Only this name counts as collecting a pearl; the others are just erased.
                if (e.name == ZElementName.JEWELRY_BOX1)
                    rsp.Animate(effects.CollectTargetAndEraseWithFx(e, ZElementName.PEARL, "shell_collect", 0));
                else
                    rsp.Animate(effects.NormalErase(e, 0, false, 1));
                break;
            case ZElementGroup.GADFLY when e is ZEraseGadflyElement gadfly:
                // Set on the element directly, before the death animation is made from it.
                gadfly.hpCount = 0;
                rsp.Erase(e).HoldElement(e.coordinate, config.Common_Element_Hold_Seg).Animate(effects.GadflyDeath(gadfly));
                BlockCovered(e, rsp, commonBlock);
                break;
            case ZElementGroup.SAND:
                rsp.Erase(e).Animate(effects.SandErase(e));
                break;
            case ZElementGroup.STATUE:
                rsp.Erase(e).BlockCell(e.coordinate, commonBlock)
                    .Animate(effects.CollectTargetAndEraseWithFx(e, ZElementName.GEM, "collect_normal", 0));
                break;
        }
    }

    private void ClearNest(ZEraseDishElement dish, ZEraseMsgResponse rsp, int commonBlock)
    {
        // Copied because the loop lowers dishCount. Measured against the falling count, a nest of
        // 4 would stop after 2 eggs.
        var eggs = dish.dishCount;
        // An empty nest isn't erased; its cells are only blocked for commonBlock.
        if (eggs > 0)
            rsp.Erase(dish);
        for (var i = 0; i < eggs; i++)
        {
            dish.dishCount--;
            // Each egg counts as one PLANT, and its animation starts 0.2 after the one before: 0,
            // 0.2 and 0.4 for three eggs.
            rsp.Target(ZElementName.PLANT).Animate(_eraseFlow.predefinedAnim.NestErase(dish, 0.2f * i));
        }
        // The block grows with the eggs, so that it lasts while they leave one by one: three give
        // 18 ticks on top of commonBlock.
        BlockCovered(dish, rsp, EggTicks * eggs + commonBlock);
    }

    /// <summary>
    /// For elements larger than one cell: blocking only e.coordinate would leave the rest of their
    /// cells open.
    /// </summary>
    private static void BlockCovered(ZEraseElement e, ZEraseMsgResponse rsp, int ticks)
    {
        foreach (var co in e.GetCoordinates())
            rsp.BlockCell(co, ticks);
    }
}
