/*
 * Holds a grid of reactions, with a row for each element group and a column for each message. Read
 * turns a row into an Entry, which offers the cells as text under named properties and does not
 * interpret them. Readers that go by column number depend on the order of _ID instead, so that
 * order is part of the table's contract and not a matter of style. The key is a string, so a group
 * has to be looked up by its text.
 */
namespace Orvane;

/// <summary>How each group of elements reacts to each message. Readers take the cells by column number.</summary>
public sealed class ZTableM3Msg() : ZTable<string, ZTableM3Msg.Entry>("m3_msg", TAB_FILE_DATA, typeof(_ID))
{
    public const string TAB_FILE_DATA = "m3_msg.txt";

    /// <summary>
    /// There is no name column here, so the messages start directly after the id. The spelling has
    /// to match the columns of the data, and the order has to match _ID.
    /// </summary>
    public const string
        KEY_ID = "id", KEY_EMPTY = "empty", KEY_THREE = "three", KEY_CROSS_STYLE = "cross_style",
        KEY_L_STYLE = "l_style", KEY_T_STYLE = "t_style", KEY_FOUR_ONE_LINE_V = "four_one_line_v",
        KEY_FOUR_ONE_LINE_H = "four_one_line_h", KEY_FIVE_ONE_LINE = "five_one_line", KEY_SQUARE = "square",
        KEY_OTHER_LEVEL_NOTIFY = "other_level_notify", KEY_OBJECT_LEVEL_ERASE = "object_level_erase",
        KEY_NEIGHBOR_NOTIFY = "neighbor_notify", KEY_TRIGGER = "trigger", KEY_LINE_ERASE = "line_erase",
        KEY_BOMB_ERASE = "bomb_erase", KEY_SAME_COLOR_ERASE = "same_color_erase", KEY_SQUARE_ERASE = "square_erase",
        KEY_ROCKET_ERASE = "rocket_erase", KEY_SPADE_ITEM_NORMAL = "spade_item_normal",
        KEY_DOUBLE_TAP = "double_tap", KEY_CREATE_JAM = "create_jam", KEY_SPADE_TAP = "spade_tap",
        KEY_BONUS_TIME = "bonus_time", KEY_BOOMSET_TAP = "boomset_tap", KEY_ENERGY_BOMB = "energy_bomb",
        KEY_SQUARE_LINE_H = "square_line_h", KEY_SQUARE_LINE_V = "square_line_v", KEY_SQUARE_BOMB = "square_bomb",
        KEY_MAGIC_TURN_LINE = "magic_turn_line", KEY_MAGIC_TURN_BOMB = "magic_turn_bomb",
        KEY_MAGIC_TURN_SQUARE = "magic_turn_square", KEY_CREATE_HONEY = "create_honey",
        KEY_CREATE_SPREAD_SAND = "create_spread_sand";

    /// <summary>
    /// ID_ID is 0, so the messages take 1 to 33: ID_EMPTY is 1, ID_TRIGGER is 13 and
    /// ID_CREATE_SPREAD_SAND is 33. MAX_RECORD is 34. A message inserted in the middle renumbers
    /// those after it, and a reader that holds a column number would then get the cell of another
    /// message. Append new ones just before MAX_RECORD to keep the existing numbers.
    /// </summary>
    public enum _ID
    {
        INVALID_INDEX = -1,
        ID_ID, ID_EMPTY, ID_THREE, ID_CROSS_STYLE, ID_L_STYLE, ID_T_STYLE, ID_FOUR_ONE_LINE_V, ID_FOUR_ONE_LINE_H,
        ID_FIVE_ONE_LINE, ID_SQUARE, ID_OTHER_LEVEL_NOTIFY, ID_OBJECT_LEVEL_ERASE, ID_NEIGHBOR_NOTIFY, ID_TRIGGER,
        ID_LINE_ERASE, ID_BOMB_ERASE, ID_SAME_COLOR_ERASE, ID_SQUARE_ERASE, ID_ROCKET_ERASE, ID_SPADE_ITEM_NORMAL,
        ID_DOUBLE_TAP, ID_CREATE_JAM, ID_SPADE_TAP, ID_BONUS_TIME, ID_BOOMSET_TAP, ID_ENERGY_BOMB, ID_SQUARE_LINE_H,
        ID_SQUARE_LINE_V, ID_SQUARE_BOMB, ID_MAGIC_TURN_LINE, ID_MAGIC_TURN_BOMB, ID_MAGIC_TURN_SQUARE,
        ID_CREATE_HONEY, ID_CREATE_SPREAD_SAND,
        MAX_RECORD,
    }

