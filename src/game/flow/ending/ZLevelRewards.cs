namespace Orvane;

/// <summary>What a won level of the main road gives: drops, coins or owl coins, and what skills and ads add.</summary>
internal sealed class ZLevelRewards(ZEraseRuntimeData runtime, bool isFirstPass, bool noOwlCoinRate)
{
    private const int Coin = (int)ZUserData.ItemType.COIN, OwlCoin = (int)ZUserData.ItemType.OWLCOIN;

    // Counts by item id, in the order in which they are granted.
    private Dictionary<int, int> _items = [];
    private readonly List<DropItemUI> _shown = [];
    private DropItemUI? _plus, _ad;

    /// <summary>Grants everything and answers what the player gets to see, in its order.</summary>
    public List<DropItemUI> Grant(ZGameEventComponent events)
    {
        var targets = ZTargetHelper.GetDropTargets(runtime.mapData);
        if (runtime.goal.IsCoinGoal)
            CollectOwlCoins();
        else
            Collect(targets);

        foreach (var (itemId, count) in _items)
        {
            events.Send(UserAddItem.Create(itemId, count, ResourceSlot.CompleteLevel, true));
            if (ZTableManager.Instance.GetItemByID(itemId) is { Type: not (ZUserData.ItemType.COIN or ZUserData.ItemType.OWLCOIN) })
                _shown.Add(ZGameTools.CreateDropItem(itemId, count));
        }
        _shown.Sort(ZGameTools.CompareDropItem);

        if (!runtime.goal.IsCoinGoal && runtime.extraMapData?.skillData.GetSkill(SkillType.ExtraFragment) is ZExtraFragmentSkill skill)
        {
            foreach (var (itemId, count) in skill.GetExtraFragment(targets))
            {
                events.Send(UserAddItem.Create(itemId, count, ResourceSlot.Skill, true));
                _shown.Add(ZGameTools.CreateDropItem(itemId, count, isExtra: true));
            }
        }
        if (_plus is { count: > 0 })
            _shown.Add(_plus);
        if (_ad is { count: > 0 })
            _shown.Add(_ad);
        return _shown;
    }

    private void Collect(List<ZLvTarget> targets)
    {
        if (ZTableManager.Instance.GetLevelByID(runtime.levelId) is not { } level)
            return;
        _items = isFirstPass && level.FirstDrop > 0
            ? ZDropHelper.GetDropItems(level.FirstDrop, false, 0, null)
            : ZDropHelper.GetDropItems(level.Drop, false, 0, targets);
        if (level.Coin < 1)
            return;

        var earned = level.Coin + runtime.BonusCoin;
        var full = ZSkillHelper.GetSkill(SkillType.Coin) is ZCoinSkill skill ? Round((1 + skill.GetCoinAdditionRate()) * earned) : earned;
        var forAds = ZGameSettings.Instance.interAdEnable && ZGameRuntime.UserData.GetLevel() > ZGameRuntime.TableGameConfig.ShowAdLevel ? full : 0;
        _items[Coin] = _items.GetValueOrDefault(Coin) + full + forAds;
        _shown.Add(ZGameTools.CreateDropItem(Coin, earned));
        _plus = ZGameTools.CreateDropItem(Coin, full - earned, isPlus: true);
        _ad = ZGameTools.CreateDropItem(Coin, forAds, isAd: true);
    }

    /// <summary>Each coin of a coin level becomes an owl coin, and more with an improved target.</summary>
    private void CollectOwlCoins()
    {
        var rate = 0f;
        if (!noOwlCoinRate && runtime.extraMapData is { } extra)
        {
            rate = ZTarImproveHelper.GetTargetScore(ZLvTarget.COIN, extra.GetTargetLevel(ZLvTarget.COIN)) / 100f;
            if (extra.skillData.GetSkill(SkillType.OwlCoin) is ZOwlcoinSkill skill)
                rate += skill.GetOwlcoinAdditionRate();
        }
        int total = 0, sum = 0;
        foreach (var target in runtime.goal.targets)
        {
            if (target.target != ZLvTarget.COIN)
                continue;
            total += target.current;
            sum += Round((1 + rate) * target.current);
        }
        if (sum < 1)
            return;
        _items[OwlCoin] = sum;
        _shown.Add(ZGameTools.CreateDropItem(OwlCoin, total));
        _plus = ZGameTools.CreateDropItem(OwlCoin, sum - total, isPlus: true);
    }

    // Halves go up, as players expect, though rates such as 0.15 are never quite exact.
    private static int Round(float value) => (int)MathF.Round(value + 0.001f);
}
