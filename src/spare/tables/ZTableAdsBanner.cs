/*
 * Describes the table ads_banner.txt: Read turns a row into an Entry, which takes its texts by the
 * column names below.
 */
namespace Orvane;

/// <summary>Dialogs that show a banner. Not loaded: the game shows none.</summary>
public sealed class ZTableAdsBanner() : ZTable<int, ZTableAdsBanner.Entry>("ads_banner", TAB_FILE_DATA, typeof(_ID))
{
    public const string TAB_FILE_DATA = "ads_banner.txt";

    public const string
        KEY_ID = "id", KEY_NAME = "name", KEY_UI_DIALOG = "ui_dialog";

    /// <summary>
    /// Columns count from 0, so MAX_RECORD is 3, their number; a new column belongs before it.
    /// </summary>
    public enum _ID
    {
        INVALID_INDEX = -1,
        ID_ID, ID_NAME, ID_UI_DIALOG,
        MAX_RECORD,
    }

    protected override Entry Read(ZTableRow row) => new(row);

    public sealed class Entry(ZTableRow row) : ZTableEntry<int>(row)
    {
        public string Name { get; } = row.Text(KEY_NAME);
        public string UiDialog { get; } = row.Text(KEY_UI_DIALOG);
    }
}
