/*
 * Reactions of obstacles to a hit, each written as steps chained onto the response: erase,
 * replace, block, animate, score or send further messages. Most go through a few private helpers:
 * LoseLayer swaps a layered obstacle for its next lower kind and reports whether it did, and Break
 * or Vanish removes one that has no layer left to lose. The two jars and the grass bag also send
 * patterns to other cells when they go. The jars borrow a cell list for that and give it back at
 * the end.
 */
namespace ZMatch3;

/// <summary>Obstacles that go at the first hit or lose a layer with each.</summary>
public static partial class ZMsgUtil
{
    /// <summary>
    /// Break returns the response, so the score is simply chained on; Break itself adds none.
    /// </summary>
    public static void Balloon(ZEraseElement e, ZEraseMsg ptr, ZEraseFlow bundle, ZEraseMsgResponse resp) =>
        Break(e, bundle, resp, Timing.Common_Element_Erase_Seg).AddScore("normal");

    public static void Ball(ZEraseElement e, ZEraseMsg ptr, ZEraseFlow bundle, ZEraseMsgResponse resp) =>
        Break(e, bundle, resp, Timing.Common_Element_Erase_Seg).AddScore("normal");

    /// <summary>
    /// Takes the same steps as Break but spells them out, because the coin's animation depends on
    /// whether the bonus mode is running.
    /// </summary>
    public static void Coin(ZEraseElement e, ZEraseMsg ptr, ZEraseFlow bundle, ZEraseMsgResponse resp) => resp.Erase(e)
        .BlockCell(e.coordinate, (int)Timing.Common_Element_Erase_Seg)
        .AddScore("normal")
        .Animate(bundle.predefinedAnim.CoinErase(e, bundle.isInBonusMode));

    /// <summary>
    /// Goes through Vanish rather than Break, so the cell is not blocked after the erase.
    /// </summary>
    public static void Spread_Sand(ZEraseElement e, ZEraseMsg ptr, ZEraseFlow bundle, ZEraseMsgResponse resp) => Vanish(e, bundle, resp);
    public static void Bubble(ZEraseElement e, ZEraseMsg ptr, ZEraseFlow bundle, ZEraseMsgResponse resp) => Vanish(e, bundle, resp);

    /// <summary>
    /// Besides the block that Break sets, the cell also gets a hold, with its own length of time.
    /// </summary>
    public static void Honey(ZEraseElement e, ZEraseMsg ptr, ZEraseFlow bundle, ZEraseMsgResponse resp) =>
        Break(e, bundle, resp, Timing.Common_Element_Erase_Seg).HoldElement(e.coordinate, Timing.Common_Element_Hold_Seg);

    public static void Sand(ZEraseElement e, ZEraseMsg ptr, ZEraseFlow bundle, ZEraseMsgResponse resp)
    {
        // Both outcomes have their own animation, and neither blocks the cell.
        if (!LoseLayer(e, resp, bundle.predefinedAnim.SandLevelDown))
            resp.Erase(e).Animate(bundle.predefinedAnim.SandErase(e));
    }

    public static void Cirrus(ZEraseElement e, ZEraseMsg ptr, ZEraseFlow bundle, ZEraseMsgResponse resp) =>
        Layered(e, bundle, resp, Timing.Normal_Element_Erase_Seg);

    public static void Jelly(ZEraseElement e, ZEraseMsg ptr, ZEraseFlow bundle, ZEraseMsgResponse resp) =>
        Layered(e, bundle, resp, Timing.Normal_Element_Erase_Seg);

    public static void Tire(ZEraseElement e, ZEraseMsg ptr, ZEraseFlow bundle, ZEraseMsgResponse resp) =>
        Layered(e, bundle, resp, Timing.Normal_Element_Erase_Seg);

    public static void Hanoi(ZEraseElement e, ZEraseMsg ptr, ZEraseFlow bundle, ZEraseMsgResponse resp) =>
        Layered(e, bundle, resp, Timing.Normal_Element_Erase_Seg);

    /// <summary>
    /// Differs from the Layered reactions above only in the time its cell stays blocked after the
    /// last layer.
    /// </summary>
    public static void Stone(ZEraseElement e, ZEraseMsg ptr, ZEraseFlow bundle, ZEraseMsgResponse resp) =>
        Layered(e, bundle, resp, Timing.Common_Element_Erase_Seg);

    public static void Ice(ZEraseElement e, ZEraseMsg ptr, ZEraseFlow bundle, ZEraseMsgResponse resp) =>
        Layered(e, bundle, resp, Timing.Common_Element_Erase_Seg);

    public static void Bulb(ZEraseElement e, ZEraseMsg ptr, ZEraseFlow bundle, ZEraseMsgResponse resp) =>
        Layered(e, bundle, resp, Timing.Common_Element_Erase_Seg);

    public static void Wood(ZEraseElement e, ZEraseMsg ptr, ZEraseFlow bundle, ZEraseMsgResponse resp)
    {
        // Only the final break blocks and holds the cell; losing a layer does neither.
        if (!LoseLayer(e, resp))
            Break(e, bundle, resp, Timing.Common_Element_Erase_Seg).HoldElement(e.coordinate, Timing.Common_Element_Hold_Seg);
    }

