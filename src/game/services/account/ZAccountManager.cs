namespace Orvane;

/// <summary>What an account's login would bring: a second copy of the save, to choose from.</summary>
public sealed class ZAccountManager : Singleton<ZAccountManager>
{
    /// <summary>The server's copy of the save, once there is one.</summary>
    public ZUserData? userDataServer { get; set; }
}
