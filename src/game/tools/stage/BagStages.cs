/*
 * Shows the bag and the dialogs reached with its items. The base class fills the sample record
 * from the item table before the template is copied; the subclasses name a template and, where the
 * dialog needs an item, open it with a fixed id in Fill.
 */
namespace Orvane;

/// <summary>A bag with something of everything.</summary>
internal abstract class BagItemsStage : IStageFiller
{
    public abstract string Template { get; }

    public void Prepare()
    {
        var record = SampleRecord.Advanced();
        foreach (var item in ZTableManager.Instance.GetItem().entries)
        {
            // "&&" binds tighter than "||", so the tests of quality and id apply to fragments
            // alone: those of quality 3 or more, or with an id divisible by 3, are left out.
            // Counts vary with the id but stay within 1 to 23: id 10 gives 70 % 23 + 1 = 2.
            if (item.Type is ZUserData.ItemType.ITEM or ZUserData.ItemType.CHEST or ZUserData.ItemType.SELL
                || item is { Type: ZUserData.ItemType.FRAGMENT, Quality: < 3 } && item.Id % 3 != 0)
                record.otherItemData.ModifyItem(item.Id, item.Id * 7 % 23 + 1);
            else if (item.Type == ZUserData.ItemType.BOOSTER && item.Id < 19)
                record.m3UserData.AddBoosterCount(item.TypeParam, item.Id % 4 + 1);
        }
        // Added before the template is copied, so the bag's logic already exists when the dialog
        // comes to life.
        new SceneObject("logic").Add<ZBagLogic>();
    }

    public virtual void Fill(SceneObject shown) { }
}

internal sealed class BagStage : BagItemsStage
{
    public override string Template => "Main_Bag_Dialog";
}

internal sealed class SellStage : BagItemsStage
{
    public override string Template => "Main_Sell_Dialog";
    public override void Fill(SceneObject shown) => shown.Get<ZMainSellDialog>()!.Init(121);
}

internal sealed class DecomposeStage : BagItemsStage
{
    public override string Template => "Main_Decompose_Dialog";
    public override void Fill(SceneObject shown) => shown.Get<ZMainDecomposeDialog>()!.Init(1102);
}

internal sealed class CombineStage : BagItemsStage
{
    public override string Template => "Main_Combine_Dialog";
    public override void Fill(SceneObject shown) => shown.Get<ZMainCombineDialog>()!.Init(1111);
}

internal sealed class FragmentChestStage : BagItemsStage
{
    public override string Template => "Main_Select_Fragment_Chest_Dialog";
    public override void Fill(SceneObject shown) => shown.Get<ZMainSelectFragmentChestDialog>()!.Init(144);
}
