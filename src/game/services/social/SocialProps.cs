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
