namespace Orvane;

/// <summary>
/// The pages of the level list, side by side: from the first one to the page after the player's, with an end cap on each
/// side that lets the outer pages come to rest in the middle.
/// </summary>
public sealed class ZLevelListView : Component
{
    public const int LEVEL_STAGE_COUNT = 6;

    private const string Page = "Item1", Cap = "Item2";
    private const float PageWidth = 1100, Bounce = 1600, FadeReach = 10, CloseFadeAfter = 0.1f, NeighbourSeconds = 0.3f;
    private const int MostPoints = 10;

    private readonly List<CanvasGroup> _hideLeftItems = [];
    private Material _matInstance = null!;
    private List<string> _introSteps = [];
    private int _introLevel = -1;
    private int itemCount, currentLevel, shownPage;
    private bool inited, appeared, promp, disableFade;

    [Authored] public RecyclingList loopListView { get; set; } = null!;
    [Authored] public ZScrollRect scrollView { get; set; } = null!;
    [Authored] public SceneObject leftBtn { get; set; } = null!;
    [Authored] public Sprite star { get; set; } = null!;
    [Authored] public Sprite greyStar { get; set; } = null!;

    /// <summary>Lets the levels fade towards the edges of the view.</summary>
    [Authored] public Material _material { get; set; } = null!;

    /// <summary>Another page is nearest to the middle now.</summary>
    public event Action<int>? PageChanged;

    /// <summary>Each marker stands for a page, or for some of them when there are more.</summary>
    public int PointCount => Math.Min(LastPage, MostPoints);

    // The pages are the items from 1 on.
    private int LastPage => itemCount - 2;

    public int PointOfPage(int page) => LastPage <= 1 ? 0 : Round((page - 1) * (PointCount - 1f) / (LastPage - 1));
    public int PageOfPoint(int point) => PointCount <= 1 ? 1 : 1 + Round(point * (LastPage - 1f) / (PointCount - 1));

    public void Init(int level, List<string> introSteps)
    {
        currentLevel = level;
        _introSteps = introSteps;
        var (own, all) = (PageOf(level), PageOf(ZTableManager.Instance.GetLevel().entries.Count));
        itemCount = Math.Min(own + 1, all) + 2;
        var back = 0;
        if (inited)
        {
            loopListView.SetCount(itemCount, true);
        }
        else
        {
            // Who stands on the first level of a page has none behind him there to be shown how it is done.
            if (introSteps.Count > 0)
            {
                back = level % LEVEL_STAGE_COUNT == 1 && own > 1 ? 1 : 0;
                _introLevel = (Math.Min(own, all) - 1 - back) * LEVEL_STAGE_COUNT + 1;
            }
            SetUp();
        }
        var last = ZEraseGameHelper.lastEnterLevel;
        var page = last <= 0 || level == last + 1 ? own - back : PageOf(last);
        page = Math.Clamp(page, 1, LastPage);
        loopListView.MoveTo(page);
        shownPage = 0;
        CheckScrollViewPos();
        if (!appeared)
            HideLeftOne(page);
    }

    /// <summary>To the page of a marker.</summary>
    public void JumpToIndex(int index)
    {
        StartDrag();
        var page = PageOfPoint(index);
        if (Math.Abs(page - loopListView.Nearest) == 1)
            loopListView.SnapTo(page);
        else
            loopListView.MoveTo(page);
        CheckScrollViewPos();
    }

    public void OnLeft()
    {
        StartDrag();
        if (loopListView.Nearest >= 2)
            loopListView.SnapTo(loopListView.Nearest - 1);
        else
            scrollView.Velocity += new Vector2(Bounce, 0);
    }

    public void OnRight()
    {
        StartDrag();
        if (loopListView.Nearest < LastPage)
        {
            loopListView.SnapTo(loopListView.Nearest + 1);
            return;
        }
        scrollView.Velocity -= new Vector2(Bounce, 0);
        OnScrollToEnd();
    }

