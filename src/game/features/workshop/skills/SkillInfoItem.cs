namespace Orvane;

/// <summary>One skill of a target as screens show it.</summary>
public class SkillInfoItem
{
    public int level;
    public SkillType skillType;

    /// <summary>How much of the skill the player holds over all targets.</summary>
    public int overrideCount = 1;

    /// <summary>A text that takes the place of the skill's own description.</summary>
    public string? descTid;

    public int param1;
    public int param2;
}
