/*
 * Gives the phone calls of ZPlatformUtils a desktop form. Plain queries return fixed values, and
 * settings calls do nothing. Requests that need an answer go to the helpers on ZSDKManager, which
 * send an event through its event component or invoke its cancel callback.
 */
using SDKManagerEvents;

namespace Orvane;

/// <summary>
/// What only phones can do: whoever asks is answered at once. The desktop has nobody to share with, no messenger and no
/// question for consent.
/// </summary>
public static class SparePhone
{
    extension(ZPlatformUtils phone)
    {
        public bool HasNavBar() => false;
        public bool IsIPhoneX() => false;
        public bool IsFbMessengerInstalled() => false;
        public string GetAudioSessionCategory() => "";

        // Asking for permission and reading it take the same path without a prompt; only the
        // CBType in the event tells the two answers apart.
        public void RequestNotificationAuthorization() => ZSDKManager.Instance.TellNotificationSwitch(CBType.KavoSDK_RequestIosNotificationAuthorization);
        public void GetNotificationAuthorization() => ZSDKManager.Instance.TellNotificationSwitch(CBType.KavoSDK_GetNotificationSettings);
        public void NativeShare(string title, string content, string url, string image) => ZSDKManager.Instance.RefuseShare();
        public void ShareToFbMessenger(string title, string subtitle, string imageUrl, string url) => ZSDKManager.Instance.RefuseMessenger();
        public void ShowSystemGdpr(string title, string message, string linkTitle, string linkUrl, string agreeTitle, string cancelTitle) =>
            ZSDKManager.Instance.RefuseConsent();

        // These send no event and call nothing back, so a caller must not wait for an answer.
        public void AssignUUIDForMigration(string uuid) { }
        public void OpenNotificationSettings() { }
        public void OpenAppSetting() { }
        public void SetAudioSessionCategoryAmbient() { }
        public void SetFBTrackingEnabled() { }
    }

    extension(ZSDKManager manager)
    {
        public static string NotAvailable => "not available";

        // The question's own type goes back with the answer, so a listener can match them. The
        // text is "authorized" while SysNotificationSwitch is on, and NotAvailable otherwise.
        public void TellNotificationSwitch(CBType question) =>
            manager.GetEventComp().Send(SDKManagerCB.Create(question, manager.SysNotificationSwitch ? "authorized" : ZSDKManager.NotAvailable));

        // The event type says the share is done even though nothing was shared; only the text
        // tells a listener so.
        public void RefuseShare() => manager.GetEventComp().Send(SDKManagerCB.Create(CBType.KavoSDK_NativeShareDone, ZSDKManager.NotAvailable));
        public void RefuseMessenger() => manager.GetEventComp().Send(FailedToShareFbm.Create(ZSDKManager.NotAvailable));
        // Takes the same way as a player's cancel; with no handler set, nothing happens.
        public void RefuseConsent() => manager.onGdprCancel?.Invoke();
    }
}
