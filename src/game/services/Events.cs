/*
 * Carries requests and news about ads, sign-in, messages to friends, the server's record and ended
 * levels from a sender to its listeners. An event with data has a static Create with parameters,
 * which takes an instance from the base class's Create(), fills the fields and returns it; sending
 * it is left to the caller. Questions such as SocialRetrieveLogin bring a callback for the answer.
 * SocialBindFbReward has no data and uses the inherited Create() as it is.
 */
using System.Text.Json.Nodes;
using ZSocial;

namespace GameEvents;

/// <summary>The player has clicked an ad.</summary>
public sealed class ClickAd : ZGameEventBase<ClickAd>
{
    public AdType type;

    public static ClickAd Create(AdType type)
    {
        // Without arguments this is the base class's Create, not a call to itself: the number of
        // arguments picks the overload.
        var e = Create();
        e.type = type;
        return e;
    }
}

/// <summary>Asks for the permission to track before a video.</summary>
public sealed class RvRequestIdfa : ZGameEventBase<RvRequestIdfa>
{
    public ZIosIdfaLogic.RequestIdfaType type;
    /// <summary>
    /// The null! here and below only quiets the compiler. The Create with parameters sets these
    /// fields; the bare Create() alone doesn't fill them.
    /// </summary>
    public ZTableAdsVideo.Entry entry = null!;
    public Action<bool> callback = null!;

    public static RvRequestIdfa Create(ZIosIdfaLogic.RequestIdfaType type, ZTableAdsVideo.Entry entry, Action<bool> callback)
    {
        var e = Create();
        e.type = type;
        e.entry = entry;
        e.callback = callback;
        return e;
    }
}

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

/// <summary>The player has agreed or refused to use the account that was found.</summary>
public sealed class SocialConfirmLogIn : ZGameEventBase<SocialConfirmLogIn>
{
    public bool confirmUse;
    public bool success;
    public SocialPlatformType platformType;

    /// <summary>
    /// Two bools stand side by side, so exchanged arguments still compile: Create(true, false,
    /// platform) stores confirmUse as true and success as false.
    /// </summary>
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
    /// <summary>
    /// Takes the platform as its argument, so whoever asks gets the answer without listening for a
    /// second event.
    /// </summary>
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
        // The list itself is stored, not a copy: a change made to it after Create shows in the
        // event too.
        e.uids = uids;
        e.callback = callback;
        return e;
    }
}

/// <summary>Asks for the reward of a bound account.</summary>
public sealed class SocialBindFbReward : ZGameEventBase<SocialBindFbReward>;

/// <summary>The server has answered with the player's record.</summary>
public sealed class ServerUserDataGot : ZGameEventBase<ServerUserDataGot>
{
    public bool isSuccess;
    public ZJson.User userInfo = null!;
    public JsonObject userDataJson = null!;
    public string slot = null!;

    /// <summary>
    /// Nothing is compared here: isSuccess is stored as given, whatever userInfo and userDataJson
    /// hold, so a listener has to look at it for itself.
    /// </summary>
    public static ServerUserDataGot Create(bool isSuccess, ZJson.User userInfo, JsonObject userDataJson, string slot)
    {
        var e = Create();
        e.isSuccess = isSuccess;
        e.userInfo = userInfo;
        e.userDataJson = userDataJson;
        e.slot = slot;
        return e;
    }
}

/// <summary>A level of the main road has ended.</summary>
public sealed class BI_PlayLevel : ZGameEventBase<BI_PlayLevel>
{
    public ProgressState state;
    public bool useBooster;
    public int playLevel;
    public int shuffCount;

    /// <summary>
    /// Only their order tells the two ints apart: Create(state, true, 12, 3) stores a playLevel of
    /// 12 and a shuffCount of 3.
    /// </summary>
    public static BI_PlayLevel Create(ProgressState state, bool useBooster, int playLevel, int shuffCount)
    {
        var e = Create();
        e.state = state;
        e.useBooster = useBooster;
        e.playLevel = playLevel;
        e.shuffCount = shuffCount;
        return e;
    }
}
