namespace Orvane;

/// <summary>Whether the n-th attempt to unlock a skill succeeds. The id is n.</summary>
public sealed class ZTableImproveTimes() : ZTable<int, ZTableImproveTimes.Entry>("improve_times", TAB_FILE_DATA, typeof(_ID))
{
    public const string TAB_FILE_DATA = "improve_times.txt";

    public const string
        KEY_ID = "id", KEY_NAME = "name", KEY_SUCCESS = "success";

    public enum _ID
    {
        INVALID_INDEX = -1,
        ID_ID, ID_NAME, ID_SUCCESS,
        MAX_RECORD,
    }

    protected override Entry Read(ZTableRow row) => new(row);

    public sealed class Entry(ZTableRow row) : ZTableEntry<int>(row)
    {
        public string Name { get; } = row.Text(KEY_NAME);
        /// <summary>1 succeeds, 2 leaves it to chance, anything else fails.</summary>
        public int Success { get; } = row.Int(KEY_SUCCESS);
    }
}
