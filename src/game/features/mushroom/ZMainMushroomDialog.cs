namespace Orvane;

/// <summary>
/// The mushroom ring: mushrooms are traded for the pot that is next in line. The others can be looked at, one at a time
/// on the stump.
/// </summary>
public sealed class ZMainMushroomDialog : ZGameDialogBase
{
    private const float RestAfterSlide = 0.6f, ClaimSeconds = 1, CapSeconds = 0.5f;
    private const string notEnoughFormat = "<color=#db2323>{0}</color> / {1}";

    private ZMushroomChest _currentChest = null!;
    private ZMushroomChest _nextChest = null!;
    private int _rewardId;
    private int _currentCanClaimRewardId;
    private double _lastClickTime = double.MinValue;
    // From the press until the reward has been seen.
    private bool _isOpening;

    /// <summary>What the pot on the stump costs, with what the player has when that is too little.</summary>
    [Authored] public Label mushroomCostLabel { get; set; } = null!;
    [Authored] public SceneObject iapRoot { get; set; } = null!;
    [Authored] public ZMushroomChest chest1 { get; set; } = null!;
    [Authored] public ZMushroomChest chest2 { get; set; } = null!;
    /// <summary>Pushes the row to the left: the next pot comes.</summary>
    [Authored] public SceneObject left { get; set; } = null!;
    [Authored] public SceneObject right { get; set; } = null!;
    [Authored] public SceneObject normalBtn { get; set; } = null!;
    /// <summary>For every pot but the next in line: leads back to that one.</summary>
    [Authored] public SceneObject greyBtn { get; set; } = null!;
    [Authored] public Label greyBtnLabel { get; set; } = null!;
    [Authored] public ZRewardBubble bubble { get; set; } = null!;
    /// <summary>In the order of the ladder.</summary>
    [Authored] public ZMushroomStep[] steps { get; set; } = [];
    /// <summary>The great mushrooms of the ring; one wakes for each reward won.</summary>
    [Authored] public SceneObject[] ringCaps { get; set; } = [];
    [Authored] public Slider progress { get; set; } = null!;

    private static ZMushroomData Data => ZMushroomHelper.MushroomData;
    private static IReadOnlyList<ZTableMushroom.Entry> Ladder => ZTableManager.Instance.GetMushroom().entries;

    /// <summary>Its pictures are many.</summary>
    public static void ReadAhead()
    {
        Assets.LoadAsync<Template>("Dialogs/Main_Mushroom_Dialog");
        foreach (var row in Ladder)
        {
            Assets.LoadAsync<Sprite>($"UI/Mushroom/body-{row.ChestIndex}");
            Assets.LoadAsync<Sprite>($"UI/Mushroom/lid-{row.ChestIndex}");
            Assets.LoadAsync<Sprite>($"UI/Mushroom/open-{row.ChestIndex}");
        }
    }

    public void OnLeft() => Browse(_rewardId + 1);

    public void OnRight() => Browse(_rewardId - 1);

    /// <summary>A pot of the row, counted from 1.</summary>
    public void OnStep(int place)
    {
        if (place <= Ladder.Count)
            Browse(Ladder[place - 1].Id);
    }

    public void OnClaim()
    {
        if (IsSliding() || _isOpening || RowOf(_rewardId) is not { } row)
            return;
        if (_rewardId != _currentCanClaimRewardId)
        {
            JumpToNoClaimChest();
            return;
        }
        if (Data.mushroomCount < row.MushroomCount)
        {
            CommonUtils.Prompt("TID_EVENT_MUSHROOM_NOT_ENOUGH");
            return;
        }
        _isOpening = true;
        PlaySound("ui_level_chest");
        _currentChest.chest.Open();
        this.Delay(ClaimSeconds, () => GetEventComp().Send(MushroomClaimedReward.Create(_rewardId, given =>
        {
            _isOpening = false;
            if (Removed)
                return;
            if (given)
                _rewardId = ZMushroomHelper.GetNoClaimedReward();
            Init();
        })));
    }

    public void OnIapPack()
    {
        if (!_isOpening && !isClosing)
            Disappear(() => ZUIManager.Instance.PushDialog("Main_Mushroom_Iap_Dialog"), false);
    }

    public void ShowRewardBubble()
    {
        if (!IsSliding() && !_isOpening && RowOf(_rewardId) is { } row)
            bubble.Show(_rewardId, _currentChest.chest.Node.Position, ZDropHelper.GetDropItems(row.Drop, true, 0, null));
    }

    /// <summary>Stays while a pot opens, so that its reward is seen.</summary>
    public override void OnClose()
    {
        if (!_isOpening)
            base.OnClose();
    }

