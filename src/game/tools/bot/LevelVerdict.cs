namespace ZMatch3Editor;

/// <summary>What many games of two players say about a level.</summary>
public sealed class LevelVerdict(ZEraseMapData page, JudgedResult[] careful, JudgedResult[] careless)
{
    public bool IsCoinLevel { get; } = page.targets.Exists(t => t.name == nameof(ZLvTarget.COIN));

    /// <summary>The share of games won.</summary>
    public float Careful { get; } = Share(careful);
    public float Careless { get; } = Share(careless);

    /// <summary>How long the idea lasts, as a share of the moves.</summary>
    public float Idea { get; } = careful.Average(game => game.Idea);

    /// <summary>The share of moves in which nothing of the idea happens.</summary>
    public float Idle { get; } = careful.Average(game => game.Idle);

    /// <summary>Moves or seconds left after a win.</summary>
    public float Left { get; } = careful.Where(game => game.IsWon).Select(game => game.Left).DefaultIfEmpty().Average();

    /// <summary>The share of the score that lost games lacked.</summary>
    public float Lack { get; } = careful.Where(game => !game.IsWon).Select(game => game.Missing).DefaultIfEmpty().Average();
    public float Shuffles { get; } = (float)careful.Average(game => game.Shuffles);
    public int Endless { get; } = careful.Concat(careless).Count(game => !game.IsEnded);

    /// <summary>Coins of a weak, a middling and a lucky player.</summary>
    public int[] Coins { get; } = [.. new[] { 0.1f, 0.5f, 0.9f }.Select(place => careful.Select(game => game.Coins).Order().ElementAt((int)(place * (careful.Length - 1))))];

    /// <summary>A line for each target of which no game reached as many as the level asks for.</summary>
    public IEnumerable<string> NeverReached
    {
        get
        {
            foreach (var wanted in page.targets)
            {
                var target = ZNames<ZLvTarget>.Parse(wanted.name);
                var most = careful.Concat(careless).Max(game => game.Scored[(int)target]);
                if (!ZTargetHelper.IsUnlimitedTarget(target) && most < wanted.count)
                    yield return $"asks for {wanted.count} {wanted.name}, no game reached more than {most}";
            }
        }
    }

    /// <summary>A row of the table of <see cref="BotRun"/>.</summary>
    public override string ToString()
    {
        if (IsCoinLevel)
            return $"coins: {Coins[0]} weak, {Coins[1]} middling, {Coins[2]} lucky";
        // An idea that is all colours can't be told from the rest.
        var idea = page.targets.TrueForAll(t => ZTargetHelper.IsUnlimitedTarget(ZNames<ZLvTarget>.Parse(t.name)))
            ? $"{"-",11}{"-",6}" : $"{100 * Idea,10:F0}%{100 * Idle,5:F0}%";
        return $"{100 * Careful,7:F0}%{100 * Careless,8:F0}%{idea}{Left,6:F1}{100 * Lack,5:F0}%{Shuffles,9:F2}";
    }

    private static float Share(JudgedResult[] games) => games.Count(game => game.IsWon) / (float)games.Length;
}
