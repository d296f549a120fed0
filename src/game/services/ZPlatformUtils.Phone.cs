using SDKManagerEvents;

namespace Orvane;

// What only phones can do: whoever asks is answered at once.
public sealed partial class ZPlatformUtils
{
    /// <summary>Whether the player lets the game track them.</summary>
    public enum IOSIDFAState
    {
        /// <summary>The system knows no such permission.</summary>
        UnderIOS14 = 0,
        NotDetermined = 1,
        Restricted = 2,
        Denied = 3,
        Authorized = 4,
    }

    /// <summary>The state of the permission; the debug panel sets another.</summary>
    public IOSIDFAState debugState = IOSIDFAState.UnderIOS14;

    public void RequestIosIDFA(Action<IOSIDFAState>? callback) => callback?.Invoke(debugState);
    public IOSIDFAState GetIosIDFAState() => debugState;

    public bool IsInstallPackage(string packageName) => false;
    public bool HasNavBar() => false;
    public bool IsIPhoneX() => false;
    public bool IsFbMessengerInstalled() => false;
    public string GetAudioSessionCategory() => "";

    public void RequestNotificationAuthorization() => ZSDKManager.Instance.TellNotificationSwitch(CBType.KavoSDK_RequestIosNotificationAuthorization);
    public void GetNotificationAuthorization() => ZSDKManager.Instance.TellNotificationSwitch(CBType.KavoSDK_GetNotificationSettings);
    public void NativeShare(string title, string content, string url, string image) => ZSDKManager.Instance.RefuseShare();
    public void ShareToFbMessenger(string title, string subtitle, string imageUrl, string url) => ZSDKManager.Instance.RefuseMessenger();
    public void ShowSystemGdpr(string title, string message, string linkTitle, string linkUrl, string agreeTitle, string cancelTitle) =>
        ZSDKManager.Instance.RefuseConsent();

    public void AssignUUIDForMigration(string uuid) { }
    public void OpenNotificationSettings() { }
    public void OpenAppSetting() { }
    public void SetAudioSessionCategoryAmbient() { }
    public void SetFBTrackingEnabled() { }
}
