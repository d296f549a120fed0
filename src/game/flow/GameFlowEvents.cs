namespace GameEvents;

/// <summary>A new game day has begun.</summary>
public sealed class NormalDayRefresh : ZGameEventBase<NormalDayRefresh>;

/// <summary>The clock has become valid and it is still the day of the last visit.</summary>
public sealed class NormalDayNotRefresh : ZGameEventBase<NormalDayNotRefresh>;

/// <summary>Return to the home screen.</summary>
public sealed class GameToHome : ZGameEventBase<GameToHome>
{
    public enum Reason
    {
        none = 0,
        game_start = 1,
        m3_fail = 2,
        m3_success = 3,
        treasure_fail = 4,
        treasure_success = 5,
        enter_treasure = 6,
    }

    public Reason reason;

    public static GameToHome Create(Reason reason)
    {
        var e = Create();
        e.reason = reason;
        return e;
    }
}

/// <summary>The home screen is up.</summary>
public sealed class GameToHomeDone : ZGameEventBase<GameToHomeDone>;

/// <summary>Asks for the pop-ups of a game start once more.</summary>
public sealed class GameRestart : ZGameEventBase<GameRestart>;

/// <summary>Asks the player whether to quit.</summary>
public sealed class GameAskForQuit : ZGameEventBase<GameAskForQuit>;

/// <summary>Quits the program.</summary>
public sealed class GameQuit : ZGameEventBase<GameQuit>;

/// <summary>Leaves the treasure map for the home world.</summary>
public sealed class ReturnOrvane : ZGameEventBase<ReturnOrvane>;

/// <summary>The loading bar is full: asks to enter the game.</summary>
public sealed class StartLogin : ZGameEventBase<StartLogin>;

/// <summary>Login is over, play begins.</summary>
public sealed class GameStart : ZGameEventBase<GameStart>;

/// <summary>The account was used on another device.</summary>
public sealed class ShowUserConflict : ZGameEventBase<ShowUserConflict>;