    /// <summary>The dialog is fully open.</summary>
    public void OnAppearFinish()
    {
        appeared = true;
        foreach (var page in _hideLeftItems)
            if (page.Exists())
                Tween.Run(page, 0, 1, NeighbourSeconds, static (faded, alpha) => faded.Alpha = alpha).On(page);
        _hideLeftItems.Clear();
        SetBorder();
    }

    public void OnClose() => this.Delay(CloseFadeAfter, StartDrag);

    public void SetScrollAble(bool val) => scrollView.Enabled = val;

    /// <summary>Tells once what comes after the last page.</summary>
    public void OnScrollToEnd()
    {
        if (promp)
            return;
        if (PageOf(currentLevel) < PageOf(ZTableManager.Instance.GetLevel().entries[^1].Id))
        {
            promp = true;
            CommonUtils.Prompt("TID_UI_CLEAR_CURRENT_PAGE");
        }
        else if (ZEraseManager.Instance.IsM3Finished())
        {
            promp = true;
            var message = ZCommonMessageDialog.Show(false, true, null, true);
            ZLocalizeLabel.SetText(message.titleLabel, "TID_UI_LEVEL_MASTER");
            ZLocalizeLabel.SetText(message.messageLabel, "TID_UI_LEVEL_CLEAR");
            ZLocalizeLabel.SetText(message.buttonOneLabel, "TID_UI_OK");
        }
    }

    public void CheckScrollViewPos()
    {
        var page = Math.Clamp(loopListView.Nearest, 1, LastPage);
        if (page == shownPage)
            return;
        shownPage = page;
        leftBtn.Active = page > 1;
        PageChanged?.Invoke(page);
    }

    private void SetUp()
    {
        inited = true;
        _matInstance = _material.Copy();
        scrollView.DragOverEvent += way =>
        {
            if (way.X < 0 && scrollView.Normalized.X > 1)
                OnScrollToEnd();
        };
        scrollView.Changed += CheckScrollViewPos;
        scrollView.StartDragEvent += StartDrag;
        loopListView.Init(itemCount, OnGetItemByIndex, PageWidth);
    }

    private ListItem? OnGetItemByIndex(RecyclingList list, int index)
    {
        if (index < 0 || index >= itemCount)
            return null;
        if (index == 0 || index == itemCount - 1)
            return list.Take(Cap);
        var item = list.Take(Page);
        if (!item.SetUp)
        {
            item.SetUp = true;
            foreach (var graphic in item.Object.Below<Graphic>(inactive: true))
                graphic.Material = _matInstance;
        }
        item.Object.Get<CanvasGroup>()!.Alpha = 1;
        item.Object.Get<ZLevelListPage>()!.SetItemData(index - 1, LEVEL_STAGE_COUNT, star, greyStar, _introLevel, _introSteps);
        return item;
    }

    /// <summary>Only the page in the middle is there while the dialog opens; its neighbours come up afterwards.</summary>
    private void HideLeftOne(int moveTo)
    {
        foreach (var index in (int[])[moveTo - 1, moveTo + 1])
        {
            if (loopListView.Shown(index)?.Object.Get<CanvasGroup>() is not { } page)
                continue;
            page.Alpha = 0;
            _hideLeftItems.Add(page);
        }
    }

    private void SetBorder()
    {
        var (place, size) = (Node.Position, ((RectNode)Node).Size / 2);
        _matInstance.Set("_Border", new Vector4(place.Y + size.Y, place.Y - size.Y, place.X + size.X, place.X - size.X));
    }

    /// <summary>At rest nothing lies at the edges, and the levels are drawn without the fade.</summary>
    private void StartDrag()
    {
        if (disableFade)
            return;
        disableFade = true;
        _matInstance.Set("_FadeEnable", FadeReach);
    }

    private static int PageOf(int level) => (level + LEVEL_STAGE_COUNT - 1) / LEVEL_STAGE_COUNT;
    private static int Round(float value) => (int)MathF.Round(value);
}