    /// <summary>Planks of a colour; the cell decides already whether the colour fits.</summary>
    public static void ColorBox(ZEraseElement e, ZEraseMsg ptr, ZEraseFlow bundle, ZEraseMsgResponse resp)
    {
        if (LoseLayer(e, resp, bundle.predefinedAnim.ModifyColorBox))
            return;
        // Read only for the last layer, to pick the effect by colour. An element of another type
        // falls back to colour 0.
        var color = e is ZEraseColorBoxElement box ? box.woodColor : 0;
        resp.Erase(e)
            .BlockCell(e.coordinate, (int)Timing.Common_Element_Erase_Seg)
            .Animate(bundle.predefinedAnim.EraseWithFx(e, "fx_wood_1_" + ZEraseDefine.GetColorDesc(color), "m_wood"));
    }

    /// <summary>The last layer of a shell stays until all shells have come to it.</summary>
    public static void Shell(ZEraseElement e, ZEraseMsg ptr, ZEraseFlow bundle, ZEraseMsgResponse resp)
    {
        // At level 2 the shell is swapped for the kind below and its cell blocked; at level 1
        // LoseLayer returns false and the hit leaves no trace in the response.
        if (LoseLayer(e, resp))
            resp.BlockCell(e.coordinate, (int)Timing.SHELL_ERASE_MIN_BLOCK_SEG);
    }

    /// <summary>The last layer of a grass bag clears its row and column and lays grass there.</summary>
    public static void JamBag(ZEraseElement e, ZEraseMsg ptr, ZEraseFlow bundle, ZEraseMsgResponse resp)
    {
        if (LoseLayer(e, resp))
            return;
        var map = bundle.eraseMap;
        var anim = bundle.predefinedAnim;
        // The order of the chain matters: a wave is only lent until the next one is built, so the
        // row's wave is handed to Pattern before EraseV builds the column's. The ends found by
        // both calls then set the reach of the two line animations.
        Vanish(e, bundle, resp)
            .Pattern(ZPatternHelper.EraseH(map, e.coordinate, out var left, out var right, true, false, false))
            .Pattern(ZPatternHelper.EraseV(map, e.coordinate, out var up, out var down, true, true, false))
            .Animate(anim.LineHErase(e, left, right, e.color, false, true, ZEraseDefine.fx_dj_daodan_b))
            .Animate(anim.LineVErase(e, up, down, e.color, false, true, ZEraseDefine.fx_dj_daodan_b));
    }

    public static void SpreadSandJar(ZEraseElement e, ZEraseMsg ptr, ZEraseFlow bundle, ZEraseMsgResponse resp)
    {
        if (LoseLayer(e, resp))
            return;
        // The pattern and the animation share this borrowed list, so the pattern must come first
        // and the list may go back only after both. The wave is built with the group id of the hit
        // that broke the jar, not with a new one.
        var cells = ZCellLists.Take();
        resp.Erase(e)
            .Pattern(ZPatternHelper.EraseSpreadSandJar(bundle.eraseMap, e.coordinate, cells, ptr.group_id))
            .Animate(bundle.predefinedAnim.SpreadSandJarErase(e, cells));
        Recycle(bundle, cells);
    }

    /// <summary>
    /// Never asks LoseLayer, so one hit breaks the jar whatever its level.
    /// </summary>
    public static void HoneyJar(ZEraseElement e, ZEraseMsg ptr, ZEraseFlow bundle, ZEraseMsgResponse resp)
    {
        var cells = ZCellLists.Take();
        resp.Erase(e)
            .Pattern(ZPatternHelper.EraseHoneyJar(bundle.eraseMap, e.coordinate, cells, ptr.group_id))
            .Animate(bundle.predefinedAnim.HoneyJarErase(e, cells));
        Recycle(bundle, cells);
    }

    /// <summary>
    /// The block time applies only when the last layer goes; a hit that merely takes a layer leaves
    /// the cell unblocked.
    /// </summary>
    private static void Layered(ZEraseElement e, ZEraseFlow bundle, ZEraseMsgResponse resp, uint block)
    {
        if (!LoseLayer(e, resp))
            Break(e, bundle, resp, block);
    }

    /// <summary>Above the first layer the kind numbered one lower takes the place.</summary>
    private static bool LoseLayer(ZEraseElement e, ZEraseMsgResponse resp, ZEraseMsgResponse.ModifyElement? onModify = null)
    {
        // Level 1 or lower means nothing is left to lose: the response stays untouched and the
        // caller decides how the element ends.
        if (e.level < 2)
            return false;
        // Relies on the kinds of one obstacle being numbered in a row by layer: a level 3 kind
        // numbered n becomes n - 1. Keep that order when adding kinds, or a hit turns the obstacle
        // into something else. After true the caller must not erase the element as well.
        resp.Modify(e, e.name - 1, 0, onModify);
        return true;
    }

    private static ZEraseMsgResponse Vanish(ZEraseElement e, ZEraseFlow bundle, ZEraseMsgResponse resp) =>
        resp.Erase(e).Animate(bundle.predefinedAnim.EraseWithCfg(e, 0));

    /// <summary>
    /// Vanish plus a block on the element's own cell, for the given time.
    /// </summary>
    private static ZEraseMsgResponse Break(ZEraseElement e, ZEraseFlow bundle, ZEraseMsgResponse resp, uint block) =>
        Vanish(e, bundle, resp).BlockCell(e.coordinate, (int)block);
}
