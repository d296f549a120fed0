/*
 * Reads the messages that call the player back, one entry per JSON row; a row without an order
 * ranks as 0 among those due together.
 */
namespace Orvane;

/// <summary>Messages that invite the player back.</summary>
public sealed class ZTableNotification() : ZTable<int, ZTableNotification.Entry>("notification", TAB_FILE_DATA, typeof(_ID))
{
    public const string TAB_FILE_DATA = "notification.txt";

    public const string
        KEY_ID = "id", KEY_NAME = "name", KEY_ORDER = "order", KEY_TITLE = "title", KEY_DESC = "desc";

    public enum _ID
    {
        INVALID_INDEX = -1,
        ID_ID, ID_NAME, ID_ORDER, ID_TITLE, ID_DESC,
        MAX_RECORD,
    }

    protected override Entry Read(ZTableRow row) => new(row);

    public sealed class Entry(ZTableRow row) : ZTableEntry<int>(row)
    {
        public string Name { get; } = row.Text(KEY_NAME);
        /// <summary>Of messages due at one time the highest wins.</summary>
        public int Order { get; } = row.Int(KEY_ORDER);
        /// <summary>
        /// Null when missing. Escapes such as \n stay two characters here and in Desc, so they
        /// still need resolving before display.
        /// </summary>
        public string Title { get; } = row.Text(KEY_TITLE);
        public string Desc { get; } = row.Text(KEY_DESC);
    }
}
