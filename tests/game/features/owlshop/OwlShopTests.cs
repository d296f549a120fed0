/*
 * Buys from the shop for coins, owl coins and gems and checks balances, goods and messages. The
 * tests read the shelf through Cells and Prices, which see only the goods shown on the chosen tab,
 * so the right tab has to be open and its rows filled first; the waits of 1.5 serve that. Buy goes
 * on from there through the slip and back to the shop. Balances are set straight in the user data,
 * so that the sums can be checked exactly.
 */
using static Orvane.ZMenuButtonManager;

namespace Orvane.Game.Tests;

/// <summary>The owl's shop.</summary>
public sealed class OwlShopTests
{
    private const string Shop = "Main_Owl_Shop_Dialog", Slip = "Main_Buy_Dialog";

    private static ZUserData User => ZGameRuntime.UserData;

    [Fact]
    public void The_owl_sells_for_three_currencies_and_has_new_goods_the_next_day()
    {
        using var person = Days.AtHome(31);
        person.Game.Host.Press(Key.Escape); // today's gift
        person.WaitUntil(() => Person.Sees == "Main_Home_Dialog");
        Assert.True(Days.HasBadge(MenuButtonId.Owl_Shop));
        User.SetCoins(5000);
        User.SetGems(5000);
        ZWallet.Give((int)ZUserData.ItemType.OWLCOIN, 5000, ResourceSlot.Debug);
        person.Press(MenuButtonId.Owl_Shop);
        person.WaitUntil(() => Person.Sees == Shop);
        person.Wait(1.5f);

        // Kept from the coins tab before anything is bought and compared on the same tab later:
        // purchases must not change goods or prices within the day.
        var prices = Prices();
        Buy(person, () => User.GetCoins());
        person.Click(Shop, "tabs/owlCoins");
        Buy(person, () => User.GetOwlCoin());
        person.Click(Shop, "tabs/gems");
        Buy(person, () => User.GetGems());
        Assert.Equal(DailyTaskState.Reward, ZDailyTaskHelper.GetTaskState(ZDailyTaskHelper.GetTaskIdByType(DailyTaskType.owl_shop)));

        person.Click(Shop, "tabs/coins");
        person.Wait(1.5f);
        Assert.Equal(prices, Prices());
        var changed = false;
        // New goods may happen to match the old ones, so up to five days are allowed and the first
        // change ends the search.
        for (var day = 0; day < 5 && !changed; day++)
        {
            person.Sleep();
            changed = !prices.SequenceEqual(Prices());
        }
        Assert.True(changed, "the same goods at the same prices every day");
        Assert.Empty(person.Game.Errors);
    }

    [Fact]
    public void The_lock_is_off_as_soon_as_the_shop_is_announced()
    {
        using var person = Person.At(31);
        person.WaitUntil(() => Person.Sees == "Main_New_Feature_Dialog");
        person.Click("Main_New_Feature_Dialog", "panel/ok");
        person.WaitUntil(() => Person.Sees == "Main_Home_Dialog");
        Assert.True(ZMenuButtonManager.Instance.GetState(MenuButtonId.Owl_Shop).visible);
    }

    [Fact]
    public void Who_has_too_little_is_told_and_keeps_what_he_has()
    {
        using var person = Days.AtHome(31, online: false);
        var tips = new List<string>();
        ZEventManager.Instance.Listen<PromptShowTip>(e => tips.Add(e.text));
        User.SetCoins(5);
        person.Press(MenuButtonId.Owl_Shop);
        person.Wait(1.5f);
        Assert.True(Person.Find("sign/board/offline").Object.Active);
        person.Click(Cells().First().priceLabel.Node);
        person.Click(Slip, "panel/buy");
        person.Wait(1);
        Assert.Equal((Slip, 5), (Person.Sees, User.GetCoins()));
        Assert.Equal(["Not enough coins"], tips);
        // Minus five at a price of 10 would add 50 coins if it were simply multiplied; the balance
        // must stay at 5.
        ZEventManager.Instance.Send(BuyShopItem.Create(new ShopItem { itemId = 14, price = 10 }, -5, ZUserData.ItemType.COIN));
        Assert.Equal(5, User.GetCoins());
        Assert.Empty(person.Game.Errors);
    }

