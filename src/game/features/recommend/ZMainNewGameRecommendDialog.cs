namespace Orvane;

/// <summary>Recommends another game of ours. Its button is hidden while there is none.</summary>
public sealed class ZMainNewGameRecommendDialog : ZGameDialogBase
{
    /// <summary>The recommended game's id in the store.</summary>
    public static readonly string packageName = "";

    public void OnOk()
    {
        GetEventComp().Send(LeaveApplication.Create(LeaveApplicationReason.NewGame));
        ZPlatformUtils.Instance.OpenStoreUrl(ZGameConfig.StorePage + packageName);
    }
}
