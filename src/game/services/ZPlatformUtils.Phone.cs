namespace Orvane;

// What only phones know. A desktop answers at once; a phone puts its own answers in their place.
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

    /// <summary>The state of the permission, as it was last heard; the debug panel sets another.</summary>
    public IOSIDFAState debugState = IOSIDFAState.UnderIOS14;

    public Action<Action<IOSIDFAState>?> RequestIosIDFA { get; set; }
    public IOSIDFAState GetIosIDFAState() => debugState;

    /// <summary>Leads to the game's page in the system's settings. False: there is none, and the player stays.</summary>
    public Func<bool> OpenAppSetting { get; set; } = static () => false;

    public Func<string, bool> IsInstallPackage { get; set; } = static _ => false;
}