    protected override Entry Read(ZTableRow row) => new(row);

    /// <summary>
    /// Each message has its own property, read by key, so these values do not depend on the order
    /// of _ID. A new message needs a property here as well as its key and its enum member.
    /// </summary>
    public sealed class Entry(ZTableRow row) : ZTableEntry<string>(row)
    {
        public string Empty { get; } = row.Text(KEY_EMPTY);
        public string Three { get; } = row.Text(KEY_THREE);
        public string CrossStyle { get; } = row.Text(KEY_CROSS_STYLE);
        public string LStyle { get; } = row.Text(KEY_L_STYLE);
        public string TStyle { get; } = row.Text(KEY_T_STYLE);
        /// <summary>
        /// V and H are separate columns, 6 and 7, so a group can react differently to the two
        /// directions.
        /// </summary>
        public string FourOneLineV { get; } = row.Text(KEY_FOUR_ONE_LINE_V);
        public string FourOneLineH { get; } = row.Text(KEY_FOUR_ONE_LINE_H);
        public string FiveOneLine { get; } = row.Text(KEY_FIVE_ONE_LINE);
        /// <summary>
        /// Column 9, not to be confused with SquareErase in column 17: the two cells are
        /// independent and may hold different reactions.
        /// </summary>
        public string Square { get; } = row.Text(KEY_SQUARE);
        public string OtherLevelNotify { get; } = row.Text(KEY_OTHER_LEVEL_NOTIFY);
        public string ObjectLevelErase { get; } = row.Text(KEY_OBJECT_LEVEL_ERASE);
        public string NeighborNotify { get; } = row.Text(KEY_NEIGHBOR_NOTIFY);
        public string Trigger { get; } = row.Text(KEY_TRIGGER);
        public string LineErase { get; } = row.Text(KEY_LINE_ERASE);
        public string BombErase { get; } = row.Text(KEY_BOMB_ERASE);
        public string SameColorErase { get; } = row.Text(KEY_SAME_COLOR_ERASE);
        public string SquareErase { get; } = row.Text(KEY_SQUARE_ERASE);
        public string RocketErase { get; } = row.Text(KEY_ROCKET_ERASE);
        public string SpadeItemNormal { get; } = row.Text(KEY_SPADE_ITEM_NORMAL);
        public string DoubleTap { get; } = row.Text(KEY_DOUBLE_TAP);
        public string CreateJam { get; } = row.Text(KEY_CREATE_JAM);
        public string SpadeTap { get; } = row.Text(KEY_SPADE_TAP);
        public string BonusTime { get; } = row.Text(KEY_BONUS_TIME);
        public string BoomsetTap { get; } = row.Text(KEY_BOOMSET_TAP);
        public string EnergyBomb { get; } = row.Text(KEY_ENERGY_BOMB);
        /// <summary>
        /// This and the next two are columns 26 to 28, each with its own cell; none falls back to
        /// Square or SquareErase here.
        /// </summary>
        public string SquareLineH { get; } = row.Text(KEY_SQUARE_LINE_H);
        public string SquareLineV { get; } = row.Text(KEY_SQUARE_LINE_V);
        public string SquareBomb { get; } = row.Text(KEY_SQUARE_BOMB);
        public string MagicTurnLine { get; } = row.Text(KEY_MAGIC_TURN_LINE);
        public string MagicTurnBomb { get; } = row.Text(KEY_MAGIC_TURN_BOMB);
        public string MagicTurnSquare { get; } = row.Text(KEY_MAGIC_TURN_SQUARE);
        public string CreateHoney { get; } = row.Text(KEY_CREATE_HONEY);
        /// <summary>
        /// The last column, 33, directly below MAX_RECORD.
        /// </summary>
        public string CreateSpreadSand { get; } = row.Text(KEY_CREATE_SPREAD_SAND);
    }
}
