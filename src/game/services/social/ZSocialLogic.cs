namespace Orvane;

/// <summary>Social sign-in.</summary>
public sealed class ZSocialLogic : ZLogicBase;
