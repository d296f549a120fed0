namespace ZSocial;

/// <summary>The player's Apple account. No system that the game runs on can sign in with it: every question is answered at once.</summary>
public sealed class ZSocialApple : ISocialPlatform
{
    public SocialPlatformType platformType => SocialPlatformType.Apple;
    public bool IsSupport => false;
    public bool IsInitialized { get; private set; }

    public void Init() => IsInitialized = true;
    public bool IsLoggedIn() => false;
    public void LogIn(Action<ActionResult> callback) => callback(ActionResult.Fail);
    public void LogOut() { }
    public void FetchUserInfo(Action<ActionResult, UserInfo?> callback) => callback(ActionResult.Fail, null);
    public string GetAuthToken() => "";
}
