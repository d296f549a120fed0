namespace Orvane;

/// <summary>The levels of the map, in ascending order without a gap. The id is the level's number.</summary>
public sealed class ZTableLevel() : ZTable<int, ZTableLevel.Entry>("level", TAB_FILE_DATA, typeof(_ID))
{
    public const string TAB_FILE_DATA = "level.txt";

    public const string
        KEY_ID = "id", KEY_NAME = "name", KEY_LEVEL_FILE = "level_file", KEY_COIN = "coin",
        KEY_FIRST_DROP = "first_drop", KEY_DROP = "drop", KEY_TARGET_1 = "target_1",
        KEY_TARGET_LEVEL_1 = "target_level_1", KEY_TARGET_2 = "target_2", KEY_TARGET_LEVEL_2 = "target_level_2",
        KEY_MIN_LEVEL = "min_level", KEY_PASS_RATE = "pass_rate";

    public enum _ID
    {
        INVALID_INDEX = -1,
        ID_ID, ID_NAME, ID_LEVEL_FILE, ID_COIN, ID_FIRST_DROP, ID_DROP, ID_TARGET_1, ID_TARGET_LEVEL_1, ID_TARGET_2,
        ID_TARGET_LEVEL_2, ID_MIN_LEVEL, ID_PASS_RATE,
        MAX_RECORD,
    }

    protected override Entry Read(ZTableRow row) => new(row);

    public sealed class Entry(ZTableRow row) : ZTableEntry<int>(row)
    {
        public string Name { get; } = row.Text(KEY_NAME);
        /// <summary>Below "Levels/".</summary>
        public string LevelFile { get; } = row.Text(KEY_LEVEL_FILE);
        public int Coin { get; } = row.Int(KEY_COIN);
        /// <summary>Above 0: given on the first win in place of the drop.</summary>
        public int FirstDrop { get; } = row.Int(KEY_FIRST_DROP);
        public int Drop { get; } = row.Int(KEY_DROP);
        public int MinLevel { get; } = row.Int(KEY_MIN_LEVEL);
        public float PassRate { get; } = row.Float(KEY_PASS_RATE);

        /// <summary>Names of ZLvTarget; the empty text or "_null" is none.</summary>
        public string GetTargetByIndex(int idx) => At(_target, idx);
        public int TargetCount => _target.Length;
        private readonly string[] _target = row.Texts("target", 2);

        /// <summary>Recommended improvement level of the target of the same index.</summary>
        public int GetTargetLevelByIndex(int idx) => At(_targetLevel, idx);
        public int TargetLevelCount => _targetLevel.Length;
        private readonly int[] _targetLevel = row.Ints("target_level", 2);
    }
}
