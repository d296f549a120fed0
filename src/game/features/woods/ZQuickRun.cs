namespace Orvane;

/// <summary>Runs through a level that was won before: each run gives what a win of it gives, without the playing.</summary>
public sealed class ZQuickRun(ZTableLevel.Entry level, ZEraseMapData mapData)
{
    // So many runs in a row may bring no fragment.
    private const int _dropFragmentProtect = 6;

    private readonly List<ZLvTarget> _targets = ZTargetHelper.GetDropTargets(mapData);
    private int _noDropCount;

    /// <summary>Gives the rewards of one run and answers what to show of them. The counters wait to be told.</summary>
    /// <param name="isIntro">The tutorial's run brings fragments for sure.</param>
    public List<DropItemUI> Run(bool isIntro)
    {
        var rewards = new ZLevelRewards();
        var fragmentsOf = _targets;
        if (_targets.Contains(ZLvTarget.COIN))
        {
            var coinLevel = ZGameRuntime.UserData.m3UserData.GetTargetLevel(nameof(ZLvTarget.COIN));
            rewards.AddCoins(ZUserData.ItemType.OWLCOIN, level.Coin, ZLevelRewards.GetOwlCoinRate(coinLevel));
            fragmentsOf = [];
        }
        else
        {
            rewards.AddItems(Drop(isIntro));
            if (level.Coin > 0)
                rewards.AddCoins(ZUserData.ItemType.COIN, level.Coin, ZLevelRewards.coinRate);
        }
        var shown = rewards.Grant(fragmentsOf, isQuickRun: true);
        ZEventManager.Instance.Send(AddTaskProcess.Create(DailyTaskType.pass_level, 1));
        ZGameRuntime.UserData.m3UserData.QuickPassLevel();
        return shown;
    }

    /// <summary>The first runs of a player's life have drops of their own.</summary>
    public static int GetDropId(int dropId) =>
        ZTableManager.Instance.GetPassLevelDropByID(ZGameRuntime.UserData.m3UserData.quickPassLevelNum + 1)?.Drop ?? dropId;

    private Dictionary<int, int> Drop(bool isIntro)
    {
        var drops = ZDropHelper.GetDropItems(GetDropId(level.Drop), false, 0, _targets);
        if (drops.Keys.Any(ZGameTools.IsFragment))
        {
            _noDropCount = 0;
        }
        else if (isIntro && _targets.Count > 0)
        {
            _noDropCount = 0;
            foreach (var fragment in ZGameTools.GetItemCfgsByTarget(_targets[0], 1))
                ZDropHelper.AddItemDropped(drops, fragment.Id, 1);
        }
        else if (++_noDropCount > _dropFragmentProtect)
        {
            _noDropCount = 0;
            if (_targets.Count > 0 && ZGameTools.GetItemCfgsByTarget(_targets[SharedRandom.Range(0, _targets.Count)], 1) is [var fragment, ..])
                ZDropHelper.AddItemDropped(drops, fragment.Id, 1);
        }
        return drops;
    }
}
