/*
 * Holds the rewarded-video places under text ids, with the limits, item and drop that belong to
 * each. LoadTable of the base class feeds the JSON elements to Read one by one, and Entry copies
 * the cells into typed properties when it is built. Once loaded, rows are found by GetEntryByID or
 * walked in file order through entries.
 */
namespace Orvane;

/// <summary>Places that offer a rewarded video.</summary>
public sealed class ZTableAdsVideo() : ZTable<string, ZTableAdsVideo.Entry>("ads_video", TAB_FILE_DATA, typeof(_ID))
{
    public const string TAB_FILE_DATA = "ads_video.txt";

    public const string
        KEY_ID = "id", KEY_NAME = "name", KEY_UNLOCK_LEVEL = "unlock_level", KEY_MAX_TIMES = "max_times",
        KEY_TITLE = "title", KEY_DESC = "desc", KEY_ITEM_ID = "item_id", KEY_REWARD_COUNT = "reward_count",
        KEY_DROP = "drop", KEY_IDFA_REQUEST_LIMIT = "idfa_request_limit",
        KEY_IDFA_REQUEST_MODE = "idfa_request_mode", KEY_PAY_PLAYER_OPEN = "pay_player_open";

    public enum _ID
    {
        INVALID_INDEX = -1,
        ID_ID, ID_NAME, ID_UNLOCK_LEVEL, ID_MAX_TIMES, ID_TITLE, ID_DESC, ID_ITEM_ID, ID_REWARD_COUNT, ID_DROP,
        ID_IDFA_REQUEST_LIMIT, ID_IDFA_REQUEST_MODE, ID_PAY_PLAYER_OPEN,
        MAX_RECORD,
    }

    /// <summary>
    /// If this throws, LoadTable stops before it swaps its lists, so the rows loaded earlier stay
    /// in use.
    /// </summary>
    protected override Entry Read(ZTableRow row) => new(row);

    /// <summary>
    /// Lookups by the text id heed upper and lower case; a second row with the same id makes the
    /// load fail.
    /// </summary>
    public sealed class Entry(ZTableRow row) : ZTableEntry<string>(row)
    {
        public string Name { get; } = row.Text(KEY_NAME);
        public int UnlockLevel { get; } = row.Int(KEY_UNLOCK_LEVEL);
        /// <summary>Views a day; 0 or less is no limit.</summary>
        public int MaxTimes { get; } = row.Int(KEY_MAX_TIMES);
        public string Title { get; } = row.Text(KEY_TITLE);
        public string Desc { get; } = row.Text(KEY_DESC);
        public int ItemId { get; } = row.Int(KEY_ITEM_ID);
        /// <summary>For "add_step" and "add_time" the moves or seconds granted.</summary>
        public int RewardCount { get; } = row.Int(KEY_REWARD_COUNT);
        public int Drop { get; } = row.Int(KEY_DROP);
        public int IdfaRequestLimit { get; } = row.Int(KEY_IDFA_REQUEST_LIMIT);
        public int IdfaRequestMode { get; } = row.Int(KEY_IDFA_REQUEST_MODE);
        public int PayPlayerOpen { get; } = row.Int(KEY_PAY_PLAYER_OPEN);
    }
}
