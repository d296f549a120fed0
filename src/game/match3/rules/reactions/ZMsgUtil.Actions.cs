/*
 * Turns a group of elements and a text of the message table into the method that carries out the
 * reaction. FindAction is the way in, and it picks one of two tables: the default text looks up
 * the element's group, and other texts name a reaction themselves. Both tables hold delegates to
 * the reaction methods of this class, so a new reaction needs its entry here before FindAction can
 * return it.
 */
namespace ZMatch3;

/// <summary>Which reaction the texts of the message table name.</summary>
public static partial class ZMsgUtil
{
    /// <summary>
    /// The reaction's name need not match the group's: BREAD_MACHINE runs WaterPond, DIAMOND runs
    /// Fish, DISH runs Nest and GADFLY runs Strawberry. Follow the entry, not the name, when
    /// changing what a group does.
    /// </summary>
    private static readonly Dictionary<ZElementGroup, ZMsgAction> _defaultActionMap = new()
    {
        [ZElementGroup.EMPTY] = Empty,
        [ZElementGroup.NORMAL] = Normal,
        [ZElementGroup.SAND] = Sand,
        [ZElementGroup.SPREAD_SAND] = Spread_Sand,
        [ZElementGroup.LINE_H] = Line_H,
        [ZElementGroup.LINE_V] = Line_V,
        [ZElementGroup.BOMB] = Bomb,
        [ZElementGroup.COLOR_ERASE] = Color_Erase,
        [ZElementGroup.SQUARE_ERASE] = Square_Erase,
        [ZElementGroup.BALLOON] = Balloon,
        [ZElementGroup.BALL] = Ball,
        [ZElementGroup.COIN] = Coin,
        [ZElementGroup.BREAD_MACHINE] = WaterPond,
        [ZElementGroup.CIRRUS] = Cirrus,
        [ZElementGroup.JELLY] = Jelly,
        [ZElementGroup.TIRE] = Tire,
        [ZElementGroup.HANOI] = Hanoi,
        [ZElementGroup.STONE] = Stone,
        [ZElementGroup.STATUE] = Statue,
        [ZElementGroup.ICE] = Ice,
        [ZElementGroup.BULB] = Bulb,
        [ZElementGroup.WOOD] = Wood,
        [ZElementGroup.DIAMOND] = Fish,
        [ZElementGroup.COLLECTION_GEN] = CollectionGen,
        [ZElementGroup.DISH] = Nest,
        [ZElementGroup.ENERGY_BOMB] = EnergyBomb,
        [ZElementGroup.RAINBOW_CAKE] = RainBowCake,
        [ZElementGroup.GIFT_BOX] = GiftBox,
        [ZElementGroup.JAM_BAG] = JamBag,
        [ZElementGroup.BUBBLE] = Bubble,
        [ZElementGroup.BUBBLE_MACHINE] = BubbleMachine,
        [ZElementGroup.JEWELRY_BOX] = JewelryBox,
        [ZElementGroup.SHELL] = Shell,
        [ZElementGroup.COLOR_BOX] = ColorBox,
        [ZElementGroup.SPREAD_SAND_JAR] = SpreadSandJar,
        [ZElementGroup.MATCH_BOMB] = MatchBomb,
        [ZElementGroup.ROPE_HEAD] = RopeHead,
        [ZElementGroup.MOUSE_HOLE] = MouseHole,
        [ZElementGroup.HONEY] = Honey,
        [ZElementGroup.HONEY_JAR] = HoneyJar,
        [ZElementGroup.GADFLY] = Strawberry,
    };

    /// <summary>
    /// These keys must equal the table's texts exactly, case included. A key written twice would
    /// not fail: the later entry would silently replace the earlier one.
    /// </summary>
    private static readonly Dictionary<string, ZMsgAction> _specialActionMap = new()
    {
        [GP_IGNORE] = Ignore,
        ["hold"] = Ignore,
        ["genBomb"] = GenBomb,
        ["genBombWithoutScore"] = GenBombWithoutScore,
        ["genLineH"] = GenLineH,
        ["genLineV"] = GenLineV,
        ["genColorErase"] = GenColorErase,
        ["genSquareErase"] = GenSquareErase,
        ["genJam"] = GenJam,
        ["turnSpecial"] = TurnSpecial,
        ["squareLineH"] = SquareLineH,
        ["squareLineV"] = SquareLineV,
        ["squareBomb"] = SquareBomb,
        ["magicTurnLineErase"] = MagicTurnLineErase,
        ["magicTurnBombErase"] = MagicTurnBombErase,
        ["magicTurnSquareErase"] = MagicTurnSquareErase,
        ["genSpreadSand"] = GenSpreadSand,
        ["ropeWithoutColor"] = RopeHeadWithoutColor,
        ["genHoney"] = GenHoney,
    };

    /// <summary>
    /// The group counts only for the default text; "genBomb" gives GenBomb whichever group asks. A
    /// group or text without an entry gives null, so the caller has to cope with having no
    /// reaction.
    /// </summary>
    internal static ZMsgAction? FindAction(ZElementGroup group, string text) => text == ZEraseDefine.MSG_DEFAULT
        ? _defaultActionMap.GetValueOrDefault(group)
        : _specialActionMap.GetValueOrDefault(text);
}
