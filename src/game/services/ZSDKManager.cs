namespace Orvane;

/// <summary>The services of a platform. Of those the desktop has only notifications.</summary>
public sealed class ZSDKManager : Singleton<ZSDKManager>
{
    /// <summary>The system shows notifications of the game.</summary>
    public bool SysNotificationSwitch => Notices.Available;

    /// <summary>Hears that the player has not consented.</summary>
    public Action? onGdprCancel { get; set; }
}
