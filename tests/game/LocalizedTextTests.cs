/*
 * Checks the texts that shared helpers build for times, discounts, items and tips. Each test gets
 * an empty game, the game's tables and a freshly initialized localization. The language lives in a
 * manager shared by the tests, so one that switches to English relies on Dispose to switch back.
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
        // Other tests expect Chinese without setting it.
        ZLocalizationManager.Instance.CurrentLang = "CHS";
        _game.Dispose();
    }

    [Fact]
    public void Times_numbers_and_discounts_follow_the_language()
    {
        const int day = 86400;
        // A day and 5 hours still counts in hours, as 24 + 5 = 29, while two full days become
        // days. A discount of 8 means eight tenths of the price in Chinese and is told as 20
        // percent off in English.
        Assert.Equal(["2天", "29:06:07", "1小时05分", "02分09秒", "23:01:02", "8", "7.5"], Say());
        ZLocalizationManager.Instance.CurrentLang = "EN";
        Assert.Equal(["2 days", "29:06:07", "1 h 05 min", "02 min 09 s", "11:01:02 pm", "20", "25"], Say());
        // Midnight keeps its 00 and noon is 12 pm.
        Assert.Equal(("00:05:09 am", "12:00:00 pm"), (CommonUtils.GetLocalizedTime(0, 5, 9), CommonUtils.GetLocalizedTime(12, 0, 0)));

        static string[] Say() =>
        [
            CommonUtils.DurationToHMSOrDayUnified(2 * day), CommonUtils.DurationToHMSOrDayUnified(day + 5 * 3600 + 367), CommonUtils.GetFormattedTime(3900),
            CommonUtils.GetFormattedTime(129), CommonUtils.GetLocalizedTime(23, 1, 2), CommonUtils.ConvertDiscountByLanguage(8), CommonUtils.ConvertDiscountByLanguage(7.5f),
        ];
    }

    [Fact]
    public void Items_have_names()
    {
        ZLocalizationManager.Instance.CurrentLang = "EN";
        Assert.Equal("Coins", ZGameTools.GetItemTitle(1));
        Assert.Equal("Pebble fragment", ZGameTools.GetItemTitle(1151));
        Assert.EndsWith("\nImproves: Pebble.", ZGameTools.GetItemDesc(1151));
        Assert.Null(ZGameTools.GetItemTitle(999999));
        Assert.Equal("Icon/Common/chest_purple", ZGameTools.GetItemIcon(ZTableManager.Instance.GetItemByID(143)!));
    }

    [Fact]
    public void Reward_lists_begin_with_the_plainest_item()
    {
        // This is the expected order, not a numeric one: an item without a table row comes first.
        // It is reversed before sorting so that the comparison has work to do.
        int[] items = [999999, 1, 1151, 141, 3, 1152, 2];
        var shuffled = items.Reverse().Select(id => ZGameTools.CreateDropItem(id, int.MaxValue)).ToList();
        // Of two equal items the smaller count comes first. The extremes catch a comparison by
        // subtraction: int.MinValue - int.MaxValue wraps round to 1 and would turn the order
        // about.
        shuffled.Add(ZGameTools.CreateDropItem(1, int.MinValue));
        shuffled.Sort(ZGameTools.CompareDropItem);
        Assert.Equal([999999, 1, .. items[1..]], shuffled.Select(item => item.itemId));
        Assert.Equal(int.MinValue, shuffled[1].count);
    }

    [Fact]
    public void A_text_id_becomes_a_floating_tip()
    {
        var tips = new List<string>();
        var listener = new SceneObject("listener").Add<Listener>();
        listener.GetEventComp().Listen<PromptShowTip>(tip => tips.Add(tip.text));
        CommonUtils.Prompt("TID_UI_GEM_SHORT");
        // What is no text id is shown as it stands.
        CommonUtils.Prompt("so");
        Assert.Equal(["钻石不足", "so"], tips);
    }

    /// <summary>
    /// Needs no code of its own; it only gives the test a component whose events it can listen to.
    /// </summary>
    private sealed class Listener : ZComponentBase;
}
