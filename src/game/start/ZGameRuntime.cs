namespace Orvane;

/// <summary>
/// The root of the running game: it prepares the program, runs the start-up queue and owns the logic components, the
/// player's record and the sound. The scene "Main" holds it; no code makes one. What it offers is none, or empty,
/// while there is no root: in the level editor and where the rules are played without a screen.
/// </summary>
public sealed partial class ZGameRuntime : ZGameRuntimeBase<ZGameRuntime>
{
    private sealed class State
    {
        public bool IsOffline = true;
        public ZUserData? UserData;
        public RectNode? Canvas;
        public ZTableGameConfig.Entry? TableGameConfig;
        public bool IosPrivilege;
        public ZGameChannel? GameChannel;
        public ZAudioManager? AudioManager;
        public InternetConnectionState? InterState;
        public int StartLevel;
    }

    private static readonly PerRun<State> _state = new(static () => new State());

    public static new ZGameRuntime Instance => Placed!;

    /// <summary>The player's record, from its start-up step on.</summary>
    public static ZUserData UserData
    {
        get => _state.Value.UserData!;
        set => _state.Value.UserData = value;
    }

    /// <summary>The node that holds the whole interface.</summary>
    public static RectNode Canvas
    {
        get
        {
            var state = _state.Value;
            if (state.Canvas is null || !state.Canvas.Object.Exists())
                state.Canvas = Scene.Find("Canvas")?.Node as RectNode;
            return state.Canvas!;
        }
    }

    /// <summary>The numbers of the game: row "group01" of its table.</summary>
    public static ZTableGameConfig.Entry TableGameConfig => _state.Value.TableGameConfig ??=
        ZTableManager.Instance.GetGameConfigByID("group01") ?? throw new ZTableException("Table game_config: the row \"group01\" is missing");

    /// <summary>The player holds the platform's no-ads privilege.</summary>
    public static bool iosPrivilege
    {
        get => _state.Value.IosPrivilege;
        set => _state.Value.IosPrivilege = value;
    }

    public static ZGameChannel? gameChannel => _state.Value.GameChannel;

    /// <summary>The sound, from its start-up step on.</summary>
    public static ZAudioManager audioManager => _state.Value.AudioManager!;

    /// <summary>The level that the program was asked to open with; 0 for the usual start.</summary>
    public static int StartLevel
    {
        get => _state.Value.StartLevel;
        set => _state.Value.StartLevel = value;
    }

    /// <summary>Logged in to the account server, which nothing does.</summary>
    public static bool HasLoggedIn
    {
        get => !IsOffline;
        set => _state.Value.IsOffline = !value;
    }

    public static bool IsOffline => _state.Value.IsOffline;

    public static InternetConnectionState? internetState => _state.Value.InterState;

    /// <summary>What the last look at the network has shown; writing it records a look.</summary>
    public static bool IsInternetConnection
    {
        get => internetState?.lastIsConnect == 1;
        set
        {
            if (internetState is not { } state)
                return;
            state.lastIsConnect = value ? 1 : 0;
            if (value)
                state.successCount++;
            else
                state.failedCount++;
        }
    }

    /// <summary>The player leaves for the store page to rate the game.</summary>
    public void RateApp() => GetEventComp().Send(LeaveApplication.Create(LeaveApplicationReason.RateApp));
}
