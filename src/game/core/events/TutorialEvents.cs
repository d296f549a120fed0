namespace GameEvents;

/// <summary>The player skips the tutorial.</summary>
public sealed class SkipIntro : ZGameEventBase<SkipIntro>;

/// <summary>A skill was unlocked in the improvement dialog.</summary>
public sealed class IntroUnlockSkill : ZGameEventBase<IntroUnlockSkill>
{
    public string skillType = null!;

    public static IntroUnlockSkill Create(string skillType)
    {
        var e = Create();
        e.skillType = skillType;
        return e;
    }
}

/// <summary>Time for the tutorial of a booster, if it has one.</summary>
public sealed class BoosterUnlockIntro : ZGameEventBase<BoosterUnlockIntro>
{
    public string boosterId = null!;

    public static BoosterUnlockIntro Create(string boosterId)
    {
        var e = Create();
        e.boosterId = boosterId;
        return e;
    }
}

/// <summary>The tutorial of a booster starts.</summary>
public sealed class TriggerBoosterUnlockIntro : ZGameEventBase<TriggerBoosterUnlockIntro>
{
    public string boosterId = null!;

    public static TriggerBoosterUnlockIntro Create(string boosterId)
    {
        var e = Create();
        e.boosterId = boosterId;
        return e;
    }
}

/// <summary>Makes sure that the player has the booster which the tutorial of a level needs.</summary>
public sealed class CheckBoosterCountForIntro : ZGameEventBase<CheckBoosterCountForIntro>
{
    public int levelId;

    public static CheckBoosterCountForIntro Create(int levelId)
    {
        var e = Create();
        e.levelId = levelId;
        return e;
    }
}

/// <summary>Holds the tutorial.</summary>
public sealed class IntroPause : ZGameEventBase<IntroPause>;

/// <summary>Lets the tutorial go on.</summary>
public sealed class IntroResume : ZGameEventBase<IntroResume>;
