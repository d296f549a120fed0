namespace Orvane;

/// <summary>
/// A level chest and the five things that it may hold. The first one is free, two more come for gems or a video. Once it
/// has been opened the chest is there only as long as this dialog.
/// </summary>
public sealed class ZMainLevelChestDialog : ZGameDialogBase
{
    private const float ItemScale = 0.8f;

    private ZTableLevelChest.Entry? _entry;
    private bool _watchedVideo;
    // The chest is being opened, or a video runs.
    private bool _isPlaying;

    /// <summary>Where the prizes stand.</summary>
    [Authored] public Node[] itemGrids { get; set; } = [];
    [Authored] public ClipPlayer[] itemAnimations { get; set; } = [];
    [Authored] public ZChest chest { get; set; } = null!;
    [Authored] public SceneObject openBtn { get; set; } = null!;
    [Authored] public Label openLabel { get; set; } = null!;
    [Authored] public SceneObject gemTip { get; set; } = null!;
    [Authored] public Label gemLabel { get; set; } = null!;
    [Authored] public SceneObject gemFreeTip { get; set; } = null!;
    /// <summary>The next opening is paid for by a video.</summary>
    [Authored] public SceneObject watchedVideoTip { get; set; } = null!;
    [Authored] public SceneObject videoBtn { get; set; } = null!;
    [Authored] public SceneObject closeBtn { get; set; } = null!;
    [Authored] public SceneObject tapContinue { get; set; } = null!;

    private int Opened => _entry is null ? 0 : ZLevelChestHelper.LevelChestData.GetChestClaimedCount(_entry.NeedLevel);

    public void OnOpen()
    {
        if (_isPlaying || _entry is null)
            return;
        _isPlaying = true;
        GetEventComp().Send(OpenLevelChest.Create(_entry, gemFreeTip.Active || watchedVideoTip.Active, prize =>
        {
            if (prize < 0)
                _isPlaying = false;
            else
                Show(prize);
        }));
    }

    public void OnVideo()
    {
        if (_isPlaying)
            return;
        _isPlaying = true;
        GetEventComp().Send(ShowRewardVideoAd.Create(ZAdLogic.REWARD_VIDEO_SLOT_LEVEL_CHEST, false, true, watched =>
        {
            _isPlaying = false;
            if (!watched || Removed)
                return;
            _watchedVideo = true;
            videoBtn.Active = gemTip.Active = gemFreeTip.Active = closeBtn.Active = false;
            watchedVideoTip.Active = true;
            CommonUtils.Prompt("TID_UI_LEVEL_CHEST_VIDEO_THANKS");
        }));
    }

    public override void OnClose()
    {
        if (_isPlaying)
            return;
        if (_entry is not null)
            GetEventComp().Send(BI_Level_Chest.Create(_entry.NeedLevel, Opened));
        base.OnClose();
        PlaySound("ui_level_chest_close");
    }

    protected override void OnStart()
    {
        PlaySound("ui_level_chest_open");
        _entry = ZLevelChestHelper.GetCurrentChest();
        if (_entry is not null)
            for (var i = 0; i < itemGrids.Length; i++)
                ZGameTools.ShowNormalItem(itemGrids[i], _entry.GetItemByIndex(i), _entry.GetCounByIndex(i), ItemScale, ItemScale);
        UpdateUI();
    }

    /// <summary>The prize is the player's already; its counter learns of it when it has been seen.</summary>
    private void Show(int prize)
    {
        var (itemId, count) = (_entry!.GetItemByIndex(prize), _entry.GetCounByIndex(prize));
        PlaySound("ui_level_chest");
        chest.Open();
        this.Delay(ZChest.OpenSeconds, () =>
        {
            itemAnimations[prize].Play("ui_reward_bar_disappear");
            ZCommonRewardFullScreenDialog.Show(new() { [itemId] = count }, "TID_UI_LEVEL_CHEST_REWARD_GOT").ClosedEvent += () =>
            {
                // Who clicks a prize away twice doesn't mean to pay for the next one.
                if (openBtn.Active)
                    ZUIManager.Instance.HoldInput();
            };
            // Else the chest would be seen falling shut.
            this.Delay(ZCommonRewardFullScreenDialog.CoverSeconds, () =>
            {
                UpdateUI();
                _isPlaying = false;
            });
            if (ZTableManager.Instance.GetItemByID(itemId) is { } row)
                GetEventComp().Send(UserResSyncAnim.Create<LabelUpdateAnimCommon>(row.Type, true));
        });
    }

    private void UpdateUI()
    {
        var opened = Opened;
        var first = opened == 0;
        var last = opened >= ZLevelChestHelper.OpenMaxCount;
        openBtn.Active = !last;
        gemFreeTip.Active = first;
        gemTip.Active = !first;
        watchedVideoTip.Active = false;
        closeBtn.Active = !first;
        tapContinue.Active = last;
        videoBtn.Active = !first && !last && !_watchedVideo && OffersVideo();
        chest.look = last ? ZChest.Look.Empty : ZChest.Look.Ready;
        ZLocalizeLabel.SetText(openLabel, first ? "TID_UI_OPEN" : "TID_UI_LEVEL_CHEST_AGAIN");
        if (!first && !last)
            gemLabel.Text = _entry!.GetGemCostByIndex(opened - 1).ToString();
    }

    private bool OffersVideo()
    {
        var visible = false;
        GetEventComp().Send(IsRewardVideoButtonVisible.Create(answer => visible = answer, ZAdLogic.REWARD_VIDEO_SLOT_LEVEL_CHEST));
        return visible;
    }
}
