/*
 * Fills the sheet about the selected item and carries out its buttons. ShowItemDetail stores the
 * selection, writes the texts and sources, and lets ShowOperation bind each button to a handler
 * according to the item's row. The handlers take no argument: they read the selection again
 * through SelectedRow when clicked. They then open a dialog for the item or send an event, and
 * leave the change of the player's goods to the listeners.
 */
using GameEvents;

namespace Orvane;

// The sheet about the selected item, and what can be done with it.
public sealed partial class ZMainBagDialog
{
    /// <summary>What the two operation columns of an item stand for.</summary>
    public enum BagItemOperation
    {
        /// <summary>
        /// The table's operation columns are cast straight to these values, so renumbering them
        /// would bind buttons to the wrong handlers.
        /// </summary>
        NONE = 0,
        USE = 1,
        SELL = 2,
        COMBINE = 3,
        DECOMPOSER = 4,
        OPEN = 5,
    }

    public sealed class OperationBtn
    {
        [Authored] public Button btn { get; set; } = null!;
        [Authored] public SceneObject root { get; set; } = null!;
        [Authored] public Label desc { get; set; } = null!;
        [Authored] public SceneObject redPoint { get; set; } = null!;
    }

    /// <summary>
    /// Null when nothing is selected or the table has no such id; the handlers then do nothing.
    /// </summary>
    private ZTableItem.Entry? SelectedRow => Selected is { } data ? ZTableManager.Instance.GetItemByID(data.itemId) : null;

    public void ShowItemDetail(ZBagItemData? data)
    {
        // An empty page has no selection, and a change of language passes that null on to here.
        if (data is null)
            return;
        // Set before the row is looked up, as the cells and button handlers go by the selection.
        Selected = data;
        itemDetail.SetNormalItem(data.itemId);
        if (ZTableManager.Instance.GetItemByID(data.itemId) is not { } row)
            return;
        itemName.Text = ZGameTools.GetItemTitle(row.Id) ?? "";
        itemDesc.Text = ZGameTools.GetItemDesc(row.Id) ?? "";
        ShowSources(row);
        for (var i = 0; i < operationBtns.Length; i++)
            ShowOperation(operationBtns[i], (BagItemOperation)row.GetOperationByIndex(i), data.needRedPoint);
    }

    public void OnUse()
    {
        switch (SelectedRow)
        {
            case { Type: ZUserData.ItemType.BOOSTER } booster:
                var level = ZGameRuntime.UserData.GetLevel();
                GetEventComp().Send(EraseLevelPrepare.Create(level, false));
                // Chests also give boosters that open later.
                if (ZTableManager.Instance.GetBoosterByID(booster.TypeParam)?.UnlockLevel is { } opens && opens > level)
                    CommonUtils.Prompt(CommonUtils.Localization("TID_CODE_UNLOCK_IN_LEVEL", itemName.Text, opens));
                break;
            // Nothing is used up yet: the target is still to be chosen, and ZBagLogic pays when
            // the use is asked for.
            case { Type: ZUserData.ItemType.ITEM, Id: var id } when ZBagHelper.IsMagicScroll(id) || ZBagHelper.IsSoap(id):
                Open<ZMainSelectTargetToUseItemDialog>("Main_Select_Target_Use_Item_Dialog")?.Init(id);
                break;
            // The workshop itself tells when it isn't open yet.
            case { Type: ZUserData.ItemType.ITEM, Id: var id } when ZBagHelper.IsEssence(id):
            case { Type: ZUserData.ItemType.FRAGMENT }:
                GetEventComp().Send<ClickMushroom>();
                break;
            case { Type: ZUserData.ItemType.CHEST } chest:
                GetEventComp().Send(OpenItemChest.Create(chest.Id));
                break;
        }
    }

