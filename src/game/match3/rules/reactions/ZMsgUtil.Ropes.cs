namespace ZMatch3;

/// <summary>Rope locks, and the ropes that fall when their only lock breaks.</summary>
public static partial class ZMsgUtil
{
    /// <summary>A match beside the lock counts only in the colour of the rope.</summary>
    public static void RopeHead(ZEraseElement e, ZEraseMsg ptr, ZEraseFlow bundle, ZEraseMsgResponse resp)
    {
        if (ptr.color > 0 && e is ZEraseRopeElement head && head.ropeColor == ptr.color)
            RopeHeadWithoutColor(e, ptr, bundle, resp);
    }

    /// <summary>Opens the lock, or cuts its ropes when it is open.</summary>
    public static void RopeHeadWithoutColor(ZEraseElement e, ZEraseMsg ptr, ZEraseFlow bundle, ZEraseMsgResponse resp)
    {
        if (e is not ZEraseRopeElement head)
            return;
        if (head.name == ZElementName.ROPE_HEAD2)
        {
            resp.Modify(e, ZElementName.ROPE_HEAD1, 0, bundle.predefinedAnim.ModifyRopeHead, opened => (opened as ZEraseRopeElement)?.Init(head));
            return;
        }

        var ropes = head.GetRopeWithHead();
        foreach (var rope in ropes)
            head.ropeList.Remove(rope);
        foreach (var piece in ZMapPickUtil.GetEraseRope(bundle.eraseMap, ropes))
        {
            var stays = !piece.isHead && (piece.animationType != 0 || piece.e.InRope);
            if (!stays)
                resp.Erase(piece.e).BlockCell(piece.e.coordinate, (int)Timing.Common_Element_Erase_Seg);
            resp.Animate(bundle.predefinedAnim.RopeErase(piece.e, piece.ropeIndex, !stays, Timing.Rope_Delay_One_Cell * piece.ropeCellIndex));
        }
    }
}
