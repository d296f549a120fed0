/*
 * Keeps reward recipes whose numbered columns are gathered into short arrays, three fixed slots
 * and four each for the chances and the weighted pick. Rates belong to rate drops and weights to
 * select drops by equal index, so a caller reads both arrays with one counter. The slots name
 * groups, the rows of ZTableDropGroup, which say what is given; the drawing itself isn't done
 * here.
 */
namespace Orvane;

/// <summary>Reward recipes: groups given always, groups given by chance, and one weighted pick.</summary>
public sealed class ZTableDrop() : ZTable<int, ZTableDrop.Entry>("drop", TAB_FILE_DATA, typeof(_ID))
{
    public const string TAB_FILE_DATA = "drop.txt";

    public const string
        KEY_ID = "id", KEY_NAME = "name", KEY_FIXED_DROP_1 = "fixed_drop_1", KEY_FIXED_DROP_2 = "fixed_drop_2",
        KEY_FIXED_DROP_3 = "fixed_drop_3", KEY_RATE_DROP_1 = "rate_drop_1", KEY_RATE_1 = "rate_1",
        KEY_RATE_DROP_2 = "rate_drop_2", KEY_RATE_2 = "rate_2", KEY_RATE_DROP_3 = "rate_drop_3",
        KEY_RATE_3 = "rate_3", KEY_RATE_DROP_4 = "rate_drop_4", KEY_RATE_4 = "rate_4",
        KEY_SELECT_DROP_1 = "select_drop_1", KEY_WEIGHT_1 = "weight_1", KEY_SELECT_DROP_2 = "select_drop_2",
        KEY_WEIGHT_2 = "weight_2", KEY_SELECT_DROP_3 = "select_drop_3", KEY_WEIGHT_3 = "weight_3",
        KEY_SELECT_DROP_4 = "select_drop_4", KEY_WEIGHT_4 = "weight_4";

    public enum _ID
    {
        INVALID_INDEX = -1,
        ID_ID, ID_NAME, ID_FIXED_DROP_1, ID_FIXED_DROP_2, ID_FIXED_DROP_3, ID_RATE_DROP_1, ID_RATE_1, ID_RATE_DROP_2,
        ID_RATE_2, ID_RATE_DROP_3, ID_RATE_3, ID_RATE_DROP_4, ID_RATE_4, ID_SELECT_DROP_1, ID_WEIGHT_1,
        ID_SELECT_DROP_2, ID_WEIGHT_2, ID_SELECT_DROP_3, ID_WEIGHT_3, ID_SELECT_DROP_4, ID_WEIGHT_4,
        MAX_RECORD,
    }

    protected override Entry Read(ZTableRow row) => new(row);

    public sealed class Entry(ZTableRow row) : ZTableEntry<int>(row)
    {
        public string Name { get; } = row.Text(KEY_NAME);

        /// <summary>Groups given every time; 0 or less is an empty slot.</summary>
        public int GetFixedDropByIndex(int idx) => At(_fixedDrop, idx);
        public int FixedDropCount => _fixedDrop.Length;
        /// <summary>
        /// The stem and the count cover fixed_drop_1 to fixed_drop_3; a fourth slot would need its
        /// _ID name and a count of 4 here.
        /// </summary>
        private readonly int[] _fixedDrop = row.Ints("fixed_drop", 3);

        /// <summary>Groups given by chance, each with the rate of the same index.</summary>
        public int GetRateDropByIndex(int idx) => At(_rateDrop, idx);
        public int RateDropCount => _rateDrop.Length;
        private readonly int[] _rateDrop = row.Ints("rate_drop", 4);

        /// <summary>From 0 to 1.</summary>
        public float GetRateByIndex(int idx) => At(_rate, idx);
        public int RateCount => _rate.Length;
        /// <summary>
        /// Indexes begin at 0 though the column names begin at 1. An index outside the array gives
        /// -1, below the range of a real rate.
        /// </summary>
        private readonly float[] _rate = row.Floats("rate", 4);

        /// <summary>Candidates of the one weighted pick.</summary>
        public int GetSelectDropByIndex(int idx) => At(_selectDrop, idx);
        public int SelectDropCount => _selectDrop.Length;
        private readonly int[] _selectDrop = row.Ints("select_drop", 4);

        /// <summary>
        /// Outside the array this gives -1, which would lower a sum of weights, so loops have to
        /// stop at WeightCount.
        /// </summary>
        public int GetWeightByIndex(int idx) => At(_weight, idx);
        public int WeightCount => _weight.Length;
        private readonly int[] _weight = row.Ints("weight", 4);
    }
}
