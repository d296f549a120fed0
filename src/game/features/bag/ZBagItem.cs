using GameEvents;

namespace Orvane;

/// <summary>The cell of an item in the bag.</summary>
public sealed class ZBagItem : ZCommonItem
{
    private ZMainBagDialog? _dialog;
    private ZBagItemData? _itemData;

    [Authored] public SceneObject? redPoint { get; set; }

    public void Init(ZMainBagDialog dialog) => _dialog = dialog;

    public void SetItemData(ZBagItemData itemData)
    {
        _itemData = itemData;
        ShowRedPoint();
        SetNormalItem(itemData.itemId, itemData.count);
        if (_dialog is null)
            return;
        if (_dialog.IsSelected(itemData.itemId))
            SetSelected(_dialog.selectedBorder);
        else if (_dialog.selectedBorder.Parent == Node)
            _dialog.selectedBorder.Object.Active = false;
    }

    /// <summary>The selected item has its tick in that corner, and the dot on a button of its sheet.</summary>
    public void ShowRedPoint() => redPoint?.Active = _itemData is { needRedPoint: true } data && _dialog?.IsSelected(data.itemId) != true;

    /// <summary>Shows the item without a count.</summary>
    public void SetNormalItem(int itemId) => SetNormalItem(itemId, 0);

    public override void OnClick()
    {
        if (_dialog is null || _itemData is null)
            return;
        GetEventComp().Send(PlayAudio.Create(ButtonSound.Button));
        _dialog.OnClick(this, _itemData);
    }
}
