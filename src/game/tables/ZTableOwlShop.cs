/*
 * Reads what the owl's shops offer and at what price, one entry per shop. Columns numbered _1 to
 * _3 become arrays through ZTableRow.Ints, which joins stem and number, so slot 0 holds the _1
 * column. Equal slots belong together: count and price of a quality, or item, count and price of
 * an extra. Only discount_rate and discount go through Float, which wants them in quotes and
 * faults without them; the other numbers are read by Int and are 0 when missing.
 */
namespace Orvane;

/// <summary>The owl's three shops: 1 for coins, 2 for owl coins, 3 for gems.</summary>
public sealed class ZTableOwlShop() : ZTable<int, ZTableOwlShop.Entry>("owl_shop", TAB_FILE_DATA, typeof(_ID))
{
    public const string TAB_FILE_DATA = "owl_shop.txt";

    public const string
        KEY_ID = "id", KEY_NAME = "name", KEY_KIND_COUNT = "kind_count", KEY_QUALITY_WEIGHT_1 = "quality_weight_1",
        KEY_QUALITY_COUNT_1 = "quality_count_1", KEY_QUALITY_PRICE_1 = "quality_price_1",
        KEY_QUALITY_WEIGHT_2 = "quality_weight_2", KEY_QUALITY_COUNT_2 = "quality_count_2",
        KEY_QUALITY_PRICE_2 = "quality_price_2", KEY_QUALITY_WEIGHT_3 = "quality_weight_3",
        KEY_QUALITY_COUNT_3 = "quality_count_3", KEY_QUALITY_PRICE_3 = "quality_price_3", KEY_EXTRA_1 = "extra_1",
        KEY_EXTRA_ITEM_COUNT_1 = "extra_item_count_1", KEY_EXTRA_PRICE_1 = "extra_price_1", KEY_EXTRA_2 = "extra_2",
        KEY_EXTRA_ITEM_COUNT_2 = "extra_item_count_2", KEY_EXTRA_PRICE_2 = "extra_price_2", KEY_EXTRA_3 = "extra_3",
        KEY_EXTRA_ITEM_COUNT_3 = "extra_item_count_3", KEY_EXTRA_PRICE_3 = "extra_price_3",
        KEY_DISCOUNT_RATE = "discount_rate", KEY_DISCOUNT = "discount";

    public enum _ID
    {
        INVALID_INDEX = -1,
        ID_ID, ID_NAME, ID_KIND_COUNT, ID_QUALITY_WEIGHT_1, ID_QUALITY_COUNT_1, ID_QUALITY_PRICE_1,
        ID_QUALITY_WEIGHT_2, ID_QUALITY_COUNT_2, ID_QUALITY_PRICE_2, ID_QUALITY_WEIGHT_3, ID_QUALITY_COUNT_3,
        ID_QUALITY_PRICE_3, ID_EXTRA_1, ID_EXTRA_ITEM_COUNT_1, ID_EXTRA_PRICE_1, ID_EXTRA_2, ID_EXTRA_ITEM_COUNT_2,
        ID_EXTRA_PRICE_2, ID_EXTRA_3, ID_EXTRA_ITEM_COUNT_3, ID_EXTRA_PRICE_3, ID_DISCOUNT_RATE, ID_DISCOUNT,
        /// <summary>
        /// 23, as the columns run from ID_ID at 0 to ID_DISCOUNT at 22.
        /// </summary>
        MAX_RECORD,
    }

    protected override Entry Read(ZTableRow row) => new(row);

    public sealed class Entry(ZTableRow row) : ZTableEntry<int>(row)
    {
        public string Name { get; } = row.Text(KEY_NAME);
        /// <summary>
        /// "0.5" in quotes is read with a decimal point whatever the system's language; a bare 0.5
        /// is a fault.
        /// </summary>
        public float DiscountRate { get; } = row.Float(KEY_DISCOUNT_RATE);
        /// <summary>In tenths of the full price: 8 is a fifth off.</summary>
        public float Discount { get; } = row.Float(KEY_DISCOUNT);

        /// <summary>Units on offer of each unlocked target's fragment. A shop uses the index of its own number.</summary>
        public int GetQualityCountByIndex(int idx) => At(_qualityCount, idx);
        public int QualityCountCount => _qualityCount.Length;
        /// <summary>
        /// Read by the stem and not by the KEY constants: a renamed column must be renamed here
        /// too, or ZTableRow.Column throws on the first row.
        /// </summary>
        private readonly int[] _qualityCount = row.Ints("quality_count", 3);

        /// <summary>Price of one unit.</summary>
        public int GetQualityPriceByIndex(int idx) => At(_qualityPrice, idx);
        public int QualityPriceCount => _qualityPrice.Length;
        /// <summary>
        /// The full price: at 50 and a discount of 8, 50 * 8 / 10 = 40 is due.
        /// </summary>
        private readonly int[] _qualityPrice = row.Ints("quality_price", 3);

        /// <summary>Further items on offer; 0 or less is none.</summary>
        public int GetExtraByIndex(int idx) => At(_extra, idx);
        public int ExtraCount => _extra.Length;
        /// <summary>
        /// A missing extra_2 reads as 0, so slot 1 then offers nothing.
        /// </summary>
        private readonly int[] _extra = row.Ints("extra", 3);

        public int GetExtraItemCountByIndex(int idx) => At(_extraItemCount, idx);
        public int ExtraItemCountCount => _extraItemCount.Length;
        private readonly int[] _extraItemCount = row.Ints("extra_item_count", 3);

        public int GetExtraPriceByIndex(int idx) => At(_extraPrice, idx);
        public int ExtraPriceCount => _extraPrice.Length;
        /// <summary>
        /// Goes with _extra by slot: extra_3, extra_item_count_3 and extra_price_3 all land in slot
        /// 2.
        /// </summary>
        private readonly int[] _extraPrice = row.Ints("extra_price", 3);

        // These change nothing.
        public int KindCount { get; } = row.Int(KEY_KIND_COUNT);
        public int GetQualityWeightByIndex(int idx) => At(_qualityWeight, idx);
        public int QualityWeightCount => _qualityWeight.Length;
        /// <summary>
        /// Without effect on the shop, yet read for each row, so its three columns can't simply be
        /// dropped from the list.
        /// </summary>
        private readonly int[] _qualityWeight = row.Ints("quality_weight", 3);
    }
}
