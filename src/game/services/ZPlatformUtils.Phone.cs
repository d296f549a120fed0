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
}
