/*
 * Turns each row of the power table into an entry with a text id, which
 * ZTableManager.GetM3PowerByID looks up.
 */
namespace Orvane;

/// <summary>What each outcome of a move adds to the power gauge.</summary>
public sealed class ZTableM3Power() : ZTable<string, ZTableM3Power.Entry>("m3_power", TAB_FILE_DATA, typeof(_ID))
{
    public const string TAB_FILE_DATA = "m3_power.txt";

    public const string
        KEY_ID = "id", KEY_DESCRIPTION = "description", KEY_POWER = "power";

    public enum _ID
    {
        INVALID_INDEX = -1,
        ID_ID, ID_DESCRIPTION, ID_POWER,
        MAX_RECORD,
    }

    protected override Entry Read(ZTableRow row) => new(row);

    public sealed class Entry(ZTableRow row) : ZTableEntry<string>(row)
    {
        public string Description { get; } = row.Text(KEY_DESCRIPTION);
        /// <summary>
        /// 0 when the member is missing; a fraction or a number in quotes also counts as 0, with a
        /// warning.
        /// </summary>
        public int Power { get; } = row.Int(KEY_POWER);
    }
}
