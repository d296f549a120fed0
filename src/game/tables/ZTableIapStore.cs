/*
 * Holds the store's product rows, keyed by an int id. The constructor hands the base class the
 * table name, the file name and the column enum; Read turns a row into an Entry, which reads its
 * cells once while it is built and has no setters. Values that differ by platform are kept side by
 * side, and the choice between them is left to the caller.
 */
namespace Orvane;

/// <summary>Products of the store.</summary>
public sealed class ZTableIapStore() : ZTable<int, ZTableIapStore.Entry>("iap_store", TAB_FILE_DATA, typeof(_ID))
{
    public const string TAB_FILE_DATA = "iap_store.txt";

    public const string
        KEY_ID = "id", KEY_NAME = "name", KEY_TYPE = "type", KEY_STORE_TYPE = "store_type", KEY_ORDER = "order",
        KEY_RESTORE = "restore", KEY_ICON_RES = "icon_res", KEY_MARK_TYPE = "mark_type",
        KEY_BUY_LIMIT_TYPE = "buy_limit_type", KEY_PURCHASE_DOLLAR = "purchase_dollar", KEY_DROP_1 = "drop_1",
        KEY_DROP_2 = "drop_2", KEY_REMOVE_ADS_IOS = "remove_ads_ios", KEY_REMOVE_ADS_ANDROID = "remove_ads_android",
        KEY_PRODUCT_IDENTIFIER_IOS = "product_identifier_ios",
        KEY_PRODUCT_IDENTIFIER_ANDROID = "product_identifier_android";

    /// <summary>
    /// Counts up from 0 in the order of the KEY_ constants, so ID_DROP_1 is 10 and MAX_RECORD is
    /// 16, the number of columns. A new column belongs before MAX_RECORD, at the same place in both
    /// lists.
    /// </summary>
    public enum _ID
    {
        INVALID_INDEX = -1,
        ID_ID, ID_NAME, ID_TYPE, ID_STORE_TYPE, ID_ORDER, ID_RESTORE, ID_ICON_RES, ID_MARK_TYPE, ID_BUY_LIMIT_TYPE,
        ID_PURCHASE_DOLLAR, ID_DROP_1, ID_DROP_2, ID_REMOVE_ADS_IOS, ID_REMOVE_ADS_ANDROID,
        ID_PRODUCT_IDENTIFIER_IOS, ID_PRODUCT_IDENTIFIER_ANDROID,
        MAX_RECORD,
    }

    protected override Entry Read(ZTableRow row) => new(row);

    public sealed class Entry(ZTableRow row) : ZTableEntry<int>(row)
    {
        public string Name { get; } = row.Text(KEY_NAME);
        /// <summary>Name of an IapItemType.</summary>
        public string Type { get; } = row.Text(KEY_TYPE);
        public string StoreType { get; } = row.Text(KEY_STORE_TYPE);
        public int Order { get; } = row.Int(KEY_ORDER);
        public int Restore { get; } = row.Int(KEY_RESTORE);
        public string IconRes { get; } = row.Text(KEY_ICON_RES);
        /// <summary>1 hot, 2 best.</summary>
        public int MarkType { get; } = row.Int(KEY_MARK_TYPE);
        /// <summary>Above 0: how many times it can be bought.</summary>
        public int BuyLimitType { get; } = row.Int(KEY_BUY_LIMIT_TYPE);
        /// <summary>
        /// As a float, a price such as 4.99 is held only approximately, so an exact comparison can
        /// fail.
        /// </summary>
        public float PurchaseDollar { get; } = row.Float(KEY_PURCHASE_DOLLAR);
        public int RemoveAdsIos { get; } = row.Int(KEY_REMOVE_ADS_IOS);
        public int RemoveAdsAndroid { get; } = row.Int(KEY_REMOVE_ADS_ANDROID);
        public string ProductIdentifierIos { get; } = row.Text(KEY_PRODUCT_IDENTIFIER_IOS);
        public string ProductIdentifierAndroid { get; } = row.Text(KEY_PRODUCT_IDENTIFIER_ANDROID);

        public int GetDropByIndex(int idx) => At(_drop, idx);
        public int DropCount => _drop.Length;
        /// <summary>
        /// Prefix and count match the columns drop_1 and drop_2. The KEY_DROP constants play no
        /// part here, so a renamed column needs this literal changed too.
        /// </summary>
        private readonly int[] _drop = row.Ints("drop", 2);
    }
}
