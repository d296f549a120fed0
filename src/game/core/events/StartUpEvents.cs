namespace GameEvents;

/// <summary>The player's record has been made and read from the save.</summary>
public sealed class StartLoading : ZGameEventBase<StartLoading>;

/// <summary>The start-up queue is empty.</summary>
public sealed class LoadingFinish : ZGameEventBase<LoadingFinish>;

/// <summary>The purchase service may start; follows <see cref="LoadingFinish"/>.</summary>
public sealed class IapInit : ZGameEventBase<IapInit>;

/// <summary>The loading bar is full: asks to enter the game.</summary>
public sealed class StartLogin : ZGameEventBase<StartLogin>;

/// <summary>Asks to read the player's record from the save again.</summary>
public sealed class LoadLocalUserData : ZGameEventBase<LoadLocalUserData>;

/// <summary>Login is over, play begins.</summary>
public sealed class GameStart : ZGameEventBase<GameStart>;

/// <summary>The player's record has been read and its properties sent: time to refresh what was derived from it.</summary>
public sealed class UserDataLoaded : ZGameEventBase<UserDataLoaded>;

/// <summary>Asks to write the save now.</summary>
public sealed class SaveLocalUserData : ZGameEventBase<SaveLocalUserData>;

/// <summary>The account server has let the player in.</summary>
public sealed class LoginFinished : ZGameEventBase<LoginFinished>;

/// <summary>The account was used on another device.</summary>
public sealed class ShowUserConflict : ZGameEventBase<ShowUserConflict>;

/// <summary>This version is too old to play on; the address has the new one.</summary>
public sealed class GameForceUpdate : ZGameEventBase<GameForceUpdate>
{
    public string url = null!;

    public static GameForceUpdate Create(string url)
    {
        var e = Create();
        e.url = url;
        return e;
    }
}

/// <summary>The game may run in the player's country.</summary>
public sealed class NotDisableInChina : ZGameEventBase<NotDisableInChina>;

/// <summary>The player is about to leave for another program or page.</summary>
public sealed class LeaveApplication : ZGameEventBase<LeaveApplication>
{
    public LeaveApplicationReason reason;

    public static LeaveApplication Create(LeaveApplicationReason reason)
    {
        var e = Create();
        e.reason = reason;
        return e;
    }
}

public enum LeaveApplicationReason
{
    Unknown = 0,
    RateApp = 1,
    ContactUs = 2,
    ClickAd = 3,
    NewGame = 4,
}
