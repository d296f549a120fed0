namespace GameEvents;

/// <summary>Asks the chests of the treasure map which one is due to open; that one answers during the send.</summary>
public sealed class TriggerOpenChest : ZGameEventBase<TriggerOpenChest>
{
    public Action<ZChestPoint> callback = null!;

    public static TriggerOpenChest Create(Action<ZChestPoint> callback)
    {
        var e = Create();
        e.callback = callback;
        return e;
    }
}

/// <summary>The player has done something that tasks count.</summary>
public sealed class AddTaskProcess : ZGameEventBase<AddTaskProcess>
{
    public DailyTaskType taskType;
    public int delta;

    public static AddTaskProcess Create(DailyTaskType taskType, int delta)
    {
        var e = Create();
        e.taskType = taskType;
        e.delta = delta;
        return e;
    }
}

/// <summary>Buys goods of the owl shop.</summary>
public sealed class BuyShopItem : ZGameEventBase<BuyShopItem>
{
    public ShopItem data = null!;
    public int buyCount;
    public ZUserData.ItemType costType;

    public static BuyShopItem Create(ShopItem data, int buyCount, ZUserData.ItemType costType)
    {
        var e = Create();
        e.data = data;
        e.buyCount = buyCount;
        e.costType = costType;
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
