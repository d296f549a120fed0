namespace Orvane;

/// <summary>Which items one slot of a reward recipe gives, and how many.</summary>
public sealed class ZTableDropGroup() : ZTable<int, ZTableDropGroup.Entry>("drop_group", TAB_FILE_DATA, typeof(_ID))
{
    public const string TAB_FILE_DATA = "drop_group.txt";

    public const string
        KEY_ID = "id", KEY_NAME = "name", KEY_ITEM_TYPE = "item_type", KEY_ITEM_ID = "item_id",
        KEY_QUALITY = "quality", KEY_DROP_SAME = "drop_same", KEY_MIN = "min", KEY_MAX = "max";

    public enum _ID
    {
        INVALID_INDEX = -1,
        ID_ID, ID_NAME, ID_ITEM_TYPE, ID_ITEM_ID, ID_QUALITY, ID_DROP_SAME, ID_MIN, ID_MAX,
        MAX_RECORD,
    }

    protected override Entry Read(ZTableRow row) => new(row);

    public sealed class Entry(ZTableRow row) : ZTableEntry<int>(row)
    {
        public string Name { get; } = row.Text(KEY_NAME);
        /// <summary>INVALID gives nothing, whatever else the row says.</summary>
        public ZUserData.ItemType ItemType { get; } = row.Enum<ZUserData.ItemType>(KEY_ITEM_TYPE);
        /// <summary>Above 0 the only candidate; else every item of type and quality is one.</summary>
        public int ItemId { get; } = row.Int(KEY_ITEM_ID);
        public int Quality { get; } = row.Int(KEY_QUALITY);
        /// <summary>1: one candidate gets the whole count; else each unit is drawn anew.</summary>
        public int DropSame { get; } = row.Int(KEY_DROP_SAME);
        public int Min { get; } = row.Int(KEY_MIN);
        /// <summary>Included.</summary>
        public int Max { get; } = row.Int(KEY_MAX);
    }
}
