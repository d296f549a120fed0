/*
 * Describes the table illegal.txt: Read turns a row into an Entry, which takes its values by the
 * column names below.
 */
namespace Orvane;

/// <summary>Words that no player may write. Not loaded: there is nothing to write yet.</summary>
public sealed class ZTableIllegal() : ZTable<int, ZTableIllegal.Entry>("illegal", TAB_FILE_DATA, typeof(_ID))
{
    public const string TAB_FILE_DATA = "illegal.txt";

    public const string
        KEY_ID = "id", KEY_NAME = "name", KEY_WORD = "word", KEY_STRICT = "strict";

    /// <summary>
    /// Columns count from 0, so MAX_RECORD is 4, their number.
    /// </summary>
    public enum _ID
    {
        INVALID_INDEX = -1,
        ID_ID, ID_NAME, ID_WORD, ID_STRICT,
        MAX_RECORD,
    }

    protected override Entry Read(ZTableRow row) => new(row);

    public sealed class Entry(ZTableRow row) : ZTableEntry<int>(row)
    {
        public string Name { get; } = row.Text(KEY_NAME);
        public string Word { get; } = row.Text(KEY_WORD);
        /// <summary>
        /// Read as a number, unlike the texts above.
        /// </summary>
        public int Strict { get; } = row.Int(KEY_STRICT);
    }
}
