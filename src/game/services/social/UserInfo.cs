namespace ZSocial;

/// <summary>A profile on a sign-in platform.</summary>
public sealed class UserInfo
{
    public string id { get; set; } = "";

    /// <summary>As it is shown: a long one is cut.</summary>
    public string name { get => GetLimitedLengthName(ZSocialLogicBase.LongestName); set => originalName = value; }
    public string originalName { get; private set; } = "";
    public string link { get; set; } = "";
    public string gender { get; set; } = "";
    public string locale { get; set; } = "";
    public string email { get; set; } = "";
    public string picture { get; set; } = "";

    public string GetLimitedLengthName(int length) => ZSocialLogicBase.GetNameDescription(originalName, length);
}
