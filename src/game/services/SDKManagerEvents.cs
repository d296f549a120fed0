/*
 * Brings a platform's answers, and failures to share, back to listeners as events that their
 * Create methods fill.
 */
namespace SDKManagerEvents;

/// <summary>What a platform was asked.</summary>
public enum CBType
{
    /// <summary>
    /// Zero is also the enum's default, so a cbType that was never set reads as this one.
    /// </summary>
    KavoSDK_RequestIosNotificationAuthorization = 0,
    KavoSDK_GetNotificationSettings = 1,
    KavoSDK_NativeShareDone = 2,
}

/// <summary>A platform has answered.</summary>
public sealed class SDKManagerCB : ZGameEventBase<SDKManagerCB>
{
    /// <summary>
    /// Tells which question cbStr answers; read it before the text.
    /// </summary>
    public CBType cbType;
    public string cbStr = null!;

    public static SDKManagerCB Create(CBType cbType, string cbStr)
    {
        var e = Create();
        e.cbType = cbType;
        e.cbStr = cbStr;
        return e;
    }
}

/// <summary>Nothing was sent to the messenger.</summary>
public sealed class FailedToShareFbm : ZGameEventBase<FailedToShareFbm>
{
    public string errorMessage = null!;

    public static FailedToShareFbm Create(string errorMessage)
    {
        var e = Create();
        e.errorMessage = errorMessage;
        return e;
    }
}
