/*
 * Gives ZPlatformUtils the abilities of a phone by handing each request to the INativeUtils that
 * ZSDKManager holds, together with the manager's listener. Requests return nothing: their answer
 * comes through that listener as a message, perhaps before the call returns, perhaps later on
 * another thread.
 */
namespace Orvane;

/// <summary>What only phones can do. Everybody who asks is answered: on a desktop at once, that it isn't available.</summary>
public static class SparePhone
{
    /// <summary>
    /// Looked up at each call, so nothing here holds on to an older library.
    /// </summary>
    private static INativeUtils Phone => ZSDKManager.Instance.NativeUtils;
    private static UtilsListener Listener => ZSDKManager.Instance.Listener;

    extension(ZPlatformUtils platform)
    {
        public bool HasNavBar() => Phone.HasNavBar;
        public bool IsIPhoneX() => false;
        public bool IsFbMessengerInstalled() => Phone.IsFbMessengerInstalled;
        public string GetAudioSessionCategory() => "";

        // May put a question to the player. The answer has a message name of its own, apart from
        // that of the mere look below, because the ask flag travels back with it.
        public void RequestNotificationAuthorization() => Phone.GetNotificationAuthorization(ask: true, Listener);
        public void GetNotificationAuthorization() => Phone.GetNotificationAuthorization(ask: false, Listener);
        public void NativeShare(string title, string content, string url, string image) => Phone.NativeShare(title, content, url, image, Listener);

        public void ShareToFbMessenger(string title, string subtitle, string imageUrl, string url) =>
            Phone.ShareToFbMessenger(title, subtitle, imageUrl, url, Listener);

        public void ShowSystemGdpr(string title, string message, string linkTitle, string linkUrl, string agreeTitle, string cancelTitle) =>
            Phone.ShowSystemGdpr(title, message, linkTitle, linkUrl, agreeTitle, cancelTitle, Listener);

        public void RequestGalleryPermission() => Phone.RequestGalleryPermission(Listener);

        /// <param name="isImage">False for a video.</param>
        public void SaveToGallery(string path, bool isImage) => Phone.SaveToGallery(path, isImage, Listener);

        // These four do nothing and send no message, so no caller may wait for one.
        public void AssignUUIDForMigration(string uuid) { }
        public void OpenNotificationSettings() { }
        public void SetAudioSessionCategoryAmbient() { }
        public void SetFBTrackingEnabled() { }
    }
}
