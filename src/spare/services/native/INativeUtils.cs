namespace Orvane;

/// <summary>
/// What a phone's own library does for the game. It answers questions through the listener, at once or later and on any
/// thread. A desktop has none: <see cref="DesktopUtils"/> says so.
/// </summary>
public interface INativeUtils
{
    bool HasNavBar { get; }
    bool IsFbMessengerInstalled { get; }
    bool IsPackageInstalled(string packageName);

    void NativeShare(string title, string content, string url, string image, UtilsListener listener);
    void ShareToFbMessenger(string title, string subtitle, string imageUrl, string url, UtilsListener listener);

    /// <summary>Asks for the player's consent; the link leads to what he consents to.</summary>
    void ShowSystemGdpr(string title, string message, string linkTitle, string linkUrl, string agreeTitle, string cancelTitle, UtilsListener listener);

    /// <summary>Asks whether the game may put pictures into the player's gallery.</summary>
    void RequestGalleryPermission(UtilsListener listener);

    /// <param name="isImage">False for a video.</param>
    void SaveToGallery(string path, bool isImage, UtilsListener listener);

    /// <param name="ask">Asks the player, if he has not been asked before; else only tells how things stand.</param>
    void GetNotificationAuthorization(bool ask, UtilsListener listener);

    /// <summary>Asks whether the game may track the player.</summary>
    void RequestIosIDFA(UtilsListener listener);

    /// <summary>Leaves the game for its page in the system's settings. False where there is none.</summary>
    bool OpenAppSetting();
}
