using System.Globalization;
using ZSocial;

namespace Orvane;

/// <summary>Signs in on a platform, and keeps the profiles that the player has confirmed.</summary>
public abstract class ZSocialLogicBase : ZLogicBase
{
    private const float LongestLogin = 30;
    private const string Dots = "...", IdKey = "social.id", NameKey = "social.name", PictureKey = "social.pic";

    /// <summary>Of the names that are shown.</summary>
    public const int LongestName = 15;

    /// <summary>By platform.</summary>
    protected readonly UserInfo[] socialInfos = new UserInfo[(int)SocialPlatformType.Count];

    /// <summary>Found by a sign-in of the player, who has yet to say whether he wants it.</summary>
    protected readonly UserInfo?[] socialInfosToConfirm = new UserInfo?[(int)SocialPlatformType.Count];

    /// <summary>A name of so many or more letters is cut and ends with dots.</summary>
    public static string GetNameDescription(string name, int length) => name.Length < length
        ? name : name[..StringInfo.ParseCombiningCharacters(name).Last(start => start <= length - Dots.Length)] + Dots;

    protected override void registerEvents()
    {
        for (var type = SocialPlatformType.None; type < SocialPlatformType.Count; type++)
            socialInfos[(int)type] = LoadCacheInfo(type);
        GetEventComp().DefineProperty(() => SocialProps.UserInfo<ZSocialApple>.Create(socialInfos[(int)SocialPlatformType.Apple]));
        GetEventComp().DefineProperty(static () => SocialProps.IsLoggedIn<ZSocialApple>.Create(
            ZSocialManager.Instance.GetSocialPlatform(SocialPlatformType.Apple)?.IsLoggedIn() ?? false));
    }

    /// <summary>Answers once, within half a minute.</summary>
    /// <param name="manually">The player does it, and will be asked about the profile that is found.</param>
    protected virtual void StartLogin(ISocialPlatform platform, Action<bool> callback, bool manually)
    {
        var (isAnswered, isLate) = (false, false);
        this.Delay(LongestLogin, () =>
        {
            isLate = !isAnswered;
            if (isLate && platform.IsLoggedIn())
                platform.LogOut();
            Answer(false);
        });
        platform.LogIn(result =>
        {
            if (isLate && result == ActionResult.Success)
                platform.LogOut();
            if (isAnswered)
                return;
            if (result == ActionResult.Success)
            {
                FetchUserInfo(platform, Answer, manually);
                return;
            }
            socialInfosToConfirm[(int)platform.platformType] = new();
            if (!manually)
                ApplyUserInfo(platform.platformType);
            Answer(false);
        });

        void Answer(bool success)
        {
            if (isAnswered)
                return;
            isAnswered = true;
            callback(success);
        }
    }

    protected void FetchUserInfo(ISocialPlatform platform, Action<bool>? callback, bool manually) => platform.FetchUserInfo((result, info) =>
    {
        if (result == ActionResult.Success && platform.IsLoggedIn())
        {
            socialInfosToConfirm[(int)platform.platformType] = info;
            if (!manually)
                ApplyUserInfo(platform.platformType);
        }
        else if (manually)
        {
            // The player is told that it has failed.
            platform.LogOut();
        }
        callback?.Invoke(result == ActionResult.Success);
    });

    /// <summary>The profile that was found is the player's from now on.</summary>
    protected void ApplyUserInfo(SocialPlatformType type)
    {
        if (socialInfosToConfirm[(int)type] is not { } info)
            return;
        socialInfosToConfirm[(int)type] = null;
        SetUserInfo(type, info);
    }

    protected void SetUserInfo(SocialPlatformType type, UserInfo info)
    {
        socialInfos[(int)type] = info;
        KeyValueStore.Set(type + IdKey, info.id);
        KeyValueStore.Set(type + NameKey, info.name);
        KeyValueStore.Set(type + PictureKey, info.picture);
        if (type != SocialPlatformType.Apple)
            return;
        GetEventComp().NotifyProperty<SocialProps.IsLoggedIn<ZSocialApple>>();
        GetEventComp().NotifyProperty<SocialProps.UserInfo<ZSocialApple>>();
    }

    /// <summary>The player was signed in when he last played.</summary>
    protected static bool IsOldUser(SocialPlatformType type) => KeyValueStore.GetString(type + IdKey) != "";

    private static UserInfo LoadCacheInfo(SocialPlatformType type) => new()
    {
        id = KeyValueStore.GetString(type + IdKey),
        name = KeyValueStore.GetString(type + NameKey),
        picture = KeyValueStore.GetString(type + PictureKey),
    };
}
