/*
 * Holds the price list of improvements, in which Read turns a row into an Entry with the amounts
 * of fragments, essence and coins. The id is the level to be reached, so going from level 3 to
 * level 4 takes row 4. An Entry only carries the amounts; checking and paying them is up to the
 * caller.
 */
namespace Orvane;

/// <summary>What it costs to bring a target to an improvement level, the id.</summary>
public sealed class ZTableImproveCost() : ZTable<int, ZTableImproveCost.Entry>("improve_cost", TAB_FILE_DATA, typeof(_ID))
{
    public const string TAB_FILE_DATA = "improve_cost.txt";

    public const string
        KEY_ID = "id", KEY_NAME = "name", KEY_FRAGMENT_GREY = "fragment_grey", KEY_FRAGMENT_BLUE = "fragment_blue",
        KEY_FRAGMENT_PURPLE = "fragment_purple", KEY_ESSENCE = "essence", KEY_COIN = "coin";

    /// <summary>
    /// The members run from 0 without a gap, which makes MAX_RECORD 7, the number of columns.
    /// </summary>
    public enum _ID
    {
        INVALID_INDEX = -1,
        ID_ID, ID_NAME, ID_FRAGMENT_GREY, ID_FRAGMENT_BLUE, ID_FRAGMENT_PURPLE, ID_ESSENCE, ID_COIN,
        MAX_RECORD,
    }

    protected override Entry Read(ZTableRow row) => new(row);

    public sealed class Entry(ZTableRow row) : ZTableEntry<int>(row)
    {
        public string Name { get; } = row.Text(KEY_NAME);
        public int FragmentGrey { get; } = row.Int(KEY_FRAGMENT_GREY);
        public int FragmentBlue { get; } = row.Int(KEY_FRAGMENT_BLUE);
        public int FragmentPurple { get; } = row.Int(KEY_FRAGMENT_PURPLE);
        public int Essence { get; } = row.Int(KEY_ESSENCE);
        public int Coin { get; } = row.Int(KEY_COIN);
    }
}
