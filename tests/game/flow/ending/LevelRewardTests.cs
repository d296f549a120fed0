/*
 * Gives the rewards of a won level without playing it and compares what is listed for the player
 * with what is added to the bag. Play builds the runtime data of a level with one target, a test
 * fills in coins, bonus or mushrooms, and Win passes it to ZLevelRewards.Give and returns the list
 * shown. Meanwhile the listener set up in the constructor sums the UserAddItem events by item id
 * in _granted. The tables and the user data are reached through static members, so the constructor
 * sets them afresh for each test and Dispose loads the tables again.
 */
namespace Orvane.Game.Tests;

/// <summary>What a won level pays, and what of it the player gets to see.</summary>
public sealed class LevelRewardTests : IDisposable
{
    private const int Coin = 1, OwlCoin = 4, TestLevel = 40;

    private readonly GameRun _game = GameRun.Empty();
    private readonly Dictionary<int, int> _granted = [];
    private readonly ZGameEventComponent _events;

    public LevelRewardTests()
    {
        ZTableManager.Instance.LoadTables("Tables/0");
        // Loads a level table with a single row, id 40 with 10 coins, so the sums expected below
        // don't depend on the game's real levels.
        ZTableManager.Instance.LoadOneTable("level", $$"""
            [{"id":{{TestLevel}},"coin":10,"drop":1,"first_drop":12,"target_1":"SAND","target_level_1":1,"target_level_2":1,"pass_rate":"0"}]
            """);
        ZGameRuntime.UserData = new ZUserData();
        ZGameSettings.Instance.Init();
        _events = ZGameEventComponent.Create(new SceneObject("test"));
        _events.Listen<UserAddItem>(e => _granted[e.itemId] = _granted.GetValueOrDefault(e.itemId) + e.count);
    }

    public void Dispose()
    {
        // Loads the real level table again, so that the one-row table does not reach later tests.
        ZTableManager.Instance.LoadTables("Tables/0");
        _game.Dispose();
    }

    // Level coins 10 and 5 earned in the bonus time. The first level whose win brings coins for ads is 31; no film is shown here.
    [Theory]
    [InlineData(1, 0, 15, 0, 15)]
    [InlineData(1, 4, 15, 3, 18)]
    [InlineData(31, 4, 30, 6, 36)]
    public void Coins_grow_with_the_skill_and_double_for_ads(int playerLevel, int skill, int shown, int plus, int granted)
    {
        ZGameRuntime.UserData.SetLevel(playerLevel);
        if (skill > 0)
            ZSkillHelper.UnlockSkill(SkillType.Coin, skill);
        var play = Play("SAND", 10);
        play.IncreaseBonus(ZElementName.LINE_H);
        var list = Win(play);
        // The bag gets what is shown plus the share of the skill: at level 31 the 15 coins double
        // to 30, skill 4 adds a fifth, 6, and 36 arrive.
        Assert.Equal(granted, _granted[Coin]);
        Assert.Equal(shown, list.Single(item => item is { itemId: Coin, isPlus: false, isAd: false }).count);
        // The basket beside the board has counted as many.
        Assert.Equal(shown, (10 + ZEraseDefine.MagicToCoin(ZElementName.LINE_H)) * ZLevelRewards.coinTimes);
        Assert.Equal(plus, list.SingleOrDefault(item => item.isPlus)?.count ?? 0);
        Assert.DoesNotContain(list, item => item.isAd);
    }

    [Theory]
    [InlineData(false, 0, 12, 1, 13)]
    [InlineData(false, 8, 12, 6, 18)]
    [InlineData(true, 8, 12, 0, 12)]
    public void Coins_of_a_coin_level_become_owl_coins_and_nothing_else_drops(bool isFirst, int skill, int shown, int plus, int granted)
    {
        if (skill > 0)
            ZSkillHelper.UnlockSkill(SkillType.OwlCoin, skill);
        var play = Play("COIN", 1);
        for (var i = 0; i < shown; i++)
            play.goal.CollectCoin(ZLvTarget.COIN);
        // This is a first pass in all three cases, yet the bag may hold only owl coins, so the
        // first_drop of the row must stay out. isFirst only takes away the bonus.
        var list = Win(play, true, !isFirst);
        Assert.Equal(new() { [OwlCoin] = granted }, _granted);
        Assert.Equal(plus > 0 ? [shown, plus] : [shown], list.Select(item => item.count));
    }

    [Fact]
    public void The_first_win_brings_its_own_gift_and_the_others_fragments_of_the_levels_targets()
    {
        Win(Play("SAND", 10), true);
        Assert.Equal([1, 2, 142], _granted.Keys.Order());
        // The events add up, so the first win's items must go before the second win is looked at.
        _granted.Clear();
        Win(Play("SAND", 10));
        Assert.All(_granted.Keys.Where(ZGameTools.IsFragment), item => Assert.Equal("SAND", ZTableManager.Instance.GetItemByID(item)!.TypeParam));
        // Needed because the check above also passes when no fragment has dropped.
        Assert.Contains(_granted.Keys, ZGameTools.IsFragment);
    }

    [Theory]
    [InlineData(false, 3)]
    [InlineData(true, 6)]
    public void Mushrooms_are_shown_with_the_rewards_but_do_not_go_into_the_bag(bool hasPass, int count)
    {
        var play = Play("SAND", 10);
        play.extraMapData!.subscriptItemId = ZMushroomHelper.COLLECT_ITEM_ID;
        play.extraMapData.isSubscriptDouble = hasPass;
        for (var i = 0; i < 3; i++)
            play.CollectSubscriptElement();
        var added = 0;
        _events.Listen<MushroomAdd>(e => added = e.mushroomCount);
        // Three are collected and a pass doubles them to six. The count must arrive by the list
        // and by the MushroomAdd event, but not by UserAddItem.
        Assert.Equal(count, Win(play).Single(item => item.itemId == ZMushroomHelper.COLLECT_ITEM_ID).count);
        Assert.Equal(count, added);
        Assert.DoesNotContain(ZMushroomHelper.COLLECT_ITEM_ID, _granted.Keys);
    }

    private static List<DropItemUI> Win(ZEraseRuntimeData play, bool isFirstPass = false, bool hasOwlCoinBonus = true)
    {
        var win = new ZLevelWin(play) { isFirstPass = isFirstPass, hasOwlCoinBonus = hasOwlCoinBonus };
        ZLevelRewards.Give(win);
        return win.rewards;
    }

    private static ZEraseRuntimeData Play(string target, int count)
    {
        var page = new ZEraseMapData { targets = [new() { name = target, count = count }] };
        if (target == "COIN")
            page.mode = ZMapMode.TIME;
        var extra = new ZEraseMapExtraData(page, TestLevel);
        extra.SetTargetLevel([]);
        return new(TestLevel, [page], null, extra, ZGameMode.NORMAL, false);
    }
}
