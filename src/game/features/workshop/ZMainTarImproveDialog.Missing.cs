/*
 * Finds the first resource a player is short of for the next improvement and leads him to it.
 * FindMissingItem compares the purse and the bag with the cost of the step, and ShowNotEnough
 * takes what it finds. Depending on the player's level it shows the cost tip, or asks first and
 * then lets GoToSource open a dialog that suits the item's type.
 */
namespace Orvane;

// What an improvement lacks, and the way there.
public sealed partial class ZMainTarImproveDialog
{
    // Up to this level a tip must do: most sources are still closed.
    private const int TipsUntilLevel = 30;

    /// <summary>
    /// Coins are checked before items, and the search stops at the first shortage, so a second one
    /// shows only at a later try. Null means that nothing is short, or that level + 1 has no cost
    /// row.
    /// </summary>
    private static ZTableItem.Entry? FindMissingItem(ImproveTargetData target)
    {
        var items = ZTableManager.Instance;
        var user = ZGameRuntime.UserData;
        if (items.GetImproveCostByID(target.level + 1) is { } cost && user.GetCoins() < cost.Coin)
            return items.GetItemByID(ZGameTools.GetItemIdOfType(ZUserData.ItemType.COIN));
        foreach (var (itemId, need) in ZTarImproveHelper.GetFragmentCostDic(target.level, target.target, sort: false))
        {
            if (user.otherItemData.GetItemCount(itemId) < need)
                return items.GetItemByID(itemId);
        }
        return null;
    }

    private void ShowNotEnough(ZTableItem.Entry missing)
    {
        if (ZGameRuntime.UserData.GetLevel() <= TipsUntilLevel)
        {
            ShowCostTip(missing.Id);
            return;
        }
        // Kept now, because the answer comes later and the selection may have changed by then.
        var target = _selected!.target;
        var dialog = ZCommonMessageDialog.Show(false, true, index =>
        {
            if (index != ZCommonMessageDialog.CLOSE_INDEX)
                GoToSource(missing, target);
        }, true);
        ZLocalizeLabel.SetText(dialog.titleLabel, "TID_UI_NOT_ENOUGH");
        ZLocalizeLabel.SetText(dialog.messageLabel, "TID_UI_IMPROVE_GET_RESOURCE_TIP");
        ZLocalizeLabel.SetText(dialog.buttonOneLabel, "TID_UI_YES");
    }

    private static void GoToSource(ZTableItem.Entry missing, ZLvTarget target)
    {
        switch (missing.Type)
        {
            case ZUserData.ItemType.ITEM:
                OpenFor("Main_Owl_Shop_Dialog", missing.Id);
                break;
            case ZUserData.ItemType.FRAGMENT:
                // Quality 1 has nothing below it to combine, so it goes straight to a source.
                // Otherwise the fragments one quality lower are counted, and their item opens the
                // combine dialog.
                if (missing.Quality > 1
                    && ZGameTools.GetItemCount(target, missing.Quality - 1, out var plainer) > ZBagHelper.GetFragmentCombineStep())
                    (ZUIManager.Instance.PushDialogIfNotExist("Main_Combine_Dialog") as ZMainCombineDialog)?.Init(plainer);
                else
                    OpenFor(target == ZLvTarget.COIN ? "Main_Owl_Shop_Dialog" : "Game_Level_Start_Dialog", missing.Id);
                break;
            case ZUserData.ItemType.COIN:
                (ZUIManager.Instance.PushDialogIfNotExist("Game_Level_Start_Dialog") as ZGameLevelStartDialog)
                    ?.Init(ZGameMode.NORMAL, LevelWithCoins(), ZGameRuntime.UserData.energyData.isEnoughForLevel);
                break;
        }
    }

    private static void OpenFor(string dialog, int itemId) => ZUIManager.Instance.PushDialogIfNotExist(dialog)?.InitForBag(itemId);

    // The level before the current one, but no level with a time limit: those pay the owl's coins.
    private static int LevelWithCoins()
    {
        // At level 41 this gives 40, a multiple of ten from 30 up, so 39 is played. At level 42 it
        // gives 41, which stays.
        var last = ZGameRuntime.UserData.GetLevel() - 1;
        return last >= 30 && last % 10 == 0 ? last - 1 : last;
    }
}
