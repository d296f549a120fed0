namespace Orvane;

/// <summary>
/// What a won level gives, whether it was played or run through: its drops, its coins with the player's bonus, and what
/// a skill finds beside them.
/// </summary>
public sealed class ZLevelRewards
{
    // Counts by item id, in the order in which they are granted.
    private readonly Dictionary<int, int> _items = [];
    private readonly List<DropItemUI> _shown = [];

    // The parts of the coins that stand at the end of the list.
    private readonly List<DropItemUI> _coinParts = [];

    /// <summary>The share of coins that the player's skill adds.</summary>
    public static float coinRate => (ZSkillHelper.GetSkill(SkillType.Coin) as ZCoinSkill)?.GetCoinAdditionRate() ?? 0;

    /// <summary>How many times a won level pays its coins: where no film is ever shown, what it would bring belongs to them.</summary>
    public static int coinTimes => PaysForAds() && !AdManager.Instance.HasInterstitials ? 2 : 1;

    /// <summary>The share of owl coins that the improved coin target and the player's skill add.</summary>
    public static float GetOwlCoinRate(int targetLevel) => ZTarImproveHelper.GetTargetScore(ZLvTarget.COIN, targetLevel) / 100f
        + ((ZSkillHelper.GetSkill(SkillType.OwlCoin) as ZOwlcoinSkill)?.GetOwlcoinAdditionRate() ?? 0);

    /// <summary>Gives the rewards of a played level.</summary>
    public static void Give(ZLevelWin win)
    {
        var runtime = win.runtime;
        var targets = ZTargetHelper.GetDropTargets(runtime.mapData);
        var rewards = new ZLevelRewards();
        float rate;
        if (runtime.goal.IsCoinGoal)
        {
            rate = win.hasOwlCoinBonus && runtime.extraMapData is { } extra ? GetOwlCoinRate(extra.GetTargetLevel(ZLvTarget.COIN)) : 0;
            rewards.AddCoins(ZUserData.ItemType.OWLCOIN, runtime.goal.targets.Where(target => target.target == ZLvTarget.COIN).Sum(target => target.current), rate);
            targets = [];
        }
        else
        {
            rate = coinRate;
            if (ZTableManager.Instance.GetLevelByID(runtime.levelId) is { } level)
            {
                rewards.AddItems(win.isFirstPass && level.FirstDrop > 0
                    ? ZDropHelper.GetDropItems(level.FirstDrop, false, 0, null)
                    : ZDropHelper.GetDropItems(level.Drop, false, 0, targets));
                if (level.Coin > 0)
                    rewards.AddCoins(ZUserData.ItemType.COIN, level.Coin + runtime.BonusCoin, rate, PaysForAds());
            }
        }
        rewards.AddMushrooms(runtime);
        win.bonusPercent = (int)MathF.Round(rate * 100);
        win.rewards = rewards.Grant(targets);
    }

    public void AddItems(Dictionary<int, int> items)
    {
        foreach (var (itemId, count) in items)
            _items[itemId] = _items.GetValueOrDefault(itemId) + count;
    }

    /// <summary>Coins of either kind, and what the rate adds to them. For ads the whole sum comes once more.</summary>
    public void AddCoins(ZUserData.ItemType currency, int earned, float rate, bool forAds = false)
    {
        // Halves go up, as players expect, though rates such as 0.15 are never quite exact.
        var full = (int)MathF.Round((1 + rate) * earned + 0.001f);
        if (full < 1)
            return;
        var itemId = ZGameTools.GetItemIdOfType(currency);
        AddItems(new() { [itemId] = forAds ? full * 2 : full });
        // Where no film is ever shown there is nothing to thank for: the same sum is one plain reward.
        var isPlain = forAds && !AdManager.Instance.HasInterstitials;
        var times = isPlain ? 2 : 1;
        _shown.Add(ZGameTools.CreateDropItem(itemId, earned * times));
        if (full > earned)
            _coinParts.Add(ZGameTools.CreateDropItem(itemId, (full - earned) * times, isPlus: true));
        if (forAds && !isPlain)
            _coinParts.Add(ZGameTools.CreateDropItem(itemId, full, isAd: true));
    }

    /// <summary>Grants everything and answers what the player gets to see, in its order.</summary>
    /// <param name="targets">The player's skill may find a fragment of one of these.</param>
    /// <param name="isQuickRun">The counters hold the old values until they are told to count.</param>
    public List<DropItemUI> Grant(List<ZLvTarget> targets, bool isQuickRun = false)
    {
        var events = ZEventManager.Instance;
        foreach (var (itemId, count) in _items)
        {
            events.Send(UserAddItem.Create(itemId, count, isQuickRun ? ResourceSlot.FastPassLevel : ResourceSlot.CompleteLevel, !isQuickRun));
            if (ZTableManager.Instance.GetItemByID(itemId) is { Type: not (ZUserData.ItemType.COIN or ZUserData.ItemType.OWLCOIN) })
                _shown.Add(ZGameTools.CreateDropItem(itemId, count));
        }
        _shown.Sort(ZGameTools.CompareDropItem);

        if (ZSkillHelper.GetSkill(SkillType.ExtraFragment) is ZExtraFragmentSkill skill)
        {
            foreach (var (itemId, count) in skill.GetExtraFragment(targets))
            {
                ZWallet.Give(itemId, count, isQuickRun ? ResourceSlot.FastPassLevel : ResourceSlot.Skill);
                _shown.Add(ZGameTools.CreateDropItem(itemId, count, isExtra: true));
            }
        }
        _shown.AddRange(_coinParts);
        return _shown;
    }

    /// <summary>What the erased pieces carried. It belongs to the mushroom days, not into the bag.</summary>
    private void AddMushrooms(ZEraseRuntimeData runtime)
    {
        if (runtime.extraMapData is not { subscriptItemId: > 0 } extra || runtime.EraseStatisticsData.subscriptElementCount is var found && found <= 0)
            return;
        var count = extra.isSubscriptDouble ? found * 2 : (int)found;
        _shown.Add(ZGameTools.CreateDropItem(extra.subscriptItemId, count));
        ZEventManager.Instance.Send(MushroomAdd.Create(count, true));
    }

    private static bool PaysForAds() =>
        ZGameSettings.Instance.interAdEnable && ZGameRuntime.UserData.GetLevel() > ZGameRuntime.TableGameConfig.ShowAdLevel;
}
