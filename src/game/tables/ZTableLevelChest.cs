/*
 * Holds the chests that stand along the levels, with their opening prices and five possible
 * contents each. Read turns a row into an Entry, which gathers numbered columns into arrays.
 * Items, counts and weights are parallel: one index addresses the same slot in all three, so they
 * must keep the same length and order.
 */
namespace Orvane;

/// <summary>Chests on the way through the levels, in the order of their levels.</summary>
public sealed class ZTableLevelChest() : ZTable<int, ZTableLevelChest.Entry>("level_chest", TAB_FILE_DATA, typeof(_ID))
{
    public const string TAB_FILE_DATA = "level_chest.txt";

    public const string
        KEY_ID = "id", KEY_NAME = "name", KEY_NEED_LEVEL = "need_level", KEY_GEM_COST_1 = "gem_cost_1",
        KEY_GEM_COST_2 = "gem_cost_2", KEY_ITEM_1 = "item_1", KEY_COUN_1 = "coun_1", KEY_ITEM_2 = "item_2",
        KEY_COUN_2 = "coun_2", KEY_ITEM_3 = "item_3", KEY_COUN_3 = "coun_3", KEY_ITEM_4 = "item_4",
        KEY_COUN_4 = "coun_4", KEY_ITEM_5 = "item_5", KEY_COUN_5 = "coun_5", KEY_WEIGHT_1 = "weight_1",
        KEY_WEIGHT_2 = "weight_2", KEY_WEIGHT_3 = "weight_3", KEY_WEIGHT_4 = "weight_4", KEY_WEIGHT_5 = "weight_5";

    /// <summary>
    /// Items and counts alternate, while the weights follow as one block: ID_ITEM_2 is 7, ID_COUN_2
    /// is 8 and ID_WEIGHT_2 is 16. MAX_RECORD is 20.
    /// </summary>
    public enum _ID
    {
        INVALID_INDEX = -1,
        ID_ID, ID_NAME, ID_NEED_LEVEL, ID_GEM_COST_1, ID_GEM_COST_2, ID_ITEM_1, ID_COUN_1, ID_ITEM_2, ID_COUN_2,
        ID_ITEM_3, ID_COUN_3, ID_ITEM_4, ID_COUN_4, ID_ITEM_5, ID_COUN_5, ID_WEIGHT_1, ID_WEIGHT_2, ID_WEIGHT_3,
        ID_WEIGHT_4, ID_WEIGHT_5,
        MAX_RECORD,
    }

    protected override Entry Read(ZTableRow row) => new(row);

    public sealed class Entry(ZTableRow row) : ZTableEntry<int>(row)
    {
        public string Name { get; } = row.Text(KEY_NAME);
        /// <summary>
        /// The rows are expected in the order of this value.
        /// </summary>
        public int NeedLevel { get; } = row.Int(KEY_NEED_LEVEL);

        /// <summary>Gems for the second and the third opening.</summary>
        public int GetGemCostByIndex(int idx) => At(_gemCost, idx);
        public int GemCostCount => _gemCost.Length;
        /// <summary>
        /// There are only two prices for three openings, because the first has no gem column.
        /// </summary>
        private readonly int[] _gemCost = row.Ints("gem_cost", 2);

        public int GetItemByIndex(int idx) => At(_item, idx);
        public int ItemCount => _item.Length;
        private readonly int[] _item = row.Ints("item", 5);

        /// <summary>Count of the item of the same index.</summary>
        public int GetCounByIndex(int idx) => At(_coun, idx);
        public int CounCount => _coun.Length;
        /// <summary>
        /// The prefix is spelled as in the columns coun_1 to coun_5; "count" would not match them.
        /// </summary>
        private readonly int[] _coun = row.Ints("coun", 5);

        /// <summary>Above 999999 the slot is given first.</summary>
        public int GetWeightByIndex(int idx) => At(_weight, idx);
        public int WeightCount => _weight.Length;
        /// <summary>
        /// The limit itself is still an ordinary weight: 999999 is not given first, 1000000 is.
        /// </summary>
        private readonly int[] _weight = row.Ints("weight", 5);
    }
}
