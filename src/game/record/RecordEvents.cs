using ZSocial;

namespace GameEvents;

/// <summary>The game closes and saves for the last time: whoever owes the record something enters it now.</summary>
public sealed class GameCloses : ZGameEventBase<GameCloses>;

/// <summary>It is decided which record to go on with; in a conflict by the player.</summary>
public sealed class UserLoadRemote : ZGameEventBase<UserLoadRemote>
{
    public ZUserVersionMap.RecordMergeResult userChoice;
    public bool isConflict;

    public static UserLoadRemote Create(ZUserVersionMap.RecordMergeResult userChoice, bool isConflict)
    {
        var e = Create();
        e.userChoice = userChoice;
        e.isConflict = isConflict;
        return e;
    }
}

/// <summary>The local and the server's record exclude each other: the player must choose.</summary>
public sealed class UserProfilesMergeConflict : ZGameEventBase<UserProfilesMergeConflict>
{
    public ZUserData localData = null!;
    public ZUserData serverData = null!;
    public Action<ZUserVersionMap.RecordMergeResult> callback = null!;

    public static UserProfilesMergeConflict Create(
        ZUserData localData, ZUserData serverData, Action<ZUserVersionMap.RecordMergeResult> callback)
    {
        var e = Create();
        e.localData = localData;
        e.serverData = serverData;
        e.callback = callback;
        return e;
    }
}

/// <summary>A record was chosen after a sign-in.</summary>
public sealed class UserProfileChosen : ZGameEventBase<UserProfileChosen>
{
    public SocialPlatformType platformType;
    public ZUserVersionMap.RecordMergeResult mergeResult;

    public static UserProfileChosen Create(SocialPlatformType platformType, ZUserVersionMap.RecordMergeResult mergeResult)
    {
        var e = Create();
        e.platformType = platformType;
        e.mergeResult = mergeResult;
        return e;
    }
}

/// <summary>Moves the player's current level by one, up or down.</summary>
public sealed class ChangeUserLevel : ZGameEventBase<ChangeUserLevel>
{
    public int delta;

    public static ChangeUserLevel Create(int delta)
    {
        var e = Create();
        e.delta = delta;
        return e;
    }
}

/// <summary>The player's count of a booster has changed by so many.</summary>
public sealed class BoosterChange : ZGameEventBase<BoosterChange>
{
    public string boosterId = null!;
    public int changeCount;

    public static BoosterChange Create(string boosterId, int changeCount)
    {
        var e = Create();
        e.boosterId = boosterId;
        e.changeCount = changeCount;
        return e;
    }
}

/// <summary>Asks to read the player's record from the save again.</summary>
public sealed class LoadLocalUserData : ZGameEventBase<LoadLocalUserData>;

/// <summary>The player's record has been read and its properties sent: time to refresh what was derived from it.</summary>
public sealed class UserDataLoaded : ZGameEventBase<UserDataLoaded>;

/// <summary>Asks to write the save now.</summary>
public sealed class SaveLocalUserData : ZGameEventBase<SaveLocalUserData>;
