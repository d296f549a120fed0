using static Orvane.ZUserData;

namespace Orvane;

/// <summary>The small rules that the bag's dialogs share.</summary>
public static class ZBagHelper
{
    /// <summary>Lowers a target's level by one.</summary>
    public const int magic_scroll_id = 101;

    /// <summary>Takes a target's last skill away.</summary>
    public const int soap_id = 102;
    public const int decomposer_2_Id = 103;
    public const int decomposer_3_Id = 105;

    private static ZTableGameConfig.Entry Config => ZGameRuntime.TableGameConfig;

    public static bool IsMagicScroll(int id) => id == magic_scroll_id;

    public static bool IsSoap(int id) => id == soap_id;

    public static bool IsEssence(int id) => id == ZTarImproveHelper.ITEM_ESSENCE_ID;

    public static int GetCombinerId(int quality) => quality == (int)ItemQuality.BLUE ? decomposer_3_Id : decomposer_2_Id;

    public static int GetEssenceCount(int quality, int fragmentCount) => (ItemQuality)quality switch
    {
        ItemQuality.PURPLE => Saturating.Multiply(fragmentCount, Config.EssenceCountQualityPurple),
        ItemQuality.BLUE => Saturating.Multiply(fragmentCount, Config.EssenceCountQualityBlue),
        _ => fragmentCount,
    };

    /// <summary>How many fragments make one of the next quality.</summary>
    public static int GetFragmentCombineStep() => Config.FragmentCombineStep;

    /// <summary>The same target's fragment of the next quality, or -1.</summary>
    public static int GetFragmentNextId(int itemId)
    {
        if (ZTableManager.Instance.GetItemByID(itemId) is not { } item)
            return -1;
        foreach (var other in ZTableManager.Instance.GetItem().entries)
        {
            if (other.TypeParam == item.TypeParam && other.Quality == item.Quality + 1)
                return other.Id;
        }
        return -1;
    }

    /// <summary>Combining needs no tool.</summary>
    public static bool IsHaveCombiner() => false;

    /// <summary>The player has so many of an item that something should be done with it.</summary>
    public static bool IsItemNeedRedPoint(ZTableItem.Entry itemEntry, int count) => itemEntry.Type switch
    {
        ItemType.SELL => count >= (itemEntry.Quality == (int)ItemQuality.GREY ? 10 : 1),
        ItemType.FRAGMENT => itemEntry.Quality == (int)ItemQuality.GREY && count >= GetFragmentCombineStep(),
        _ => false,
    };

    /// <summary>Whether a tab of the bag holds such an item.</summary>
    public static bool IsItemTypeNeedRedPoint(ZMainBagDialog.ItemKind itemKind)
    {
        foreach (var (itemId, count) in ZGameRuntime.UserData.otherItemData.itemDic)
        {
            if (ZTableManager.Instance.GetItemByID(itemId) is { } item && IsOfKind(item, itemKind) && IsItemNeedRedPoint(item, count))
                return true;
        }
        return false;
    }

    /// <summary>What lies on a page of the bag. The mushrooms of the event show on the first one alone.</summary>
    internal static bool IsOfKind(ZTableItem.Entry item, ZMainBagDialog.ItemKind itemKind) => itemKind switch
    {
        ZMainBagDialog.ItemKind.All => true,
        ZMainBagDialog.ItemKind.Fragment => item.Type == ItemType.FRAGMENT,
        ZMainBagDialog.ItemKind.Booster => item.Type == ItemType.BOOSTER,
        ZMainBagDialog.ItemKind.Other => item.Type is ItemType.ITEM or ItemType.CHEST or ItemType.SELL && item.Id != ZMushroomHelper.COLLECT_ITEM_ID,
        _ => throw new ArgumentOutOfRangeException(nameof(itemKind), itemKind, "no page of the bag"),
    };
}
