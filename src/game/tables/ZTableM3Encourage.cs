namespace Orvane;

/// <summary>Praise after a long cascade.</summary>
public sealed class ZTableM3Encourage() : ZTable<int, ZTableM3Encourage.Entry>("m3_encourage", TAB_FILE_DATA, typeof(_ID))
{
    public const string TAB_FILE_DATA = "m3_encourage.txt";

    public const string
        KEY_ID = "id", KEY_NAME = "name", KEY_ROUND = "round", KEY_TEXT = "text";

    public enum _ID
    {
        INVALID_INDEX = -1,
        ID_ID, ID_NAME, ID_ROUND, ID_TEXT,
        MAX_RECORD,
    }

    protected override Entry Read(ZTableRow row) => new(row);

    public sealed class Entry(ZTableRow row) : ZTableEntry<int>(row)
    {
        public string Name { get; } = row.Text(KEY_NAME);
        /// <summary>Automatic matches of the move from which it is shown.</summary>
        public int Round { get; } = row.Int(KEY_ROUND);
        /// <summary>Name of a picture on the image prompt layer.</summary>
        public string Text { get; } = row.Text(KEY_TEXT);
    }
}
