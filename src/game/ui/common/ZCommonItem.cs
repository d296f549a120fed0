namespace Orvane;

/// <summary>The cell that shows an item: picture, count, frame of its quality. A tap explains the item.</summary>
public class ZCommonItem : ZComponentBase, ItemWidget
{
    private const int MysteryFragment = 113, ExtraMoves = 40, ExtraSeconds = 41;
    // Light enough for small digits with a dark outline.
    private const string TooFew = "#ff9a85";
    private const float BubbleWidth = 660, BubbleMargin = 50, BubbleArrow = 40, HalfCell = 50;

    private int _itemId;
    private int _itemCount;
    private bool _showItemInfo;
    private bool _countHidden;

    /// <summary>A frame for each quality from 1 to 4.</summary>
    [Authored] public SceneObject[] qualityBorders { get; set; } = [];
    /// <summary>The mark of a fragment, for each quality from 1 to 3.</summary>
    [Authored] public SceneObject[] fragmentFlags { get; set; } = [];
    [Authored] public Image? icon { get; set; }
    [Authored] public Label? count { get; set; }

    public int ItemId => _itemId;
    public int ItemCount => _itemCount;

    public virtual void SetNormalItem(int itemId, int itemCount)
    {
        _itemId = itemId;
        _itemCount = itemCount;
        if (ZTableManager.Instance.GetItemByID(itemId) is not { } row)
            return;
        SetCount(itemId, itemCount);
        SetItemUI(row);
    }

    /// <summary>Shows a price: red when the player has too little.</summary>
    public virtual void SetCostItem(int itemId, int need, int have)
    {
        _itemId = itemId;
        _itemCount = need;
        if (ZTableManager.Instance.GetItemByID(itemId) is not { } row)
            return;
        if (count is not null)
        {
            ShowCount(count);
            count.Text = have >= need ? need.ToString()
                : row.Type == ZUserData.ItemType.COIN ? $"<color={TooFew}>{need}</color>" : $"<color={TooFew}>{have}</color>/{need}";
        }
        SetItemUI(row);
    }

    public void SetCount(int itemId, int num)
    {
        if (count is null)
            return;
        if (num <= 0)
        {
            _countHidden |= count.Object.Active;
            count.Object.Active = false;
            return;
        }
        ShowCount(count);
        count.Text = itemId switch
        {
            ExtraSeconds => $"+{num}s",
            ExtraMoves => $"+{num}",
            _ => num.ToString(),
        };
    }

    /// <summary>Shows what an empty count has hidden; a template may hide its count for good.</summary>
    private void ShowCount(Label text)
    {
        if (_countHidden)
            text.Object.Active = true;
        _countHidden = false;
    }

    public void SetItemUI(ZTableItem.Entry entry)
    {
        _itemId = entry.Id;
        SetItemIcon(entry, entry.Type);
        if (qualityBorders.Length == 0)
            return;
        foreach (var border in qualityBorders)
            border.Active = false;
        foreach (var flag in fragmentFlags)
            flag.Active = false;
        var quality = entry.Quality;
        if (quality < 1 || quality > qualityBorders.Length)
            return;
        qualityBorders[quality - 1].Active = true;
        if (quality <= fragmentFlags.Length && (entry.Type == ZUserData.ItemType.FRAGMENT || entry.Id == MysteryFragment && quality == 1))
            fragmentFlags[quality - 1].Active = true;
    }

    public void SetItemIcon(ZTableItem.Entry entry, ZUserData.ItemType subType)
    {
        if (icon?.Node is not RectNode node)
            return;
        node.AnchorMax = node.AnchorMin;
        node.Size = new Vector2(128);
        if (subType != ZUserData.ItemType.FRAGMENT)
        {
            icon.Sprite = Assets.Load<Sprite>(ZGameTools.GetItemIcon(entry, true));
            node.LocalScale = Vector3.One;
            return;
        }
        var target = ZGameTools.GetWhoseFragment(entry);
        if (ZTableManager.Instance.GetM3GoalByID(target) is null)
            return;
        icon.Sprite = ZEraseManager.Instance.GetTargetResource(target);
        if (target == ZLvTarget.MOUSE)
            CommonUtils.SetImageNativeSize(icon);
        if (target == ZLvTarget.SAND)
            node.Size = new Vector2(120);
    }

    /// <summary>Leaves only the picture and its count: no frame, and a tap explains nothing.</summary>
    public void BePicture()
    {
        foreach (var border in qualityBorders)
            border.Active = false;
        Object.Get<Button>()?.Destroy();
    }

    /// <summary>Puts a mark on the cell, or on its child of that name.</summary>
    public void SetExtraItem(RectNode extraItem, Vector2 localPos, string? parentName = null)
    {
        var parent = parentName is null ? null : Node.Find(parentName);
        extraItem.SetParent(parent ?? Node);
        extraItem.LocalPosition = Vector3.Zero;
        extraItem.LocalScale = Vector3.One;
        extraItem.AnchoredPosition = localPos;
    }

    /// <summary>Moves the frame of a selection onto this cell, right below the picture.</summary>
    public void SetSelected(Node? border)
    {
        if (border is null)
            return;
        var picture = icon?.Node;
        while (picture is { Parent: { } parent } && parent != Node)
            picture = parent;
        border.Object.Active = true;
        border.SetParent(Node);
        CommonUtils.Normalize(border);
        border.Index = picture?.Index ?? 0;
    }

    /// <summary>Counts up by so many within a second.</summary>
    public void DoIncreaseCount(int add)
    {
        var from = _itemCount;
        var to = _itemCount = from + add;
        Tween.Run(0f, 1f, 1, t => SetCount(_itemId, (int)(from + (to - from) * t))).On(Node).OnDone(() => SetCount(_itemId, to));
    }

    public virtual void OnClick()
    {
        if (_itemId <= 0 || _showItemInfo)
            return;
        _showItemInfo = true;
        var canvas = ZGameRuntime.Canvas;
        var right = canvas.ToLocal(ZUICamera.Instance.UICamera?.ToWorld(new Vector2(1920, 0)) ?? new Vector3(960, 0, 0)).X;
        var place = canvas.ToLocal(Node.Position);
        var half = HalfCell * Node.Scale.X / canvas.LocalScale.X;
        var contrary = place.X + half + BubbleArrow + BubbleWidth + BubbleMargin > right;
        place.X += contrary ? -half : half;
        GetEventComp().Send(ShowItemInfo.Create(_itemId, canvas.ToWorld(place), contrary, this));
    }

    /// <summary>The bubble has closed: the next tap opens it again.</summary>
    public void CloseItemInfo() => _showItemInfo = false;
}
