namespace ZMatch3;

/// <summary>What targets and pieces are worth.</summary>
public static partial class ZTargetHelper
{
    // The score skill of each colour piece, NORMAL_A first.
    private static readonly SkillType[] scoreSkills =
    [
        SkillType.BlueScore, SkillType.YellowScore, SkillType.WhiteScore,
        SkillType.GreenScore, SkillType.RedScore, SkillType.PurpleScore,
    ];

    /// <summary>1 for a colour piece whose score skill the play holds.</summary>
    public static int GetSkillScore(ZElementName eleName, ZEraseRuntimeData runTimeData) =>
        ZEraseDefine.IsNormalElement(eleName) && runTimeData.extraMapData is { } extra
            && extra.skillData.IsSkillUnlock(scoreSkills[eleName - ZElementName.NORMAL_A]) ? 1 : 0;

    /// <summary>What one erased piece adds to the level score; without a runtime, in the running level.</summary>
    public static int GetElementLevelScore(ZElementName eleName, ZEraseRuntimeData? runTimeData)
    {
        runTimeData ??= ZPlayedLevel.current?.eraseRuntime;
        if (runTimeData is null)
            return 0;
        var score = GetSkillScore(eleName, runTimeData);
        var target = GetTarget(eleName);
        if (target == ZLvTarget.NULL || !runTimeData.goal.HasTarget(target) || ZTableManager.Instance.GetM3GoalByID(target) is null)
            return score;
        return score + PieceScore(target, runTimeData.extraMapData?.GetTargetLevel(target) ?? 1);
    }

    /// <summary>What one piece of the target is worth; a negative level means that of the running play.</summary>
    public static int GetTargetLevelScore(ZLvTarget target, int level) =>
        PieceScore(target, level >= 0 ? level : ZPlayedLevel.current?.eraseRuntime.extraMapData?.GetTargetLevel(target) ?? 1);

    private static int PieceScore(ZLvTarget target, int level) =>
        (ZTableManager.Instance.GetM3GoalByID(target)?.InitScore ?? 0) + ZTarImproveHelper.GetImprovedScore(target, level);

    /// <summary>
    /// The score that wins a page. The first result for a level is remembered, so improving a target meanwhile makes the
    /// level easier, not longer.
    /// </summary>
    public static int GetMapDataLevelScore(ZGameMode gameMode, ZEraseMapData mapData, int levelId)
    {
        if (ZTableManager.Instance.GetLevelByID(levelId) is null)
            return 0;
        var user = ZGameRuntime.UserData;
        var remembers = levelId > 1 && gameMode is ZGameMode.NORMAL or ZGameMode.TREASURE;
        var targets = string.Join(' ', mapData.targets.Select(entry => $"{entry.name}:{entry.count}"));
        if (remembers && user.m3UserData.GetLevelScore(gameMode, levelId, targets) is > 0 and var known)
            return known;

        var score = 0;
        var levels = new Dictionary<string, int>();
        foreach (var entry in mapData.targets)
        {
            var target = ZNames<ZLvTarget>.Parse(entry.name);
            if (target == ZLvTarget.NULL)
                continue;
            var level = ZGameTools.GetTargetRecommendLevel(levelId, target);
            if (level < 0)
                level = 1;
            if (levelId > 1 && level > 0)
            {
                var own = user.m3UserData.GetTargetLevel(entry.name);
                level = gameMode == ZGameMode.NORMAL ? Math.Min(own, level) : own;
            }
            score += entry.count * PieceScore(target, level);
            levels.TryAdd(entry.name, level);
        }
        if (remembers && score > 0)
        {
            user.m3UserData.SaveLevelScore(gameMode, levelId, score, targets);
            if (gameMode == ZGameMode.TREASURE)
                user.orvaneTreasureData.SaveTargetsLevel(levels);
        }
        return score;
    }

    /// <summary>The targets of a page, each once.</summary>
    public static List<ZLvTarget> GetDropTargets(ZEraseMapData mapData) =>
        [.. mapData.targets.Select(t => ZNames<ZLvTarget>.Parse(t.name)).Where(t => t != ZLvTarget.NULL).Distinct()];
}
