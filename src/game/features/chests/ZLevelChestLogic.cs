namespace Orvane;

/// <summary>Opens level chests: up to three times each, the first time free, and never the same prize twice.</summary>
public sealed class ZLevelChestLogic : ZLogicBase
{
    private const int CertainWeight = 999999;

    // The prizes won since the dialog was opened.
    private readonly List<int> _claimedIndex = [];

    protected override void registerEvents()
    {
        GetEventComp().Listen<ClickLevelChest>(_ => OnClickLevelChest());
        GetEventComp().Listen<OpenLevelChest>(e =>
        {
            var callback = e.callback;
            callback?.Invoke(Open(e.entry, e.isFree));
        });
    }

    /// <summary>The prize of one opening. A prize of extreme weight comes first; all the others are drawn.</summary>
    public int GetLevelChestItemIndex(ZTableLevelChest.Entry entry, List<int> exception)
    {
        var candidates = Enumerable.Range(0, entry.ItemCount).Where(index => !exception.Contains(index)).ToArray();
        foreach (var index in candidates)
        {
            if (entry.GetWeightByIndex(index) > CertainWeight)
                return index;
        }
        var drawn = CommonUtils.RandomIndexByWeight(Array.ConvertAll(candidates, entry.GetWeightByIndex));
        return drawn < 0 ? -1 : candidates[drawn];
    }

    private void OnClickLevelChest()
    {
        if (ZLevelChestHelper.HasChest())
        {
            _claimedIndex.Clear();
            ZUIManager.Instance.PushDialogIfNotExist("Main_Level_Chest_Dialog");
        }
        else if (ZLevelChestHelper.GetNextChest() is { } next)
        {
            CommonUtils.Prompt(ZLocalizationManager.Instance.Translate("TID_CODE_LEVEL_CHEST_NEED_LEVEL", next.NeedLevel));
        }
    }

    // The prize won, or -1 when the chest stays shut.
    private int Open(ZTableLevelChest.Entry? entry, bool isFree)
    {
        if (entry is null)
            return -1;
        var opened = ZLevelChestHelper.LevelChestData.GetChestClaimedCount(entry.NeedLevel);
        if (opened >= ZLevelChestHelper.OpenMaxCount)
            return -1;
        if (opened == 0)
            _claimedIndex.Clear();
        else if (!isFree && !ZWallet.Pay(ZUserData.ItemType.GEM, entry.GetGemCostByIndex(opened - 1), ResourceSlot.LevelChest))
            return -1;

        ZLevelChestHelper.LevelChestData.ClaimChest(entry.NeedLevel);
        GetEventComp().Send<LevelChestClaimed>();
        var index = GetLevelChestItemIndex(entry, _claimedIndex);
        _claimedIndex.Add(index);
        if (index >= 0)
            GetEventComp().Send(UserAddItem.Create(entry.GetItemByIndex(index), entry.GetCounByIndex(index), ResourceSlot.LevelChest, false));
        return index;
    }
}
