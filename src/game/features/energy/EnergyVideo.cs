namespace Orvane;

/// <summary>The offer of energy for a video, as both energy dialogs show it.</summary>
internal static class EnergyVideo
{
    /// <summary>Views that are left today; none without an offer. 0 stands for no limit.</summary>
    public static int? Left()
    {
        if (ZTableManager.Instance.GetAdsVideoByID(ZAdLogic.REWARD_VIDEO_SLOT_ENERGY) is not { } row)
            return null;
        if (row.MaxTimes <= 0)
            return 0;
        var left = row.MaxTimes - ZGameRuntime.UserData.adData.GetWatchTimes(row.Id);
        return left > 0 ? left : null;
    }

    public static void Show(int? left, SceneObject? button, Label tip)
    {
        if (button is not null)
            button.Active = left is not null;
        tip.Object.Active = left > 0;
        if (left > 0)
            ZLocalizeLabel.SetText(tip, "TID_UI_VIDEO_REMAINING", left.Value);
    }
}
