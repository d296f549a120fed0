namespace ZMatch3;

/// <summary>One target of a page.</summary>
public sealed class ZLevelTargetData(ZLvTarget target)
{
    public ZLvTarget target { get; } = target;
    public ZObscuredInt need;

    /// <summary>Coins collected; 0 for every other target.</summary>
    public ZObscuredInt current;
}

/// <summary>What the current page asks for. It is won by score, unless it asks for coins: then it runs until its end.</summary>
public sealed class ZEraseGoal
{
    private ZObscuredInt _targetLevelScore;
    private ZObscuredInt _levelScore;

    /// <summary>In the order of the level file.</summary>
    public ZLevelTargetData[] targets { get; private set; } = [];
    public int targetLevelScore => _targetLevelScore;
    public int levelScore { get => _levelScore; set => _levelScore = value; }
    public bool IsCoinGoal { get; private set; }

    /// <summary>Takes over the targets of a page. The score carries over from page to page.</summary>
    public void Load(ZEraseMapData mapData, ZEraseMapExtraData? extraMapData, ZEraseRuntimeData runtime)
    {
        targets = [.. mapData.targets.Select(t => new ZLevelTargetData(ZNames<ZLvTarget>.Parse(t.name)))];
        IsCoinGoal = HasTarget(ZLvTarget.COIN);
        _targetLevelScore = ZTargetHelper.GetMapDataLevelScore(runtime.gameMode, mapData, runtime.levelId);
    }

    public bool IsTargetFinished() => !IsCoinGoal && levelScore >= targetLevelScore;

    public bool HasTarget(ZLvTarget target)
    {
        foreach (var t in targets)
        {
            if (t.target == target)
                return true;
        }
        return false;
    }

    public void CollectCoin(ZLvTarget target)
    {
        if (target != ZLvTarget.COIN)
            return;
        foreach (var t in targets)
        {
            if (t.target == ZLvTarget.COIN)
                t.current++;
        }
    }

    public void DebugFinishGoal() => levelScore = targetLevelScore;
}
