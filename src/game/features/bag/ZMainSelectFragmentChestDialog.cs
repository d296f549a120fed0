/*
 * Lets the player choose one of the fragments that a chest offers and asks for the chest to be
 * opened with that choice. Init stores the chest's item id, and UpdateUI rebuilds the view from
 * it: icon, number left and a grid of cells. A click on a cell reaches OnClick, which moves the
 * border and stores the chosen id; OnOpen sends both ids in an event and refreshes. Init has to
 * run before OnOpen, which reads the stored item id.
 */
using GameEvents;

namespace Orvane;

/// <summary>Opens a chest from which the player picks one rare fragment.</summary>
public sealed class ZMainSelectFragmentChestDialog : ZGameDialogBase
{
    private const int Picked = 1;

    private readonly List<ZFragmentChestItem> _chestItemList = [];
    private int _itemId;
    /// <summary>
    /// -1 stands for no choice: OnOpen refuses it, and Fill then selects the first cell it meets.
    /// </summary>
    private int _selectedChestItemId = -1;

    [Authored] public Node fragmentGrid { get; set; } = null!;
    [Authored] public Node chestRoot { get; set; } = null!;
    [Authored] public ZFragmentChestItem chestItemTemplate { get; set; } = null!;
    [Authored] public Node border { get; set; } = null!;
    [Authored] public Label chestCountTip { get; set; } = null!;

    public void Init(int itemId)
    {
        _itemId = itemId;
        UpdateUI();
    }

    public void OnClick(ZTableItem.Entry? entry, ZFragmentChestItem? chestItem, bool playAudio)
    {
        if (playAudio)
            GetEventComp().Send(PlayAudio.Create(ButtonSound.Button));
        if (entry is null || chestItem is null)
            return;
        chestItem.SetSelected(border);
        _selectedChestItemId = entry.Id;
    }

    public void OnOpen()
    {
        if (isClosing)
            return;
        if (ZGameRuntime.UserData.otherItemData.GetItemCount(_itemId) <= 0)
        {
            CommonUtils.Prompt("TID_CODE_NOT_ENOUGH");
            return;
        }
        if (_selectedChestItemId < 0)
            return;
        GetEventComp().Send(OpenSelectFragmentChest.Create(_itemId, _selectedChestItemId));
        UpdateUI();
    }

    private void UpdateUI()
    {
        if (ZTableManager.Instance.GetItemByID(_itemId) is not { Type: ZUserData.ItemType.CHEST } chest)
            return;
        var have = ZGameRuntime.UserData.otherItemData.GetItemCount(_itemId);
        CommonUtils.RemoveAllChildren(chestRoot);
        if (ZGameTools.ShowCostItem(chestRoot, _itemId, 1, have) is { count: { } count })
            count.Object.Active = false;
        ZLocalizeLabel.SetText(chestCountTip, "TID_CODE_ITEM_LEFT_COUNT", have);

        // A TypeParam that is no number, a missing chest row or a row of another type all end in
        // an empty list, which switches off every cell.
        var fragments = int.TryParse(chest.TypeParam, out var chestId) && ZTableManager.Instance.GetItemChestByID(chestId) is { Type: Picked } row
            ? ZGameTools.GetItemsByTypeAndQuality(row.ItemType, (int)ItemQuality.PURPLE, 0) ?? [] : [];
        // Must come before the cells are filled: a choice that is no longer offered is dropped
        // here, so that Fill can select the first fragment instead.
        if (!fragments.Exists(fragment => fragment.Id == _selectedChestItemId))
            _selectedChestItemId = -1;
        // Cells are reused, so the loop runs to the larger count. With 3 fragments and 5 cells,
        // the last two cells are switched off; with 5 fragments and 3 cells, two copies are added.
        for (var i = 0; i < Math.Max(fragments.Count, _chestItemList.Count); i++)
        {
            if (i == _chestItemList.Count)
                _chestItemList.Add(chestItemTemplate.Object.Copy(fragmentGrid.Object).Get<ZFragmentChestItem>()!);
            _chestItemList[i].Object.Active = i < fragments.Count;
            if (i < fragments.Count)
                Fill(_chestItemList[i], fragments[i]);
        }
    }

    private void Fill(ZFragmentChestItem cell, ZTableItem.Entry fragment)
    {
        cell.SetNormalItem(fragment.Id, 0);
        // A reused cell still has the handler of its last fill, and without this one click would
        // run both.
        cell.button.Click.Clear();
        cell.button.Click.Add(() => OnClick(fragment, cell, true));
        // Restores the border without a sound. The first call stores its id, so the cells after it
        // no longer see a negative choice.
        if (_selectedChestItemId < 0 || _selectedChestItemId == fragment.Id)
            OnClick(fragment, cell, false);
    }
}

/// <summary>A fragment that can be picked: never with a count.</summary>
public sealed class ZFragmentChestItem : ZCommonItem
{
    [Authored] public Button button { get; set; } = null!;

    public override void SetNormalItem(int itemId, int itemCount)
    {
        if (ZTableManager.Instance.GetItemByID(itemId) is { } row)
            SetItemUI(row);
    }
}