    [Fact]
    public void An_offer_in_hand_stays_as_it_is_when_the_game_day_turns()
    {
        using var person = Days.AtHome(31);
        person.Game.Host.Press(Key.Escape);
        User.SetCoins(5000);
        person.Press(MenuButtonId.Owl_Shop);
        person.Wait(1.5f);
        person.Click(Cells().First().priceLabel.Node);
        person.WaitUntil(() => Person.Sees == Slip);
        var price = int.Parse(Person.Find("panel/buy/chip/total").Object.Get<Label>()!.Text);
        // The goods may be renewed while the slip is open, but the total read before is what must
        // be paid.
        person.Sleep(3);
        person.Click(Slip, "panel/buy");
        person.TakeReward();
        Assert.Equal(5000 - price, User.GetCoins());
        Assert.Empty(person.Game.Errors);
    }

    [Fact]
    public void Opened_for_an_item_it_shows_the_shelf_with_it_and_the_others_a_tap_away()
    {
        using var person = Days.AtHome(31, online: false);
        ZUIManager.Instance.PushDialog("Main_Owl_Shop_Dialog").InitForBag(142);
        person.Click("tabs/coins"); // the shelves are still bare
        person.Wait(1.5f);
        // The early tap on the coins tab changed nothing; the shelf with item 142 is still the one
        // shown.
        Assert.Contains(Cells(), cell => cell.ItemId == 142);
        person.Click("tabs/coins");
        person.Wait(1);
        Assert.DoesNotContain(Cells(), cell => cell.ItemId == 142);
        Assert.True(Person.Find("tabs/coins/chosen").Object.Active);
    }

    /// <summary>
    /// The discount is the part still paid, in tenths: 100 at 7.5 costs 75, and 10 at 3.33 is 3.33,
    /// cut to 3. 25 at 8.4 is exactly 21, but 8.4 has no exact float, so a cut without care for
    /// that could give 20.
    /// </summary>
    [Theory]
    [InlineData(100, 7.5f, 75)]
    [InlineData(10, 3.33f, 3)]
    [InlineData(25, 8.4f, 21)]
    [InlineData(12, 10, 12)]
    public void A_discount_is_cut_to_whole_coins(int price, float discount, int real) =>
        Assert.Equal(real, ZOwlShopHelper.GetShopItemRealPrice(new ShopItem { price = price, discount = discount }));

    /// <summary>
    /// Evaluated anew at each use; cells whose goods are hidden are left out.
    /// </summary>
    private static IEnumerable<ZOwlShopItem> Cells() => Person.Find("shelves/rows").Object.Below<ZOwlShopItem>().Where(cell => cell.goods.Object.Active);

    private static string[] Prices() => [.. Cells().Select(cell => $"{cell.ItemId} {cell.priceLabel.Text}")];

    /// <summary>Three of the first thing on the shelf.</summary>
    private static void Buy(Person person, Func<long> money)
    {
        person.Wait(1.5f);
        var cell = Cells().First();
        var price = int.Parse(cell.priceLabel.Text);
        var before = money();
        person.Click(cell.priceLabel.Node);
        // The second tap must do no harm: the slip still starts with a count of 1, and two taps on
        // more make it 3.
        person.Click(cell.priceLabel.Node);
        person.Click(Slip, "panel/count/more");
        person.Click("panel/count/more");
        person.Click("panel/buy");
        person.TakeReward();
        Assert.Equal(before - 3 * price, money());
        person.Click(Slip, "panel/close");
        person.WaitUntil(() => Person.Sees == Shop);
    }
}
