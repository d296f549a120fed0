/*
 * Turns the ad_config table into typed rows that are found by a whole-number id. The base class
 * parses the text and calls Read for each element that isn't null.
 */
namespace Orvane;

/// <summary>Units of the ad networks. Nothing reads a row so far.</summary>
public sealed class ZTableAdConfig() : ZTable<int, ZTableAdConfig.Entry>("ad_config", TAB_FILE_DATA, typeof(_ID))
{
    public const string TAB_FILE_DATA = "ad_config.txt";

    public const string
        KEY_ID = "id", KEY_NAME = "name", KEY_PLATFORM = "platform", KEY_AD_TYPE = "ad_type",
        KEY_CHANNEL = "channel", KEY_UNIT_ID = "unit_id", KEY_INDEX = "index", KEY_SDK = "sdk";

    public enum _ID
    {
        INVALID_INDEX = -1,
        /// <summary>
        /// The part after "ID_" in lower case is the column's key, and its number the place in
        /// strCol: ID_AD_TYPE is "ad_type" at 3. INVALID_INDEX and MAX_RECORD lack the prefix and
        /// so add no column.
        /// </summary>
        ID_ID, ID_NAME, ID_PLATFORM, ID_AD_TYPE, ID_CHANNEL, ID_UNIT_ID, ID_INDEX, ID_SDK,
        MAX_RECORD,
    }

    protected override Entry Read(ZTableRow row) => new(row);

    public sealed class Entry(ZTableRow row) : ZTableEntry<int>(row)
    {
        public string Name { get; } = row.Text(KEY_NAME);
        public string Platform { get; } = row.Text(KEY_PLATFORM);
        public AdType AdType { get; } = row.Enum<AdType>(KEY_AD_TYPE);
        public string Channel { get; } = row.Text(KEY_CHANNEL);
        public string UnitId { get; } = row.Text(KEY_UNIT_ID);
        public int Index { get; } = row.Int(KEY_INDEX);
        public AdSdk Sdk { get; } = row.Enum<AdSdk>(KEY_SDK);
    }
}
