namespace Orvane;

/// <summary>What improving a target brings and costs.</summary>
public static class ZTarImproveHelper
{
    public const int Max_Level = 30;
    public const int Max_Skill_Count = 3;
    public const int Max_Skill_Level = 4;

    /// <summary>After so many failed attempts in a row a target's next random attempt succeeds.</summary>
    public const int Skill_Unlock_Protects = 5;

    public const int ITEM_ESSENCE_ID = 106;

    /// <summary>Each of a target's skills can be won only above its level of the target.</summary>
    public static readonly IReadOnlyList<int> SKILL_UNLOCK_LEVELS = [1, 4, 11];

    /// <summary>The score per unit that reaching this level adds.</summary>
    public static int GetTargetImproveScore(ZLvTarget target, int level)
    {
        if (ZTableManager.Instance.GetImproveLevelByID(level) is not { } row)
            return 0;
        return target switch
        {
            ZLvTarget.SAND => row.Sand,
            ZLvTarget.SPREAD_SAND => row.SpreadSand,
            ZLvTarget.JAM => row.Jam,
            ZLvTarget.COLLECTION => row.Collection,
            ZLvTarget.BALLOON => row.Balloon,
            ZLvTarget.COIN => row.Coin,
            ZLvTarget.BREAD => row.Bread,
            ZLvTarget.TIRE => row.Tire,
            ZLvTarget.DIAMOND => row.Diamond,
            ZLvTarget.PLANT => row.Plant,
            ZLvTarget.STATUE => row.Statue,
            ZLvTarget.BUBBLE => row.Bubble,
            ZLvTarget.JEWELRY_BOX => row.JewelryBox,
            ZLvTarget.CIRRUS => row.Cirrus,
            ZLvTarget.WOOD => row.Wood,
            ZLvTarget.HANOI => row.Hanoi,
            ZLvTarget.BALL => row.Ball,
            ZLvTarget.MOUSE => row.Mouse,
            ZLvTarget.HONEY => row.Honey,
            ZLvTarget.GADFLY => row.Gadfly,
            _ => 0,
        };
    }

    /// <summary>The score per unit that all improvements up to a level have added.</summary>
    public static int GetImprovedScore(ZLvTarget target, int level)
    {
        var score = 0;
        for (var reached = 2; reached <= Math.Min(level, Max_Level); reached++)
            score += GetTargetImproveScore(target, reached);
        return score;
    }

    /// <summary>The score of one unit of the target.</summary>
    public static int GetTargetScore(ZLvTarget target, int level) =>
        ZTableManager.Instance.GetM3GoalByID(target) is { } goal ? goal.InitScore + GetImprovedScore(target, level) : 0;

    /// <summary>
    /// The items to pay for the step from a level to the next: essence first, then the target's own fragments; or, for
    /// showing them, by quality and id.
    /// </summary>
    public static Dictionary<int, int> GetFragmentCostDic(int level, ZLvTarget target, bool sort)
    {
        var tables = ZTableManager.Instance;
        var cost = new Dictionary<int, int>();
        if (tables.GetImproveCostByID(level + 1) is not { } row)
            return cost;
        if (row.Essence > 0 && tables.GetItemByID(ITEM_ESSENCE_ID) is not null)
            cost.Add(ITEM_ESSENCE_ID, row.Essence);
        var name = target.ToString();
        foreach (var item in tables.GetItem().entries)
        {
            if (!string.Equals(item.TypeParam, name, StringComparison.OrdinalIgnoreCase))
                continue;
            var count = (ItemQuality)item.Quality switch
            {
                ItemQuality.GREY => row.FragmentGrey,
                ItemQuality.BLUE => row.FragmentBlue,
                ItemQuality.PURPLE => row.FragmentPurple,
                _ => 0,
            };
            if (count > 0)
                cost.Add(item.Id, count);
        }
        return sort
            ? cost.OrderBy(entry => tables.GetItemByID(entry.Key)!.Quality).ThenBy(entry => entry.Key).ToDictionary()
            : cost;
    }

    /// <summary>Whether the player holds all that the step from this level to the next costs.</summary>
    public static bool IsTargetImproveCostEnough(ZLvTarget target, int level)
    {
        var user = ZGameRuntime.UserData;
        return ZTableManager.Instance.GetImproveCostByID(level + 1) is { } row
            && user.GetCoins() >= row.Coin
            && GetFragmentCostDic(level, target, sort: false).All(entry => user.otherItemData.GetItemCount(entry.Key) >= entry.Value);
    }
}
