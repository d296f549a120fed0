namespace GameEvents;

/// <summary>A level of the main road has begun or ended.</summary>
public sealed class BI_PlayLevel : ZGameEventBase<BI_PlayLevel>
{
    public ProgressState state;
    public bool useBooster;
    public int playLevel;
    public int shuffCount;

    public static BI_PlayLevel Create(ProgressState state, bool useBooster, int playLevel, int shuffCount)
    {
        var e = Create();
        e.state = state;
        e.useBooster = useBooster;
        e.playLevel = playLevel;
        e.shuffCount = shuffCount;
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

/// <summary>How the first setting of the clock went, and by which source.</summary>
public sealed class BI_ServerTime : ZGameEventBase<BI_ServerTime>
{
    public bool success;
    public string slot = null!;

    public static BI_ServerTime Create(bool success, string slot)
    {
        var e = Create();
        e.success = success;
        e.slot = slot;
        return e;
    }
}

/// <summary>The game was opened from a notification.</summary>
public sealed class BI_Notification_Open : ZGameEventBase<BI_Notification_Open>;

/// <summary>An interstitial was shown.</summary>
public sealed class BI_ShowInterstitialAd : ZGameEventBase<BI_ShowInterstitialAd>
{
    public string slot = null!;

    public static BI_ShowInterstitialAd Create(string slot)
    {
        var e = Create();
        e.slot = slot;
        return e;
    }
}

/// <summary>A rewarded video came to the state "start" or "complete".</summary>
public sealed class BI_ShowRewardAd : ZGameEventBase<BI_ShowRewardAd>
{
    public string slot = null!;
    public string state = null!;

    public static BI_ShowRewardAd Create(string slot, string state)
    {
        var e = Create();
        e.slot = slot;
        e.state = state;
        return e;
    }
}

/// <summary>An ad ("native" or "reward") could not be shown.</summary>
public sealed class BI_ShowAdFailed : ZGameEventBase<BI_ShowAdFailed>
{
    public string adType = null!;
    public string reason = null!;

    public static BI_ShowAdFailed Create(string adType, string reason)
    {
        var e = Create();
        e.adType = adType;
        e.reason = reason;
        return e;
    }
}

/// <summary>The reward number count was taken from the chest of a level.</summary>
public sealed class BI_Level_Chest : ZGameEventBase<BI_Level_Chest>
{
    public int level;
    public int count;

    public static BI_Level_Chest Create(int level, int count)
    {
        var e = Create();
        e.level = level;
        e.count = count;
        return e;
    }
}

/// <summary>A login has ended.</summary>
public sealed class BI_Login : ZGameEventBase<BI_Login>
{
    public string method = null!;
    public bool success;
    public string error = null!;

    public static BI_Login Create(string method, bool success, string error)
    {
        var e = Create();
        e.method = method;
        e.success = success;
        e.error = error;
        return e;
    }
}

/// <summary>The player has reached a level.</summary>
public sealed class BI_LevelUp : ZGameEventBase<BI_LevelUp>
{
    public int level;

    public static BI_LevelUp Create(int level)
    {
        var e = Create();
        e.level = level;
        return e;
    }
}

/// <summary>Something was bought.</summary>
public sealed class BI_Iap : ZGameEventBase<BI_Iap>
{
    public string currencyCode = null!;
    public int cents;
    public string packageName = null!;
    public string dropIds = null!;
    public string slot = null!;
    public string receipt = null!;
    public string signature = null!;

    public static BI_Iap Create(
        string currencyCode, int cents, string packageName, string dropIds, string slot, string receipt, string signature)
    {
        var e = Create();
        e.currencyCode = currencyCode;
        e.cents = cents;
        e.packageName = packageName;
        e.dropIds = dropIds;
        e.slot = slot;
        e.receipt = receipt;
        e.signature = signature;
        return e;
    }
}

/// <summary>The purchase service is ready.</summary>
public sealed class BI_IapInitSuccess : ZGameEventBase<BI_IapInitSuccess>;

/// <summary>The purchase service could not start.</summary>
public sealed class BI_IapInitFailed : ZGameEventBase<BI_IapInitFailed>;

/// <summary>A purchase has failed.</summary>
public sealed class BI_IapError : ZGameEventBase<BI_IapError>
{
    public int errorCode;

    public static BI_IapError Create(int errorCode)
    {
        var e = Create();
        e.errorCode = errorCode;
        return e;
    }
}

/// <summary>The player holds the platform's privilege.</summary>
public sealed class BI_Privilege : ZGameEventBase<BI_Privilege>;

/// <summary>An error worth knowing about.</summary>
public sealed class BI_LogError : ZGameEventBase<BI_LogError>
{
    public string slot = null!;
    public string error = null!;

    public static BI_LogError Create(string slot, string error)
    {
        var e = Create();
        e.slot = slot;
        e.error = error;
        return e;
    }
}
