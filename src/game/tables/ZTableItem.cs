namespace Orvane;

/// <summary>Everything that a player can hold or receive. The four currencies have their type's number as id.</summary>
public sealed class ZTableItem() : ZTable<int, ZTableItem.Entry>("item", TAB_FILE_DATA, typeof(_ID))
{
    public const string TAB_FILE_DATA = "item.txt";

    public const string
        KEY_ID = "id", KEY_NAME = "name", KEY_TYPE = "type", KEY_TYPE_PARAM = "type_param", KEY_QUALITY = "quality",
        KEY_SELL_PRICE = "sell_price", KEY_ICON = "icon", KEY_TITLE = "title", KEY_DESC = "desc",
        KEY_PREFAB = "prefab", KEY_OBTAIN_1 = "obtain_1", KEY_OBTAIN_2 = "obtain_2", KEY_OPERATION_1 = "operation_1",
        KEY_OPERATION_2 = "operation_2";

    public enum _ID
    {
        INVALID_INDEX = -1,
        ID_ID, ID_NAME, ID_TYPE, ID_TYPE_PARAM, ID_QUALITY, ID_SELL_PRICE, ID_ICON, ID_TITLE, ID_DESC, ID_PREFAB,
        ID_OBTAIN_1, ID_OBTAIN_2, ID_OPERATION_1, ID_OPERATION_2,
        MAX_RECORD,
    }

    protected override Entry Read(ZTableRow row) => new(row);

    public sealed class Entry(ZTableRow row) : ZTableEntry<int>(row)
    {
        public string Name { get; } = row.Text(KEY_NAME);
        public ZUserData.ItemType Type { get; } = row.Enum<ZUserData.ItemType>(KEY_TYPE);
        /// <summary>FRAGMENT: the target's name; CHEST: the id of its item_chest row; BOOSTER: the booster's id.</summary>
        public string TypeParam { get; } = row.Text(KEY_TYPE_PARAM);
        /// <summary>See ItemQuality.</summary>
        public int Quality { get; } = row.Int(KEY_QUALITY);
        public int SellPrice { get; } = row.Int(KEY_SELL_PRICE);
        public string Icon { get; } = row.Text(KEY_ICON);
        public string Title { get; } = row.Text(KEY_TITLE);
        public string Desc { get; } = row.Text(KEY_DESC);
        public string Prefab { get; } = row.Text(KEY_PREFAB);

        /// <summary>Features that the bag names as sources.</summary>
        public string GetObtainByIndex(int idx) => At(_obtain, idx);
        public int ObtainCount => _obtain.Length;
        private readonly string[] _obtain = row.Texts("obtain", 2);

        /// <summary>Buttons in the bag: 1 use, 2 sell, 3 combine, 4 decompose, 5 open, 0 none.</summary>
        public int GetOperationByIndex(int idx) => At(_operation, idx);
        public int OperationCount => _operation.Length;
        private readonly int[] _operation = row.Ints("operation", 2);
    }
}
