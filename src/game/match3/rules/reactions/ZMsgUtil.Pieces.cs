namespace ZMatch3;

/// <summary>What matchable pieces do, and how a match makes a special piece.</summary>
public static partial class ZMsgUtil
{
    /// <summary>Seconds between the pieces of a three that vanish one after the other.</summary>
    private const float ThreeGap = 0.08f;

    private static ZSegmentConfig Timing => ZEraseConfig.segConfig;

    /// <summary>The ground of a bare cell takes a message so that nobody else does.</summary>
    public static void Empty(ZEraseElement e, ZEraseMsg ptr, ZEraseFlow bundle, ZEraseMsgResponse resp)
    {
    }

    /// <summary>Takes the message and does nothing with it.</summary>
    public static void Ignore(ZEraseElement e, ZEraseMsg ptr, ZEraseFlow bundle, ZEraseMsgResponse resp)
    {
    }

    public static void Normal(ZEraseElement e, ZEraseMsg ptr, ZEraseFlow bundle, ZEraseMsgResponse resp)
    {
        var delay = ptr.name == PatternName.THREE && ptr.elements.Length == 3 ? ThreeGap * PlaceInLine(e, ptr, bundle) : 0;
        resp.Erase(e)
            .Animate(bundle.predefinedAnim.NormalErase(e, delay, ptr.name != PatternName.NONE, bundle.comboEraseRound))
            .AddScore("normal")
            .BlockCell(e.coordinate, (int)Timing.Normal_Element_Erase_Seg);
    }

    /// <summary>The place of a piece in its match; upright matches in the lower half of the board count backwards.</summary>
    private static int PlaceInLine(ZEraseElement e, ZEraseMsg ptr, ZEraseFlow bundle)
    {
        var cells = ptr.elements;
        var place = Array.IndexOf(cells, e.coordinate);
        if (cells.Length < 2 || cells[0].x != cells[1].x)
            return place;
        var rows = 0;
        foreach (var co in cells)
            rows += co.y;
        return rows / cells.Length <= bundle.eraseMap.height * 0.5f ? cells.Length - 1 - place : place;
    }

    /// <summary>A cracker is a piece like any other until it is the middle of a larger shape: then it fires lines.</summary>
    public static void MatchBomb(ZEraseElement e, ZEraseMsg ptr, ZEraseFlow bundle, ZEraseMsgResponse resp)
    {
        resp.Erase(e).Animate(bundle.predefinedAnim.NormalErase(e, 0, ptr.name != PatternName.NONE, bundle.comboEraseRound));
        if (ptr.name is PatternName.NONE or PatternName.THREE)
            return;
        if (ZMapPickUtil.IsMatchBombCenter(ptr, e, true))
            FireRow(e, bundle, resp, ptr.hasJam, ignoreCenter: true);
        if (ZMapPickUtil.IsMatchBombCenter(ptr, e, false))
            FireColumn(e, bundle, resp, ptr.hasJam, ignoreCenter: true);
    }

    public static void GenLineH(ZEraseElement e, ZEraseMsg ptr, ZEraseFlow bundle, ZEraseMsgResponse resp) =>
        GenByPattern(e, ptr, bundle, ZElementName.LINE_H, resp, true);

    public static void GenLineV(ZEraseElement e, ZEraseMsg ptr, ZEraseFlow bundle, ZEraseMsgResponse resp) =>
        GenByPattern(e, ptr, bundle, ZElementName.LINE_V, resp, true);

    public static void GenBomb(ZEraseElement e, ZEraseMsg ptr, ZEraseFlow bundle, ZEraseMsgResponse resp) =>
        GenByPattern(e, ptr, bundle, ZElementName.BOMB, resp, true);

    public static void GenColorErase(ZEraseElement e, ZEraseMsg ptr, ZEraseFlow bundle, ZEraseMsgResponse resp) =>
        GenByPattern(e, ptr, bundle, ZElementName.COLOR_ERASE, resp, true);

    public static void GenSquareErase(ZEraseElement e, ZEraseMsg ptr, ZEraseFlow bundle, ZEraseMsgResponse resp) =>
        GenByPattern(e, ptr, bundle, ZElementName.SQUARE_ERASE, resp, true);

    /// <summary>The piece on the centre of the match becomes a special piece; the others fly there and vanish.</summary>
    public static void GenByPattern(ZEraseElement e, ZEraseMsg ptr, ZEraseFlow bundle, ZElementName nm, ZEraseMsgResponse resp, bool genScore)
    {
        var anim = bundle.predefinedAnim;
        var place = PlaceInLine(e, ptr, bundle);
        resp.Erase(e).BlockCell(e.coordinate, (int)Timing.Combine_Special_Block_Seg);
        if (e.coordinate != ptr.center)
        {
            resp.Animate(anim.CombineToSpecial(e, ptr.center, place));
            return;
        }
        resp.Animate(anim.CombineErase(e, place, bundle.comboEraseRound))
            .Gen(e.coordinate, nm, 0, null, anim.CombineTurn, ptr.ignoreRange)
            .GenSpecial();
        if (genScore)
            GenScore(nm, resp);
    }

    public static void GenScore(ZElementName n, ZEraseMsgResponse r) => r.AddScore(n switch
    {
        ZElementName.LINE_H or ZElementName.LINE_V => "genStripe",
        ZElementName.BOMB => "genBomb",
        ZElementName.COLOR_ERASE => "genMagic",
        ZElementName.SQUARE_ERASE => "genSquare",
        _ => throw new ArgumentException(n.ToString()),
    });
}
