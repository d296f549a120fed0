/*
 * Shows today's gift large, with other days in smaller cells, and lets the player claim it.
 * OnClaim only sends GetDailyBonus; ZDailyBonusLogic pays the gift, while this dialog redraws,
 * plays the animation and presents the reward 0.4 seconds later. _isClaiming spans that time: it
 * blocks a second press and closing, and tells redraws to leave the lights alone.
 * RefreshDailyBonus and TimeState lead to the same UpdateUI.
 */
using TimeProps;

namespace Orvane;

/// <summary>The gift of the day, and those of the six days around it.</summary>
public sealed class ZMainDailyBonusDialog : ZGameDialogBase
{
    private const float ClaimSeconds = 0.4f, ItemScale = 2;

    // From the press until the reward is presented.
    private bool _isClaiming;

    [Authored] public ZDailyBonusRewardItem[] rewards { get; set; } = [];
    [Authored] public Node rewardRoot { get; set; } = null!;
    [Authored] public ClipPlayer? rewardAnimation { get; set; }
    [Authored] public SceneObject rewardGot { get; set; } = null!;
    [Authored] public Label dayDesc { get; set; } = null!;
    [Authored] public SceneObject btnRewardNotGet { get; set; } = null!;
    [Authored] public SceneObject btnRewardHasGot { get; set; } = null!;
    /// <summary>When the next gift comes, or that it needs the network.</summary>
    [Authored] public Label nextRefresh { get; set; } = null!;
    [Authored] public SceneObject fxReward { get; set; } = null!;
    [Authored] public SceneObject outLine { get; set; } = null!;

    private static ZDailyBonusData Data => ZGameRuntime.UserData.dailyBonusData;

    /// <summary>The gift is given at once; it is presented a moment later.</summary>
    public void OnClaim()
    {
        if (_isClaiming)
            return;
        if (!Data.HasNewReward())
        {
            CommonUtils.Prompt("TID_UI_GOT_REWARD");
            return;
        }
        // Day and gift are read before GetDailyBonus goes out, because claiming changes the data,
        // and Present must show the gift that was claimed even if the game day turns during the
        // delay.
        var day = Data.currentDay;
        var row = ZDailyBonusLogic.RewardOf(day);
        _isClaiming = true;
        GetEventComp().Send<GetDailyBonus>();
        UpdateUI(true);
        rewardAnimation?.Play("gift_claim");
        PlaySound("ui_daily_bonus");
        this.Delay(ClaimSeconds, () =>
        {
            _isClaiming = false;
            UpdateUI(false);
            if (row is not null)
                Present(row, day);
        });
    }

    public override void OnClose()
    {
        if (!_isClaiming)
            base.OnClose();
    }

    protected override void OnStart()
    {
        GetEventComp().Listen<RefreshDailyBonus>(_ => UpdateUI(_isClaiming));
        GetEventComp().Listen<TimeState>(_ => UpdateUI(_isClaiming));
    }

    private static void Present(ZTableDailyBonus.Entry row, int day)
    {
        // Only the display is skipped when another full-screen reward is open; paying the gift
        // doesn't depend on it.
        if (ZUIManager.Instance.FindDialogByName("Common_Reward_Full_Screen_Dialog") is not null)
            return;
        var shown = new Dictionary<int, int> { [row.ItemId] = row.ItemNum };
        var gems = ZDailyBonusLogic.GemsOfSkill();
        // Skill gems join a gem gift in one entry: a gift of 20 gems with 5 from the skill shows
        // 25. Beside another item they get an entry of their own.
        if (gems > 0)
            shown[(int)ZUserData.ItemType.GEM] = shown.GetValueOrDefault((int)ZUserData.ItemType.GEM) + gems;
        ZCommonRewardFullScreenDialog.Show(shown, ZLocalizationManager.Instance.Translate("TID_CODE_REWARD_CLAIMED_DESC", day));
    }

    private void UpdateUI(bool claim)
    {
        var today = Data.currentDay;
        var day = 0;
        foreach (var cell in rewards)
        {
            // Today is skipped, as it has its own large view: with today 3, six cells get days 1,
            // 2, 4, 5, 6 and 7.
            if (++day == today)
                day++;
            cell.SetReward(ZDailyBonusLogic.RewardOf(day), day);
        }
        ShowCurrentDayReward(today, Data.HasNewReward(), claim);
    }

    /// <summary>During a claim the lights stay on for its animation.</summary>
    private void ShowCurrentDayReward(int today, bool waits, bool claim)
    {
        CommonUtils.RemoveAllChildren(rewardRoot);
        if (ZDailyBonusLogic.RewardOf(today) is { } row)
            ZGameTools.ShowNormalItem(rewardRoot, row.ItemId, row.ItemNum, ItemScale, ItemScale)?.BePicture();
        btnRewardNotGet.Active = waits;
        btnRewardHasGot.Active = !waits;
        if (!claim)
            fxReward.Active = outLine.Active = waits;
        rewardGot.Active = !waits;
        ZLocalizeLabel.SetText(dayDesc, "TID_UI_DAY_N", today);
        // The text about the next gift is set only once today's is fetched; while one waits it
        // keeps its old value.
        if (waits)
            return;
        if (ZNewTimeUtils.isTimeValid)
            ZLocalizeLabel.SetText(nextRefresh, "TID_UI_REWARD_REFRESH_DAILY", ZNewTimeUtils.GetNextRefreshTimeInLocalZone().ToString("HH:mm"));
        else
            ZLocalizeLabel.SetText(nextRefresh, "TID_UI_DAILY_REWARD_OFFLINE_TIP");
    }
}
