namespace SDKManagerEvents;

/// <summary>What a platform was asked.</summary>
public enum CBType
{
    KavoSDK_RequestIosNotificationAuthorization = 0,
    KavoSDK_GetNotificationSettings = 1,
    KavoSDK_NativeShareDone = 2,
    KavoSDK_MakeVideoDone = 3,
    KavoSDK_ReadImageDone = 4,
    KavoSDK_GMSIsAvailability = 5,
}

/// <summary>A platform has answered.</summary>
public sealed class SDKManagerCB : ZGameEventBase<SDKManagerCB>
{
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

/// <summary>The messenger has what the player shares.</summary>
public sealed class SucceedInSharingFbm : ZGameEventBase<SucceedInSharingFbm>;

/// <summary>The player has thought better of it.</summary>
public sealed class CancelShareFbm : ZGameEventBase<CancelShareFbm>;

/// <summary>A picture is in the player's gallery, or could not be put there.</summary>
public sealed class SaveImageToGalleryDone : ZGameEventBase<SaveImageToGalleryDone>
{
    public bool successful;

    public static SaveImageToGalleryDone Create(bool successful)
    {
        var e = Create();
        e.successful = successful;
        return e;
    }
}

/// <summary>The same for a video.</summary>
public sealed class SaveVideoToGalleryDone : ZGameEventBase<SaveVideoToGalleryDone>
{
    public bool successful;

    public static SaveVideoToGalleryDone Create(bool successful)
    {
        var e = Create();
        e.successful = successful;
        return e;
    }
}

/// <summary>The game may put pictures into the player's gallery.</summary>
public sealed class SucceedInGrantingPermissionToGallery : ZGameEventBase<SucceedInGrantingPermissionToGallery>;

/// <summary>It may not.</summary>
public sealed class FailedToGrantPermissionToGallery : ZGameEventBase<FailedToGrantPermissionToGallery>;
