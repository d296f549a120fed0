namespace ZMatch3;

/// <summary>
/// What the rules keep between two calls: numbers given out, chance, objects used again, scratch lists. Each thread has
/// its own, so that games without a screen can be played on all cores at once; a game stays on the thread that began it.
/// </summary>
internal sealed class ZRulesPerThread
{
    [ThreadStatic] private static ZRulesPerThread? _current;

    public static ZRulesPerThread Current => _current ?? Begin();

    private static ZRulesPerThread Begin() => _current = new();

    public IPlayedLevel? playedLevel;

    /// <summary>None on the main thread, which finds it in the scene.</summary>
    public ZSegmentConfig? timing;

    public int nextElementId;
    public readonly ZConsistentRandom random = new(Machine.UtcNow.Millisecond);

    // Used again.
    public readonly ZErasePool pool = new();
    public readonly Stack<ZDropInfo.Move> spareLegs = [];
    public readonly ZCellLists.Spare spareCells = new();

    // Messages.
    public uint messageGroup;
    public uint nextRocketTargetTick;
    public (uint Landing, int Random) triedOut;
    public readonly List<ZEraseMsg> wave = [];
    public readonly HashSet<ZCoordinate> reactionCells = [];

    // Searches on the board.
    public readonly ZPatternUtil.Scratch matching = new();
    public readonly List<ZMapPickUtil.Candidate> rocketCandidates = [];
    public readonly List<ZCoordinate> rocketTargets = [];
    public readonly List<ZCoordinate> origins = [];
}