    public void OnSell()
    {
        if (SelectedRow is not { } item)
            return;
        // An item without a price opens no dialog, and only the alpha build says why.
        if (item.SellPrice > 0)
            Open<ZMainSellDialog>("Main_Sell_Dialog")?.Init(item.Id);
        else if (ZGameConfig.BuildEnv == ZGameConfig.BUILD_ENV_ALPHA)
            CommonUtils.Prompt("Wrong row: this item cannot be sold");
    }

    public void OnDecomposer()
    {
        if (SelectedRow is { } item)
            Open<ZMainDecomposeDialog>("Main_Decompose_Dialog")?.Init(item.Id);
    }

    public void OnCombine()
    {
        if (SelectedRow is not { } item || Open<ZMainCombineDialog>("Main_Combine_Dialog") is not { } dialog)
            return;
        dialog.Init(item.Id);
        // ShowItemList raises this flag when it starts the first fragment tutorial. It is lowered
        // here so that the follow-up is hooked to one opening only.
        if (!_triggerShardsCombine)
            return;
        _triggerShardsCombine = false;
        // Waits for the dialog to appear, since the tutorial is about what it shows.
        dialog.AppearEvent += () => ZEventManager.Instance.Send(ManualTriggerIntro.Create(IntroName.Intro_Shards_Combine));
    }

    public void OnOpen()
    {
        const int picked = 1;

        if (SelectedRow is not { Type: ZUserData.ItemType.CHEST } item || !int.TryParse(item.TypeParam, out var chestId)
            || ZTableManager.Instance.GetItemChestByID(chestId) is not { } chest)
            return;
        // Type 1 lets the player choose the fragment first; other types are opened at once.
        if (chest.Type == picked)
            Open<ZMainSelectFragmentChestDialog>("Main_Select_Fragment_Chest_Dialog")?.Init(item.Id);
        else
            GetEventComp().Send(OpenItemChest.Create(item.Id));
    }

    private static T? Open<T>(string name) where T : ZGameDialogBase => ZUIManager.Instance.PushDialogIfNotExist(name) as T;

    private void ShowSources(ZTableItem.Entry row)
    {
        var any = false;
        // The operator must not short-circuit: each Init also hides or refills its own entry, so
        // stopping at the first hit would leave sources of the previous item on show.
        for (var i = 0; i < getFroms.Length; i++)
            any |= getFroms[i].Init(row.GetObtainByIndex(i), row.Id);
        getFromRoot.Active = any;
    }

    private void ShowOperation(OperationBtn button, BagItemOperation operation, bool needRedPoint)
    {
        button.root.Active = operation != BagItemOperation.NONE;
        button.redPoint.Active = needRedPoint && operation is BagItemOperation.SELL or BagItemOperation.COMBINE;
        // The same buttons serve item after item; without clearing, one click would also run the
        // actions of those shown before.
        button.btn.Click.Clear();
        (string Text, Action Act)? use = operation switch
        {
            BagItemOperation.USE => ("TID_UI_USE", OnUse),
            BagItemOperation.SELL => ("TID_UI_SELL", OnSell),
            BagItemOperation.COMBINE => ("TID_UI_COMBINE", OnCombine),
            BagItemOperation.DECOMPOSER => ("TID_UI_DECOMPOSER", OnDecomposer),
            BagItemOperation.OPEN => ("TID_UI_OPEN", OnOpen),
            _ => null,
        };
        if (use is not var (text, act))
            return;
        ZLocalizeLabel.SetText(button.desc, text);
        var intro = operation == BagItemOperation.COMBINE ? button.btn.Object.Get<ZIntroTargetButton>() : null;
        // Without a tutorial component only the action is bound. With one, afterButtonClick
        // decides the order: true runs the action before the tutorial's OnClick, false runs it
        // after. The two conditions exclude each other, so the action is added once.
        if (intro is null or { afterButtonClick: true })
            button.btn.Click.Add(act);
        if (intro is not null)
            button.btn.Click.Add(intro.OnClick);
        if (intro is { afterButtonClick: false })
            button.btn.Click.Add(act);
    }
}
