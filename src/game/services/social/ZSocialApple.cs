/*
 * Signs the player in through the machine's Apple client and remembers him for the next run. Init
 * loads what was kept and must come before LogIn, which tries the lightest way first: a kept id is
 * only checked, then a quick login is tried, then the full one. A new credential stays in memory
 * until FetchUserInfo turns it into a profile and stores id, name, token and nonce, so that call
 * has to follow a successful LogIn. LogOut empties both memory and store.
 */
using System.Security.Cryptography;
using System.Text;

namespace ZSocial;

/// <summary>The player's Apple account.</summary>
/// <param name="client">None on a machine that can't sign in with it: every question is answered with no, at once.</param>
public sealed class ZSocialApple(IAppleSignIn? client) : ISocialPlatform
{
    public const string AppleUserIdKey = "Social.AppleUserId", AppleUserNameKey = "Social.AppleUserName", AppleUserNonceKey = "Social.AppleUserNonce";

    /// <summary>Among the machine's secrets.</summary>
    public const string AppleUserTokenKey = "Social.AppleUserToken";

    private const int NonceLength = 32;

    /// <summary>
    /// Null until a quick or full login of this run brings one, and again after LogOut. A mere
    /// check of the kept id leaves it as it is.
    /// </summary>
    private AppleCredential? _appleIdCredential;
    private string _appleId = "", _name = "", _token = "", _nonce = "";
    private bool _isLoggedIn;

    public SocialPlatformType platformType => SocialPlatformType.Apple;
    public bool IsSupport => client is not null;
    public bool IsInitialized { get; private set; }

    public static string GetNonce(int length) => RandomNumberGenerator.GetString("0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz", length);
    /// <summary>
    /// Gives 64 hex digits in capitals. A login hands the client only this hash; the nonce itself
    /// is kept for GetSourceNonce.
    /// </summary>
    public static string GetSHA256(string nonce) => nonce == "" ? "" : Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(nonce)));

    public void Init()
    {
        IsInitialized = true;
        if (client is null)
            return;
        Load();
        // Sends an event instead of calling LogOut here: ZSocialLogic answers it by signing out
        // this platform and dropping the profile and the friends as well.
        client.Revoked = static message =>
        {
            Tell("Received revoked callback " + message);
            ZEventManager.Instance.Send(SocialLogout.Create(SocialPlatformType.Apple));
        };
    }

    public void Update() => client?.Update();

    public bool IsLoggedIn() => _isLoggedIn;
    public string GetAuthToken() => _token;

    /// <summary>The word with which the token was asked for: whoever checks the token finds its hash there.</summary>
    public string GetSourceNonce() => _nonce;

    public void LogIn(Action<ActionResult> callback)
    {
        if (client is null)
            callback(ActionResult.Fail);
        else if (_appleId != "")
            CheckCredentialStatusForUserId(client, callback);
        else
            SignInWithApple(client, callback);
    }

    public void LogOut()
    {
        _isLoggedIn = false;
        _appleIdCredential = null;
        // The emptied id is stored too, so the next LogIn, in this run or a later one, goes
        // straight to the full login.
        Cache("", "", "", "");
    }

    public void FetchUserInfo(Action<ActionResult, UserInfo?> callback)
    {
        Tell("start apple fetch user info");
        if (!_isLoggedIn)
        {
            callback(ActionResult.Fail, null);
            return;
        }
        // Who was only asked whether he still agrees has brought no credential: he is the one we know.
        var (id, name, token) = (_appleId, _name, _token);
        // A credential may come without a name. The known name is kept only when the id is the
        // same, or it would stick to another user.
        if (_appleIdCredential is { } found)
            (id, name, token) = (found.UserId, found.FullName ?? (found.UserId == _appleId ? _name : ""), found.IdentityToken);
        var info = new UserInfo { id = id, name = name };
        Tell($"apple user info id:{info.id} name:{info.name}");
        // info.name is the cut form, so that is what is kept. Cutting it again changes nothing: 12
        // letters and dots make 15, and the first 12 of those plus dots give the same text.
        Cache(info.id, info.name, token, _nonce);
        callback(ActionResult.Success, info);
    }

    private void CheckCredentialStatusForUserId(IAppleSignIn apple, Action<ActionResult> callback)
    {
        Tell("start check apple credential");
        apple.GetCredentialState(_appleId, state =>
        {
            Tell("apple credential " + state switch
            {
                AppleCredentialState.Authorized => "authorized",
                AppleCredentialState.Error => "error",
                _ => "revoked or not found",
            });
            if (state != AppleCredentialState.Authorized)
            {
                // An error is treated like a revoked id: the quick login takes over, and with it
                // the duty to call back.
                AttemptQuickLogin(apple, callback);
                return;
            }
            // No credential comes with this answer, so id, name and token stay as they were loaded
            // or last cached.
            _isLoggedIn = true;
            callback(ActionResult.Success);
        });
    }

    private void AttemptQuickLogin(IAppleSignIn apple, Action<ActionResult> callback)
    {
        Tell("start apple quick login");
        var nonce = GetNonce(NonceLength);
        apple.QuickLogin(GetSHA256(nonce), (credential, error) =>
        {
            if (credential is null)
            {
                Tell("apple quick login error " + error);
                // A failed quick login is not reported: the full login follows with a nonce of its
                // own, and its outcome is what the caller hears.
                SignInWithApple(apple, callback);
                return;
            }
            Tell("apple quick login success");
            Take(credential, nonce);
            callback(ActionResult.Success);
        });
    }

    private void SignInWithApple(IAppleSignIn apple, Action<ActionResult> callback)
    {
        Tell("start apple login");
        var nonce = GetNonce(NonceLength);
        apple.LogIn(GetSHA256(nonce), (credential, error) =>
        {
            if (credential is null)
            {
                Tell("apple login error " + error);
                (_isLoggedIn, _nonce) = (false, "");
                // A kept id survives this failure, so the next LogIn begins with the credential
                // check again.
                callback(ActionResult.Fail);
                return;
            }
            Tell("apple login success");
            Take(credential, nonce);
            callback(ActionResult.Success);
        });
    }

    /// <summary>
    /// The token is not taken over here: GetAuthToken gives the former one until FetchUserInfo has
    /// cached the new one.
    /// </summary>
    private void Take(AppleCredential credential, string nonce) => (_appleIdCredential, _nonce, _isLoggedIn) = (credential, nonce, true);

    /// <summary>Keeps who has signed in for the next run.</summary>
    private void Cache(string appleId, string name, string token, string nonce)
    {
        (_appleId, _name, _token, _nonce) = (appleId, name, token, nonce);
        KeyValueStore.Set(AppleUserIdKey, appleId);
        KeyValueStore.Set(AppleUserNameKey, name);
        KeyValueStore.Set(AppleUserNonceKey, nonce);
        client?.SetSecret(AppleUserTokenKey, token);
    }

    /// <summary>
    /// Only Init calls this, after it has made sure that there is a client.
    /// </summary>
    private void Load() => (_appleId, _name, _token, _nonce) = (KeyValueStore.GetString(AppleUserIdKey), KeyValueStore.GetString(AppleUserNameKey),
        client!.GetSecret(AppleUserTokenKey), KeyValueStore.GetString(AppleUserNonceKey));

    private static void Tell(string text) => ZEventManager.Instance.Send(DebugLog.Create(text));
}
