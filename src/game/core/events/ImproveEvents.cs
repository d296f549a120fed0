namespace GameEvents;

/// <summary>The animation of an improvement has started.</summary>
public sealed class StartImprove : ZGameEventBase<StartImprove>;

/// <summary>The animation of an improvement has ended.</summary>
public sealed class ImproveSuccess : ZGameEventBase<ImproveSuccess>;

/// <summary>The skills have changed.</summary>
public sealed class UpdateImproveUI : ZGameEventBase<UpdateImproveUI>;

/// <summary>Unlocks the improvement button of the home dialog before the player's eyes.</summary>
public sealed class ImproveBtnPlayAnimation : ZGameEventBase<ImproveBtnPlayAnimation>
{
    public Action callback = null!;

    public static ImproveBtnPlayAnimation Create(Action callback)
    {
        var e = Create();
        e.callback = callback;
        return e;
    }
}

/// <summary>Takes all skills away.</summary>
public sealed class TargetLevelClear : ZGameEventBase<TargetLevelClear>;
