namespace Orvane;

/// <summary>Every text of the game in one language.</summary>
/// <param name="name">What a fault calls it.</param>
public sealed class ZTableString(string name = ZTableManager.stringTableKey) : ZTable<string, ZTableString.Entry>(name, TAB_FILE_DATA, typeof(_ID))
{
    public const string TAB_FILE_DATA = "";

    public const string
        KEY_ID = "id", KEY_VALUE = "value";

    public enum _ID
    {
        INVALID_INDEX = -1,
        ID_ID, ID_VALUE,
        MAX_RECORD,
    }

    protected override Entry Read(ZTableRow row) => new(row);

    public sealed class Entry(ZTableRow row) : ZTableEntry<string>(row)
    {
        /// <summary>As it stands in the file; readers take the raw text of the row.</summary>
        public string Value { get; } = row.Text(KEY_VALUE);
    }
}
