namespace ZMatch3;

// After each move of the player: what the move did not touch grows or closes.
public static partial class ZStableUtil
{
    /// <summary>Seconds until the jelly of an iceberg shows.</summary>
    private const float IcebergDelay = 0.7f;

    /// <param name="rsp">The response of the move; only its messages are read.</param>
    public static bool StabilizeMoveDone(ZEraseMsgResponse rsp, ZEraseFlow flow)
    {
        flow.operationRound++;
        var acted = CheckSpreadSand(rsp, flow) | CheckIceBergs(rsp, flow) | CheckShell(rsp, flow);
        if (flow.debugEnergyItem)
            flow.runtime.IncreasePower(DebugPower);
        flow.timeline.InsertSwapDoneSegment(flow);
        return acted;
    }

    /// <summary>Spreading sand grows by a cell after each move that doesn't hit it.</summary>
    public static bool CheckSpreadSand(ZEraseMsgResponse rsp, ZEraseFlow flow)
    {
        var map = flow.eraseMap;
        var sands = ZMapPickUtil.GetSpreadSands(map);
        if (sands.Count == 0)
            return false;

        var except = new List<ZCoordinate>();
        var hit = false;
        foreach (var msg in rsp.patterns)
        {
            foreach (var co in msg.elements)
            {
                if (map.GetCell(co) is { } cell
                    && cell.Get(ZElementLayer.SAND, ZCellShape.CENTER) is { group: ZElementGroup.SPREAD_SAND }
                    && cell.MsgTarget(msg) is { } target)
                {
                    hit |= target.pass_same_level_msg || target.group == ZElementGroup.SPREAD_SAND;
                    break;
                }
                except.Add(co);
            }
        }
        if (hit)
            return false;

        var place = ZMapPickUtil.GenSpreadSand(map, sands, except);
        if (place == ZCoordinate.invalid)
            return false;
        flow.PlayAndRelease(ZEraseFlow.NewResponse().Gen(place, ZElementName.SPREAD_SAND, 0, null, flow.predefinedAnim.GenSpreadSand));
        return true;
    }

    /// <summary>An iceberg covers a neighbour with jelly after each move that hits no jelly beside any of them.</summary>
    public static bool CheckIceBergs(ZEraseMsgResponse rsp, ZEraseFlow flow)
    {
        var map = flow.eraseMap;
        var icebergs = ZMapPickUtil.GetIceBergs(map);
        if (icebergs.Count == 0 || ZTableManager.Instance.GetM3ElementByID(ZElementName.ICEBERG) is not { } row)
            return false;

        var except = new List<ZCoordinate>();
        foreach (var msg in rsp.patterns)
        {
            foreach (var co in msg.elements)
            {
                except.Add(co);
                if (map.GetCell(co)?.GetTopElement(ZElementLayer.SAND) is not { group: ZElementGroup.JELLY })
                    continue;
                foreach (var a in icebergs)
                    if (co.x >= a.x - 1 && co.x <= a.x + row.Width && co.y >= a.y - 1 && co.y <= a.y + row.Height)
                        return false;
            }
        }
        if (ZMapPickUtil.GenIce(map, icebergs, except) is not [var place, var maker])
            return false;

        var response = ZEraseFlow.NewResponse().Gen(place, ZElementName.JELLY_L1, IcebergDelay);
        if (map.GetCell(maker)?.piece is { } iceberg)
            response.Animate(flow.predefinedAnim.Iceberg(iceberg, place));
        flow.PlayAndRelease(response);
        return true;
    }

    /// <summary>Open jewelry boxes close after a move that doesn't touch them.</summary>
    public static bool CheckShell(ZEraseMsgResponse rsp, ZEraseFlow flow)
    {
        var map = flow.eraseMap;
        ZEraseMsgResponse? response = null;
        foreach (var box in ZMapPickUtil.GetLayerOneJewelryBoxs(map))
        {
            // One that a plane of an earlier move still flies to stays open for it.
            if (IsTouched(box, rsp.patterns) || map.GetCell(box)?.piece is not { isHeld: false } e)
                continue;
            response ??= ZEraseFlow.NewResponse();
            response.Modify(e, e.name + 1, 0, flow.predefinedAnim.ShellClose);
        }
        if (response is null)
            return false;
        flow.PlayAndRelease(response);
        return true;
    }

    private static bool IsTouched(ZCoordinate place, List<ZEraseMsg> msgs)
    {
        foreach (var msg in msgs)
        {
            var notifiesNeighbor = ZMsgUtil.ShouldNotifyNeighbor(msg.msg);
            foreach (var co in msg.elements)
                if (co == place || (notifiesNeighbor && co.IsConnect(place)))
                    return true;
        }
        return false;
    }
}
