/*
 * Lists the player's targets as cards, shows the selected one with its next step's cost, and
 * starts improvements. OnStart subscribes to the events, then requests the list and draws it;
 * Select and ShowTargetList both end in ShowTarget, which fills either the normal or the maximum
 * panel. OnImprove first looks for a missing item and only then sends ImproveTarget, whose
 * callback starts the animation. While isImproving holds, closing, a further improvement and the
 * redraw on item changes are held back. OnFrame handles the one-time selection tip and watches the
 * running improvement.
 */
namespace Orvane;

/// <summary>The workshop: makes targets score more and teaches them skills, against fragments and coins.</summary>
public sealed partial class ZMainTarImproveDialog : ZGameDialogBase
{
    private const float TipCloseSeconds = 0.333f;
    private const int SelectTipVersion = 3;

    private ZTargetCards _cards = null!;
    /// <summary>
    /// Sorted in place by ShowTargetList. ShowSelectedCard uses a position in it as an index into
    /// the shown cards, so both must keep the same order.
    /// </summary>
    private List<ImproveTargetData> _targetList = [];
    private ImproveTargetData? _selected;
    /// <summary>
    /// The delayed hiding of the cost tip. It is killed at each opening or closing, or an old one
    /// could hide a tip that has just opened.
    /// </summary>
    private Tween? tipTween;
    /// <summary>
    /// Set when a skill is won outside a lesson, and read once the dialog has been popped.
    /// </summary>
    private bool _askRateApp;
    /// <summary>
    /// Due waits for a quiet frame; shown lasts until a touch or the choice of another card.
    /// </summary>
    private bool _selectedTipDue, _selectedTipShown;

    [Authored] public Node targetGrid { get; set; } = null!;
    [Authored] public ZImproveItem targetTemplate { get; set; } = null!;
    [Authored] public ScrollView targetScroll { get; set; } = null!;
    [Authored] public Node leftRoot { get; set; } = null!;
    [Authored] public Node poolRoot { get; set; } = null!;
    [Authored] public Node highLightBorder { get; set; } = null!;
    /// <summary>Tells a player without any target how to come by one.</summary>
    [Authored] public SceneObject emptyRoot { get; set; } = null!;
    /// <summary>Asks to choose a target, once in a player's life.</summary>
    [Authored] public ClipPlayer selectedTip { get; set; } = null!;

    [Authored] public SceneObject normalRoot { get; set; } = null!;
    [Authored] public ZImproveItem improveSelected { get; set; } = null!;
    [Authored] public ZImproveProperties targetProperty { get; set; } = null!;
    [Authored] public RectNode costGrid { get; set; } = null!;
    [Authored] public SceneObject improveBtnRedpoint { get; set; } = null!;
    /// <summary>Turns the improve button grey.</summary>
    [Authored] public SceneObject notEnough { get; set; } = null!;

    [Authored] public SceneObject maxRoot { get; set; } = null!;
    [Authored] public ZImproveItem maxImprove { get; set; } = null!;
    [Authored] public ZImproveProperties maxPs { get; set; } = null!;

    [Authored] public SceneObject costTipRoot { get; set; } = null!;
    [Authored] public ClipPlayer costTipAnimation { get; set; } = null!;
    /// <summary>Points at what the player lacks.</summary>
    [Authored] public RectNode costTipTail { get; set; } = null!;
    [Authored] public Label tip1 { get; set; } = null!;
    [Authored] public Label tip2 { get; set; } = null!;
    [Authored] public Label tip3 { get; set; } = null!;

    /// <summary>The target on the bench; none for a player who has not met any.</summary>
    public ImproveTargetData? selected => _selected;

    /// <summary>Opens with this target selected. Called before the dialog starts.</summary>
    public void Init(ZLvTarget target, bool sendBi) => _selected = new ImproveTargetData { target = target };

    public override void OnAppearFinished()
    {
        base.OnAppearFinished();
        var user = ZGameRuntime.UserData;
        // With fewer than two targets there is nothing to choose between. The tip is only marked
        // as due here, since a lesson or an improvement may still be in the way; OnFrame shows it.
        if (user.m3UserData.GetTargetList().Count < 2 || ZGameConfig.NativeVersion < SelectTipVersion || user.showImproveSelectTip)
            return;
        _selectedTipDue = true;
    }

    public override void OnClose()
    {
        // During a lesson the wish to close is dropped rather than kept for later.
        if (isImproving)
        {
            // He need not ask twice: it goes once the improvement is done.
            _closeAfterwards = !ZIntroHelper.isLessonOn;
            return;
        }
        if (isClosing)
            return;
        ZUIManager.Instance.PopDialog(this, () =>
        {
            if (_askRateApp && ZUIManager.Instance.FindDialogByName("Main_Home_Dialog") is not null)
                GetEventComp().Send(AskRateApp.Create(null));
        });
    }

