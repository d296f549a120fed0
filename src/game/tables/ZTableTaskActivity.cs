namespace Orvane;

/// <summary>Chests that the points of daily tasks open: 1 to 3 each day, 4 and up each week.</summary>
public sealed class ZTableTaskActivity() : ZTable<int, ZTableTaskActivity.Entry>("task_activity", TAB_FILE_DATA, typeof(_ID))
{
    public const string TAB_FILE_DATA = "task_activity.txt";

    public const string
        KEY_ID = "id", KEY_NAME = "name", KEY_ACTIVITY_TYPE = "activity_type",
        KEY_REQUIRE_ACTIVITY = "require_activity", KEY_DROP_ID = "drop_id";

    public enum _ID
    {
        INVALID_INDEX = -1,
        ID_ID, ID_NAME, ID_ACTIVITY_TYPE, ID_REQUIRE_ACTIVITY, ID_DROP_ID,
        MAX_RECORD,
    }

    protected override Entry Read(ZTableRow row) => new(row);

    public sealed class Entry(ZTableRow row) : ZTableEntry<int>(row)
    {
        public string Name { get; } = row.Text(KEY_NAME);
        /// <summary>"weekly", exactly so, counts the week's points; anything else the day's.</summary>
        public string ActivityType { get; } = row.Text(KEY_ACTIVITY_TYPE);
        public int RequireActivity { get; } = row.Int(KEY_REQUIRE_ACTIVITY);
        public int DropId { get; } = row.Int(KEY_DROP_ID);
    }
}
