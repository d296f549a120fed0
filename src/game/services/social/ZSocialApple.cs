namespace ZSocial;

/// <summary>Signing in with Apple.</summary>
public sealed class ZSocialApple;
