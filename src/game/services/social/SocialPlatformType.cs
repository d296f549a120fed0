namespace ZSocial;

public enum SocialPlatformType
{
    None = 0,
    Apple = 1,

    /// <summary>How many there are; lists by type have this length.</summary>
    Count = 2,
}
