using System.Text.Json.Nodes;
using ZAntiCheat;

namespace Orvane;

/// <summary>The counts of all items that are neither a currency nor a booster. What is not held has no entry.</summary>
public sealed class ZUserOtherItemData(ZUserData userData) : IJsonUserData
{
    private readonly ZUserDataSerializer<ZUserOtherItemData> _serializer = new();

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

    public void ClearItem()
    {
        _itemDic.Clear();
        userData.NotifyDataChange();
    }

    public JsonObject ToJson() => _serializer.ToJson(this);

    public void FromJson(JsonObject? json)
    {
        if (json is not null)
            _serializer.FromJson(this, json);
    }
}
