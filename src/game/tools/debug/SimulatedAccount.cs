using System.Text.Json.Nodes;
using ZJson;
using ZSocial;

namespace Orvane;

/// <summary>
/// An account that exists only in this run, so that somebody can sign in on a desktop: for the debug panel and tests. It
/// has a friend, and may bring a game of its own.
/// </summary>
internal sealed class SimulatedAccount : IAppleSignIn, IFriendsSource, IAccountServer
{
    private readonly List<(double Time, Action Answer)> _answers = [];
    private readonly Dictionary<string, string> _secrets = [];

    /// <summary>Seconds that each answer takes.</summary>
    public float Delay { get; set; } = 1;

    /// <summary>The player closes the form.</summary>
    public bool IsRefused { get; set; }
    public AppleCredentialState State { get; set; }

    /// <summary>The server can't be reached.</summary>
    public bool IsOffline { get; set; }

    /// <summary>The server never tells what the account holds.</summary>
    public bool IsServerSilent { get; set; }

    /// <summary>What has been played with it elsewhere.</summary>
    public ZUserData? Game { get; set; }

    /// <summary>What it was asked.</summary>
    public List<string> Asked { get; } = [];

    public Action<string>? Revoked { get; set; }

    /// <summary>The game finds this account on its machine, as at its start: who was signed in is so again.</summary>
    public void Install()
    {
        var platforms = ZSocialManager.Instance;
        (platforms.appleSignIn, platforms.friendsSource) = (this, this);
        platforms.Init([SocialPlatformType.Apple]);
        ZAccountManager.Instance.server = this;
        ZAccountManager.Instance.LogIn();
        ZEventManager.Instance.Send(SocialRetrieveLogin.Create(static _ => { }));
    }

    /// <summary>The machine is a desktop like any other again.</summary>
    public static void Remove()
    {
        var platforms = ZSocialManager.Instance;
        ZEventManager.Instance.Send(SocialLogout.Create(SocialPlatformType.Apple));
        platforms.Init([]);
        (platforms.appleSignIn, platforms.friendsSource) = (null, new NoFriends());
        ZAccountManager.Instance.server = null;
        ZGameRuntime.HasLoggedIn = false;
    }

    public void Update()
    {
        for (var i = 0; i < _answers.Count; i++)
        {
            var (time, answer) = _answers[i];
            if (time > Clock.Time)
                continue;
            _answers.RemoveAt(i--);
            answer();
        }
    }

    public void GetCredentialState(string userId, Action<AppleCredentialState> callback) => Answer("state", () => callback(State));
    public void QuickLogin(string nonce, Action<AppleCredential?, string> callback) => Answer("quick", () => callback(null, "nobody is known"));

    public void LogIn(string nonce, Action<AppleCredential?, string> callback) => Answer("form", () =>
    {
        if (IsRefused)
            callback(null, "the form was closed");
        else
            callback(new AppleCredential("42", "Wilhelmina von Moos", nonce), "");
    });

    public string GetSecret(string key) => _secrets.GetValueOrDefault(key, "");
    public void SetSecret(string key, string value) => _secrets[key] = value;

    public void FetchFriends(Action<IReadOnlyList<FriendInfoBase>?> callback) =>
        Answer("friends", () => callback([new FriendInfoBase("7", "Bartholomew Bramble", ""), new FriendInfoBase("8", "Anna", "")]));

    /// <summary>Anna has yet to begin.</summary>
    public void FetchPlayers(IReadOnlyList<string> ids, IReadOnlyList<string> fields, Action<IReadOnlyList<JsonObject>?> callback) => Answer("players", () =>
        callback([new JsonObject { ["_userId"] = "bart", ["_facebookId"] = "7", ["_userName"] = "Bart", ["_level"] = 61, ["_userCheatCount"] = 0 }]));

    public void LogIn(ZAccountInfo known, Action<User?> callback) =>
        callback(IsOffline ? null : new User { Uid = known.userId == "" ? known.deviceId : known.userId, SocialID = known.socialId, DeviceID = known.deviceId });

    public void FetchUserData(string token, Action<bool, string, JsonObject?> callback)
    {
        if (!IsServerSilent)
            Answer("game", () => callback(true, Game?.GetUserId() ?? "", Game?.ToJson()));
    }

    private void Answer(string question, Action answer)
    {
        Asked.Add(question);
        _answers.Add((Clock.Time + Delay, answer));
    }
}
