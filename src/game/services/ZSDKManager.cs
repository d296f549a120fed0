using SDKManagerEvents;

namespace Orvane;

/// <summary>
/// Answers for the services of a platform. The desktop has none to share with, no messenger and no question for consent;
/// only notifications are there.
/// </summary>
public sealed class ZSDKManager : Singleton<ZSDKManager>
{
    public const string NotAvailable = "not available";

    /// <summary>The system shows notifications of the game.</summary>
    public bool SysNotificationSwitch => Notices.Available;

    /// <summary>Hears that the player has not consented.</summary>
    public Action? onGdprCancel { get; set; }

    public void TellNotificationSwitch(CBType question) =>
        GetEventComp().Send(SDKManagerCB.Create(question, SysNotificationSwitch ? "authorized" : NotAvailable));

    public void RefuseShare() => GetEventComp().Send(SDKManagerCB.Create(CBType.KavoSDK_NativeShareDone, NotAvailable));
    public void RefuseMessenger() => GetEventComp().Send(FailedToShareFbm.Create(NotAvailable));
    public void RefuseConsent() => onGdprCancel?.Invoke();
}
