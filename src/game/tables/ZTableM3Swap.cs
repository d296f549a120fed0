/*
 * Holds the swap rules as a matrix of texts: Read turns each JSON row into an Entry for the
 * dragged group, and every column but the id becomes a property for the partner's group. To look
 * up a swap, fetch the entry by the dragged group, then read the partner's property. Dragging a
 * line onto a bomb and a bomb onto a line are therefore two separate cells. A new group needs a
 * column here as well as a row in the data.
 */
namespace Orvane;

/// <summary>What a swap does: a row for the group of the dragged piece, a column for its partner's.</summary>
public sealed class ZTableM3Swap() : ZTable<string, ZTableM3Swap.Entry>("m3_swap", TAB_FILE_DATA, typeof(_ID))
{
    public const string TAB_FILE_DATA = "m3_swap.txt";

    public const string
        KEY_ID = "id", KEY_EMPTY = "empty", KEY_NORMAL = "normal", KEY_LINE_H = "line_h", KEY_LINE_V = "line_v",
        KEY_BOMB = "bomb", KEY_COLOR_ERASE = "color_erase", KEY_SQUARE_ERASE = "square_erase", KEY_COIN = "coin",
        KEY_TIRE = "tire", KEY_HANOI = "hanoi", KEY_COLLECTION = "collection", KEY_ENERGY_BOMB = "energy_bomb",
        KEY_MATCH_BOMB = "match_bomb", KEY_BALL = "ball", KEY_SPREAD_SAND_JAR = "spread_sand_jar",
        KEY_HONEY_JAR = "honey_jar";

    public enum _ID
    {
        INVALID_INDEX = -1,
        ID_ID, ID_EMPTY, ID_NORMAL, ID_LINE_H, ID_LINE_V, ID_BOMB, ID_COLOR_ERASE, ID_SQUARE_ERASE, ID_COIN, ID_TIRE,
        ID_HANOI, ID_COLLECTION, ID_ENERGY_BOMB, ID_MATCH_BOMB, ID_BALL, ID_SPREAD_SAND_JAR, ID_HONEY_JAR,
        /// <summary>
        /// ID_ID is 0 and ID_HONEY_JAR is 16, so this is 17, the number of columns, as long as it
        /// stays last.
        /// </summary>
        MAX_RECORD,
    }

    protected override Entry Read(ZTableRow row) => new(row);

    public sealed class Entry(ZTableRow row) : ZTableEntry<string>(row)
    {
        /// <summary>
        /// Null, not an empty text, when the row lacks the member; the other cells behave the same.
        /// </summary>
        public string Empty { get; } = row.Text(KEY_EMPTY);
        public string Normal { get; } = row.Text(KEY_NORMAL);
        public string LineH { get; } = row.Text(KEY_LINE_H);
        public string LineV { get; } = row.Text(KEY_LINE_V);
        public string Bomb { get; } = row.Text(KEY_BOMB);
        public string ColorErase { get; } = row.Text(KEY_COLOR_ERASE);
        public string SquareErase { get; } = row.Text(KEY_SQUARE_ERASE);
        public string Coin { get; } = row.Text(KEY_COIN);
        public string Tire { get; } = row.Text(KEY_TIRE);
        public string Hanoi { get; } = row.Text(KEY_HANOI);
        public string Collection { get; } = row.Text(KEY_COLLECTION);
        public string EnergyBomb { get; } = row.Text(KEY_ENERGY_BOMB);
        public string MatchBomb { get; } = row.Text(KEY_MATCH_BOMB);
        public string Ball { get; } = row.Text(KEY_BALL);
        public string SpreadSandJar { get; } = row.Text(KEY_SPREAD_SAND_JAR);
        public string HoneyJar { get; } = row.Text(KEY_HONEY_JAR);
    }
}
