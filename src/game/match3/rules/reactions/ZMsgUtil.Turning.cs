/*
 * Answers messages that turn a piece into a special one, or lay jam, sand or honey over its cell.
 * The turning reactions call Modify on the element itself, with an animation that suits the
 * occasion. The growing ones first ask IsFree about one layer of the cell and leave the response
 * as it is when that layer is taken. Only TurnSpecial adds a score.
 */
namespace ZMatch3;

/// <summary>Pieces that turn into special pieces in place, and things that grow over a cell.</summary>
public static partial class ZMsgUtil
{
    /// <summary>
    /// The order must match the weights in TurnSpecial, which are paired with these names by
    /// position.
    /// </summary>
    private static readonly ZElementName[] _bonusKinds = [ZElementName.LINE_H, ZElementName.LINE_V, ZElementName.BOMB];

    public static void GenBombWithoutScore(ZEraseElement e, ZEraseMsg ptr, ZEraseFlow bundle, ZEraseMsgResponse resp) =>
        resp.Modify(e, ZElementName.BOMB, 0, bundle.predefinedAnim.ModifyBooster);

    /// <summary>The bonus at the end of a won level.</summary>
    public static void TurnSpecial(ZEraseElement e, ZEraseMsg ptr, ZEraseFlow bundle, ZEraseMsgResponse resp)
    {
        var config = ZEraseDefine.GameConfig;
        // Without a config all three weights are 0. A new kind needs an entry both here and in
        // _bonusKinds.
        int[] weights = [config?.M3ResStepLineH ?? 0, config?.M3ResStepLineV ?? 0, config?.M3ResStepBomb ?? 0];
        resp.Modify(e, ZEraseRandom.RandomElementByWeight(_bonusKinds, weights), 0, bundle.predefinedAnim.BonusModeTurnSpecial)
            .AddScore("bonus_time");
    }

    public static void MagicTurnLineErase(ZEraseElement e, ZEraseMsg ptr, ZEraseFlow bundle, ZEraseMsgResponse resp) =>
        resp.Modify(e, ZEraseRandom.Range(0, 1) == 0 ? ZElementName.LINE_V : ZElementName.LINE_H, 0, bundle.predefinedAnim.MagicTurnElement);

    public static void MagicTurnBombErase(ZEraseElement e, ZEraseMsg ptr, ZEraseFlow bundle, ZEraseMsgResponse resp) =>
        resp.Modify(e, ZElementName.BOMB, 0, bundle.predefinedAnim.MagicTurnElement);

    public static void MagicTurnSquareErase(ZEraseElement e, ZEraseMsg ptr, ZEraseFlow bundle, ZEraseMsgResponse resp) =>
        resp.Modify(e, ZElementName.SQUARE_ERASE, 0, bundle.predefinedAnim.MagicTurnElement);

    public static void GenJam(ZEraseElement e, ZEraseMsg ptr, ZEraseFlow bundle, ZEraseMsgResponse resp)
    {
        // Jam and sand both ask about the SAND layer, so whatever lies there keeps out either.
        if (IsFree(e, ZElementLayer.SAND, bundle))
            resp.Gen(e.coordinate, ZElementName.JAM, 0, null, bundle.predefinedAnim.GenJam);
    }

    public static void GenSpreadSand(ZEraseElement e, ZEraseMsg ptr, ZEraseFlow bundle, ZEraseMsgResponse resp)
    {
        // Unlike GenJam, this passes on the message's ignoreRange, as GenHoney does.
        if (IsFree(e, ZElementLayer.SAND, bundle))
            resp.Gen(e.coordinate, ZElementName.SPREAD_SAND, 0, null, bundle.predefinedAnim.GenSpreadSand, ptr.ignoreRange);
    }

    public static void GenHoney(ZEraseElement e, ZEraseMsg ptr, ZEraseFlow bundle, ZEraseMsgResponse resp)
    {
        if (IsFree(e, ZElementLayer.JELLY, bundle))
            resp.Gen(e.coordinate, ZElementName.HONEY, 0, null, bundle.predefinedAnim.GenHoney, ptr.ignoreRange);
    }

    /// <summary>
    /// Looks only at the centre shape, and at the board as it stands: something that the response
    /// is still to generate doesn't count as there.
    /// </summary>
    private static bool IsFree(ZEraseElement e, ZElementLayer layer, ZEraseFlow bundle) =>
        bundle.eraseMap.GetElement(e.coordinate, layer, ZCellShape.CENTER) is null;
}
