namespace Orvane;

/// <summary>A day of the bonus other than today.</summary>
public sealed class ZDailyBonusRewardItem : ZComponentBase
{
    private const float ItemScale = 0.85f;

    /// <summary>One look of the day, and where its gift stands in it.</summary>
    public sealed class Reward
    {
        public SceneObject root { get; set; } = null!;
        public Node rewardRoot { get; set; } = null!;
    }

    /// <summary>A day that is over.</summary>
    [Authored] public Reward normal { get; set; } = null!;
    /// <summary>A day to come.</summary>
    [Authored] public Reward locked { get; set; } = null!;
    [Authored] public Label dayDesc { get; set; } = null!;

    public void SetReward(ZTableDailyBonus.Entry? entry, int day)
    {
        var past = day < ZGameRuntime.UserData.dailyBonusData.currentDay;
        normal.root.Active = past;
        locked.root.Active = !past;
        CommonUtils.RemoveAllChildren(normal.rewardRoot);
        CommonUtils.RemoveAllChildren(locked.rewardRoot);
        if (entry is not null)
            ZGameTools.ShowNormalItem(past ? normal.rewardRoot : locked.rewardRoot, entry.ItemId, entry.ItemNum, ItemScale, ItemScale);
        ZLocalizeLabel.SetText(dayDesc, "TID_UI_DAY_N", day);
    }
}
