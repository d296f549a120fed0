namespace GameEvents;

/// <summary>A target has gained a skill.</summary>
public sealed class UnlockSkillSuccess : ZGameEventBase<UnlockSkillSuccess>
{
    public ZLvTarget target;
    public SkillType skillType;

    public static UnlockSkillSuccess Create(ZLvTarget target, SkillType skillType)
    {
        var e = Create();
        e.target = target;
        e.skillType = skillType;
        return e;
    }
}

/// <summary>An improvement gave no new skill.</summary>
public sealed class UnlockSkillFailed : ZGameEventBase<UnlockSkillFailed>
{
    public ZLvTarget target;

    public static UnlockSkillFailed Create(ZLvTarget target)
    {
        var e = Create();
        e.target = target;
        return e;
    }
}

/// <summary>A skill of a target has gained a level.</summary>
public sealed class AddSkillLevelSuccess : ZGameEventBase<AddSkillLevelSuccess>
{
    public ZLvTarget target;
    public int skillIndex;
    public SkillType skillType;

    public static AddSkillLevelSuccess Create(ZLvTarget target, int skillIndex, SkillType skillType)
    {
        var e = Create();
        e.target = target;
        e.skillIndex = skillIndex;
        e.skillType = skillType;
        return e;
    }
}

/// <summary>An improvement gave no skill a level.</summary>
public sealed class AddSkillLevelFailed : ZGameEventBase<AddSkillLevelFailed>
{
    public ZLvTarget target;

    public static AddSkillLevelFailed Create(ZLvTarget target)
    {
        var e = Create();
        e.target = target;
        return e;
    }
}

/// <summary>Takes the last skill of a target away.</summary>
public sealed class RemoveSkill : ZGameEventBase<RemoveSkill>
{
    public ZLvTarget target;

    public static RemoveSkill Create(ZLvTarget target)
    {
        var e = Create();
        e.target = target;
        return e;
    }
}

/// <summary>Gives the unlocked targets a skill.</summary>
public sealed class DebugAddSkill : ZGameEventBase<DebugAddSkill>
{
    public SkillType skillType;

    public static DebugAddSkill Create(SkillType skillType)
    {
        var e = Create();
        e.skillType = skillType;
        return e;
    }
}
