/*
 * Shows the bag page by page and keeps a selection for each page. OnStart, a change of items and a
 * newly chosen tab all lead to ShowBagItemList, which sends a request; ZBagLogic answers it by
 * calling OnList with the sorted cells. OnList settles the selection first, then fills the page's
 * list and the sheet, because the cells ask IsSelected while they are drawn. The first fragment
 * tutorial is woven into the same path: its fragment is prepared before the request and selected
 * when the answer comes.
 */
namespace Orvane;

/// <summary>The player's bag: what he owns, what it is for, and where more of it comes from.</summary>
public sealed partial class ZMainBagDialog : ZGameDialogBase
{
    /// <summary>The pages of the bag.</summary>
    public enum ItemKind
    {
        /// <summary>
        /// The values index itemListViews and itemKindRedPoints, so they must run from zero in the
        /// order of the layout. Count is no page.
        /// </summary>
        All = 0,
        Fragment = 1,
        Booster = 2,
        Other = 3,
        Count = 4,
    }

    /// <summary>What belongs to one page.</summary>
    private sealed record Tab(ItemKind Kind, Toggle Toggle, SceneObject HighLight);

    private const int IntroCount = 10, IntroTargetLevel = 5;

    /// <summary>
    /// Coming back to a page finds the item chosen there before; a page not yet opened has no
    /// entry.
    /// </summary>
    private readonly Dictionary<ItemKind, ZBagItemData?> _selectedItems = [];
    private ItemKind _currentItemClass;
    /// <summary>
    /// Raised when the first fragment tutorial starts, lowered by OnCombine when it hooks up the
    /// second.
    /// </summary>
    private bool _triggerShardsCombine;
    /// <summary>
    /// Written just before each list request and read in OnList. It is -1 when no tutorial is due.
    /// </summary>
    private int _introItemId;

    /// <summary>One for each page, in the order of their kinds, as are the badges.</summary>
    [Authored] public ZBagListview[] itemListViews { get; set; } = [];
    [Authored] public Toggle menuAll { get; set; } = null!;
    [Authored] public Toggle menuFragment { get; set; } = null!;
    [Authored] public Toggle menuBooster { get; set; } = null!;
    [Authored] public Toggle menuOther { get; set; } = null!;
    [Authored] public SceneObject allHighLight { get; set; } = null!;
    [Authored] public SceneObject fragmentHighLight { get; set; } = null!;
    [Authored] public SceneObject boosterHighLight { get; set; } = null!;
    [Authored] public SceneObject otherHighLight { get; set; } = null!;
    [Authored] public SceneObject[] itemKindRedPoints { get; set; } = [];

    [Authored] public SceneObject leftContent { get; set; } = null!;
    [Authored] public SceneObject rightContent { get; set; } = null!;
    [Authored] public SceneObject leftNoItemTip { get; set; } = null!;
    [Authored] public SceneObject rightNoItemTip { get; set; } = null!;

    [Authored] public ZBagItem itemDetail { get; set; } = null!;
    [Authored] public Label itemName { get; set; } = null!;
    [Authored] public Label itemDesc { get; set; } = null!;
    [Authored] public SceneObject getFromRoot { get; set; } = null!;
    [Authored] public ZGetFromItem[] getFroms { get; set; } = [];
    /// <summary>Each serves one of the operations in the item's row.</summary>
    [Authored] public OperationBtn[] operationBtns { get; set; } = [];
    /// <summary>
    /// One border is shared by the cells, so its parent tells which cell was marked last.
    /// </summary>
    [Authored] public Node selectedBorder { get; set; } = null!;

    private ZBagItemData? Selected
    {
        get => _selectedItems.GetValueOrDefault(_currentItemClass);
        set => _selectedItems[_currentItemClass] = value;
    }

    /// <summary>A new page needs a row here, what it holds in <see cref="ZBagHelper.IsOfKind"/>, and its tab, list and badge in the layout.</summary>
    private Tab[] Tabs =>
    [
        new(ItemKind.All, menuAll, allHighLight),
        new(ItemKind.Fragment, menuFragment, fragmentHighLight),
        new(ItemKind.Booster, menuBooster, boosterHighLight),
        new(ItemKind.Other, menuOther, otherHighLight),
    ];

    /// <summary>
    /// Compares ids, not objects, because each listing makes new cell data. Without a selection the
    /// answer is false.
    /// </summary>
    public bool IsSelected(int itemId) => Selected?.itemId == itemId;

    public void OnClick(ZBagItem bagItem, ZBagItemData data)
    {
        GetEventComp().Send(ClickBagItem.Create(data.itemId));
        // Comes before the dots are redrawn, since a cell hides its dot by asking whether it is
        // selected.
        ShowItemDetail(data);
        // Must be read before the border is handed on, or the former cell would be lost and its
        // dot could not come back.
        var before = selectedBorder.Parent?.Object.Get<ZBagItem>();
        bagItem.SetSelected(selectedBorder);
        bagItem.ShowRedPoint();
        before?.ShowRedPoint();
    }

    public override void OnClose()
    {
        itemListViews[(int)_currentItemClass].Close();
        base.OnClose();
    }

