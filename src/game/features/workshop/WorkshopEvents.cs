namespace GameEvents;

/// <summary>Uses an item of the bag on a target.</summary>
public sealed class UseItemToTarget : ZGameEventBase<UseItemToTarget>
{
    public int itemId;
    public ImproveTargetData targetData = null!;

    public static UseItemToTarget Create(int itemId, ImproveTargetData targetData)
    {
        var e = Create();
        e.itemId = itemId;
        e.targetData = targetData;
        return e;
    }
}

/// <summary>Asks for the targets that can be improved; the answer comes during the send.</summary>
public sealed class ShowTargetList : ZGameEventBase<ShowTargetList>
{
    public Action<List<ImproveTargetData>>? callback;

    public static ShowTargetList Create(Action<List<ImproveTargetData>>? callback)
    {
        var e = Create();
        e.callback = callback;
        return e;
    }
}

/// <summary>Improves a target by one level; the answer, with the details of a success, comes during the send.</summary>
public sealed class ImproveTarget : ZGameEventBase<ImproveTarget>
{
    public ImproveTargetData targetData = null!;
    public Action<bool, ImproveInfo?> callback = null!;

    public static ImproveTarget Create(ImproveTargetData targetData, Action<bool, ImproveInfo?> callback)
    {
        var e = Create();
        e.targetData = targetData;
        e.callback = callback;
        return e;
    }
}

/// <summary>Lowers a target by one level.</summary>
public sealed class DecreaseTargetLevel : ZGameEventBase<DecreaseTargetLevel>
{
    public ZLvTarget target;

    public static DecreaseTargetLevel Create(ZLvTarget target)
    {
        var e = Create();
        e.target = target;
        return e;
    }
}

/// <summary>The mushroom of the home world was clicked.</summary>
public sealed class ClickMushroom : ZGameEventBase<ClickMushroom>;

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

/// <summary>A target was selected in a list.</summary>
public sealed class SelectTarget : ZGameEventBase<SelectTarget>
{
    public ImproveTargetData targetData = null!;
    public ZImproveItem uiItem = null!;

    public static SelectTarget Create(ImproveTargetData targetData, ZImproveItem uiItem)
    {
        var e = Create();
        e.targetData = targetData;
        e.uiItem = uiItem;
        return e;
    }
}

/// <summary>Sets the player's level.</summary>
public sealed class DebugLevel : ZGameEventBase<DebugLevel>
{
    public int level;

    public static DebugLevel Create(int level)
    {
        var e = Create();
        e.level = level;
        return e;
    }
}
