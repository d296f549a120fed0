namespace Orvane;

/// <summary>
/// A step of a tutorial: when it may begin, what it shows and how it ends. Its template holds one component a step, in
/// their order.
/// </summary>
public partial class ZIntroBase : ZComponentBase
{
    private const string None = "None";

    /// <summary>Unique in the whole game: controls name the steps that mean them.</summary>
    [Authored] public string stepName { get; set; } = "";
    [Authored] public string msgTID { get; set; } = "";
    [Authored] public bool allowSkip { get; set; }

    /// <summary>Where the words stand, in fractions of the canvas from its middle.</summary>
    [Authored] public Vector2 introDialogPosition { get; set; }
    [Authored] public bool isOnMapboard { get; set; }

    /// <summary>Ends with a tap anywhere, once its words are complete.</summary>
    [Authored] public bool tapContinue { get; set; }

    /// <summary>Touches pass exactly where it is bright.</summary>
    [Authored] public bool touchEqualHighLight { get; set; }
    [Authored] public bool showHand { get; set; }

    /// <summary>From the middle of the highlighted control.</summary>
    [Authored] public Vector2 handOffset { get; set; }
    [Authored] public float rotationAngle { get; set; }
    [Authored] public HandAnim handAnim { get; set; } = HandAnim.Tap;

    /// <summary>The name of the <see cref="TriggerType"/> that begins the step, and what it must come with.</summary>
    [Authored] public string triggerType { get; set; } = nameof(TriggerType.DialogPush);
    [Authored] public string triggerParam { get; set; } = "";

    /// <summary>The cell that the hand points at; without one it is chosen from those that may be touched.</summary>
    [Authored] public Vector2 handCellCoordinate { get; set; } = new(-1);

    /// <summary>Parts of the board that the player may touch, in cells from its lower left corner: x, y, width, height.</summary>
    [Authored] public List<Vector4> clickableCoords { get; set; } = [];

    /// <summary>Parts that are only shown.</summary>
    [Authored] public List<Vector4> inClickableCoords { get; set; } = [];

    /// <summary>After the player's move the board takes no gesture until the step ends.</summary>
    [Authored] public bool blockAfterOperation { get; set; }

    /// <summary>The tutorial counts as seen when this step ends, though others follow.</summary>
    [Authored] public bool forceRecord { get; set; }

    /// <summary>Of a first step: the tutorial counts as seen only when its level is won.</summary>
    [Authored] public bool repeatWhenLevelFail { get; set; }

    /// <summary>
    /// Of a last step: the tutorial is only the way to this one and counts as seen together with it. Who closes the game
    /// between them is led there again.
    /// </summary>
    [Authored] public IntroName? leadsTo { get; set; }

    /// <summary>Seconds until its words and hand come, where the place still arranges itself.</summary>
    [Authored] public float showDelay { get; set; }

    /// <summary>Ends with the improvement itself, not with the click that starts it. The player gets what he lacks for it.</summary>
    [Authored] public bool endsWithImprovement { get; set; }

    /// <summary>Its end starts the player's level.</summary>
    [Authored] public bool enterLevelWhenFinished { get; set; }
    [Authored] public List<int> abTestGroupList { get; set; } = [];
    [Authored] public bool allowDrag { get; set; } = true;
    [Authored] public bool allowTap { get; set; } = true;
    [Authored] public bool allowDoubleTap { get; set; } = true;
    [Authored] public bool allowSlide { get; set; } = true;

    // What must hold, besides the trigger, for the step to begin.
    [Authored] public string topDialogName { get; set; } = "";
    [Authored] public string topDialogParam { get; set; } = "";
    [Authored] public int level { get; set; }
    [Authored] public string boosterOwned { get; set; } = "";
    [Authored] public string skillType { get; set; } = None;
    [Authored] public string existDialog { get; set; } = "";
    [Authored] public int chestLevel { get; set; }

    public IntroName introName { get; internal set; }
    public bool isFirstStep { get; internal set; }
    public bool isLastStep { get; internal set; }

    /// <summary>The step can begin with this trigger.</summary>
    /// <param name="ignorePrecondition">Only trigger and test group are looked at.</param>
    /// <param name="considerDialogParam">The top dialog has been opened, so its parameter is known.</param>
    public virtual bool CanExecute(ZIntroTrigger trigger, bool ignorePrecondition, bool considerDialogParam) =>
        triggerType.Equals(trigger.type.ToString(), StringComparison.OrdinalIgnoreCase)
        && triggerParam.Equals(trigger.param, StringComparison.OrdinalIgnoreCase)
        && (abTestGroupList.Count == 0 || abTestGroupList.Contains(ZGameRuntime.UserData.abTestGroup))
        && (ignorePrecondition || IsPlace(considerDialogParam) && IsTime());

    private bool IsPlace(bool considerDialogParam)
    {
        var dialogs = ZUIManager.Instance;
        var top = dialogs.GetTop();
        return (topDialogName == "" || top?.dialogName == topDialogName
                && (!considerDialogParam || topDialogParam == "" || top.dialogParam == topDialogParam))
            && (existDialog == "" || dialogs.FindDialogByName(existDialog) is not null);
    }

    private bool IsTime()
    {
        var user = ZGameRuntime.UserData;
        return (level <= 0 || user.GetLevel() == level)
            && (boosterOwned == "" || user.m3UserData.GetBoosterCount(boosterOwned) > 0)
            && (skillType.Equals(None, StringComparison.OrdinalIgnoreCase)
                || Enum.TryParse<SkillType>(skillType, out var skill) && ZSkillHelper.GetSkill(skill) is not null)
            && (chestLevel <= 0 || ZLevelChestHelper.GetCurrentChest()?.NeedLevel == chestLevel);
    }
}
