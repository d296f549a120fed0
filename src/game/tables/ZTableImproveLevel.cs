/*
 * Holds what each improvement level adds to the score, with one row per level and one column per
 * target. Read turns a row into an Entry, whose values are fixed once it is built. The targets are
 * separate properties rather than an indexed list, so code that starts from a target must itself
 * choose the matching property or column.
 */
namespace Orvane;

/// <summary>The score that a target gains by reaching an improvement level, the id. COIN counts in percent.</summary>
public sealed class ZTableImproveLevel() : ZTable<int, ZTableImproveLevel.Entry>("improve_level", TAB_FILE_DATA, typeof(_ID))
{
    public const string TAB_FILE_DATA = "improve_level.txt";

    public const string
        KEY_ID = "id", KEY_NAME = "name", KEY_COIN = "coin", KEY_BALLOON = "balloon", KEY_HONEY = "honey",
        KEY_MOUSE = "mouse", KEY_BUBBLE = "bubble", KEY_BREAD = "bread", KEY_JAM = "jam", KEY_CIRRUS = "cirrus",
        KEY_PLANT = "plant", KEY_TIRE = "tire", KEY_WOOD = "wood", KEY_COLLECTION = "collection",
        KEY_DIAMOND = "diamond", KEY_BALL = "ball", KEY_JEWELRY_BOX = "jewelry_box", KEY_HANOI = "hanoi",
        KEY_SPREAD_SAND = "spread_sand", KEY_GADFLY = "gadfly", KEY_SAND = "sand", KEY_STATUE = "statue";

    /// <summary>
    /// The first two numbers go to id and name, so the targets begin with ID_COIN at 2 and end with
    /// ID_STATUE at 21. MAX_RECORD is then 22. A member inserted in the middle shifts the number of
    /// each one after it.
    /// </summary>
    public enum _ID
    {
        INVALID_INDEX = -1,
        ID_ID, ID_NAME, ID_COIN, ID_BALLOON, ID_HONEY, ID_MOUSE, ID_BUBBLE, ID_BREAD, ID_JAM, ID_CIRRUS, ID_PLANT,
        ID_TIRE, ID_WOOD, ID_COLLECTION, ID_DIAMOND, ID_BALL, ID_JEWELRY_BOX, ID_HANOI, ID_SPREAD_SAND, ID_GADFLY,
        ID_SAND, ID_STATUE,
        MAX_RECORD,
    }

    protected override Entry Read(ZTableRow row) => new(row);

    /// <summary>
    /// Another target takes three matching additions: a KEY_ constant, an _ID member at the same
    /// position, and a property here that reads the key.
    /// </summary>
    public sealed class Entry(ZTableRow row) : ZTableEntry<int>(row)
    {
        public string Name { get; } = row.Text(KEY_NAME);
        /// <summary>
        /// A percentage, unlike the columns that follow: 5 means 5 percent here, but 5 points of
        /// score in Balloon.
        /// </summary>
        public int Coin { get; } = row.Int(KEY_COIN);
        public int Balloon { get; } = row.Int(KEY_BALLOON);
        public int Honey { get; } = row.Int(KEY_HONEY);
        public int Mouse { get; } = row.Int(KEY_MOUSE);
        public int Bubble { get; } = row.Int(KEY_BUBBLE);
        public int Bread { get; } = row.Int(KEY_BREAD);
        public int Jam { get; } = row.Int(KEY_JAM);
        public int Cirrus { get; } = row.Int(KEY_CIRRUS);
        public int Plant { get; } = row.Int(KEY_PLANT);
        public int Tire { get; } = row.Int(KEY_TIRE);
        public int Wood { get; } = row.Int(KEY_WOOD);
        public int Collection { get; } = row.Int(KEY_COLLECTION);
        public int Diamond { get; } = row.Int(KEY_DIAMOND);
        public int Ball { get; } = row.Int(KEY_BALL);
        public int JewelryBox { get; } = row.Int(KEY_JEWELRY_BOX);
        public int Hanoi { get; } = row.Int(KEY_HANOI);
        public int SpreadSand { get; } = row.Int(KEY_SPREAD_SAND);
        public int Gadfly { get; } = row.Int(KEY_GADFLY);
        public int Sand { get; } = row.Int(KEY_SAND);
        public int Statue { get; } = row.Int(KEY_STATUE);
    }
}
