namespace ZMatch3Editor;

/// <summary>What the player of a play test or a bot game brings along: no skills, and by default just what --bot gives, the number of the level.</summary>
/// <param name="Level">The level for which the board is meant: later ones have more to help the player.</param>
/// <param name="Easing">How far rare colours are lowered; 0 or less: not at all.</param>
public sealed record BotConditions(int Level, float Easing, string[] Boosters)
{
    /// <summary>The number in whose row the file stands; that of the last level for a new one.</summary>
    public static int LevelOf(string? fileName)
    {
        var rows = ZTableManager.Instance.GetLevel().entries;
        var name = Path.GetFileNameWithoutExtension(fileName ?? "").Replace("_booster", "");
        return Array.Find([.. rows], row => row.LevelFile == name)?.Id ?? rows[^1].Id;
    }

    public ZEraseMapExtraData MakeExtraData(ZEraseMapData page)
    {
        var extra = new ZEraseMapExtraData(page, Level);
        if (Easing > 0)
            extra.OpenProtect(Easing);
        return extra;
    }

    /// <summary>A game that nobody watches; the same for the same number, on whatever thread.</summary>
    /// <param name="toWin">The bot plays as if moves didn't matter.</param>
    public BotResult Play(ZEraseMapData page, int number, bool toWin, CancellationToken cancel)
    {
        JudgedGame.SeedChance(Seed, number);
        var task = new ZBotTask(page, MakeExtraData(page), Boosters, toWin);
        task.Run(cancel);
        return BotResult.Of(task);
    }

    /// <summary>Where --bot begins as well.</summary>
    private const int Seed = 1;
}
