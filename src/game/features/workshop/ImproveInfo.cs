namespace Orvane;

/// <summary>What one improvement brought besides the level.</summary>
public class ImproveInfo
{
    /// <summary>A new skill was tried for.</summary>
    public bool isUnlockSkill;

    /// <summary>All places were taken, so a held skill was tried to be raised.</summary>
    public bool isAddSkillLevel;

    public bool success;
    public SkillType skillType;

    /// <summary>The place of the raised skill.</summary>
    public int skillIndex;
}
