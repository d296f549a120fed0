using ZSocial;

namespace Orvane;

/// <summary>The settings on machines where players may sign in with an Apple account.</summary>
public sealed class ZMainSettingIOsDialog : ZMainSettingDialog
{
    protected override void InitPlatform() =>
        _platformType = ZSocialManager.Instance.IsPlatformSupport(SocialPlatformType.Apple) ? SocialPlatformType.Apple : SocialPlatformType.None;
}