    public void ShowBagItemList(ItemKind itemClass)
    {
        _currentItemClass = itemClass;
        _introItemId = PrepareShardIntro();
        // The page is captured with the callback, so the answer fills the list it was asked for.
        GetEventComp().Send(GameEvents.ShowBagItemList.Create(itemClass, list => OnList(itemClass, list)));
    }

    public void ShowItemKindRedPoint()
    {
        // The page of all items gets no badge, as it would only repeat those of the others.
        for (var kind = 0; kind < itemKindRedPoints.Length; kind++)
            itemKindRedPoints[kind].Active = kind != (int)ItemKind.All && ZBagHelper.IsItemTypeNeedRedPoint((ItemKind)kind);
    }

    protected override void OnStart()
    {
        foreach (var tab in Tabs)
            tab.Toggle.Changed += isOn => OnTab(tab, isOn);
        // Using, selling or gaining something changes counts and order, so the whole page is
        // listed again.
        GetEventComp().Listen<ItemChanged>(_ => Redraw());
        ZLocalizationManager.Instance.LanguageChangeEvent += OnLanguageChange;
        Redraw();
    }

    protected override void OnDestroy()
    {
        // The manager's event holds a reference to this dialog until it is taken off; the manager
        // itself may be gone by now.
        if (ZLocalizationManager.Instance is { } texts)
            texts.LanguageChangeEvent -= OnLanguageChange;
        base.OnDestroy();
    }

    private void OnLanguageChange(string language) => ShowItemDetail(Selected);

    private void Redraw()
    {
        ShowBagItemList(_currentItemClass);
        ShowItemKindRedPoint();
    }

    private void OnTab(Tab tab, bool isOn)
    {
        GetEventComp().Send(PlayAudio.Create(ButtonSound.Button));
        tab.HighLight.Active = isOn;
        // The highlight follows both states of the toggle, but a page is listed only when it is
        // switched on and isn't already current.
        if (isOn && tab.Kind != _currentItemClass)
            ShowBagItemList(tab.Kind);
    }

    /// <summary>
    /// A selected item that is still listed stays selected, with its new data. If it stood at index
    /// 4 and is gone, a list of 6 gives index 3 and a list of 2 gives index 1; from index 0 it
    /// stays 0.
    /// </summary>
    private void OnList(ItemKind kind, List<ZBagItemData> list)
    {
        ShowNoItem(list.Count == 0);
        if (list.Count == 0)
        {
            Selected = null;
            return;
        }
        var introIndex = _introItemId > 0 ? list.FindIndex(data => data.itemId == _introItemId) : -1;
        // The search by id that follows then finds this same entry, so the tutorial's fragment
        // wins over an earlier choice.
        if (introIndex >= 0)
            Selected = list[introIndex];
        // The neighbour takes the place of what has been used up.
        Selected = Selected is not { } old ? list[0]
            : list.Find(data => data.itemId == old.itemId) ?? list[Math.Min(list.Count - 1, Math.Max(0, old.index - 1))];
        ShowItemList(kind, list, introIndex);
        ShowItemDetail(Selected);
    }

    private void ShowItemList(ItemKind kind, List<ZBagItemData> itemList, int introItemIndex)
    {
        for (var i = 0; i < itemListViews.Length; i++)
            itemListViews[i].Object.Active = i == (int)kind;
        itemListViews[(int)kind].Init(itemList, this);
        if (introItemIndex < 0)
            return;
        // The list must have had its Init, as ScrollTo does nothing before that. The row is
        // brought up before the tutorial starts.
        itemListViews[(int)kind].ScrollTo(introItemIndex);
        if (ZIntroHelper.IsOver(IntroName.Intro_Shards))
            return;
        _triggerShardsCombine = true;
        GetEventComp().Send(ManualTriggerIntro.Create(IntroName.Intro_Shards));
    }

    private void ShowNoItem(bool show)
    {
        leftNoItemTip.Active = rightNoItemTip.Active = show;
        leftContent.Active = rightContent.Active = !show;
    }

    /// <summary>
    /// The tutorial about fragments needs enough of them, of a target that the player has improved: gives what is missing.
    /// Answers which fragment, or -1.
    /// </summary>
    private int PrepareShardIntro()
    {
        if (ZIntroHelper.IsOver(IntroName.Intro_Shards))
            return -1;
        var user = ZGameRuntime.UserData;
        foreach (var (name, level) in user.m3UserData.targetUnlock)
        {
            // Skips targets below level 5 and names that are no ZLvTarget; the first that passes
            // decides the outcome.
            if (level < IntroTargetLevel || !ZNames<ZLvTarget>.TryParse(name, out var target))
                continue;
            // Takes the first grey item of the target. If there is none the search ends, and later
            // targets are not tried.
            if (ZGameTools.GetItemCfgsByTarget(target, (int)ItemQuality.GREY) is not [var fragment, ..])
                return -1;
            if (user.otherItemData.GetItemCount(fragment.Id) < IntroCount)
                GetEventComp().Send(UserAddItem.Create(fragment.Id, IntroCount, ResourceSlot.Other, true));
            return fragment.Id;
        }
        return -1;
    }
}
