namespace ZMatch3Editor;

/// <summary>What the player of a play test or a bot game brings along. By default just what --bot gives: the number of the level.</summary>
/// <param name="Level">The level for which the board is meant: later ones have more to help the player.</param>
/// <param name="Skill">0: no skills; up to 5.</param>
/// <param name="Easing">How far rare colours are lowered; 0 or less: not at all.</param>
public sealed record BotConditions(int Level, int Skill, float Easing, string[] Boosters)
{
    // The level of each skill, for players of skill 1 to 5.
    private static readonly (SkillType Skill, int[] Levels)[] skillLevels =
    [
        (SkillType.ImproveSquare, [1, 2, 3, 4, 5]),
        (SkillType.YellowScore, [0, 1, 1, 1, 1]),
        (SkillType.Power, [0, 1, 2, 4, 4]),
        (SkillType.PreBooster, [0, 1, 2, 3, 3]),
        (SkillType.LineLine, [0, 0, 1, 1, 1]),
        (SkillType.PreMove, [0, 0, 1, 3, 5]),
        (SkillType.BlueScore, [0, 0, 1, 1, 1]),
        (SkillType.ImproveBomb, [0, 0, 0, 2, 4]),
        (SkillType.LineSquare, [0, 0, 0, 1, 1]),
        (SkillType.BombSquare, [0, 0, 0, 1, 1]),
        (SkillType.WhiteScore, [0, 0, 0, 1, 1]),
        (SkillType.RedScore, [0, 0, 0, 0, 1]),
    ];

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
        if (Skill > 0)
            extra.skillData.InitEditor(GetEditorSkills());
        return extra;
    }

    public Dictionary<SkillType, int> GetEditorSkills()
    {
        var column = Math.Min(Skill, 5) - 1;
        return skillLevels.Where(row => column >= 0 && row.Levels[column] > 0).ToDictionary(row => row.Skill, row => row.Levels[column]);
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
