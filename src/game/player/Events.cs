using ZSocial;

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

/// <summary>Lets items fly to their labels; the callback gets the id of each that has landed.</summary>
public sealed class PlayAddItemsAnimation : ZGameEventBase<PlayAddItemsAnimation>
{
    public ItemData[] items = null!;
    public Vector3[]? startPositions;
    public Action<int>? onFinish;

    public static PlayAddItemsAnimation Create(ItemData[] items, Vector3[]? startPositions, Action<int>? onFinish)
    {
        var e = Create();
        e.items = items;
        e.startPositions = startPositions;
        e.onFinish = onFinish;
        return e;
    }

    /// <summary>The items by id, each with its count.</summary>
    public static PlayAddItemsAnimation Create(Dictionary<int, int> items, Vector3[]? startPositions, Action<int>? onFinish) =>
        Create([.. items.Select(item => new ItemData { itemId = item.Key, count = item.Value })], startPositions, onFinish);

    public static PlayAddItemsAnimation Create(int itemId, int count, Vector3 startPosition, Action<int>? onFinish) =>
        Create([new ItemData { itemId = itemId, count = count }], [startPosition], onFinish);
}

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

/// <summary>A target can be improved from now on.</summary>
public sealed class UnlockTarget : ZGameEventBase<UnlockTarget>
{
    public ZLvTarget target;

    public static UnlockTarget Create(ZLvTarget target)
    {
        var e = Create();
        e.target = target;
        return e;
    }
}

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

/// <summary>It is decided which record to go on with; in a conflict by the player.</summary>
public sealed class UserLoadRemote : ZGameEventBase<UserLoadRemote>
{
    public ZUserVersionMap.RecordMergeResult userChoice;
    public bool isConflict;

    public static UserLoadRemote Create(ZUserVersionMap.RecordMergeResult userChoice, bool isConflict)
    {
        var e = Create();
        e.userChoice = userChoice;
        e.isConflict = isConflict;
        return e;
    }
}

/// <summary>The local and the server's record exclude each other: the player must choose.</summary>
public sealed class UserProfilesMergeConflict : ZGameEventBase<UserProfilesMergeConflict>
{
    public ZUserData localData = null!;
    public ZUserData serverData = null!;
    public Action<ZUserVersionMap.RecordMergeResult> callback = null!;

    public static UserProfilesMergeConflict Create(
        ZUserData localData, ZUserData serverData, Action<ZUserVersionMap.RecordMergeResult> callback)
    {
        var e = Create();
        e.localData = localData;
        e.serverData = serverData;
        e.callback = callback;
        return e;
    }
}

/// <summary>A record was chosen after a sign-in.</summary>
public sealed class UserProfileChosen : ZGameEventBase<UserProfileChosen>
{
    public SocialPlatformType platformType;
    public ZUserVersionMap.RecordMergeResult mergeResult;

    public static UserProfileChosen Create(SocialPlatformType platformType, ZUserVersionMap.RecordMergeResult mergeResult)
    {
        var e = Create();
        e.platformType = platformType;
        e.mergeResult = mergeResult;
        return e;
    }
}

/// <summary>An item was granted.</summary>
public sealed class BI_AddItem : ZGameEventBase<BI_AddItem>
{
    public int itemId;
    public int itemCount;
    public ResourceSlot slot;

    public static BI_AddItem Create(int itemId, int itemCount, ResourceSlot slot)
    {
        var e = Create();
        e.itemId = itemId;
        e.itemCount = itemCount;
        e.slot = slot;
        return e;
    }
}

/// <summary>An item was spent.</summary>
public sealed class BI_CostItem : ZGameEventBase<BI_CostItem>
{
    public int itemId;
    public int itemCount;
    public ResourceSlot slot;

    public static BI_CostItem Create(int itemId, int itemCount, ResourceSlot slot)
    {
        var e = Create();
        e.itemId = itemId;
        e.itemCount = itemCount;
        e.slot = slot;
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
