/*
 * Holds the strings by which messages and boosters are addressed, and turns a booster id into the
 * pieces it places. A message text is a lookup key: ZEraseCell.MsgTarget passes it to
 * ZMsgUtil.Column and then asks the cell's active elements from the top down how they handle that
 * column. MsgFromPattern makes such texts from PatternName names in lower case, so a constant
 * meant for a pattern must be spelled the same way. Booster ids go through BoosterToElements,
 * which compares the exact text, case included.
 */
namespace ZMatch3;

/// <summary>The names of messages and boosters.</summary>
public static partial class ZEraseDefine
{
    // Messages that erasures send to elements; the column keys of the message table.
    public const string MSG_DEFAULT = "default";
    public const string MSG_EMPTY = "empty";
    public const string MSG_THREE = "three";
    public const string MSG_DOUBLE_TAP = "double_tap";
    public const string MSG_SWAP = "swap";
    public const string MSG_OBJECT_LEVEL_ERASE = "object_level_erase";
    public const string MSG_OTHER_LEVEL_NOTIFY = "other_level_notify";
    public const string MSG_LINE_ERASE = "line_erase";
    public const string MSG_BOMB_ERASE = "bomb_erase";
    public const string MSG_SAME_COLOR_ERASE = "same_color_erase";
    public const string MSG_SQUARE_ERASE = "square_erase";
    public const string MSG_NEIGHBOR_NOTIFY = "neighbor_notify";
    public const string MSG_CREATE_JAM = "create_jam";
    public const string MSG_SPADE_TAP = "spade_tap";
    public const string MSG_BOOMSET_TAP = "boomset_tap";
    public const string MSG_SPADE_ITEM_NORMAL = "spade_item_normal";
    public const string MSG_BONUS_TIME = "bonus_time";
    public const string MSG_TRIGGER = "trigger";
    public const string MSG_ENERGY_BOMB = "energy_bomb";
    public const string MSG_SQUARE_LINE_H = "square_line_h";
    public const string MSG_SQUARE_LINE_V = "square_line_v";
    public const string MSG_SQUARE_BOMB = "square_bomb";
    public const string MSG_MAGIC_TURN_LINE = "magic_turn_line";
    public const string MSG_MAGIC_TURN_BOMB = "magic_turn_bomb";
    public const string MSG_MAGIC_TURN_SQUARE = "magic_turn_square";
    public const string MSG_ROCKET_ERASE = "rocket_erase";
    public const string MSG_CREATE_SPREAD_SAND = "create_spread_sand";
    public const string MSG_CREATE_HONEY = "create_honey";

    // Boosters: "pre" chosen before a level, "in" used on the board, "after" placed by other features.
    public const string BOOSTER_IN_PLANE = "booster_plane";
    /// <summary>
    /// The switch below needs compile-time constants, so these ids must stay const. The array may
    /// name a kind twice: this id yields two BOMB entries, one per piece.
    /// </summary>
    public const string BOOSTER_PRE_DOUBLE_BOMB = "pre_double_bomb";
    /// <summary>
    /// Yields one LINE_H and one LINE_V, two pieces with no random choice.
    /// </summary>
    public const string BOOSTER_PRE_LINE_ERASE = "pre_line_erase";
    public const string BOOSTER_PRE_COLOR_ERASE = "pre_color_erase";
    /// <summary>
    /// The "in" ids have no arm in BoosterToElements, so they fall to the default and give an empty
    /// array, just as an unknown id does.
    /// </summary>
    public const string BOOSTER_IN_ONE_ERASE = "in_one_erase";
    public const string BOOSTER_IN_LINE_ERASE_H = "in_line_erase_h";
    public const string BOOSTER_IN_LINE_ERASE_V = "in_line_erase_v";
    public const string BOOSTER_IN_BOMB_SET = "in_bomb_set";
    public const string BOOSTER_IN_SHUFFLE = "in_shuffle";
    /// <summary>
    /// The line's direction is settled by a ZEraseRandom draw on each call, so keep the returned
    /// array rather than asking again for the same booster.
    /// </summary>
    public const string BOOSTER_AFTER_LINE_R = "line_r";
    public const string BOOSTER_AFTER_LINE_V = "line_v";
    public const string BOOSTER_AFTER_LINE_H = "line_h";
    public const string BOOSTER_AFTER_BOMB = "bomb";
    public const string BOOSTER_AFTER_COLOR_ERASE = "color_erase";
    /// <summary>
    /// Same text as MSG_SQUARE_ERASE and as the group string of SQUARE_ERASE; only the place where
    /// it is used tells them apart.
    /// </summary>
    public const string BOOSTER_AFTER_SQUARE_ERASE = "square_erase";

    /// <summary>The pieces that a booster puts on the board; none for boosters that act otherwise.</summary>
    public static ZElementName[] BoosterToElements(string id) => id switch
    {
        BOOSTER_PRE_DOUBLE_BOMB => [ZElementName.BOMB, ZElementName.BOMB],
        BOOSTER_PRE_LINE_ERASE => [ZElementName.LINE_H, ZElementName.LINE_V],
        BOOSTER_PRE_COLOR_ERASE => [ZElementName.COLOR_ERASE],
        BOOSTER_AFTER_LINE_R => [ZEraseRandom.Range(0, 1) == 0 ? ZElementName.LINE_H : ZElementName.LINE_V],
        BOOSTER_AFTER_LINE_V => [ZElementName.LINE_V],
        BOOSTER_AFTER_LINE_H => [ZElementName.LINE_H],
        BOOSTER_AFTER_BOMB => [ZElementName.BOMB],
        BOOSTER_AFTER_COLOR_ERASE => [ZElementName.COLOR_ERASE],
        BOOSTER_AFTER_SQUARE_ERASE => [ZElementName.SQUARE_ERASE],
        _ => [],
    };
}
