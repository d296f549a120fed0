namespace Orvane;

/// <summary>What can begin a step of a tutorial.</summary>
public enum TriggerType
{
    DialogPush = 0,
    StepFinish = 1,

    /// <summary>A level of the main road has appeared.</summary>
    EraseStartAnimationDone = 2,
    DialogPopFinish = 3,

    /// <summary>A level introduces a booster.</summary>
    BoosterUnlock = 4,
    SkillUnlock = 5,

    /// <summary>A screen asks for the tutorial by its name.</summary>
    ManualTrigger = 6,
}

/// <summary>Something has happened that may begin a step: what, and where or with what.</summary>
public sealed record ZIntroTrigger(TriggerType type, string param)
{
    public static ZIntroTrigger PushDialog(string dialogName) => new(TriggerType.DialogPush, dialogName);
    public static ZIntroTrigger OneStepFinish(string stepName) => new(TriggerType.StepFinish, stepName);
    public static ZIntroTrigger EraseStartAnimationDone(int levelId) => new(TriggerType.EraseStartAnimationDone, levelId.ToString());
    public static ZIntroTrigger PopDialogFinish(string dialogName) => new(TriggerType.DialogPopFinish, dialogName);
    public static ZIntroTrigger BoosterUnlock(string boosterId) => new(TriggerType.BoosterUnlock, boosterId);
    public static ZIntroTrigger SkillUnlock(string skillType) => new(TriggerType.SkillUnlock, skillType);
    public static ZIntroTrigger ManualTrigger(string introName) => new(TriggerType.ManualTrigger, introName);
}
