namespace Orvane;

/// <summary>The skills of one played level.</summary>
public sealed class ZEraseSkillData
{
    private Dictionary<SkillType, ZSkillBase> _skills = [];

    /// <summary>Takes the player's skills themselves, so that their luck carries over from level to level.</summary>
    public void Init(Dictionary<SkillType, ZSkillBase> skills) => _skills = skills;

    public bool IsSkillUnlock(SkillType skillType) => _skills.ContainsKey(skillType);

    public ZSkillBase? GetSkill(SkillType skillType) => _skills.GetValueOrDefault(skillType);
}
