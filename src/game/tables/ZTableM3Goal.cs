namespace Orvane;

/// <summary>What a level can ask for, in the order in which targets are shown.</summary>
public sealed class ZTableM3Goal() : ZTable<ZLvTarget, ZTableM3Goal.Entry>("m3_goal", TAB_FILE_DATA, typeof(_ID))
{
    public const string TAB_FILE_DATA = "m3_goal.txt";

    public const string
        KEY_ID = "id", KEY_NAME = "name", KEY_TITLE = "title", KEY_RESOURCE = "resource",
        KEY_TARGET_TYPE = "target_type", KEY_ORDER = "order", KEY_SCALE_X = "scale_x", KEY_SCALE_Y = "scale_y",
        KEY_INIT_SCORE = "init_score", KEY_MAX_LEVEL = "max_level", KEY_CAN_IMPROVE = "can_improve",
        KEY_SKILL_RATE_STEP = "skill_rate_step", KEY_IS_LIMIT = "is_limit";

    public enum _ID
    {
        INVALID_INDEX = -1,
        ID_ID, ID_NAME, ID_TITLE, ID_RESOURCE, ID_TARGET_TYPE, ID_ORDER, ID_SCALE_X, ID_SCALE_Y, ID_INIT_SCORE,
        ID_MAX_LEVEL, ID_CAN_IMPROVE, ID_SKILL_RATE_STEP, ID_IS_LIMIT,
        MAX_RECORD,
    }

    protected override Entry Read(ZTableRow row) => new(row);

    public sealed class Entry(ZTableRow row) : ZTableEntry<ZLvTarget>(row)
    {
        public string Name { get; } = row.Text(KEY_NAME);
        public string Title { get; } = row.Text(KEY_TITLE);
        /// <summary>Sprite in the element atlas.</summary>
        public string Resource { get; } = row.Text(KEY_RESOURCE);
        /// <summary>How its score is worded: 0 erased, 1 collected, else made.</summary>
        public int TargetType { get; } = row.Int(KEY_TARGET_TYPE);
        public int Order { get; } = row.Int(KEY_ORDER);
        public float ScaleX { get; } = row.Float(KEY_SCALE_X);
        public float ScaleY { get; } = row.Float(KEY_SCALE_Y);
        /// <summary>Score of one unit before any improvement.</summary>
        public int InitScore { get; } = row.Int(KEY_INIT_SCORE);
        public int MaxLevel { get; } = row.Int(KEY_MAX_LEVEL);
        /// <summary>Above 0 the player can improve it.</summary>
        public int CanImprove { get; } = row.Int(KEY_CAN_IMPROVE);
        public float SkillRateStep { get; } = row.Float(KEY_SKILL_RATE_STEP);
        /// <summary>1: a level asks for the improvement level its row recommends.</summary>
        public int IsLimit { get; } = row.Int(KEY_IS_LIMIT);
    }
}
