namespace ZMatch3Editor;

/// <summary>What a judge wants to know of one game.</summary>
/// <param name="IsEnded">False when the rules never came to rest, or no move led on.</param>
/// <param name="Left">Moves or seconds.</param>
/// <param name="Missing">The share of the score that a lost game lacked.</param>
/// <param name="Idea">The share of the moves until nine tenths of the score beside colours were in.</param>
/// <param name="Idle">The share of the moves in which nothing of that happened.</param>
/// <param name="Scored">The pieces that brought score, by target.</param>
public sealed record JudgedResult(bool IsWon, bool IsEnded, float Left, float Missing, float Idea, float Idle, int Shuffles, int Coins, int[] Scored);

/// <summary>A game under the conditions that a player of the level has, watched for what makes a level good.</summary>
public sealed class JudgedGame : ZBotTask
{
    /// <summary>Seeds that lie close together give the same chances, moved by one.</summary>
    private const int SeedDistance = 10_007;

    private readonly (ZLvTarget Target, int Worth)[] _idea;
    private readonly int _wanted;
    private int _moves, _idleMoves, _before, _ideaMoves;

    private JudgedGame(ZEraseMapData page, int level) : base(page, new(page, level), null, false)
    {
        _idea = [.. eraseGoal.targets.Select(t => t.target).Where(t => !ZTargetHelper.IsUnlimitedTarget(t)).Distinct()
            .Select(t => (t, ZTargetHelper.GetTargetLevelScore(t, 1)))];
        foreach (var (target, worth) in _idea)
            _wanted += worth * page.targets.Where(t => t.name == target.ToString()).Sum(t => t.count);
    }

    /// <summary>Plays the game of that number: the same for the same seed, on whatever thread.</summary>
    /// <param name="level">From some levels on players have more to help them.</param>
    public static JudgedResult Play(ZEraseMapData page, int level, bool isCareless, int seed, int number, CancellationToken cancel = default)
    {
        SeedChance(seed, number);
        var game = new JudgedGame(page, level) { followsHints = isCareless };
        game.Run(cancel);
        return game.Judge();
    }

    /// <summary>Comes before the board is made: chance lays it out.</summary>
    public static void SeedChance(int seed, int number)
    {
        var own = unchecked(seed + number * SeedDistance);
        ZEraseRandom.Seed(own);
        SharedRandom.Seed(own);
    }

    protected override void BeforeMove()
    {
        Note();
        _moves++;
    }

    /// <summary>What the last move has brought.</summary>
    private void Note()
    {
        var scored = 0;
        foreach (var (target, worth) in _idea)
            scored += worth * runtimeData.EraseStatisticsData.scored[(int)target];
        if (_moves > 0 && scored == _before)
            _idleMoves++;
        if (_ideaMoves == 0 && scored * 10 >= _wanted * 9)
            _ideaMoves = _moves;
        _before = scored;
    }

    private JudgedResult Judge()
    {
        Note();
        var moves = Math.Max(1, _moves);
        var goal = eraseGoal;
        return new(isSuccess, isEnded, leftMoveOrTime, isSuccess || goal.IsCoinGoal ? 0 : 1 - (float)goal.levelScore / Math.Max(1, goal.targetLevelScore),
            _ideaMoves == 0 ? 1 : (float)_ideaMoves / moves, (float)_idleMoves / moves, shuffCount,
            goal.IsCoinGoal ? goal.targets.Sum(t => (int)t.current) : 0, runtimeData.EraseStatisticsData.scored);
    }
}
