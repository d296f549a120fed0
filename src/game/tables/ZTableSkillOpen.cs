namespace Orvane;

/// <summary>The skill that the n-th gain brings. The id is n; later gains are drawn by weight.</summary>
public sealed class ZTableSkillOpen() : ZTable<int, ZTableSkillOpen.Entry>("skill_open", TAB_FILE_DATA, typeof(_ID))
{
    public const string TAB_FILE_DATA = "skill_open.txt";

    public const string
        KEY_ID = "id", KEY_NAME = "name", KEY_SKILL = "skill";

    public enum _ID
    {
        INVALID_INDEX = -1,
        ID_ID, ID_NAME, ID_SKILL,
        MAX_RECORD,
    }

    protected override Entry Read(ZTableRow row) => new(row);

    public sealed class Entry(ZTableRow row) : ZTableEntry<int>(row)
    {
        public string Name { get; } = row.Text(KEY_NAME);
        /// <summary>Name of a SkillType, case included.</summary>
        public string Skill { get; } = row.Name<SkillType>(KEY_SKILL);
    }
}
