namespace Orvane;

/// <summary>
/// The player's skills as they act: one object per kind, holding the levels of all targets together. The same objects
/// serve the played levels.
/// </summary>
public static class ZSkillHelper
{
    private static readonly PerRun<Dictionary<SkillType, ZSkillBase>> _skillDic = new(static () => []);

    public static ZSkillData SkillData => ZGameRuntime.UserData.skillData;

    public static Dictionary<SkillType, ZSkillBase> skillDic => _skillDic.Value;

    public static void Init() => UpdateSkillDic();

    /// <summary>Builds the skills anew from the record.</summary>
    public static void UpdateSkillDic()
    {
        _skillDic.Value = [];
        foreach (var skills in SkillData.SkillDic.Values)
        {
            foreach (var item in skills)
            {
                if (TryParse(item, out var skillType))
                    UnlockSkill(skillType, item.level);
                else
                    Log.Error("no such skill: " + item.skillType);
            }
        }
    }

    /// <summary>Adds levels to a skill, which is made when it is new.</summary>
    public static void UnlockSkill(SkillType skillType, int level)
    {
        if (skillDic.TryGetValue(skillType, out var skill))
            skill.AddOverrideCount(level);
        else if (ZTableManager.Instance.GetSkillByID(skillType) is { } cfg)
            skillDic.Add(skillType, ZSkillBase.Create(cfg, level));
        else
            Log.Error("skill without a row: " + skillType);
    }

    public static ZSkillBase? GetSkill(SkillType skillType) => skillDic.GetValueOrDefault(skillType);

    public static bool IsSkillUnlock(SkillType skillType) => GetSkill(skillType) is { overrideCount: > 0 };

    public static int GetMaxEnergy() =>
        GetSkill(SkillType.EnergyLimit) is ZEnergyLimitSkill skill ? skill.GetEnergyUpperLimit() : ZGameRuntime.TableGameConfig.MaxEnergy;

    /// <summary>Seconds per point of energy.</summary>
    public static int GetEnergyCd() =>
        GetSkill(SkillType.EnergyRecovery) is ZEnergyRecoverySkill skill ? skill.GetEnergyCd() : ZGameRuntime.TableGameConfig.PerEnergyRecoverCd;

    /// <summary>Levels can be passed without playing them.</summary>
    public static bool IsPassLevelUnlock() => ZNewFeatureHelper.IsFeatureUnlocked(ZNewFeatureHelper.Feature_Level_List);

    /// <summary>The target's skills in the order they were won; none when it has none.</summary>
    public static List<SkillInfoItem>? GetTargetSkillList(ZLvTarget target)
    {
        if (!SkillData.SkillDic.TryGetValue(target.ToString(), out var skills) || skills.Count == 0)
            return null;
        var list = new List<SkillInfoItem>(skills.Count);
        foreach (var item in skills)
        {
            if (TryParse(item, out var skillType))
                list.Add(Describe(skillType, item.level));
        }
        return list;
    }

    /// <summary>Whether a skill drawn at random may be of this kind for this player now.</summary>
    public static bool IsSkillCanUnlock(SkillType skillType)
    {
        var level = ZGameRuntime.UserData.GetLevel();
        return skillType switch
        {
            SkillType.PassLevel => IsPassLevelUnlock(),
            SkillType.Power => level > ZGameRuntime.TableGameConfig.PlaneUnlockLevel,
            SkillType.PreBooster => level >= 40,
            SkillType.PreTime or SkillType.OwlCoin => ZNewFeatureHelper.IsFeatureUnlocked(ZNewFeatureHelper.Feature_Owl_Shop),
            SkillType.Gem => ZNewFeatureHelper.IsFeatureUnlocked(ZNewFeatureHelper.Feature_Daily_Bonus),
            SkillType.ImproveSquare => GetSkill(skillType) is not { overrideCount: >= 4 } || level >= 100,
            _ => true,
        };
    }

    /// <summary>Combinations that lost their effect. Players who hold them keep them.</summary>
    public static bool IsSkillAbolished(SkillType skillType) => skillType is
        SkillType.LineBomb or SkillType.LineColor or SkillType.BombBomb or SkillType.BombColor
        or SkillType.SquareSquare or SkillType.SquareColor or SkillType.ColorColor;

    private static SkillInfoItem Describe(SkillType skillType, int level)
    {
        var info = new SkillInfoItem
        {
            level = level,
            skillType = skillType,
            overrideCount = GetSkill(skillType)?.overrideCount ?? 1,
        };
        switch (skillType)
        {
            case SkillType.ImproveSquare or SkillType.SquareSquare when GetSkill(SkillType.ImproveSquare) is ZImproveSquareSkill square:
                info.param1 = square.GetParam1();
                info.param2 = square.GetParam2();
                if (skillType == SkillType.SquareSquare)
                    info.descTid = "TID_SKILL_SQUARE_SQUARE_DESC_IMPROVED";
                break;
            case SkillType.ImproveBomb or SkillType.BombBomb when GetSkill(SkillType.ImproveBomb) is ZImproveBombSkill bomb:
                info.param1 = bomb.GetParam();
                if (skillType == SkillType.BombBomb)
                    info.descTid = "TID_SKILL_BOMB_BOMB_DESC_IMPROVED";
                break;
        }
        return info;
    }

    // Names count as the tables write them; a number would parse too, but is no name.
    private static bool TryParse(SkillDataItem item, out SkillType skillType) =>
        Enum.TryParse(item.skillType, out skillType) && Enum.GetName(skillType) == item.skillType;
}
