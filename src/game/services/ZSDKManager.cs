namespace Orvane;

/// <summary>Answers for the services of a platform.</summary>
public sealed class ZSDKManager : Singleton<ZSDKManager>
{
    /// <summary>The system shows notifications of the game.</summary>
    public bool SysNotificationSwitch => Notices.Available;
}
