namespace ZMatch3Editor;

/// <summary>How many moves a level needs, seen from games without a narrow limit.</summary>
/// <param name="runMoveLimit">The limit that these games had.</param>
/// <param name="winRate">The share of games in percent that is to be won.</param>
public sealed class ZAIInfoMove(int runMoveLimit, int winRate) : IAIAnalysis
{
    private const int Groups = 3;

    private readonly int _winRate = Math.Clamp(winRate, 0, 100);
    private readonly List<string> _lines = [];

    public int runCount { get; private set; }
    public float moveMax { get; private set; }
    public float moveMin { get; private set; }
    public float moveAvg { get; private set; }

    /// <summary>Standard deviation as a share of the mean.</summary>
    public float moveDxd { get; private set; }
    public float shuffleAvg { get; private set; }
    public float normalCountAvg { get; private set; }

    /// <summary>A first guess; the games that judge a level are played otherwise.</summary>
    public int recommondMove { get; private set; }
    public IReadOnlyList<string> lines => _lines;

    public void LoadInfo(IReadOnlyList<BotResult> games)
    {
        runCount = games.Count;
        if (runCount > 0)
        {
            var moves = games.Select(game => runMoveLimit - game.leftMoveOrTime).ToList();
            (moveMax, moveMin, moveAvg) = (moves.Max(), moves.Min(), moves.Average());
            moveDxd = moveAvg > 0 ? MathF.Sqrt(moves.Average(m => (m - moveAvg) * (m - moveAvg))) / moveAvg : 0;
            shuffleAvg = (float)games.Average(game => game.shuffCount);
            normalCountAvg = (float)games.Average(game => game.normalErased);
            recommondMove = Recommend(moves);
        }
        _lines.Clear();
        _lines.Add($"Games: {runCount}");
        _lines.Add($"Most moves: {moveMax}");
        _lines.Add($"Fewest moves: {moveMin}");
        _lines.Add($"Mean moves: {moveAvg:G4}");
        _lines.Add($"Relative deviation: {moveDxd:G4}");
        _lines.Add($"Mean shuffles: {shuffleAvg:G4}");
        _lines.Add($"Mean normal pieces erased: {normalCountAvg:G4}");
    }

    /// <summary>Names the limit that was found by playing with it.</summary>
    public void Recommend(int moves, float won)
    {
        recommondMove = moves;
        _lines.Add($"Recommended moves: {moves} ({won:F0}% won)");
    }

    // The mean of three samples, each of which lets the wanted share of its games pass.
    private int Recommend(List<float> moves)
    {
        var size = moves.Count / Groups;
        var picked = new List<float>();
        for (var group = 0; group < Groups; group++)
        {
            var part = moves.Skip(group * size).Take(group < Groups - 1 ? size : moves.Count).Order().ToList();
            if (part.Count > 0)
                picked.Add(part[Math.Clamp(_winRate * part.Count / 100 - 1, 0, part.Count - 1)]);
        }
        return (int)MathF.Round(picked.Average());
    }
}
