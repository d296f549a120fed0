namespace Orvane;

/// <summary>A phone for tests. Like a real one it answers later, on a thread of its own, and one question after the other.</summary>
public sealed class SimulatedPhone : INativeUtils
{
    /// <summary>What the player says to all that he is asked.</summary>
    public bool Agrees { get; set; } = true;

    /// <summary>Ends with the last answer that is still to come.</summary>
    public Task Answers { get; private set; } = Task.CompletedTask;

    public bool HasNavBar => true;
    public bool IsFbMessengerInstalled => true;
    public bool IsPackageInstalled(string packageName) => true;

    public void NativeShare(string title, string content, string url, string image, UtilsListener listener) =>
        Answer(() => listener.onShareResult(Agrees ? "success" : "cancel"));

    public void ShareToFbMessenger(string title, string subtitle, string imageUrl, string url, UtilsListener listener) =>
        Answer(Agrees ? listener.onSucceedInSharingFbm : listener.onCancelShareFbm);

    public void ShowSystemGdpr(string title, string message, string linkTitle, string linkUrl, string agreeTitle, string cancelTitle, UtilsListener listener)
    {
        Answer(listener.onOpenGdprUrl);
        Answer(Agrees ? listener.onGdprAgree : listener.onGdprCancel);
    }

    public void RequestGalleryPermission(UtilsListener listener) =>
        Answer(Agrees ? listener.onSucceedInGrantingPermissionToGallery : listener.onFailedToGrantPermissionToGallery);

    public void SaveToGallery(string path, bool isImage, UtilsListener listener) => Answer(() =>
    {
        if (Agrees && File.Exists(path))
            listener.onSucceedInSavingToGallery(isImage);
        else
            listener.onFailedToSaveToGallery(isImage);
    });

    public void GetNotificationAuthorization(bool ask, UtilsListener listener) =>
        Answer(() => listener.onNotificationAuthorization(ask, Agrees ? ZSDKManager.Authorized : "denied"));

    public void RequestIosIDFA(UtilsListener listener) =>
        Answer(() => listener.onIDFAState((int)(Agrees ? ZPlatformUtils.IOSIDFAState.Authorized : ZPlatformUtils.IOSIDFAState.Denied)));

    public bool OpenAppSetting() => true;

    // On a thread of its own: from the pool's, whoever waits for an answer may come to give it himself.
    private void Answer(Action answer) =>
        Answers = Answers.ContinueWith(_ => answer(), CancellationToken.None, TaskContinuationOptions.LongRunning, TaskScheduler.Default);
}
