namespace GameEvents;

/// <summary>The player has bought a continue at a price step.</summary>
public sealed class PurchaseContinue : ZGameEventBase<PurchaseContinue>
{
    public ZTableTimesPrice.Entry entry = null!;
    public ZMapMode mode;

    public static PurchaseContinue Create(ZTableTimesPrice.Entry entry, ZMapMode mode)
    {
        var e = Create();
        e.entry = entry;
        e.mode = mode;
        return e;
    }
}

/// <summary>The go button of a task was pressed.</summary>
public sealed class TaskGo : ZGameEventBase<TaskGo>
{
    public ZTableDailyTask.Entry entry = null!;

    public static TaskGo Create(ZTableDailyTask.Entry entry)
    {
        var e = Create();
        e.entry = entry;
        return e;
    }
}

/// <summary>
/// Takes one of the rewards of a level chest, free or for gems; the answer is its index, or -1 when none can be
/// taken.
/// </summary>
public sealed class OpenLevelChest : ZGameEventBase<OpenLevelChest>
{
    public ZTableLevelChest.Entry entry = null!;
    public bool isFree;
    public Action<int> callback = null!;

    public static OpenLevelChest Create(ZTableLevelChest.Entry entry, bool isFree, Action<int> callback)
    {
        var e = Create();
        e.entry = entry;
        e.isFree = isFree;
        e.callback = callback;
        return e;
    }
}

/// <summary>The introduction of a feature has closed.</summary>
public sealed class NewFeatureClosed : ZGameEventBase<NewFeatureClosed>
{
    public ZTableNewFeature.Entry entry = null!;

    public static NewFeatureClosed Create(ZTableNewFeature.Entry entry)
    {
        var e = Create();
        e.entry = entry;
        return e;
    }
}

/// <summary>The player wants to buy something of the store.</summary>
public sealed class BuyProduct : ZGameEventBase<BuyProduct>
{
    public ZTableIapStore.Entry entry = null!;

    public static BuyProduct Create(ZTableIapStore.Entry entry)
    {
        var e = Create();
        e.entry = entry;
        return e;
    }
}
