namespace ZSocial;

public enum ActionResult
{
    Success = 0,
    Fail = 1,
    Cancel = 2,
}

/// <summary>An account of another house to which a player can bind his game. All answers come on the main thread.</summary>
public interface ISocialPlatform
{
    SocialPlatformType platformType { get; }

    /// <summary>This machine can use it.</summary>
    bool IsSupport { get; }
    bool IsInitialized { get; }

    void Init();
    bool IsLoggedIn();

    /// <summary>Answers once, when the player has signed in or not.</summary>
    void LogIn(Action<ActionResult> callback);
    void LogOut();
    void FetchUserInfo(Action<ActionResult, UserInfo?> callback);
    string GetAuthToken();
}