    public void OnImprove()
    {
        // At the maximum level there is no next step to pay for. The target is held in a local, so
        // the callback below animates the one that was paid for even if the selection changes.
        if (isImproving || isClosing || _selected is not { } target || target.level >= MaxLevel(target.target))
            return;
        if (FindMissingItem(target) is { } missing)
            ShowNotEnough(missing);
        else
            GetEventComp().Send(ImproveTarget.Create(target, (success, info) =>
            {
                // Info is null when the improvement was refused. The entry still has the level
                // from before the step, hence the one added for the animation.
                if (success)
                    DoImproveAnimation(target.target, target.level + 1, info!);
            }));
    }

    /// <summary>Tells where more can be had of what an improvement lacks.</summary>
    public void ShowCostTip(int missingItemId)
    {
        tipTween?.Kill();
        // The tail moves only sideways: a cell at x 500 under a parent at 320 puts it at 180. If
        // no cell shows the item, it stays where it was.
        if (costGrid.Object.Below<ZCommonItem>().FirstOrDefault(cell => cell.ItemId == missingItemId) is { } missing)
            costTipTail.AnchoredPosition = costTipTail.AnchoredPosition with { X = missing.Node.Position.X - costTipTail.Parent!.Position.X };
        costTipRoot.Active = true;
        costTipAnimation.Play("form_mid_open");
        ZLocalizeLabel.SetText(tip1, "TID_UI_IMPROVE_COST_TIP1");
        ZLocalizeLabel.SetText(tip2, "TID_UI_IMPROVE_COST_TIP2");
        ZLocalizeLabel.SetText(tip3, "TID_UI_IMPROVE_COST_TIP3");
        PlaySound("ui_bubble_info");
    }

    /// <summary>A tap beside the tip.</summary>
    public void OnTipMask()
    {
        tipTween?.Kill();
        costTipAnimation.Play("form_mid_close");
        PlaySound("ui_bubble_info");
        // The tip must stay active until its closing clip has had time to play. A second tap
        // starts the wait anew.
        tipTween = new Sequence().Wait(TipCloseSeconds).Call(() => costTipRoot.Active = false).On(this).Play();
    }

    protected override void OnStart()
    {
        // Must come before the first ShowTargetList, which draws through it.
        _cards = new(targetGrid, targetTemplate, poolRoot, leftRoot, highLightBorder, this);
        var bus = GetEventComp();
        bus.Listen<SelectTarget>(e => Select(e.targetData, e.uiItem));
        // Item changes during an improvement redraw nothing; UpdateImproveUI below redraws without
        // that check.
        bus.Listen<ItemChanged>(_ =>
        {
            if (!isImproving)
                ShowTargetList(_targetList);
        });
        bus.Listen<UpdateImproveUI>(_ => ShowTargetList(_targetList));
        // Or-ed, so that a skill won later in a lesson does not clear an earlier one.
        bus.Listen<UnlockSkillSuccess>(_ => _askRateApp |= !ZIntroHelper.isLessonOn);
        // The callback has to run within Send, because the next line already draws the list it
        // delivers.
        bus.Send(GameEvents.ShowTargetList.Create(list => _targetList = list));
        ShowTargetList(_targetList);
        ShowSelectedCard();
    }

    protected override void OnFrame()
    {
        if (_selectedTipDue && !isImproving && !ZIntroHelper.isLessonOn)
            ShowSelectedTip();
        if (_selectedTipShown && Input.Touches is [{ Phase: TouchPhase.Began }, ..])
            HideSelectedTip();
        WatchImprovement();
    }

    private void Select(ImproveTargetData target, ZImproveItem card)
    {
        // When the cards refuse the selection, the bench and the tip stay as they are.
        if (!_cards.Select(card))
            return;
        HideSelectedTip();
        _selected = target;
        ShowTarget(target);
    }

    /// <summary>The best targets first. The selection stays where it was, or falls to the first.</summary>
    private void ShowTargetList(List<ImproveTargetData> targetDataList)
    {
        SortTargetList(targetDataList);
        // Compared by target and not by reference, because the entry made by Init holds only a
        // target. The list's entry replaces it and brings the level.
        _selected = targetDataList.Find(entry => entry.target == _selected?.target) ?? targetDataList.FirstOrDefault();
        emptyRoot.Active = _selected is null;
        _cards.Show(targetDataList, _selected?.target ?? ZLvTarget.NULL);
        ShowTarget(_selected);
    }

    private static void SortTargetList(List<ImproveTargetData> targets)
    {
        // Higher levels come first, then the lower Order. Levels 3, 5, 5 with orders 1, 9, 2
        // become 5/2, 5/9, 3/1. A target without a goal row goes last within its level.
        targets.Sort(static (a, b) => a.level != b.level ? b.level.CompareTo(a.level) : Order(a).CompareTo(Order(b)));

        static int Order(ImproveTargetData data) => ZTableManager.Instance.GetM3GoalByID(data.target)?.Order ?? int.MaxValue;
    }

