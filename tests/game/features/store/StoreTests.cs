/*
 * Shows the store and the remove-ads dialog in a bare game run and checks their labels, then taps
 * the buttons to see what follows. A purchase must bring one tip and leave the gems as they were,
 * and the offer without ads must lead to the full store. xUnit builds a new instance for each
 * test, so neither test sees the other's run.
 */
namespace Orvane.Game.Tests;

/// <summary>The store, which shows everything and sells nothing.</summary>
public sealed class StoreTests : IDisposable
{
    private readonly GameRun _game = new("");

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Its_products_are_on_show_and_a_purchase_is_politely_refused()
    {
        var store = ZStage.Show("Dialogs/Main_Iap_Store_Dialog");
        new SceneObject("logic").Add<ZStoreLogic>();
        var tips = new List<string>();
        ZEventManager.Instance.Listen<PromptShowTip>(e => tips.Add(e.text));
        _game.Host.Play(1.5f);
        var products = store.Below<ZIapGemsItem>().ToArray();
        // Packages come first because false sorts before true; OrderBy is stable, so within both
        // groups the products keep the order in which Below found them.
        Assert.Equal(["x400", "x900", "x100", "x320", "x560", "x1200", "x2500", "x6800"], products.OrderBy(product => product is not ZIapPackageItem).Select(product => product.gemCountLabel.Text.Trim()));
        Assert.Equal(["$4.99", "$9.99"], products.OfType<ZIapPackageItem>().Select(package => package.priceLabel.Text));
        Assert.All(products, product => Assert.Equal(1, product.canvasGroup!.Alpha));

        var gems = ZGameRuntime.UserData.GetGems();
        _game.Host.Tap("buy");
        _game.Host.Play(0.2f);
        Assert.Equal((1, gems), (tips.Count, ZGameRuntime.UserData.GetGems()));
    }

    [Fact]
    public void The_offer_without_ads_leads_to_all_others()
    {
        ZStage.Show("Dialogs/Main_Remove_Ad_Dialog").Destroy();
        var offer = (ZMainRemoveAdDialog)ZUIManager.Instance.PushDialog("Main_Remove_Ad_Dialog");
        _game.Host.Play(0.6f);
        // The leading spaces belong to the label texts, which are compared here without Trim.
        Assert.Equal((" x560", " x400"), (offer.package1.gemCountLabel.Text, offer.package2.gemCountLabel.Text));
        _game.Host.Tap("more");
        _game.Host.Play(1);
        Assert.Equal("Main_Iap_Store_Dialog\n", ZUIManager.Instance.DumpUIStack());
    }
}
