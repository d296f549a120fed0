namespace ZJson;

/// <summary>A user as the game server knows one.</summary>
public sealed class User
{
    public string Uid = "";
    public string SocialID = "";
    public string DeviceID = "";
    public long CreateTime;
    public long UpdateTime;
}
