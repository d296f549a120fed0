namespace ZSocial;

/// <summary>A friend on a platform who plays the game too.</summary>
public sealed class ZGameFriendInfo
{
    public string id = "";
    public string name = "";
    public string picture = "";
    public string gameUserName = "";
    public string gameUserId = "";

    /// <summary>-1 while it is not known.</summary>
    public int level = -1;
}
