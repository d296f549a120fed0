/*
 * Lets the player pick a target card and spend one kind of bag item on it. Init stores the item
 * and UpdateUI draws everything from the current user data. A click on a card arrives as a
 * SelectTarget event and sets the selection, which OnUse checks before Confirm asks the player.
 * Only a confirmed answer sends UseItemToTarget, after which UpdateUI runs again for the next use.
 */
using GameEvents;

namespace Orvane;

/// <summary>Asks on which target a tool shall be used. It stays open for the next use.</summary>
public sealed class ZMainSelectTargetToUseItemDialog : ZGameDialogBase
{
    private ZTargetCards? _cards;
    /// <summary>
    /// Null as long as the player has no target; then the use button is hidden and OnUse returns
    /// early.
    /// </summary>
    private ImproveTargetData? _selected;
    private int _itemId;

    [Authored] public Node targetGrid { get; set; } = null!;
    [Authored] public Node itemRoot { get; set; } = null!;
    /// <summary>Its object carries the text that tells how many are left.</summary>
    [Authored] public Node itemCountTip { get; set; } = null!;
    [Authored] public Node poolRoot { get; set; } = null!;
    [Authored] public ZImproveItem targetTemplate { get; set; } = null!;
    [Authored] public Node borderRoot { get; set; } = null!;
    [Authored] public Node highLightBorder { get; set; } = null!;
    [Authored] public Label useDescLabel { get; set; } = null!;
    /// <summary>Tells a player without any target how to come by one.</summary>
    [Authored] public SceneObject emptyRoot { get; set; } = null!;
    [Authored] public SceneObject useBtn { get; set; } = null!;

    public void Init(int itemId)
    {
        _itemId = itemId;
        UpdateUI();
    }

    /// <summary>
    /// The first check that fails decides the prompt: none left, then a scroll on a target of level
    /// 1 or below, then a soap on a target without a skill.
    /// </summary>
    public void OnUse()
    {
        if (isClosing || ZTableManager.Instance.GetItemByID(_itemId) is not { } item || _selected is not { } target)
            return;
        var name = target.target.ToString();
        if (ZGameRuntime.UserData.otherItemData.GetItemCount(_itemId) <= 0)
            CommonUtils.Prompt("TID_CODE_NOT_ENOUGH");
        else if (ZBagHelper.IsMagicScroll(_itemId) && ZGameRuntime.UserData.m3UserData.GetTargetLevel(name) <= 1)
            CommonUtils.Prompt("TID_UI_CAN_NOT_USE_MAGIC_SCROLL");
        else if (ZBagHelper.IsSoap(_itemId) && !ZSkillHelper.SkillData.IsTargetHasSkill(name))
            CommonUtils.Prompt("TID_UI_CAN_NOT_USE_SOAP");
        else
            Confirm(item, target);
    }

    protected override void OnStart() => GetEventComp().Listen<SelectTarget>(e =>
    {
        // The selection follows only if the cards accept the clicked one, so that the data and the
        // marked card stay together.
        if (_cards?.Select(e.uiItem) == true)
            _selected = e.targetData;
    });

    private void Confirm(ZTableItem.Entry item, ImproveTargetData target)
    {
        var dialog = ZCommonMessageDialog.Show(true, true, index =>
        {
            if (index <= 0)
                return;
            // Item and target were fixed when the question opened; a later change of the selection
            // doesn't reach this use.
            GetEventComp().Send(UseItemToTarget.Create(item.Id, target));
            UpdateUI();
        }, true);
        ZLocalizeLabel.SetText(dialog.titleLabel, "TID_CODE_USE_ITEM_TITLE", item.Title);
        ZLocalizeLabel.SetText(dialog.messageLabel,
            ZBagHelper.IsMagicScroll(item.Id) ? "TID_UI_CONFIRM_TO_USE_MAGIC_SCROLL_TIP" : "TID_UI_CONFIRM_TO_USE_SOAP_TIP");
        ZLocalizeLabel.SetText(dialog.buttonLeftLabel, "TID_UI_CANCEL_USE_ITEM");
        ZLocalizeLabel.SetText(dialog.buttonRightLabel, "TID_UI_CONFIRM_USE_ITEM");
    }

    private void UpdateUI()
    {
        CommonUtils.RemoveAllChildren(itemRoot);
        if (ZGameTools.ShowNormalItem(itemRoot, _itemId, 1) is { count: { } count })
            count.Object.Active = false;
        if (itemCountTip.Object.Get<Label>() is { } left)
            ZLocalizeLabel.SetText(left, "TID_CODE_ITEM_LEFT_COUNT", ZGameRuntime.UserData.otherItemData.GetItemCount(_itemId));
        if (ZTableManager.Instance.GetItemByID(_itemId) is { } item)
            ZLocalizeLabel.SetText(useDescLabel, "TID_CODE_USE_ITEM_TO_ELEMENT", item.Title);

        var user = ZGameRuntime.UserData.m3UserData;
        var targets = user.GetTargetList().ConvertAll(target => new ImproveTargetData { target = target, level = user.GetTargetLevel(target.ToString()) });
        // The entries are built anew each time, so the old selection is found by its target, not
        // by reference, and picks up the new level. If that target is gone, the first one takes
        // its place.
        _selected = targets.Find(entry => entry.target == _selected?.target) ?? targets.FirstOrDefault();
        emptyRoot.Active = _selected is null;
        useBtn.Active = _selected is not null;
        // Built once and kept, since UpdateUI runs after each use.
        _cards ??= new(targetGrid, targetTemplate, poolRoot, borderRoot, highLightBorder, null);
        _cards.Show(targets, _selected?.target ?? ZLvTarget.NULL);
    }
}
