using ZSocial;

namespace SocialProps;

/// <summary>The confirmed profile of a platform.</summary>
public sealed class UserInfo<T> : ZGameEventBase<UserInfo<T>>
{
    public UserInfo info = null!;

    public static UserInfo<T> Create(UserInfo info)
    {
        var e = Create();
        e.info = info;
        return e;
    }
}

/// <summary>Whether the player is signed in on a platform.</summary>
public sealed class IsLoggedIn<T> : ZGameEventBase<IsLoggedIn<T>>
{
    public bool isLoggedIn;

    public static IsLoggedIn<T> Create(bool isLoggedIn)
    {
        var e = Create();
        e.isLoggedIn = isLoggedIn;
        return e;
    }
}

/// <summary>The player's friends who play the game too.</summary>
public sealed class Friends : ZGameEventBase<Friends>
{
    public List<ZGameFriendInfo> list = null!;

    public static Friends Create(List<ZGameFriendInfo> list)
    {
        var e = Create();
        e.list = list;
        return e;
    }
}
