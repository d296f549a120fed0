namespace Orvane;

/// <summary>What the n-th quick pass of a level gives in place of the level's own drop. The id is n.</summary>
public sealed class ZTablePassLevelDrop() : ZTable<int, ZTablePassLevelDrop.Entry>("pass_level_drop", TAB_FILE_DATA, typeof(_ID))
{
    public const string TAB_FILE_DATA = "pass_level_drop.txt";

    public const string
        KEY_ID = "id", KEY_NAME = "name", KEY_DROP = "drop";

    public enum _ID
    {
        INVALID_INDEX = -1,
        ID_ID, ID_NAME, ID_DROP,
        MAX_RECORD,
    }

    protected override Entry Read(ZTableRow row) => new(row);

    public sealed class Entry(ZTableRow row) : ZTableEntry<int>(row)
    {
        public string Name { get; } = row.Text(KEY_NAME);
        public int Drop { get; } = row.Int(KEY_DROP);
    }
}
