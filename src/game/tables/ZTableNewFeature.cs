/*
 * Reads for each feature the level that opens it, together with the icons, texts and switches of
 * its announcement. The switches are plain ints and 0 when the row lacks them, so a dialog has to
 * be asked for with show_ui 1. The id is a text, and ZTableRow.Id makes a row without one a fault.
 */
namespace Orvane;

/// <summary>From which level a feature is open, and how that is announced.</summary>
public sealed class ZTableNewFeature() : ZTable<string, ZTableNewFeature.Entry>("new_feature", TAB_FILE_DATA, typeof(_ID))
{
    public const string TAB_FILE_DATA = "new_feature.txt";

    public const string
        KEY_ID = "id", KEY_NAME = "name", KEY_SHOW_UI = "show_ui", KEY_UNLOCK_LEVEL = "unlock_level",
        KEY_BLACK_WHITE_ICON = "black_white_icon", KEY_FEATURE_ICON = "feature_icon",
        KEY_FEATURE_TITLE = "feature_title", KEY_FEATURE_DESC = "feature_desc", KEY_EQUAL_LEVEL = "equal_level",
        KEY_DIALOG = "dialog";

    public enum _ID
    {
        INVALID_INDEX = -1,
        ID_ID, ID_NAME, ID_SHOW_UI, ID_UNLOCK_LEVEL, ID_BLACK_WHITE_ICON, ID_FEATURE_ICON, ID_FEATURE_TITLE,
        ID_FEATURE_DESC, ID_EQUAL_LEVEL, ID_DIALOG,
        MAX_RECORD,
    }

    protected override Entry Read(ZTableRow row) => new(row);

    public sealed class Entry(ZTableRow row) : ZTableEntry<string>(row)
    {
        public string Name { get; } = row.Text(KEY_NAME);
        /// <summary>1: a dialog announces it.</summary>
        public int ShowUi { get; } = row.Int(KEY_SHOW_UI);
        /// <summary>
        /// With unlock_level 12 and equal_level 1 the announcement belongs to level 12 alone.
        /// </summary>
        public int UnlockLevel { get; } = row.Int(KEY_UNLOCK_LEVEL);
        public string BlackWhiteIcon { get; } = row.Text(KEY_BLACK_WHITE_ICON);
        public string FeatureIcon { get; } = row.Text(KEY_FEATURE_ICON);
        public string FeatureTitle { get; } = row.Text(KEY_FEATURE_TITLE);
        /// <summary>
        /// Escapes stay as written: \n in the JSON arrives as a backslash and an n, not as a line
        /// break.
        /// </summary>
        public string FeatureDesc { get; } = row.Text(KEY_FEATURE_DESC);
        /// <summary>1: announced only at exactly unlock_level.</summary>
        public int EqualLevel { get; } = row.Int(KEY_EQUAL_LEVEL);
        /// <summary>What the feature's source entry in the bag opens.</summary>
        public string Dialog { get; } = row.Text(KEY_DIALOG);
    }
}
