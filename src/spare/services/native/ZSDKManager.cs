/*
 * Carries questions from the game to the phone's library through NativeUtils and turns the
 * library's answers back into game events and callbacks. An answer comes in as a named message
 * through SendMessage, is moved to the main thread and is sorted by Receive. Most names become an
 * event; the consent names call the delegates given to SetGdprCallbacks, and the tracking answer
 * goes to those waiting in requestIDFACallback. Answers about notifications are also remembered,
 * so SysNotificationSwitch can be read without asking again.
 */
using System.Globalization;
using SDKManagerEvents;
using static Orvane.ZPlatformUtils;

namespace Orvane;

/// <summary>Asks the phone's library, takes its messages and tells the game of them by events and callbacks.</summary>
public sealed class ZSDKManager : Singleton<ZSDKManager>
{
    /// <summary>The answer by which notifications are allowed.</summary>
    public const string Authorized = "authorized";

    /// <summary>
    /// A combined delegate: several askers can wait here at once and share one answer. A null
    /// callback adds nothing.
    /// </summary>
    private Action<IOSIDFAState>? requestIDFACallback;
    /// <summary>
    /// SetGdprCallbacks replaces all three together, so passing null silences one. They stay set
    /// after a message, and a repeated message calls them again.
    /// </summary>
    private Action? m_onGdprAgree, m_onGdprCancel, m_onGdprOpenUrl;
    /// <summary>
    /// Null until the first answer about notifications; until then SysNotificationSwitch falls back
    /// on Notices.Available.
    /// </summary>
    private bool? _notificationsAllowed;

    public INativeUtils NativeUtils
    {
        get;
        set
        {
            // The initial DesktopUtils goes straight into the backing field and does not run this
            // setter, so the hooks below are connected by an assignment from outside.
            field = value;
            // This hook leads to the manager, which has to keep the callback before asking. The
            // next two are bound to the given object itself and must be set anew when it is
            // replaced.
            ZPlatformUtils.Instance.RequestIosIDFA = RequestIosIDFA;
            ZPlatformUtils.Instance.IsInstallPackage = value.IsPackageInstalled;
            ZPlatformUtils.Instance.OpenAppSetting = value.OpenAppSetting;
        }
    } = new DesktopUtils();

    /// <summary>What the library is given to answer to.</summary>
    public UtilsListener Listener { get; } = new();

    /// <summary>The player sees notifications of the game: as he was last heard, or as the system can.</summary>
    public bool SysNotificationSwitch => _notificationsAllowed ?? Notices.Available;

    /// <summary>Asks whether the game may track the player.</summary>
    public void RequestIosIDFA(Action<IOSIDFAState>? callback)
    {
        // The callback is stored before the library is asked, so that even a quick answer finds
        // it.
        requestIDFACallback += callback;
        NativeUtils.RequestIosIDFA(Listener);
    }

    /// <summary>Who hears whether the player consents, and that he wants to read what to.</summary>
    public void SetGdprCallbacks(Action? onGdprAgree, Action? onGdprCancel, Action? onGdprOpenUrl) =>
        (m_onGdprAgree, m_onGdprCancel, m_onGdprOpenUrl) = (onGdprAgree, onGdprCancel, onGdprOpenUrl);

    /// <summary>A message by its name, from any thread; it is taken on the main thread, in order.</summary>
    public static void SendMessage(string message, string param = "") => ZMainThreadRunner.CallInMainThread(() => Instance.Receive(message, param));

    /// <summary>
    /// Names are matched exactly, including case; an unknown one is logged as an error and
    /// otherwise ignored.
    /// </summary>
    private void Receive(string message, string param)
    {
        Log.Info($"{message}({param})");
        switch (message)
        {
            // The accepted text is the name of the enum member, so renaming the member also
            // changes the message that is understood.
            case nameof(CBType.KavoSDK_RequestIosNotificationAuthorization):
                TellNotificationSwitch(CBType.KavoSDK_RequestIosNotificationAuthorization, param);
                break;
            case nameof(CBType.KavoSDK_GetNotificationSettings):
                TellNotificationSwitch(CBType.KavoSDK_GetNotificationSettings, param);
                break;
            case nameof(CBType.KavoSDK_NativeShareDone):
                GetEventComp().Send(SDKManagerCB.Create(CBType.KavoSDK_NativeShareDone, param));
                break;
            // Success and failure are two messages but one event type, told apart by its flag; the
            // video pair below works alike.
            case "KavoSDK_SucceedInSavingImageToGallery":
                GetEventComp().Send(SaveImageToGalleryDone.Create(true));
                break;
            case "KavoSDK_FailedToSaveImageToGallery":
                GetEventComp().Send(SaveImageToGalleryDone.Create(false));
                break;
            case "KavoSDK_SucceedInSavingVideoToGallery":
                GetEventComp().Send(SaveVideoToGalleryDone.Create(true));
                break;
            case "KavoSDK_FailedToSaveVideoToGallery":
                GetEventComp().Send(SaveVideoToGalleryDone.Create(false));
                break;
            case "KavoSDK_SucceedInGrantingPermissionToGallery":
                GetEventComp().Send<SucceedInGrantingPermissionToGallery>();
                break;
            case "KavoSDK_FailedToGrantPermissionToGallery":
                GetEventComp().Send<FailedToGrantPermissionToGallery>();
                break;
            // The failure passes param on to its listeners; success and cancelling are sent
            // without it.
            case "KavoSDK_FailedToShareFbm":
                GetEventComp().Send(FailedToShareFbm.Create(param));
                break;
            case "KavoSDK_SucceedInSharingFbm":
                GetEventComp().Send<SucceedInSharingFbm>();
                break;
            case "KavoSDK_CancelShareFbm":
                GetEventComp().Send<CancelShareFbm>();
                break;
            case "KavoSDK_GdprAgree":
                m_onGdprAgree?.Invoke();
                break;
            case "KavoSDK_GdprCancel":
                m_onGdprCancel?.Invoke();
                break;
            case "KavoSDK_OpenGdprUrl":
                m_onGdprOpenUrl?.Invoke();
                break;
            case "RequestIDFADone":
                RequestIDFADone(param);
                break;
            default:
                Log.Error($"Nobody knows the message \"{message}\"");
                break;
        }
    }

    private void TellNotificationSwitch(CBType question, string answer)
    {
        // Set before the event goes out, so a listener that reads SysNotificationSwitch sees the
        // new state. Any text other than exactly "authorized" counts as not allowed, while the
        // event carries the answer unchanged.
        _notificationsAllowed = answer == Authorized;
        GetEventComp().Send(SDKManagerCB.Create(question, answer));
    }

    /// <summary>Each who has asked is answered once.</summary>
    private void RequestIDFADone(string stateStr)
    {
        // The waiting callbacks are taken out and the field cleared before they run. One that asks
        // again therefore waits for the next answer and is not wiped or called twice.
        var callback = requestIDFACallback;
        requestIDFACallback = null;
        // Text that is no number, such as "abc", and a number without an enum member both end as
        // UnderIOS14, so callers get a defined state.
        var isKnown = int.TryParse(stateStr, CultureInfo.InvariantCulture, out var number) && Enum.IsDefined((IOSIDFAState)number);
        var state = ZPlatformUtils.Instance.debugState = isKnown ? (IOSIDFAState)number : IOSIDFAState.UnderIOS14;
        callback?.Invoke(state);
    }
}
