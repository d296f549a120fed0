using SDKManagerEvents;

namespace Orvane.Spare.Tests;

/// <summary>What only phones can do.</summary>
public sealed class PhoneTests
{
    [Fact]
    public void Whoever_asks_is_answered_at_once()
    {
        using var game = GameRun.Empty();
        var heard = new List<string>();
        ZEventManager.Instance.Listen<SDKManagerCB>(e => heard.Add($"{e.cbType} {e.cbStr}"));
        ZEventManager.Instance.Listen<FailedToShareFbm>(e => heard.Add("messenger " + e.errorMessage));
        ZSDKManager.Instance.onGdprCancel = () => heard.Add("no consent");
        var phone = ZPlatformUtils.Instance;
        phone.NativeShare("", "", "", "");
        phone.ShareToFbMessenger("", "", "", "");
        phone.ShowSystemGdpr("", "", "", "", "", "");
        phone.GetNotificationAuthorization();
        Assert.Equal(["KavoSDK_NativeShareDone not available", "messenger not available", "no consent", "KavoSDK_GetNotificationSettings authorized"], heard);
    }
}
