namespace ZMatch3;

/// <summary>
/// What one play of a level needs beyond its level files: the player's improvements and skills, the event item and
/// the easing of the drops after repeated failures. Filled before the start, only read while the level is played.
/// </summary>
public sealed class ZEraseMapExtraData(ZEraseMapData mapData, int playerLevel)
{
    private readonly Dictionary<ZLvTarget, ZObscuredInt> _targetsLevel = [];

    /// <summary>The player's level when the play started.</summary>
    public int playerLevel { get; set; } = playerLevel;

    /// <summary>Drop weights in percent that replace those of the level file, by creator index.</summary>
    public Dictionary<int, Dictionary<ZElementName, float>> defaultDropWeightModify2 { get; } = [];

    /// <summary>Moves added to the limit of the last page.</summary>
    public int moveDelta { get; private set; }

    /// <summary>The event item that normal pieces may carry; -1 for none.</summary>
    public int subscriptItemId { get; set; } = -1;

    /// <summary>The chance in percent that a new normal piece carries it.</summary>
    public int subscriptPercent { get; set; }
    public bool isSubscriptDouble { get; set; }

    /// <summary>The first missile of the play behaves as the tutorial needs it; used up by the first one.</summary>
    public bool forceFirstSquare { get; set; }

    /// <summary>The level number of a treasure play; else 0.</summary>
    public int treasureEventLevel { get; set; }

    /// <summary>In which opening of the treasure trail it is played.</summary>
    public int treasureRun { get; set; }
    public ZEraseSkillData skillData { get; } = new();

    public void AdjustMove(int dt) => moveDelta = dt;

    /// <summary>Takes over the player's unlocked targets and skills.</summary>
    public void SetTargetLevel(Dictionary<string, ZObscuredInt> userTargets)
    {
        foreach (var (name, level) in userTargets)
        {
            // A save may name targets that this version doesn't know.
            if (ZNames<ZLvTarget>.TryParse(name, out var target))
                _targetsLevel[target] = level;
        }
        skillData.Init(ZSkillHelper.skillDic);
    }

    /// <summary>The player's improvement level of a target; 1 while it is locked.</summary>
    public int GetTargetLevel(ZLvTarget target) => _targetsLevel.TryGetValue(target, out var level) ? level : 1;

    public void OpenProtect(float rate) => ConfigProtect(rate);

    /// <summary>
    /// Drop easing: lowers the one or two rarest colours that the level does not ask for, so that the others match more
    /// often. Works once for each creator.
    /// </summary>
    public void ConfigProtect(float reduceRate)
    {
        var targets = new HashSet<ZLvTarget>();
        foreach (var target in mapData.targets)
        {
            if (ZNames<ZLvTarget>.TryParse(target.name, out var value))
                targets.Add(value);
        }
        foreach (var gen in mapData.genPositions)
        {
            if (defaultDropWeightModify2.ContainsKey(gen.creator))
                continue;
            var creator = gen.creator == ZEraseElementCreator.MAGIC_BOX_INDEX ? mapData.magicBoxCreator
                : (uint)gen.creator < (uint)mapData.creators.Count ? mapData.creators[gen.creator] : null;
            if (creator is not null && Ease(creator, targets, reduceRate) is { } weights)
                defaultDropWeightModify2.Add(gen.creator, weights);
        }
    }

    private static Dictionary<ZElementName, float>? Ease(ZEraseMapData.CreatorData creator, HashSet<ZLvTarget> targets, float rate)
    {
        // A kind that is listed twice counts with the sum.
        var weights = new OrderedDictionary<ZElementName, float>();
        foreach (var entry in creator.elements)
        {
            if (entry.v > 0)
            {
                var name = ZNames<ZElementName>.Parse(entry.k);
                weights[name] = weights.GetValueOrDefault(name) + entry.v;
            }
        }
        var colours = weights.Where(w => ZEraseDefine.IsNormalElement(w.Key)).OrderBy(w => w.Value).ToList();
        if (colours.Count < 4)
            return null;

        var count = colours.Count == 4 ? 1 : 2;
        var lowered = colours.Where(c => !targets.Contains(ZTargetHelper.GetTarget(c.Key))).Take(count)
            .ToDictionary(c => c.Key, c => c.Value * rate);
        var total = weights.Values.Sum();
        var kept = weights.Where(w => !lowered.ContainsKey(w.Key)).Sum(w => w.Value);
        var rest = 1 - lowered.Values.Sum() / total;
        return weights.ToDictionary(w => w.Key, w => 100 * (lowered.TryGetValue(w.Key, out var low) ? low / total : rest * w.Value / kept));
    }
}
