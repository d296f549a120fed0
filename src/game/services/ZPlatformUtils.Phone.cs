namespace Orvane;

// What only phones can do: on a desktop the answers are fixed.
public sealed partial class ZPlatformUtils
{
    /// <summary>Whether the player lets the game track them.</summary>
    public enum IOSIDFAState
    {
        UnderIOS14 = 0,
        NotDetermined = 1,
        Restricted = 2,
        Denied = 3,
        Authorized = 4,
    }

    /// <summary>Who waits for an answer that the system gives later.</summary>
    public Action<IOSIDFAState>? requestIDFACallback;

    /// <summary>The answer to questions for the permission; the debug panel sets it.</summary>
    public IOSIDFAState debugState = IOSIDFAState.UnderIOS14;

    public void RequestIosIDFA(Action<IOSIDFAState>? callback)
    {
        callback?.Invoke(debugState);
        requestIDFACallback = null;
    }

    public IOSIDFAState GetIosIDFAState() => debugState == IOSIDFAState.UnderIOS14 ? IOSIDFAState.NotDetermined : debugState;

    public bool IsInstallPackage(string packageName) => false;
    public bool HasNavBar() => false;
    public bool IsIPhoneX() => false;
    public bool IsFbMessengerInstalled() => false;
    public string GetAudioSessionCategory() => "";

    public void AssignUUIDForMigration(string uuid) { }
    public void RequestNotificationAuthorization(string cbParam) { }
    public void GetNotificationAuthorization(string cbParam) { }
    public void OpenNotificationSettings() { }
    public void OpenAppSetting() { }
    public void NativeShare(string title, string content, string url, string image) { }
    public void ShareToFbMessenger(string title, string subtitle, string imageUrl, string url) { }
    public void ShowSystemGdpr(string title, string message, string linkTitle, string linkUrl, string agreeTitle, string cancelTitle) { }
    public void SetAudioSessionCategoryAmbient() { }
    public void SetFBTrackingEnabled() { }
}
