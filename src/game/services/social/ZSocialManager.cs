namespace ZSocial;

/// <summary>
/// The platforms on which a player can sign in. The desktop has none. A machine that has one sets the two services below
/// and <see cref="ZAccountManager.server"/>, and the game's start names the platform to <see cref="Init"/>.
/// </summary>
public sealed class ZSocialManager : Singleton<ZSocialManager>
{
    private readonly List<ISocialPlatform> _socialPlatforms = [];
    private ZSocialApple? _socialApple;

    public IReadOnlyList<ISocialPlatform> socialPlatforms => _socialPlatforms;

    public IAppleSignIn? appleSignIn { get; set; }
    public IFriendsSource friendsSource { get; set; } = new NoFriends();

    /// <summary>The platform on which the player is just signing in, until he has confirmed what it brings.</summary>
    public SocialPlatformType bindingPlatformType { get; set; }
    public bool IsBinding => bindingPlatformType != SocialPlatformType.None;

    public void Init(IReadOnlyList<SocialPlatformType> platformTypeList)
    {
        _socialPlatforms.Clear();
        _socialApple = null;
        foreach (var type in platformTypeList)
        {
            if (type != SocialPlatformType.Apple)
                continue;
            var apple = new ZSocialApple(appleSignIn);
            _socialApple ??= apple;
            _socialPlatforms.Add(apple);
            apple.Init();
        }
    }

    public ISocialPlatform? GetSocialPlatform(SocialPlatformType type) => _socialPlatforms.Find(platform => platform.platformType == type);
    public bool IsPlatformSupport(SocialPlatformType type) => GetSocialPlatform(type) is { IsSupport: true };
    public bool IsAnySocialLoggedIn() => _socialPlatforms.Exists(static platform => platform.IsLoggedIn());

    protected override void OnFrame() => _socialApple?.Update();
}
