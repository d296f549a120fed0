namespace Orvane;

/// <summary>Prices that rise with each purchase. The id is its number; the last row stays in force.</summary>
public sealed class ZTableTimesPrice() : ZTable<int, ZTableTimesPrice.Entry>("times_price", TAB_FILE_DATA, typeof(_ID))
{
    public const string TAB_FILE_DATA = "times_price.txt";

    public const string
        KEY_ID = "id", KEY_NAME = "name", KEY_COST_GEM = "cost_gem", KEY_NEW_COST_GEM = "new_cost_gem",
        KEY_EXTRA_BOOSTER_1 = "extra_booster_1", KEY_EXTRA_BOOSTER_2 = "extra_booster_2",
        KEY_EXTRA_BOOSTER_3 = "extra_booster_3", KEY_ENERGY_GEM_COST = "energy_gem_cost";

    public enum _ID
    {
        INVALID_INDEX = -1,
        ID_ID, ID_NAME, ID_COST_GEM, ID_NEW_COST_GEM, ID_EXTRA_BOOSTER_1, ID_EXTRA_BOOSTER_2, ID_EXTRA_BOOSTER_3,
        ID_ENERGY_GEM_COST,
        MAX_RECORD,
    }

    protected override Entry Read(ZTableRow row) => new(row);

    public sealed class Entry(ZTableRow row) : ZTableEntry<int>(row)
    {
        public string Name { get; } = row.Text(KEY_NAME);
        /// <summary>Price of going on with a lost level, for records of the first builds.</summary>
        public int CostGem { get; } = row.Int(KEY_COST_GEM);
        /// <summary>The same for everybody else.</summary>
        public int NewCostGem { get; } = row.Int(KEY_NEW_COST_GEM);
        public int EnergyGemCost { get; } = row.Int(KEY_ENERGY_GEM_COST);

        /// <summary>Items whose boosters come with the continue.</summary>
        public int GetExtraBoosterByIndex(int idx) => At(_extraBooster, idx);
        public int ExtraBoosterCount => _extraBooster.Length;
        private readonly int[] _extraBooster = row.Ints("extra_booster", 3);
    }
}
