/*
 * Keeps the daily tasks as typed rows in the order of the file, which decides which row of a type
 * counts. LoadTable builds an Entry for each non-null element through Read, and the TaskGo event
 * carries such an Entry when a go button is pressed.
 */
namespace Orvane;

/// <summary>Daily tasks. Only the first row of a type makes progress.</summary>
public sealed class ZTableDailyTask() : ZTable<int, ZTableDailyTask.Entry>("daily_task", TAB_FILE_DATA, typeof(_ID))
{
    public const string TAB_FILE_DATA = "daily_task.txt";

    public const string
        KEY_ID = "id", KEY_NAME = "name", KEY_DESC = "desc", KEY_ICON = "icon", KEY_TYPE = "type",
        KEY_PARAM = "param", KEY_RELEVANT_DIALOG = "relevant_dialog", KEY_ORDER = "order", KEY_DROPID = "dropid";

    public enum _ID
    {
        INVALID_INDEX = -1,
        ID_ID, ID_NAME, ID_DESC, ID_ICON, ID_TYPE, ID_PARAM, ID_RELEVANT_DIALOG, ID_ORDER, ID_DROPID,
        MAX_RECORD,
    }

    protected override Entry Read(ZTableRow row) => new(row);

    public sealed class Entry(ZTableRow row) : ZTableEntry<int>(row)
    {
        public string Name { get; } = row.Text(KEY_NAME);
        public string Desc { get; } = row.Text(KEY_DESC);
        public string Icon { get; } = row.Text(KEY_ICON);
        public DailyTaskType Type { get; } = row.Enum<DailyTaskType>(KEY_TYPE);
        public int Param { get; } = row.Int(KEY_PARAM);
        /// <summary>What the go button opens.</summary>
        public string RelevantDialog { get; } = row.Text(KEY_RELEVANT_DIALOG);
        /// <summary>
        /// Loading doesn't sort by this column: entries stays in file order, so a change here can't
        /// alter which row of a type comes first.
        /// </summary>
        public int Order { get; } = row.Int(KEY_ORDER);
        public int Dropid { get; } = row.Int(KEY_DROPID);
    }
}
