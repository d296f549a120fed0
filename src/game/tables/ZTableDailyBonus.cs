/*
 * Holds which item, and how many of it, a day of a bonus set gives.
 */
namespace Orvane;

/// <summary>The seven-day bonus. The id is day + 7 × set, with days 1 to 7 and sets 0 to 3.</summary>
public sealed class ZTableDailyBonus() : ZTable<int, ZTableDailyBonus.Entry>("daily_bonus", TAB_FILE_DATA, typeof(_ID))
{
    public const string TAB_FILE_DATA = "daily_bonus.txt";

    public const string
        KEY_ID = "id", KEY_NAME = "name", KEY_ITEM_ID = "item_id", KEY_ITEM_NUM = "item_num";

    public enum _ID
    {
        INVALID_INDEX = -1,
        ID_ID, ID_NAME, ID_ITEM_ID, ID_ITEM_NUM,
        MAX_RECORD,
    }

    protected override Entry Read(ZTableRow row) => new(row);

    /// <summary>
    /// Day 3 of set 2 is id 3 + 7 × 2 = 17, and the ids run from 1 to 28. Going back, (17 - 1) / 7
    /// is set 2 and (17 - 1) % 7 + 1 is day 3.
    /// </summary>
    public sealed class Entry(ZTableRow row) : ZTableEntry<int>(row)
    {
        public string Name { get; } = row.Text(KEY_NAME);
        public int ItemId { get; } = row.Int(KEY_ITEM_ID);
        public int ItemNum { get; } = row.Int(KEY_ITEM_NUM);
    }
}
