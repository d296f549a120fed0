/*
 * Turns each answer of the phone's library into a message to ZSDKManager, made of a name and at
 * most one text. It keeps no state. The names are all that tells the answers apart, so a changed
 * string must change at the receiver too.
 */
namespace Orvane;

/// <summary>Hears the answers of the phone's library, on any thread, and passes each on as the message of its name.</summary>
public sealed class UtilsListener
{
    /// <summary>
    /// Success, cancel and refusal share this one message; only the text tells them apart.
    /// </summary>
    public void onShareResult(string shareRetParam) => ZSDKManager.SendMessage("KavoSDK_NativeShareDone", shareRetParam);

    /// <summary>
    /// The flag goes into the name, not into an argument: true names the image, false the video.
    /// </summary>
    public void onSucceedInSavingToGallery(bool isImage) =>
        ZSDKManager.SendMessage(isImage ? "KavoSDK_SucceedInSavingImageToGallery" : "KavoSDK_SucceedInSavingVideoToGallery");

    public void onFailedToSaveToGallery(bool isImage) =>
        ZSDKManager.SendMessage(isImage ? "KavoSDK_FailedToSaveImageToGallery" : "KavoSDK_FailedToSaveVideoToGallery");

    public void onSucceedInGrantingPermissionToGallery() => ZSDKManager.SendMessage("KavoSDK_SucceedInGrantingPermissionToGallery");
    public void onFailedToGrantPermissionToGallery() => ZSDKManager.SendMessage("KavoSDK_FailedToGrantPermissionToGallery");

    public void onFailedToShareFbm(string errorMessage) => ZSDKManager.SendMessage("KavoSDK_FailedToShareFbm", errorMessage);
    public void onSucceedInSharingFbm() => ZSDKManager.SendMessage("KavoSDK_SucceedInSharingFbm");
    public void onCancelShareFbm() => ZSDKManager.SendMessage("KavoSDK_CancelShareFbm");

    public void onGdprAgree() => ZSDKManager.SendMessage("KavoSDK_GdprAgree");
    public void onGdprCancel() => ZSDKManager.SendMessage("KavoSDK_GdprCancel");
    /// <summary>
    /// Not the end of the dialog: an agree or a cancel can still follow.
    /// </summary>
    public void onOpenGdprUrl() => ZSDKManager.SendMessage("KavoSDK_OpenGdprUrl");

    /// <param name="asked">The player was asked for it just now.</param>
    public void onNotificationAuthorization(bool asked, string state) =>
        ZSDKManager.SendMessage(asked ? "KavoSDK_RequestIosNotificationAuthorization" : "KavoSDK_GetNotificationSettings", state);

    /// <summary>
    /// The number travels as text, 3 as "3", under a name without the prefix that the others have.
    /// </summary>
    public void onIDFAState(int state) => ZSDKManager.SendMessage("RequestIDFADone", state.ToString());
}
