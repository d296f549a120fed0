namespace ZSocial;

/// <summary>Names the properties of the player's Apple account. Signing in with it takes an <see cref="ISocialPlatform"/>.</summary>
public sealed class ZSocialApple;
