/*
 * Stands in for the phone's library by calling the listener before each request returns, on the
 * caller's own thread, so a caller must be ready for the answer inside its call. Most answers are
 * refusals; notifications depend on Notices, and tracking on a debug setting.
 */
namespace Orvane;

/// <summary>A desktop in the place of a phone: whatever it hasn't is "not available", and that at once.</summary>
public sealed class DesktopUtils : INativeUtils
{
    private const string NotAvailable = "not available";

    public bool HasNavBar => false;
    public bool IsFbMessengerInstalled => false;
    public bool IsPackageInstalled(string packageName) => false;

    public void NativeShare(string title, string content, string url, string image, UtilsListener listener) => listener.onShareResult(NotAvailable);

    public void ShareToFbMessenger(string title, string subtitle, string imageUrl, string url, UtilsListener listener) =>
        listener.onFailedToShareFbm(NotAvailable);

    /// <summary>
    /// No dialog appears, so consent can't have been given: the answer is a cancel, and the link is
    /// never reported as opened.
    /// </summary>
    public void ShowSystemGdpr(string title, string message, string linkTitle, string linkUrl, string agreeTitle, string cancelTitle, UtilsListener listener) =>
        listener.onGdprCancel();

    public void RequestGalleryPermission(UtilsListener listener) => listener.onFailedToGrantPermissionToGallery();
    /// <summary>
    /// The flag goes back with the answer, as the listener picks the message for pictures or videos
    /// by it.
    /// </summary>
    public void SaveToGallery(string path, bool isImage, UtilsListener listener) => listener.onFailedToSaveToGallery(isImage);

    /// <summary>The system's notifications are there without a question.</summary>
    public void GetNotificationAuthorization(bool ask, UtilsListener listener) =>
        listener.onNotificationAuthorization(ask, Notices.Available ? ZSDKManager.Authorized : NotAvailable);

    public void RequestIosIDFA(UtilsListener listener) => listener.onIDFAState((int)ZPlatformUtils.Instance.debugState);
    public bool OpenAppSetting() => false;
}
