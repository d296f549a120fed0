namespace ZSocial;

/// <summary>A profile on a sign-in platform.</summary>
public class UserInfo
{
    public string id { get; set; } = "";
    public string name { get; set; } = "";
}