    private void ShowTarget(ImproveTargetData? data)
    {
        // Without data both panels are hidden; otherwise exactly one of them is shown.
        var isMax = data is not null && data.level >= MaxLevel(data.target);
        maxRoot.Active = isMax;
        normalRoot.Active = data is not null && !isMax;
        if (data is null)
            return;
        var (card, lines) = isMax ? (maxImprove, maxPs) : (improveSelected, targetProperty);
        card.Init(data, this);
        lines.Init(data.target, data.level, ZSkillHelper.GetTargetSkillList(data.target), true);
        if (isMax)
            return;
        UpdateCostUI(data.level, data.target);
        // Takes the same level as the cost cells, so the button and the cells speak of the same
        // step.
        var isEnough = ZTarImproveHelper.IsTargetImproveCostEnough(data.target, data.level);
        improveBtnRedpoint.Active = isEnough;
        notEnough.Active = !isEnough;
    }

    private void UpdateCostUI(int level, ZLvTarget target)
    {
        const float cellScale = 0.8490566f;
        const float countSize = 46;
        const int narrowCells = 3;

        // The cells are built anew each time, so the old ones have to go first.
        CommonUtils.RemoveAllChildren(costGrid);
        var user = ZGameRuntime.UserData;
        var cells = 0;
        // The row of the level to be reached holds the price: going from 7 to 8 reads row 8. A
        // price of zero gets no cell. The player's coins are capped before the cast, which could
        // otherwise overflow.
        if (ZTableManager.Instance.GetImproveCostByID(level + 1) is { Coin: > 0 and var coins })
            Add(ZGameTools.GetItemIdOfType(ZUserData.ItemType.COIN), coins, (int)Math.Min(user.GetCoins(), int.MaxValue));
        foreach (var (itemId, need) in ZTarImproveHelper.GetFragmentCostDic(level, target, sort: true))
            Add(itemId, need, user.otherItemData.GetItemCount(itemId));
        // Read after all cells are added: three cells leave the grid at x 0, a fourth moves it to
        // 60.
        costGrid.AnchoredPosition = new(cells > narrowCells ? 60 : 0, -60);

        void Add(int itemId, int need, int have)
        {
            if (ZGameTools.ShowCostItem(costGrid, itemId, need, have, cellScale)?.count is { } count)
                count.FontSize = countSize;
            cells++;
        }
    }

    /// <summary>
    /// The lower of the general and the target's own limit. Without a goal row it is 0, so the
    /// target counts as complete and cannot be improved from here.
    /// </summary>
    private static int MaxLevel(ZLvTarget target) =>
        Math.Min(ZTarImproveHelper.Max_Level, ZTableManager.Instance.GetM3GoalByID(target)?.MaxLevel ?? 0);

    /// <summary>Scrolls to the selected card when it is out of sight.</summary>
    private void ShowSelectedCard()
    {
        if (_selected is null || targetScroll.Node is not RectNode view)
            return;
        // Card positions are read below, so the layout has to be up to date first.
        targetGrid.Object.Get<Layout>()?.Rebuild();
        var index = _targetList.IndexOf(_selected);
        if (index < 0)
            return;
        var card = _cards.Shown[index].Node;
        // The height that does not fit into the view, which is what the normalized position from 0
        // to 1 spans. With 1600 of content in a view of 1000 it is 600.
        var hidden = ((RectNode)targetGrid).Size.Y - view.Size.Y;
        var y = view.ToLocal(card.Position).Y;
        // In that view a card at y -450 lies beyond the limit of 400, so the position moves by
        // -450 / 600 = -0.75, from 1 to 0.25. The test for hidden > 0 also guards the division.
        if (hidden > 0 && Math.Abs(y) > view.Size.Y / 2 - 100)
            targetScroll.Normalized = targetScroll.Normalized with { Y = Math.Clamp(targetScroll.Normalized.Y + y / hidden, 0, 1) };
    }

    /// <summary>
    /// Needs at least one shown card, as MaxBy gives null for none; the tip only falls due with two
    /// targets or more. Of cards equally far right, the first is taken.
    /// </summary>
    private void ShowSelectedTip()
    {
        ZGameRuntime.UserData.showImproveSelectTip = true;
        (_selectedTipDue, _selectedTipShown) = (false, true);
        selectedTip.Object.Active = true;
        // Beside the first row, which may not be full yet.
        selectedTip.Node.Position = _cards.Shown.MaxBy(static card => card.Node.Position.X)!.Node.Position;
        selectedTip.Play("form_mid_open");
    }

    private void HideSelectedTip()
    {
        // Select calls this for each newly chosen card, so without a visible tip the closing clip
        // must not play.
        if (!_selectedTipShown)
            return;
        _selectedTipShown = false;
        selectedTip.Play("form_mid_close");
    }
}
