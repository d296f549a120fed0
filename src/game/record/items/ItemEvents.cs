namespace GameEvents;

/// <summary>
/// Grants an item, named by its id or by its type. Without sync the labels keep their value for a reward that flies
/// there.
/// </summary>
public sealed class UserAddItem : ZGameEventBase<UserAddItem>
{
    public int itemId;
    public ZUserData.ItemType itemType;
    public int count;
    public ResourceSlot slot;
    public bool sync;

    public static UserAddItem Create(int itemId, int count, ResourceSlot slot, bool sync)
    {
        var e = Create();
        e.itemId = itemId;
        e.count = count;
        e.slot = slot;
        e.sync = sync;
        return e;
    }

    public static UserAddItem Create(ZUserData.ItemType itemType, int count, ResourceSlot slot, bool sync)
    {
        var e = Create(0, count, slot, sync);
        e.itemType = itemType;
        return e;
    }
}

/// <summary>Grants items and lets them fly to their labels, each from its own place or all from one.</summary>
public sealed class UserAddItemsWithAnim : ZGameEventBase<UserAddItemsWithAnim>
{
    public ItemData[] items = null!;
    public Vector3[] startPositions = null!;
    public ResourceSlot slot;
    public Action? onFinish;

    public static UserAddItemsWithAnim Create(ItemData[] items, ResourceSlot slot, Vector3[] startPositions, Action? onFinish)
    {
        var e = Create();
        e.items = items;
        e.startPositions = startPositions;
        e.slot = slot;
        e.onFinish = onFinish;
        return e;
    }

    public static UserAddItemsWithAnim Create(ItemData[] items, ResourceSlot slot, Vector3 startPos, Action? onFinish) =>
        Create(items, slot, [startPos], onFinish);

    public static UserAddItemsWithAnim Create(
        ZUserData.ItemType itemType, int count, ResourceSlot slot, Vector3 startPos, Action? onFinish) =>
        Create(ZGameTools.GetItemIdOfType(itemType), count, slot, startPos, onFinish);

    public static UserAddItemsWithAnim Create(int itemId, int count, ResourceSlot slot, Vector3 startPos, Action? onFinish) =>
        Create([new ItemData { itemId = itemId, count = count }], slot, startPos, onFinish);
}

/// <summary>
/// Spends an item if the player has enough; the answer comes during the send. The type parameter names the booster.
/// </summary>
public sealed class UserCheckAndCostItem : ZGameEventBase<UserCheckAndCostItem>
{
    public ZUserData.ItemType itemType;
    public int itemId;
    public int count;
    public Action<bool>? callback;
    public ResourceSlot slot;
    public string typeParam = null!;

    public static UserCheckAndCostItem Create(int itemId, int count, Action<bool>? callback, ResourceSlot slot)
    {
        var item = ZTableManager.Instance.GetItemByID(itemId);
        return Create(item?.Type ?? ZUserData.ItemType.INVALID, itemId, count, callback, slot, item?.TypeParam ?? "");
    }

    public static UserCheckAndCostItem Create(ZUserData.ItemType itemType, int count, Action<bool>? callback, ResourceSlot slot) =>
        Create(itemType, ZGameTools.GetItemIdOfType(itemType), count, callback, slot, "");

    private static UserCheckAndCostItem Create(
        ZUserData.ItemType itemType, int itemId, int count, Action<bool>? callback, ResourceSlot slot, string typeParam)
    {
        var e = Create();
        e.itemType = itemType;
        e.itemId = itemId;
        e.count = count;
        e.callback = callback;
        e.slot = slot;
        e.typeParam = typeParam;
        return e;
    }
}

/// <summary>The player has got an item.</summary>
public sealed class ObtainItem : ZGameEventBase<ObtainItem>
{
    public int itemId;
    public ZUserData.ItemType itemType;

    public static ObtainItem Create(int itemId, ZUserData.ItemType itemType)
    {
        var e = Create();
        e.itemId = itemId;
        e.itemType = itemType;
        return e;
    }
}

/// <summary>Holds the labels of an item type at the value they show.</summary>
public sealed class UserResSyncPause : ZGameEventBase<UserResSyncPause>
{
    public ZUserData.ItemType type;

    public static UserResSyncPause Create(ZUserData.ItemType type)
    {
        var e = Create();
        e.type = type;
        return e;
    }
}

/// <summary>A flying reward has landed: brings the labels of its type to the player's value in the given way.</summary>
public sealed class UserResSyncAnim : ZGameEventBase<UserResSyncAnim>
{
    public ZUserData.ItemType type;
    public ILabelUpdateAnim animInfo = null!;
    public bool notify;

    public static UserResSyncAnim Create(ZUserData.ItemType type, ILabelUpdateAnim animInfo, bool notify)
    {
        var e = Create();
        e.type = type;
        e.animInfo = animInfo;
        e.notify = notify;
        return e;
    }

    public static UserResSyncAnim Create<T>(
        ZUserData.ItemType type, bool notify) where T : ILabelUpdateAnim, new() => Create(type, new T(), notify);
}

/// <summary>Asks for the property of an item type once more.</summary>
public sealed class UserResNotify : ZGameEventBase<UserResNotify>
{
    public ZUserData.ItemType type;

    public static UserResNotify Create(ZUserData.ItemType type)
    {
        var e = Create();
        e.type = type;
        return e;
    }
}

/// <summary>The player's items have changed; sent once a frame, however many changes there were.</summary>
public sealed class ItemChanged : ZGameEventBase<ItemChanged>;
