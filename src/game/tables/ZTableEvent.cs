namespace Orvane;

/// <summary>When the limited events run. Days begin at 00:00 UTC.</summary>
public sealed class ZTableEvent() : ZTable<int, ZTableEvent.Entry>("event", TAB_FILE_DATA, typeof(_ID))
{
    public const string TAB_FILE_DATA = "event.txt";

    public const string
        KEY_ID = "id", KEY_NAME = "name", KEY_NEED_LEVEL = "need_level", KEY_TYPE = "type",
        KEY_MIN_INTERVAL = "min_interval", KEY_PERIOD_TYPE = "period_type", KEY_ISFORNEWER = "isfornewer",
        KEY_OPEN_PARAM = "open_param", KEY_DURATION = "duration",
        KEY_NOTIFICATION_START_ID = "notification_start_id", KEY_NOTIFICATION_NOTICE_ID = "notification_notice_id",
        KEY_NOTIFICATION_END_ID = "notification_end_id";

    public enum _ID
    {
        INVALID_INDEX = -1,
        ID_ID, ID_NAME, ID_NEED_LEVEL, ID_TYPE, ID_MIN_INTERVAL, ID_PERIOD_TYPE, ID_ISFORNEWER, ID_OPEN_PARAM,
        ID_DURATION, ID_NOTIFICATION_START_ID, ID_NOTIFICATION_NOTICE_ID, ID_NOTIFICATION_END_ID,
        MAX_RECORD,
    }

    protected override Entry Read(ZTableRow row) => new(row);

    public sealed class Entry(ZTableRow row) : ZTableEntry<int>(row)
    {
        public string Name { get; } = row.Text(KEY_NAME);
        public int NeedLevel { get; } = row.Int(KEY_NEED_LEVEL);
        /// <summary>"mushroom" or "treasure".</summary>
        public string Type { get; } = row.Text(KEY_TYPE);
        /// <summary>Days of pause after a newcomer's first run.</summary>
        public int MinInterval { get; } = row.Int(KEY_MIN_INTERVAL);
        /// <summary>"week" opens once a week, anything else every day.</summary>
        public string PeriodType { get; } = row.Text(KEY_PERIOD_TYPE);
        /// <summary>1: the first run starts when the player reaches need_level.</summary>
        public int Isfornewer { get; } = row.Int(KEY_ISFORNEWER);
        /// <summary>Weekday of a weekly run, 1 is Monday.</summary>
        public int OpenParam { get; } = row.Int(KEY_OPEN_PARAM);
        /// <summary>In days.</summary>
        public int Duration { get; } = row.Int(KEY_DURATION);
        public int NotificationStartId { get; } = row.Int(KEY_NOTIFICATION_START_ID);
        /// <summary>Ids, separated by commas.</summary>
        public string NotificationNoticeId { get; } = row.Text(KEY_NOTIFICATION_NOTICE_ID);
        public int NotificationEndId { get; } = row.Int(KEY_NOTIFICATION_END_ID);
    }
}
