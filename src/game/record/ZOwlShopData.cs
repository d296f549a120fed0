/*
 * Decides when the shop is due for a refresh and records that it happened. RefreshShop acts only
 * when IsNeedRefresh agrees, then unlocks the shop, empties the three lists, stamps _id and
 * reports the change to the record.
 */
namespace Orvane;

/// <summary>When the owl shop was refreshed last. Its offers follow from the day, so they are not kept.</summary>
public sealed class ZOwlShopData(ZUserData record) : ZUserDataPart<ZOwlShopData>(record)
{
    private const int NeverRefreshed = 0;
    private const int RefreshedWithoutTime = 1;

    [ZUserDataField] private List<ShopItem> _coinShop = [];
    [ZUserDataField] private List<ShopItem> _owlCoinShop = [];
    [ZUserDataField] private List<ShopItem> _gemShop = [];
    [ZUserDataField] private int _id = NeverRefreshed;
    [ZUserDataField] private bool _unlock;

    public bool unlock => _unlock;

    public bool IsNeedRefresh() => ZNewTimeUtils.isTimeValid ? _id != Today() : _id == NeverRefreshed;

    public void RefreshShop()
    {
        if (!IsNeedRefresh())
            return;
        _unlock = true;
        _coinShop.Clear();
        _owlCoinShop.Clear();
        _gemShop.Clear();
        // The placeholder ends repeats while the time is invalid; once it is valid, _id is
        // compared with Today() again.
        _id = ZNewTimeUtils.isTimeValid ? Today() : RefreshedWithoutTime;
        userData.NotifyDataChange();
    }

    private static int Today() => ZNewTimeUtils.TimeToDateInt(ZNewTimeUtils.GetRefreshDataTime());
}
