namespace Orvane;

/// <summary>Presents rewards over the whole screen, if wanted with a video that brings extra coins.</summary>
public sealed class ZCommonRewardFullScreenDialog : ZGameDialogBase
{
    /// <summary>Then nothing below is seen any more.</summary>
    public const float CoverSeconds = 0.15f;

    private int _extraCoin;
    private bool _appeared;
    private bool _videoAsked;
    private bool _videoEarned;
    private Dictionary<int, int>? _rewards;

    [Authored] public GridLayout rewardGrid { get; set; } = null!;
    [Authored] public Label descLabel { get; set; } = null!;
    [Authored] public SceneObject videoBtn { get; set; } = null!;
    [Authored] public SceneObject maskCloseBtn { get; set; } = null!;
    [Authored] public SceneObject tapTip { get; set; } = null!;
    [Authored] public SceneObject closeBtn { get; set; } = null!;
    [Authored] public Label videoRewardDesc { get; set; } = null!;
    /// <summary>Marks the cell of the extra coins.</summary>
    [Authored] public RectNode extraFlag { get; set; } = null!;

    /// <summary>Shows rewards, by their item ids, that the player has got already.</summary>
    /// <param name="desc">A text or the id of one.</param>
    /// <param name="extraCoin">So many coins more for a video.</param>
    public static ZCommonRewardFullScreenDialog Show(Dictionary<int, int> rewards, string desc, int extraCoin = 0)
    {
        var dialog = (ZCommonRewardFullScreenDialog)ZUIManager.Instance.PushDialog("Common_Reward_Full_Screen_Dialog");
        dialog.Init(rewards, desc, extraCoin);
        return dialog;
    }

    public void Init(Dictionary<int, int>? rewards, string desc, int extraCoin)
    {
        GetEventComp().Send(PlayAudio.Create("ui_reward_open"));
        _rewards = rewards;
        ShowReward(rewards, 0);
        ZLocalizeLabel.SetText(descLabel, desc);
        var video = extraCoin > 0;
        videoBtn.Active = video;
        closeBtn.Active = video;
        tapTip.Active = !video;
        if (video)
        {
            _extraCoin = extraCoin;
            ZLocalizeLabel.SetText(videoRewardDesc, "TID_CODE_VIDEO_EXTRA_COIN", extraCoin);
            // It lies where "Stop" was: a double click there mustn't begin the video.
            ZUIManager.Instance.HoldInput();
        }
        // Without an open clip the dialog has appeared already, and nothing else would show the way out.
        maskCloseBtn.Active = _appeared && !video;
    }

    public void ShowReward(Dictionary<int, int>? rewards, int extraCoin)
    {
        extraFlag.Object.Active = false;
        if (rewards is null)
            return;
        var cells = rewards.Count + (extraCoin > 0 ? 1 : 0);
        var size = cells switch { <= 3 => 234, <= 6 => 156, <= 9 => 128, _ => 114 };
        // An item is drawn 156 wide.
        var scale = size / 156f;
        rewardGrid.CellSize = new Vector2(size);
        if (rewards.Count > 10)
            rewardGrid.Columns = 8;
        CommonUtils.RemoveAllChildren(rewardGrid.Node);
        foreach (var (itemId, count) in rewards)
        {
            var cell = ZGameTools.ShowNormalItem(rewardGrid.Node, itemId, count, scale, scale);
            if (cell is not null && ZGameTools.IsFragment(itemId))
                ZIntroHelper.AddIntroHighlight(cell.Object, ["level_list_shard_1"], new Vector2(176));
        }
        if (extraCoin <= 0)
            return;
        var coins = ZGameTools.ShowNormalItem(rewardGrid.Node, ZGameTools.GetItemIdOfType(ZUserData.ItemType.COIN), extraCoin, scale, scale);
        var flag = extraFlag.Object.Copy();
        flag.Active = true;
        coins?.SetExtraItem((RectNode)flag.Node, Vector2.Zero);
    }

    public override void OnAppearFinished()
    {
        _appeared = true;
        base.OnAppearFinished();
        if (_extraCoin <= 0)
            maskCloseBtn.Active = true;
    }

    public void OnVideo()
    {
        if (_videoAsked || _videoEarned)
            return;
        _videoAsked = true;
        GetEventComp().Send(ShowRewardVideoAd.Create("extra_coin", false, true, OnVideoEnd));
    }

    private void OnVideoEnd(bool earned)
    {
        _videoAsked = false;
        if (!earned || _videoEarned)
            return;
        _videoEarned = true;
        ZWallet.Give((int)ZUserData.ItemType.COIN, _extraCoin, ResourceSlot.FastPassLevel);
        if (!videoBtn.Exists())
            return;
        videoBtn.Active = false;
        closeBtn.Active = false;
        maskCloseBtn.Active = true;
        tapTip.Active = true;
        ShowReward(_rewards, _extraCoin);
        ZUIManager.Instance.HoldInput();
    }
}
