namespace Orvane;

/// <summary>A target as a result screen shows it.</summary>
public class TargetDataWithSkill
{
    public ImproveTargetData? data;
    public List<SkillInfoItem>? skillList;
}
