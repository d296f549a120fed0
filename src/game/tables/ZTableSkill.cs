/*
 * Turns a row of the skill table into an Entry keyed by SkillType: Read wraps the row, and the
 * Entry looks up its columns by name once, while it is constructed, into properties that can't be
 * set afterwards.
 */
namespace Orvane;

/// <summary>Skills that improved targets bring.</summary>
public sealed class ZTableSkill() : ZTable<SkillType, ZTableSkill.Entry>("skill", TAB_FILE_DATA, typeof(_ID))
{
    public const string TAB_FILE_DATA = "skill.txt";

    /// <summary>
    /// Entry passes these to the row as column names, so the spelling "overrid_count" is part of
    /// the lookup.
    /// </summary>
    public const string
        KEY_ID = "id", KEY_NAME = "name", KEY_TITLE = "title", KEY_DESC = "desc", KEY_ICON = "icon", KEY_WEIGHT = "weight",
        KEY_PARAM = "param", KEY_OVERRID_COUNT = "overrid_count";

    public enum _ID
    {
        /// <summary>
        /// Starting at -1 makes ID_ID 0 and ID_OVERRID_COUNT 7, in the order of the keys above;
        /// MAX_RECORD, kept last, thus equals the column count, 8.
        /// </summary>
        INVALID_INDEX = -1,
        ID_ID, ID_NAME, ID_TITLE, ID_DESC, ID_ICON, ID_WEIGHT, ID_PARAM, ID_OVERRID_COUNT,
        MAX_RECORD,
    }

    protected override Entry Read(ZTableRow row) => new(row);

    public sealed class Entry(ZTableRow row) : ZTableEntry<SkillType>(row)
    {
        public string Name { get; } = row.Text(KEY_NAME);
        public string Title { get; } = row.Text(KEY_TITLE);
        public string Desc { get; } = row.Text(KEY_DESC);
        public string Icon { get; } = row.Text(KEY_ICON);
        public int Weight { get; } = row.Int(KEY_WEIGHT);
        /// <summary>Strength of one level.</summary>
        public int Param { get; } = row.Int(KEY_PARAM);
        /// <summary>Most levels that count together; above 1 the skill can gain levels.</summary>
        public int OverrideCount { get; } = row.Int(KEY_OVERRID_COUNT);
    }
}
