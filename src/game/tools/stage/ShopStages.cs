/*
 * Prepares a player for the owl shop and for its purchase dialog. Both use ShopRecord.Make, and
 * the purchase dialog is then given one made-up item to sell for coins.
 */
namespace Orvane;

internal sealed class OwlShopStage : IStageFiller
{
    public string Template => "Main_Owl_Shop_Dialog";
    public void Prepare() => ShopRecord.Make();
}

internal sealed class BuyStage : IStageFiller
{
    public string Template => "Main_Buy_Dialog";
    public void Prepare() => ShopRecord.Make();
    public void Fill(SceneObject shown) =>
        shown.Get<ZMainBuyDialog>()!.Init(new ShopItem { itemId = 14, price = 60, discount = 8 }, ZMainOwlShopDialog.ShopType.Coin);
}

/// <summary>Somebody who knows some targets, so that their fragments are for sale.</summary>
internal static class ShopRecord
{
    public static void Make()
    {
        var record = SampleRecord.Advanced();
        // The clock is synchronised with its own present time, so no server has to be asked.
        ZNewTimeUtils.SyncNtpTime(ZNewTimeUtils.GetServerTime());
        // Of the fragments of quality 1, only ids such as 31, 61 and 91 unlock their target.
        foreach (var row in ZTableManager.Instance.GetItem().entries)
            if (row is { Type: ZUserData.ItemType.FRAGMENT, Quality: 1 } && row.Id % 30 == 1)
                record.m3UserData.UnlockTarget(row.TypeParam);
    }
}
