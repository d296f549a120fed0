/*
 * Describes the contents of chests kept in the bag, one Entry per row, built by Read. An item of
 * type CHEST points here through its TypeParam, which is text while this table's key is an int, so
 * the value has to be converted before the lookup. Type then decides how the chest is opened.
 */
namespace Orvane;

/// <summary>What a chest from the bag holds.</summary>
public sealed class ZTableItemChest() : ZTable<int, ZTableItemChest.Entry>("item_chest", TAB_FILE_DATA, typeof(_ID))
{
    public const string TAB_FILE_DATA = "item_chest.txt";

    public const string
        KEY_ID = "id", KEY_NAME = "name", KEY_TYPE = "type", KEY_ITEM_TYPE = "item_type", KEY_QUALITY = "quality",
        KEY_DROP_ID = "drop_id";

    public enum _ID
    {
        INVALID_INDEX = -1,
        ID_ID, ID_NAME, ID_TYPE, ID_ITEM_TYPE, ID_QUALITY, ID_DROP_ID,
        MAX_RECORD,
    }

    protected override Entry Read(ZTableRow row) => new(row);

    public sealed class Entry(ZTableRow row) : ZTableEntry<int>(row)
    {
        public string Name { get; } = row.Text(KEY_NAME);
        /// <summary>0 rolls a drop, 1 lets the player choose an item of quality 3.</summary>
        public int Type { get; } = row.Int(KEY_TYPE);
        public ZUserData.ItemType ItemType { get; } = row.Enum<ZUserData.ItemType>(KEY_ITEM_TYPE);
        public int Quality { get; } = row.Int(KEY_QUALITY);
        /// <summary>
        /// Matters for type 0, which rolls a drop; with type 1 the player chooses instead.
        /// </summary>
        public int DropId { get; } = row.Int(KEY_DROP_ID);
    }
}
