namespace Orvane;

/// <summary>The skills of one played level.</summary>
public sealed class ZEraseSkillData
{
    private Dictionary<SkillType, ZSkillBase> _skills = [];

    /// <summary>Takes the player's skills themselves, so that their luck carries over from level to level.</summary>
    public void Init() => _skills = ZSkillHelper.skillDic;

    /// <summary>Skills of a test play, by how many levels of each are held.</summary>
    public void InitEditor(Dictionary<SkillType, int> skills)
    {
        foreach (var (skillType, count) in skills)
        {
            if (ZTableManager.Instance.GetSkillByID(skillType) is { } cfg)
                _skills[skillType] = ZSkillBase.Create(cfg, count);
        }
    }

    public bool IsSkillUnlock(SkillType skillType) => _skills.ContainsKey(skillType);

    public ZSkillBase? GetSkill(SkillType skillType) => _skills.GetValueOrDefault(skillType);
}
