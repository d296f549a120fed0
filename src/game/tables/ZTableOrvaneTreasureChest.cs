/*
 * Maps the number of a treasure map chest to its name and drop; a row without an id would count as
 * chest 0, outside the range.
 */
namespace Orvane;

/// <summary>Chests of the treasure map, 1 to 4.</summary>
public sealed class ZTableOrvaneTreasureChest() : ZTable<int, ZTableOrvaneTreasureChest.Entry>("orvane_treasure_chest", TAB_FILE_DATA, typeof(_ID))
{
    public const string TAB_FILE_DATA = "orvane_treasure_chest.txt";

    public const string
        KEY_ID = "id", KEY_NAME = "name", KEY_DROP = "drop";

    public enum _ID
    {
        INVALID_INDEX = -1,
        ID_ID, ID_NAME, ID_DROP,
        MAX_RECORD,
    }

    protected override Entry Read(ZTableRow row) => new(row);

    public sealed class Entry(ZTableRow row) : ZTableEntry<int>(row)
    {
        public string Name { get; } = row.Text(KEY_NAME);
        /// <summary>
        /// 0 when missing; nothing here checks that such a drop exists.
        /// </summary>
        public int Drop { get; } = row.Int(KEY_DROP);
    }
}
