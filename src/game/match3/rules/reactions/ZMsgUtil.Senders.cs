namespace ZMatch3;

/// <summary>Obstacles that send something to another cell: dens, gift boxes and bubble machines.</summary>
public static partial class ZMsgUtil
{
    /// <summary>An open den bursts and puts its animal on a chosen cell.</summary>
    public static void CollectionGen(ZEraseElement e, ZEraseMsg ptr, ZEraseFlow bundle, ZEraseMsgResponse resp)
    {
        if (LoseLayer(e, resp))
            return;
        var map = bundle.eraseMap;
        var target = IntroCell(bundle, "collection_gen") ?? ZMapPickUtil.CollectionGen(map, e.coordinate, resp.GetUnstableCoordinates());
        var animal = e.name switch
        {
            ZElementName.COLLECTION1_GEN1 => ZElementName.COLLECTION1,
            ZElementName.COLLECTION2_GEN1 => ZElementName.COLLECTION2,
            ZElementName.COLLECTION3_GEN1 => ZElementName.COLLECTION3,
            _ => ZElementName.NULL,
        };
        if (target == ZCoordinate.invalid)
        {
            resp.Modify(e, animal, 0);
            return;
        }

        resp.Erase(e)
            .BlockCell(e.coordinate, (int)Timing.Collection_Min_Block_Seg)
            .Animate(bundle.predefinedAnim.CollectionGen(e, target, animal, out var flight));
        if (map.GetPiece(target) is { } piece)
        {
            resp.Modify(piece, animal, Landing(flight), bundle.predefinedAnim.ModifyDirectly)
                .BlockCell(target, flight + (int)Timing.Collection_Replace_Block);
        }
        else
        {
            resp.Gen(target, animal, Landing(flight));
        }
    }

    /// <summary>The last wrap opens the box: what the board's creator rolls flies to a chosen cell.</summary>
    public static void GiftBox(ZEraseElement e, ZEraseMsg ptr, ZEraseFlow bundle, ZEraseMsgResponse resp)
    {
        if (LoseLayer(e, resp))
            return;
        var map = bundle.eraseMap;
        var target = IntroCell(bundle, "giftbox") ?? ZMapPickUtil.GiftBoxDrop(map, e.coordinate, resp.GetUnstableCoordinates());
        var gift = map.creator.GiftBoxDrop();
        if (target == ZCoordinate.invalid)
        {
            resp.Modify(e, gift, 0);
            return;
        }

        resp.Erase(e)
            .BlockCell(e.coordinate, (int)Timing.Collection_Min_Block_Seg)
            .Animate(bundle.predefinedAnim.GiftBox(e, target, gift, out var flight))
            .BlockCell(target, flight + (int)Timing.Collection_Replace_Block);
        var layer = ZTableManager.Instance.GetM3ElementByID(gift)?.Layer ?? ZElementLayer.OBJECT;
        if (map.GetElement(target, layer, ZCellShape.CENTER) is { } piece)
            resp.Modify(piece, gift, Landing(flight), null, ptr.ignoreGroup);
        else
            resp.Gen(target, gift, Landing(flight), null, null, ptr.ignoreGroup);
    }

    /// <summary>Sends bubbles with every hit that its level has counted down to.</summary>
    public static void BubbleMachine(ZEraseElement e, ZEraseMsg ptr, ZEraseFlow bundle, ZEraseMsgResponse resp)
    {
        var map = bundle.eraseMap;
        var level = e.GetCommonValue(ZEraseElement.CommonIntKey.LEVEL);
        if (level > 1)
        {
            e.SetCommonValue(ZEraseElement.CommonIntKey.LEVEL, level - 1);
            resp.Animate(bundle.predefinedAnim.BubbleMachineErase(e, map, null, out _));
            return;
        }

        e.SetCommonValue(ZEraseElement.CommonIntKey.LEVEL, e.level);
        var cells = bundle.runtime.GetAndFinishIntroCell("bubble_machine") ?? ZMapPickUtil.GenBubble(map);
        if (cells.Length == 0)
            return;
        var pieces = new ZEraseElement?[cells.Length];
        for (var i = 0; i < cells.Length; i++)
            pieces[i] = map.GetPiece(cells[i]);
        resp.Animate(bundle.predefinedAnim.BubbleMachineErase(e, map, pieces, out var delays));
        for (var i = 0; i < cells.Length; i++)
            resp.Gen(cells[i], ZElementName.BUBBLE, delays?[i] ?? 0, CanGenerateBubble);
    }

    /// <summary>A bubble needs a piece to close around.</summary>
    public static bool CanGenerateBubble(ZEraseMap map, ZCoordinate co) => map.GetPiece(co) is not null;

    /// <summary>The first cell that the tutorial of this page has reserved for it, once.</summary>
    private static ZCoordinate? IntroCell(ZEraseFlow bundle, string key) =>
        bundle.runtime.GetAndFinishIntroCell(key) is [var first, ..] ? first : null;

    /// <summary>Seconds until what flies that many ticks shows up in its cell: a moment before it lands.</summary>
    private static float Landing(int flight) => Math.Max(0, flight * Timing.SecPerSeg - 0.05f);
}
