/*
 * Checks the texts, names, icons and order that the shared item and text helpers make from the
 * game's tables. The constructor loads the tables and then starts the localization, and each test
 * switches the language on the shared manager where it needs English. The tests that don't switch
 * count on starting in Chinese.
 */
namespace Orvane.Game.Tests;

/// <summary>What the shared helpers say to the player, in both languages and from the game's own tables.</summary>
public sealed class LocalizedTextTests : IDisposable
{
    private readonly GameRun _game = GameRun.Empty();

    public LocalizedTextTests()
    {
        ZTableManager.Instance.LoadTables("Tables/0");
        ZLocalizationManager.Instance.Init();
    }

    public void Dispose()
    {
        // The language belongs to a shared manager, so it is set back before the game goes.
        // Otherwise an English test could change what the next one starts with.
        ZLocalizationManager.Instance.CurrentLang = "CHS";
        _game.Dispose();
    }

    [Fact]
    public void Discounts_follow_the_language()
    {
        // Chinese names the tenths that are still to be paid and English the percentage taken off.
        // So 8 becomes (10 - 8) * 10 = 20, and 7.5 becomes 25.
        Assert.Equal(("8", "7.5"), Say());
        ZLocalizationManager.Instance.CurrentLang = "EN";
        Assert.Equal(("20", "25"), Say());

        static (string, string) Say() => (CommonUtils.ConvertDiscountByLanguage(8), CommonUtils.ConvertDiscountByLanguage(7.5f));
    }

    [Fact]
    public void Items_have_names()
    {
        ZLocalizationManager.Instance.CurrentLang = "EN";
        Assert.Equal("Coins", ZGameTools.GetItemTitle(1));
        Assert.Equal("Pebble fragment", ZGameTools.GetItemTitle(1151));
        Assert.EndsWith("\nImproves: Pebble.", ZGameTools.GetItemDesc(1151));
        // An id that isn't in the tables gives null and doesn't throw.
        Assert.Null(ZGameTools.GetItemTitle(999999));
        Assert.Equal("Icon/Common/chest_purple", ZGameTools.GetItemIcon(ZTableManager.Instance.GetItemByID(143)!));
    }

    [Fact]
    public void Reward_lists_begin_with_the_plainest_item()
    {
        int[] items = [999999, 1, 1151, 141, 3, 1152, 2];
        var shuffled = items.Reverse().Select(id => ZGameTools.CreateDropItem(id, int.MaxValue)).ToList();
        // The same item with the lowest count, against the highest one above. A comparer that
        // subtracts would overflow here: int.MinValue - int.MaxValue wraps round to 1 and would
        // turn the order about.
        shuffled.Add(ZGameTools.CreateDropItem(1, int.MinValue));
        shuffled.Sort(ZGameTools.CompareDropItem);
        // The unknown id comes first, then both entries of item 1, then the rest as listed. Items
        // are not ordered by id, since 1151 stands before 3.
        Assert.Equal([999999, 1, .. items[1..]], shuffled.Select(item => item.itemId));
        Assert.Equal(int.MinValue, shuffled[1].count);
    }

    [Fact]
    public void A_text_id_becomes_a_floating_tip()
    {
        var tips = new List<string>();
        var listener = new SceneObject("listener").Add<Listener>();
        listener.GetEventComp().Listen<PromptShowTip>(tip => tips.Add(tip.text));
        // A known id is translated before it is sent, while the plain "so" below goes out
        // unchanged.
        CommonUtils.Prompt("TID_UI_GEM_SHORT");
        CommonUtils.Prompt("so");
        Assert.Equal(["钻石不足", "so"], tips);
    }

    /// <summary>
    /// Adds nothing of its own. It only gives the test a component whose event access it can listen
    /// through.
    /// </summary>
    private sealed class Listener : ZComponentBase;
}
