namespace Orvane;

// What items are called, how they look and how they are ordered.
public static partial class ZGameTools
{
    public const string FRAGMENT_TITLE_1 = "TID_FRAGMENT_TITLE_1";
    public const string FRAGMENT_TITLE_2 = "TID_FRAGMENT_TITLE_2";
    public const string FRAGMENT_TITLE_3 = "TID_FRAGMENT_TITLE_3";
    public const string FRAGMENT_COMMON_DESC = "TID_FRAGMENT_COMMON_DESC";
    public const string chestIconPath = "Icon/Common/";

    /// <summary>The item that stands for a currency; 0 for any other type.</summary>
    public static int GetItemIdOfType(ZUserData.ItemType itemType) =>
        itemType is >= ZUserData.ItemType.COIN and <= ZUserData.ItemType.OWLCOIN ? (int)itemType : 0;

    /// <param name="force">A chest too shows its own icon in place of the one of its quality.</param>
    public static string GetItemIcon(ZTableItem.Entry entry, bool force = false) => entry.Type != ZUserData.ItemType.CHEST || force
        ? entry.Icon
        : (ItemQuality)entry.Quality switch
        {
            ItemQuality.GREY => chestIconPath + "chest_grey",
            ItemQuality.BLUE => chestIconPath + "chest_blue",
            ItemQuality.PURPLE => chestIconPath + "chest_purple",
            ItemQuality.Gold => chestIconPath + "chest_gold",
            _ => entry.Icon,
        };

    /// <summary>The item's name; a fragment is named after its target. None without a row.</summary>
    public static string? GetItemTitle(int itemId)
    {
        if (ZTableManager.Instance.GetItemByID(itemId) is not { } entry)
            return null;
        if (entry.Type != ZUserData.ItemType.FRAGMENT)
            return CommonUtils.Localization(entry.Title);
        if (FragmentTarget(entry) is not { } target)
            return null;
        var title = entry.Quality switch
        {
            1 => FRAGMENT_TITLE_1,
            2 => FRAGMENT_TITLE_2,
            3 => FRAGMENT_TITLE_3,
            _ => "",
        };
        // The better ones begin with a word for that.
        return ZLocalizationManager.Instance.Translate(title, entry.Quality > 1 ? target.ToLowerInvariant() : target);
    }

    /// <summary>What the item is for. None without a row.</summary>
    public static string? GetItemDesc(int itemId)
    {
        if (ZTableManager.Instance.GetItemByID(itemId) is not { } entry)
            return null;
        var desc = CommonUtils.Localization(entry.Desc);
        if (entry.Type != ZUserData.ItemType.FRAGMENT)
            return desc;
        return FragmentTarget(entry) is { } target ? desc + ZLocalizationManager.Instance.Translate(FRAGMENT_COMMON_DESC, target) : null;
    }

    // The name of a fragment's target in the player's language.
    private static string? FragmentTarget(ZTableItem.Entry entry) =>
        ZTableManager.Instance.GetM3GoalByID(CommonUtils.ParseEnum<ZLvTarget>(entry.TypeParam, true)) is { } goal
            ? CommonUtils.Localization(goal.Title)
            : null;

    /// <summary>The fragments of a target, of one quality or, with a negative one, of all.</summary>
    public static List<ZTableItem.Entry> GetItemCfgsByTarget(ZLvTarget target, int quality)
    {
        var name = target.ToString();
        return [.. ZTableManager.Instance.GetItem().entries.Where(item => item.TypeParam == name && (quality < 0 || item.Quality == quality))];
    }

    /// <summary>How many fragments of a quality the player holds of a target; 0 and no item when there is no such fragment.</summary>
    public static int GetItemCount(ZLvTarget target, int quality, out int itemId)
    {
        itemId = GetItemCfgsByTarget(target, quality).FirstOrDefault()?.Id ?? 0;
        return itemId == 0 ? 0 : ZGameRuntime.UserData.otherItemData.GetItemCount(itemId);
    }

