namespace ZSocial;

/// <summary>The platforms on which a player can sign in.</summary>
public sealed class ZSocialManager : Singleton<ZSocialManager>
{
    public void Init(List<SocialPlatformType> platformTypes) { }
}
