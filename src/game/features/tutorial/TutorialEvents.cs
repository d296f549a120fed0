namespace GameEvents;

/// <summary>Asks whether the tutorial lets the player touch these cells; the answer comes during the send.</summary>
public sealed class IsCoordsValidInFTE : ZGameEventBase<IsCoordsValidInFTE>
{
    public List<ZCoordinate> coords = null!;
    public Action<bool> validCallback = null!;

    public static IsCoordsValidInFTE Create(List<ZCoordinate> coords, Action<bool> validCallback)
    {
        var e = Create();
        e.coords = coords;
        e.validCallback = validCallback;
        return e;
    }
}

/// <summary>A tutorial has begun.</summary>
public sealed class StartIntro : ZGameEventBase<StartIntro>
{
    public IntroName introName;

    public static StartIntro Create(IntroName introName)
    {
        var e = Create();
        e.introName = introName;
        return e;
    }
}

/// <summary>A tutorial was completed.</summary>
public sealed class EndIntro : ZGameEventBase<EndIntro>
{
    public IntroName introName;

    public static EndIntro Create(IntroName introName)
    {
        var e = Create();
        e.introName = introName;
        return e;
    }
}

/// <summary>A step of a tutorial was finished.</summary>
public sealed class FinishOneStepIntro : ZGameEventBase<FinishOneStepIntro>
{
    public IntroName introName;
    public string step = null!;

    public static FinishOneStepIntro Create(ZIntroBase intro)
    {
        var e = Create();
        e.introName = intro.introName;
        e.step = intro.stepName;
        return e;
    }
}

/// <summary>Starts a tutorial now if it can run; the answer, whether it did, comes during the send.</summary>
public sealed class ForceTriggerIntro : ZGameEventBase<ForceTriggerIntro>
{
    public IntroName introName;
    public Action<bool> callback = null!;

    public static ForceTriggerIntro Create(IntroName introName, Action<bool> callback)
    {
        var e = Create();
        e.introName = introName;
        e.callback = callback;
        return e;
    }
}

/// <summary>A screen asks for its tutorial.</summary>
public sealed class ManualTriggerIntro : ZGameEventBase<ManualTriggerIntro>
{
    public IntroName introName;

    public static ManualTriggerIntro Create(IntroName introName)
    {
        var e = Create();
        e.introName = introName;
        return e;
    }
}

/// <summary>
/// Asks which tutorial step will follow the opening animation of a level; the answer, perhaps none, comes during the
/// send.
/// </summary>
public sealed class GetIntroLaterTriggered : ZGameEventBase<GetIntroLaterTriggered>
{
    public int levelId;
    public Action<ZIntroBase?> callback = null!;

    public static GetIntroLaterTriggered Create(int levelId, Action<ZIntroBase?> callback)
    {
        var e = Create();
        e.levelId = levelId;
        e.callback = callback;
        return e;
    }
}

/// <summary>The player has clicked what a tutorial step points at.</summary>
public sealed class IntroTargetClicked : ZGameEventBase<IntroTargetClicked>
{
    public ZIntroBase intro = null!;

    public static IntroTargetClicked Create(ZIntroBase intro)
    {
        var e = Create();
        e.intro = intro;
        return e;
    }
}

/// <summary>Forgets which tutorials were seen.</summary>
public sealed class DebugClearIntroData : ZGameEventBase<DebugClearIntroData>;

/// <summary>Marks all tutorials as seen.</summary>
public sealed class DebugFinishIntro : ZGameEventBase<DebugFinishIntro>;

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
