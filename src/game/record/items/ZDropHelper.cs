namespace Orvane;

/// <summary>Rolls the random rewards of the game. It only computes: the caller grants what came out.</summary>
public static class ZDropHelper
{
    /// <summary>Stands for a grey fragment that is chosen when the roll ends.</summary>
    public const int RANDOM_GREY_FRAGMENT = 113;

    private const float SmallestRate = 0.00001f;
    private const int MostKinds = 7;

    public static void Init() => SharedRandom.Seed(unchecked((int)((Machine.UtcNow.ToLocalTime().Ticks + Machine.Uptime) / 1000)));

    public static Dictionary<int, int> GetDropItems(int dropId, bool isPreView, int luckyValue, List<ZLvTarget>? dropFrom) =>
        GetDropItems([dropId], isPreView, luckyValue, dropFrom);

    /// <summary>Rolls the drops in order into one result: counts by item id, in the order in which the items came up.</summary>
    /// <param name="isPreView">Leaves the random grey fragment as it is.</param>
    /// <param name="luckyValue">Raises every chance by so many percent.</param>
    /// <param name="dropFrom">Only fragments of these targets; none or an empty list means of all.</param>
    public static Dictionary<int, int> GetDropItems(int[] dropIds, bool isPreView, int luckyValue, List<ZLvTarget>? dropFrom)
    {
        var groups = new List<int>();
        foreach (var dropId in dropIds)
        {
            if (ZTableManager.Instance.GetDropByID(dropId) is { } drop)
                CollectGroups(drop, luckyValue, groups);
            else if (dropId > 0) // a level may have none
                Log.Error("no such drop: " + dropId);
        }
        var targets = dropFrom?.Select(target => target.ToString()).ToHashSet();
        var items = new Dictionary<int, int>();
        foreach (var groupId in groups)
        {
            if (ZTableManager.Instance.GetDropGroupByID(groupId) is { } group)
                RollGroup(group, targets, items);
        }
        if (!isPreView)
            items = ChooseGreyFragment(items);
        LimitKinds(items);
        return items;
    }

    /// <summary>All groups that the drops can give, without rolling.</summary>
    public static List<ZTableDropGroup.Entry> GetPreViewDrop(int[] dropIds)
    {
        var groups = new List<ZTableDropGroup.Entry>();
        foreach (var dropId in dropIds)
        {
            if (ZTableManager.Instance.GetDropByID(dropId) is not { } drop)
                continue;
            for (var i = 0; i < drop.FixedDropCount; i++)
                Add(drop.GetFixedDropByIndex(i));
            for (var i = 0; i < drop.RateDropCount; i++)
            {
                if (drop.GetRateByIndex(i) > SmallestRate)
                    Add(drop.GetRateDropByIndex(i));
            }
            for (var i = 0; i < drop.SelectDropCount; i++)
            {
                if (drop.GetWeightByIndex(i) > 0)
                    Add(drop.GetSelectDropByIndex(i));
            }
        }
        return groups;

        void Add(int groupId)
        {
            if (groupId > 0 && ZTableManager.Instance.GetDropGroupByID(groupId) is { } group)
                groups.Add(group);
        }
    }

    public static float GetLuckyRate(int luckyValue, float oldRate) => oldRate * (luckyValue + 100) / 100;

    /// <summary>Adds to a result; an item that the game doesn't have is left out.</summary>
    public static void AddItemDropped(Dictionary<int, int> map, int itemId, int itemCount)
    {
        if (ZTableManager.Instance.GetItemByID(itemId) is not null)
            map[itemId] = Saturating.Add(map.GetValueOrDefault(itemId), itemCount);
    }

    private static void CollectGroups(ZTableDrop.Entry drop, int luckyValue, List<int> groups)
    {
        for (var i = 0; i < drop.FixedDropCount; i++)
            Collect(drop.GetFixedDropByIndex(i));
        for (var i = 0; i < drop.RateDropCount; i++)
        {
            var rate = GetLuckyRate(luckyValue, drop.GetRateByIndex(i));
            if (drop.GetRateDropByIndex(i) > 0 && rate > SmallestRate && rate >= SharedRandom.Range(0f, 1f))
                Collect(drop.GetRateDropByIndex(i));
        }
        Collect(PickByWeight(drop));

        void Collect(int groupId)
        {
            if (groupId > 0)
                groups.Add(groupId);
        }
    }

    // 0 when no slot has a weight.
    private static int PickByWeight(ZTableDrop.Entry drop)
    {
        var sum = 0;
        for (var i = 0; i < drop.WeightCount; i++)
            sum += Math.Max(0, drop.GetWeightByIndex(i));
        var drawn = SharedRandom.Range(0, sum);
        for (var i = 0; i < drop.WeightCount; i++)
        {
            drawn -= Math.Max(0, drop.GetWeightByIndex(i));
            if (drawn < 0)
                return drop.GetSelectDropByIndex(i);
        }
        return 0;
    }

    private static void RollGroup(ZTableDropGroup.Entry group, HashSet<string>? targets, Dictionary<int, int> items)
    {
        var candidates = ZGameTools.GetItemsByTypeAndQuality(group.ItemType, group.Quality, group.ItemId);
        if (targets is { Count: > 0 } && group.ItemType == ZUserData.ItemType.FRAGMENT)
            candidates = candidates?.FindAll(item => targets.Contains(item.TypeParam));
        if (candidates is not { Count: > 0 })
            return;
        if (group.DropSame == 1)
        {
            var item = CommonUtils.RandomElement(candidates);
            AddItemDropped(items, item.Id, RollCount(group));
            return;
        }
        for (var left = RollCount(group); left > 0; left--)
            AddItemDropped(items, CommonUtils.RandomElement(candidates).Id, 1);
    }

    private static int RollCount(ZTableDropGroup.Entry group) =>
        group.Max > group.Min ? SharedRandom.Range(group.Min, group.Max + 1) : group.Min;

    private static Dictionary<int, int> ChooseGreyFragment(Dictionary<int, int> items)
    {
        if (!items.TryGetValue(RANDOM_GREY_FRAGMENT, out var count))
            return items;
        // Built anew: a map that had an entry removed no longer keeps the order of what is added.
        var chosen = items.Where(item => item.Key != RANDOM_GREY_FRAGMENT).ToDictionary();
        var fragments = ZGameTools.GetItemsByTypeAndQuality(ZUserData.ItemType.FRAGMENT, (int)ItemQuality.GREY, 0);
        if (fragments is { Count: > 0 })
            AddItemDropped(chosen, CommonUtils.RandomElement(fragments).Id, count);
        return chosen;
    }

    // A reward screen has room for seven kinds; the poorest fragments make way.
    private static void LimitKinds(Dictionary<int, int> items)
    {
        var tooMany = items.Count - MostKinds;
        if (tooMany <= 0)
            return;
        var poorest = items.Keys.Select(id => ZTableManager.Instance.GetItemByID(id)!)
            .Where(item => item.Type == ZUserData.ItemType.FRAGMENT)
            .OrderBy(item => item.Quality)
            .Take(tooMany)
            .ToList();
        foreach (var item in poorest)
            items.Remove(item.Id);
    }
}
