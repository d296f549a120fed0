using ZSocial;

namespace GameEvents;

/// <summary>The player wants to sign in.</summary>
public sealed class SocialManualLogin : ZGameEventBase<SocialManualLogin>
{
    public SocialPlatformType platform;

    public static SocialManualLogin Create(SocialPlatformType platform)
    {
        var e = Create();
        e.platform = platform;
        return e;
    }
}

/// <summary>Asks for the reward of a bound account.</summary>
public sealed class SocialBindFbReward : ZGameEventBase<SocialBindFbReward>;

/// <summary>The player has agreed or refused to use the account that was found.</summary>
public sealed class SocialConfirmLogIn : ZGameEventBase<SocialConfirmLogIn>
{
    public bool confirmUse;
    public bool success;
    public SocialPlatformType platformType;

    public static SocialConfirmLogIn Create(bool confirmUse, bool success, SocialPlatformType platformType)
    {
        var e = Create();
        e.confirmUse = confirmUse;
        e.success = success;
        e.platformType = platformType;
        return e;
    }
}

/// <summary>A sign-in has succeeded.</summary>
public sealed class SocialLoggedIn : ZGameEventBase<SocialLoggedIn>
{
    public SocialPlatformType platform;

    public static SocialLoggedIn Create(SocialPlatformType platform)
    {
        var e = Create();
        e.platform = platform;
        return e;
    }
}

/// <summary>Signs out of a platform.</summary>
public sealed class SocialLogout : ZGameEventBase<SocialLogout>
{
    public SocialPlatformType platform;

    public static SocialLogout Create(SocialPlatformType platform)
    {
        var e = Create();
        e.platform = platform;
        return e;
    }
}

/// <summary>Asks where the player is signed in.</summary>
public sealed class SocialRetrieveLogin : ZGameEventBase<SocialRetrieveLogin>
{
    public Action<SocialPlatformType> callback = null!;

    public static SocialRetrieveLogin Create(Action<SocialPlatformType> callback)
    {
        var e = Create();
        e.callback = callback;
        return e;
    }
}

/// <summary>Sends a message to friends.</summary>
public sealed class SocialSendMessage : ZGameEventBase<SocialSendMessage>
{
    public string title = null!;
    public string msg = null!;
    public List<string> uids = null!;
    public Action<List<string>> callback = null!;

    public static SocialSendMessage Create(string title, string msg, List<string> uids, Action<List<string>> callback)
    {
        var e = Create();
        e.title = title;
        e.msg = msg;
        e.uids = uids;
        e.callback = callback;
        return e;
    }
}
