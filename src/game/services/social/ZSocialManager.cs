namespace ZSocial;

/// <summary>The platforms on which a player can sign in. The desktop has none.</summary>
public sealed class ZSocialManager : Singleton<ZSocialManager>
{
    private List<ISocialPlatform> _socialPlatforms = [];

    public IReadOnlyList<ISocialPlatform> socialPlatforms => _socialPlatforms;

    public IFriendsSource friendsSource { get; set; } = new NoFriends();

    /// <summary>The platform on which the player is just signing in, until he has confirmed what it brings.</summary>
    public SocialPlatformType bindingPlatformType { get; set; }
    public bool IsBinding => bindingPlatformType != SocialPlatformType.None;

    public void Init(List<ISocialPlatform> platforms)
    {
        _socialPlatforms = platforms;
        foreach (var platform in platforms)
            platform.Init();
    }

    public ISocialPlatform? GetSocialPlatform(SocialPlatformType type) => _socialPlatforms.Find(platform => platform.platformType == type);
    public bool IsPlatformSupport(SocialPlatformType type) => GetSocialPlatform(type) is { IsSupport: true };
    public bool IsAnySocialLoggedIn() => _socialPlatforms.Exists(static platform => platform.IsLoggedIn());
}