    protected override void OnStart()
    {
        (_currentChest, _nextChest) = (chest1, chest2);
        _nextChest.canvasGroup.Alpha = 0;
        _nextChest.button.Interactable = false;
        _rewardId = ZMushroomHelper.GetNoClaimedReward();
        Init();
        GetEventComp().Listen<AcceptMushroomIap>(_ => iapRoot.Active = false);
        GetEventComp().Listen<SyncMushroomCount>(_ =>
        {
            if (!_isOpening)
                Init();
        });
    }

    private static ZTableMushroom.Entry? RowOf(int rewardId) => ZTableManager.Instance.GetMushroomByID(rewardId);

    private bool IsSliding() => Clock.Time - _lastClickTime < RestAfterSlide;

    private void Init()
    {
        _currentCanClaimRewardId = ZMushroomHelper.GetNoClaimedReward();
        // Nothing is sold here. In a development run the offer can be looked at.
        iapRoot.Active = !Data.isBoughtIap && ZGameConfig.BuildEnv == ZGameConfig.BUILD_ENV_ALPHA;
        InitChestAndBtn();
        ShowLadder();
    }

    private void InitChestAndBtn()
    {
        if (RowOf(_rewardId) is not { } row)
            return;
        // The last one starts the ladder over, so it is never seen open.
        var opened = Data.IsRewardClaimed(row.Id) && row.Id != ZMushroomHelper.GetMaxReward();
        var isNext = row.Id == _currentCanClaimRewardId;
        var enough = Data.mushroomCount >= row.MushroomCount;
        _currentChest.Init(row.ChestIndex, opened ? ZChest.Look.Empty : isNext && enough ? ZChest.Look.Ready : ZChest.Look.Shut);
        mushroomCostLabel.Text = enough || opened
            ? row.MushroomCount.ToString()
            : string.Format(notEnoughFormat, Data.mushroomCount, row.MushroomCount);
        ZLocalizeLabel.SetText(greyBtnLabel, opened ? "TID_CODE_CLAIMED" : "TID_UI_CLAIM");
        left.Active = RowOf(_rewardId + 1) is not null;
        right.Active = RowOf(_rewardId - 1) is not null;
        normalBtn.Active = isNext && enough;
        greyBtn.Active = !normalBtn.Active;
    }

    /// <summary>The row of pots with the way to the next one, and the ring around the stump.</summary>
    private void ShowLadder()
    {
        var rows = Ladder;
        var claimed = 0;
        for (var i = 0; i < steps.Length; i++)
        {
            steps[i].Object.Active = i < rows.Count;
            if (i >= rows.Count)
                continue;
            var isClaimed = Data.IsRewardClaimed(rows[i].Id);
            claimed += isClaimed ? 1 : 0;
            steps[i].Init(rows[i], isClaimed, rows[i].Id == _rewardId);
        }
        for (var i = 0; i < ringCaps.Length; i++)
            Wake(ringCaps[i], i < claimed);
        var price = RowOf(_currentCanClaimRewardId)?.MushroomCount ?? 0;
        var part = price > 0 ? Math.Min(1, (float)Data.mushroomCount / price) : 0;
        progress.Value = claimed < Math.Min(rows.Count, steps.Length) ? float.Lerp(PlaceOf(claimed - 1), PlaceOf(claimed), part) : 1;
    }

    /// <summary>The share of the way at which a pot's price stands: so far it goes when the pot can be paid.</summary>
    private float PlaceOf(int pot) => pot < 0 ? 0 : steps[pot].Node.LocalPosition.X / ((RectNode)progress.Bar!.Parent!).Size.X + 0.5f;

    private void Wake(SceneObject cap, bool awake)
    {
        if (cap.Active == awake)
            return;
        cap.Active = awake;
        if (!awake || !isPushed)
            return;
        cap.Node.LocalScale = Vector3.Zero;
        cap.Node.ScaleTo(Vector3.One, CapSeconds).Eased(Ease.OutBack());
    }

    private void Browse(int rewardId)
    {
        if (!_isOpening && rewardId != _rewardId && RowOf(rewardId) is not null)
            SlideTo(rewardId, rewardId > _rewardId);
    }

    /// <summary>Back to the pot that is next in line, if it can be paid for.</summary>
    private void JumpToNoClaimChest()
    {
        var target = _currentCanClaimRewardId;
        if (RowOf(target) is not { } row)
            return;
        if (!Data.IsRewardClaimed(_rewardId) && Data.mushroomCount < row.MushroomCount)
            CommonUtils.Prompt("TID_EVENT_MUSHROOM_NOT_ENOUGH");
        else
            SlideTo(target, target > _rewardId);
    }

    private void SlideTo(int rewardId, bool forward)
    {
        _rewardId = rewardId;
        _currentChest.SlideOut(forward);
        _nextChest.SlideIn(forward);
        (_currentChest, _nextChest) = (_nextChest, _currentChest);
        _lastClickTime = Clock.Time;
        InitChestAndBtn();
        ShowLadder();
    }
}
