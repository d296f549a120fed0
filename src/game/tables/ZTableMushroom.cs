/*
 * Reads the steps of the mushroom event, one entry per JSON row with the step's number as its id,
 * so GetMushroomByID(3) asks for the third step.
 */
namespace Orvane;

/// <summary>Steps of the mushroom event, consecutive from 1.</summary>
public sealed class ZTableMushroom() : ZTable<int, ZTableMushroom.Entry>("mushroom", TAB_FILE_DATA, typeof(_ID))
{
    public const string TAB_FILE_DATA = "mushroom.txt";

    public const string
        KEY_ID = "id", KEY_NAME = "name", KEY_CHEST_INDEX = "chest_index", KEY_DROP = "drop",
        KEY_MUSHROOM_COUNT = "mushroom_count";

    public enum _ID
    {
        INVALID_INDEX = -1,
        ID_ID, ID_NAME, ID_CHEST_INDEX, ID_DROP, ID_MUSHROOM_COUNT,
        MAX_RECORD,
    }

    protected override Entry Read(ZTableRow row) => new(row);

    public sealed class Entry(ZTableRow row) : ZTableEntry<int>(row)
    {
        public string Name { get; } = row.Text(KEY_NAME);
        public int ChestIndex { get; } = row.Int(KEY_CHEST_INDEX);
        /// <summary>
        /// Just a number: nothing here checks that such a drop exists, and a missing member reads
        /// as 0.
        /// </summary>
        public int Drop { get; } = row.Int(KEY_DROP);
        /// <summary>What the step costs.</summary>
        public int MushroomCount { get; } = row.Int(KEY_MUSHROOM_COUNT);
    }
}
