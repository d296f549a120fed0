/*
 * Sums up the games of a bot run as figures and as lines of text for the panel. BotResult.Of takes
 * the outcome out of a task, and ZBotTaskCollections hands the collected results to LoadInfo of an
 * IAIAnalysis. In ZAIInfoNormal, Count works out the figures first and Describe then words them,
 * so Describe relies on what Count has left in the properties.
 */
namespace ZMatch3Editor;

/// <summary>What one game of a bot run has come to.</summary>
public readonly record struct BotResult(
    bool isSuccess, bool isEnded, float leftMoveOrTime, int shuffCount, int normalErased, int targetLevelScore, int levelScore)
{
    /// <summary>
    /// Copies plain values, so a result doesn't hold on to its task; BotConditions.Play calls it
    /// once Run has returned.
    /// </summary>
    public static BotResult Of(ZBotTask task) => new(
        task.isSuccess, task.isEnded, task.leftMoveOrTime, task.shuffCount, task.normalErased, task.eraseGoal.targetLevelScore, task.eraseGoal.levelScore);
}

/// <summary>Tells what the games of a bot run have in common.</summary>
public interface IAIAnalysis
{
    /// <summary>What the panel shows, line by line.</summary>
    IReadOnlyList<string> lines { get; }

    /// <summary>
    /// Replaces the lines of an earlier call instead of adding to them.
    /// </summary>
    void LoadInfo(IReadOnlyList<BotResult> games);
}

/// <summary>How often a level is won, and how its losses come.</summary>
public sealed class ZAIInfoNormal(ZEraseMapData mapData) : IAIAnalysis
{
    private readonly List<string> _lines = [];

    public int runCount { get; private set; }
    public int winCount { get; private set; }
    public float winRate { get; private set; }
    public float shuffleAvg { get; private set; }
    public float normalCountAvg { get; private set; }

    /// <summary>Mean and variance of what was left in the games won.</summary>
    public float leftMoveAvg { get; private set; }
    public float leftMoveDxd { get; private set; }

    /// <summary>Variance of the lengths of losing streaks: high when losses come in rows.</summary>
    public float consLoseDxd { get; private set; }

    /// <summary>For each score asked for, how much of it the lost games lacked.</summary>
    public string? missScoreMsg { get; private set; }
    public IReadOnlyList<string> lines => _lines;

    public void LoadInfo(IReadOnlyList<BotResult> games)
    {
        _lines.Clear();
        runCount = games.Count;
        // Without games there is no mean: Average throws on an empty list.
        if (runCount > 0)
            Count(games);
        Describe(games.Count(game => !game.isEnded));
    }

    private void Count(IReadOnlyList<BotResult> games)
    {
        var left = games.Where(game => game.isSuccess).Select(game => game.leftMoveOrTime).ToList();
        winCount = left.Count;
        winRate = winCount * 100f / runCount;
        shuffleAvg = (float)games.Average(game => game.shuffCount);
        normalCountAvg = (float)games.Average(game => game.normalErased);
        if (winCount > 0)
            (leftMoveAvg, leftMoveDxd) = (left.Average(), Variance(left));
        // All that follows is about losses; from here on there is at least one, which the
        // divisions and Variance below need.
        if (winCount == runCount)
            return;

        var streaks = new List<float>();
        var streak = 0;
        var missing = new OrderedDictionary<int, int>();
        foreach (var game in games)
        {
            if (game.isSuccess)
            {
                // A win closes the streak before it even if that is 0 long: lost, lost, won, won,
                // lost gives 2, 0, 1 and a variance of 0.67. The order of the games therefore
                // matters.
                streaks.Add(streak);
                streak = 0;
                continue;
            }
            streak++;
            missing[game.targetLevelScore] = missing.GetValueOrDefault(game.targetLevelScore) + game.targetLevelScore - game.levelScore;
        }
        // The last streak has no win to close it; without this, a run with no win at all would
        // leave the list empty.
        if (streak > 0)
            streaks.Add(streak);
        consLoseDxd = Variance(streaks);
        missScoreMsg = string.Concat(missing.Select(entry =>
        {
            // Two lost games that asked for 1000 and reached 700 and 900 lack 400 together, which
            // reads 200(20.00%). Math.Max keeps a target of 0 from dividing by zero.
            var mean = (float)entry.Value / (runCount - winCount);
            return $"{mean:G4}({mean * 100 / Math.Max(1, entry.Key):F2}%)\n";
        }));
    }

    private void Describe(int endless)
    {
        var unit = mapData.mode == ZMapMode.TIME ? "time" : "moves";
        _lines.Add($"Won: {winRate:F2}%");
        if (winCount > 0)
        {
            _lines.Add($"Mean {unit} left: {leftMoveAvg:F2}");
            _lines.Add($"Variance of {unit} left: {leftMoveDxd:F2}");
        }
        if (winCount < runCount)
        {
            _lines.Add($"Variance of losing streaks: {consLoseDxd:F2}");
            _lines.Add("Mean score missing in lost games: " + missScoreMsg?.TrimEnd());
        }
        _lines.Add($"Mean shuffles: {shuffleAvg:G4}");
        _lines.Add($"Mean normal pieces erased: {normalCountAvg:G4}");
        if (endless > 0)
            _lines.Add($"{endless} games never ended");
    }

    /// <summary>
    /// Divides by the number of values, not by one less: 2 and 4 give 1. The list mustn't be empty.
    /// </summary>
    private static float Variance(List<float> values)
    {
        var mean = values.Average();
        return values.Average(value => (value - mean) * (value - mean));
    }
}
