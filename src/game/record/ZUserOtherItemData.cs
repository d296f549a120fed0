using System.Text.Json.Nodes;

namespace Orvane;

/// <summary>The counts of all items that are neither a currency nor a booster. What is not held has no entry.</summary>
public sealed class ZUserOtherItemData(ZUserData record) : ZUserDataPart<ZUserOtherItemData>(record)
{
    [ZUserDataField] private Dictionary<int, ZObscuredInt> _itemDic = [];

    public Dictionary<int, ZObscuredInt> itemDic => _itemDic;

    public int GetItemCount(int itemId) => _itemDic.TryGetValue(itemId, out var count) ? count : 0;

    /// <summary>Never leaves a count below 0: what would, takes the whole item away.</summary>
    public void ModifyItem(int itemId, int delta)
    {
        var count = Saturating.Add(GetItemCount(itemId), delta);
        if (count > 0)
            _itemDic[itemId] = count;
        else
            _itemDic.Remove(itemId);
        userData.NotifyDataChange();
    }

    public override void FromJson(JsonObject? json)
    {
        base.FromJson(json);
        foreach (var (itemId, count) in _itemDic)
        {
            if (count <= 0)
                _itemDic.Remove(itemId);
        }
    }

    public void ClearItem()
    {
        _itemDic.Clear();
        userData.NotifyDataChange();
    }
}
