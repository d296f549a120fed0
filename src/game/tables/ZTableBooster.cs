namespace Orvane;

/// <summary>Boosters: ids beginning with "pre" are chosen before a level, with "in" used in it.</summary>
public sealed class ZTableBooster() : ZTable<string, ZTableBooster.Entry>("booster", TAB_FILE_DATA, typeof(_ID))
{
    public const string TAB_FILE_DATA = "booster.txt";

    public const string
        KEY_ID = "id", KEY_NAME = "name", KEY_ORDER = "order", KEY_UNLOCK_LEVEL = "unlock_level",
        KEY_UNLOCK_NUM = "unlock_num", KEY_TITLE = "title", KEY_DESC = "desc", KEY_RESOURCE = "resource",
        KEY_BUY_NUM = "buy_num", KEY_BUY_3_PRICE = "buy_3_price", KEY_BUY_1_PRICE = "buy_1_price",
        KEY_NEW_BUY_3_PRICE = "new_buy_3_price", KEY_NEW_BUY_1_PRICE = "new_buy_1_price";

    public enum _ID
    {
        INVALID_INDEX = -1,
        ID_ID, ID_NAME, ID_ORDER, ID_UNLOCK_LEVEL, ID_UNLOCK_NUM, ID_TITLE, ID_DESC, ID_RESOURCE, ID_BUY_NUM,
        ID_BUY_3_PRICE, ID_BUY_1_PRICE, ID_NEW_BUY_3_PRICE, ID_NEW_BUY_1_PRICE,
        MAX_RECORD,
    }

    protected override Entry Read(ZTableRow row) => new(row);

    public sealed class Entry(ZTableRow row) : ZTableEntry<string>(row)
    {
        public string Name { get; } = row.Text(KEY_NAME);
        public int Order { get; } = row.Int(KEY_ORDER);
        public int UnlockLevel { get; } = row.Int(KEY_UNLOCK_LEVEL);
        public int UnlockNum { get; } = row.Int(KEY_UNLOCK_NUM);
        public string Title { get; } = row.Text(KEY_TITLE);
        public string Desc { get; } = row.Text(KEY_DESC);
        /// <summary>Path of the icon.</summary>
        public string Resource { get; } = row.Text(KEY_RESOURCE);
        public int BuyNum { get; } = row.Int(KEY_BUY_NUM);
        /// <summary>Gems for buy_num pieces, as for one below, for records of the first builds.</summary>
        public int Buy3Price { get; } = row.Int(KEY_BUY_3_PRICE);
        /// <summary>For everybody it also orders the boosters chosen before a level: the dearest is placed first.</summary>
        public int Buy1Price { get; } = row.Int(KEY_BUY_1_PRICE);
        /// <summary>The prices for everybody else.</summary>
        public int NewBuy3Price { get; } = row.Int(KEY_NEW_BUY_3_PRICE);
        public int NewBuy1Price { get; } = row.Int(KEY_NEW_BUY_1_PRICE);
    }
}