    /// <summary>The one item with an id above 0, else all items of a type and quality. None for the type INVALID.</summary>
    public static List<ZTableItem.Entry>? GetItemsByTypeAndQuality(ZUserData.ItemType itemType, int quality, int itemId)
    {
        if (itemType == ZUserData.ItemType.INVALID)
            return null;
        if (itemId > 0)
            return ZTableManager.Instance.GetItemByID(itemId) is { } item ? [item] : [];
        return [.. ZTableManager.Instance.GetItem().entries.Where(entry => entry.Type == itemType && entry.Quality == quality)];
    }

    /// <summary>The target whose fragment this is, else NULL.</summary>
    public static ZLvTarget GetWhoseFragment(ZTableItem.Entry entry) =>
        Enum.TryParse<ZLvTarget>(entry.TypeParam, true, out var target) && Enum.IsDefined(target) ? target : ZLvTarget.NULL;

    public static bool IsFragment(int itemId) => ZTableManager.Instance.GetItemByID(itemId)?.Type == ZUserData.ItemType.FRAGMENT;

    /// <summary>The item that stands for a booster in the bag.</summary>
    public static int GetBoosterItemId(string boosterId)
    {
        var itemId = boosterId switch
        {
            "pre_double_bomb" => 11,
            "pre_line_erase" => 12,
            "pre_color_erase" => 13,
            "in_one_erase" => 14,
            "in_line_erase_h" => 15,
            "in_line_erase_v" => 16,
            "in_bomb_set" => 17,
            "in_shuffle" => 18,
            _ => -1,
        };
        if (itemId < 0)
            Log.Error("unknown booster id: " + boosterId);
        return itemId;
    }

    /// <summary>Shows an item with its count below a node; the same size with another sign mirrors it.</summary>
    public static ZCommonItem? ShowNormalItem(Node root, int itemId, int count, float scaleX = 1, float scaleY = 1)
    {
        if (Math.Abs(Math.Abs(scaleY) - Math.Abs(scaleX)) > 0.001f)
            scaleY = scaleX;
        var view = ShowItem(root, itemId, scaleX, scaleY);
        view?.SetNormalItem(itemId, count);
        return view;
    }

    /// <summary>Shows an item with the count that is needed and the one at hand.</summary>
    public static ZCommonItem? ShowCostItem(Node root, int itemId, int need, int have, float scale = 1)
    {
        var view = ShowItem(root, itemId, scale, scale);
        view?.SetCostItem(itemId, need, have);
        return view;
    }

    private static ZCommonItem? ShowItem(Node root, int itemId, float scaleX, float scaleY)
    {
        if (ZTableManager.Instance.GetItemByID(itemId) is not { } entry)
            return null;
        if (ZResourceManager.Instance.CreateSync<SceneObject>(entry.Prefab, true) is not { } cell)
            return null;
        cell.Node.SetParent(root);
        CommonUtils.Normalize(cell.Node);
        cell.Node.LocalScale = new Vector3(scaleX, scaleY, 1);
        return cell.Get<ZCommonItem>();
    }

    public static DropItemUI CreateDropItem(int itemId, int count, bool isExtra = false, bool isPlus = false, bool isAd = false) =>
        new(itemId, count, isExtra, isPlus, isAd);

    /// <summary>Orders reward lists: by quality, then type, then count.</summary>
    public static int CompareDropItem(DropItemUI a, DropItemUI b) => CompareItems(a.itemId, a.count, b.itemId, b.count);

    internal static int CompareItems(int a, int countA, int b, int countB) => (Rank(a), countA).CompareTo((Rank(b), countB));

    // An item without a row comes first.
    private static (int Quality, ZUserData.ItemType Type) Rank(int itemId)
    {
        if (ZTableManager.Instance.GetItemByID(itemId) is { } entry)
            return (entry.Quality, entry.Type);
        Log.Error($"Item {itemId} has no row in the item table.");
        return (int.MinValue, ZUserData.ItemType.INVALID);
    }
}
