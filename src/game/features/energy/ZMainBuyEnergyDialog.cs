/*
 * Sells a fixed amount of energy for gems at a price that depends on how many purchases were made
 * today. OnBuy takes the gems first and only then calls BuyDone, which counts the purchase, sends
 * the energy and redraws. The count lives in the user's energy data, so it outlasts the dialog.
 */
namespace Orvane;

/// <summary>Energy for gems. The first purchases of a day are cheaper.</summary>
public sealed class ZMainBuyEnergyDialog : ZGameDialogBase
{
    [Authored] public Label price { get; set; } = null!;
    [Authored] public Label count { get; set; } = null!;
    [Authored] public SceneObject sale { get; set; } = null!;
    [Authored] public Label originalPriceLabel { get; set; } = null!;
    [Authored] public SceneObject originalPriceObject { get; set; } = null!;
    [Authored] public Label buyTip { get; set; } = null!;
    [Authored] public SceneObject offLineTip { get; set; } = null!;

    private static EnergyData Data => ZGameRuntime.UserData.energyData;

    public void OnBuy()
    {
        if (ZWallet.Pay(ZUserData.ItemType.GEM, Price(), ResourceSlot.BuyEnergy))
            BuyDone(ZGameRuntime.TableGameConfig.BuyEnergyCount);
    }

    public void BuyDone(int energyCount)
    {
        // Counted before UpdateUI, which then shows the price of the next purchase.
        Data.buyTimes++;
        GetEventComp().Send(UserAddItemsWithAnim.Create(ZUserData.ItemType.ENERGY, energyCount, ResourceSlot.BuyEnergy, Vector3.Zero, null));
        UpdateUI();
    }

    protected override void OnStart()
    {
        UpdateUI();
        // The delay lets the listener that sets buyTimes to 0 run first, whatever the order of the
        // listeners.
        GetEventComp().Listen<NormalDayRefresh>(_ => this.Delay(0.1f, UpdateUI));
    }

    /// <summary>Of the next purchase today; the last row of the table holds for every further one.</summary>
    private static int Price()
    {
        var table = ZTableManager.Instance.GetTimesPrice();
        // Rows are looked up by purchase number: after 0 purchases row 1 counts. With rows 1 to 3
        // and 5 purchases, row 6 is missing and row 3 is used.
        return (table.GetEntryByID(Data.buyTimes + 1) ?? table.entries.MaxBy(row => row.Id))?.EnergyGemCost ?? 0;
    }

    private void UpdateUI()
    {
        // The full price comes from the last entry, while Price falls back on the highest Id. The
        // table must therefore end with its highest Id for the sale sign to go out at the end.
        var full = ZTableManager.Instance.GetTimesPrice().entries[^1].EnergyGemCost;
        var now = Price();
        originalPriceObject.Active = sale.Active = now != full;
        originalPriceLabel.Text = full.ToString();
        price.Text = now.ToString();
        count.Text = ZGameRuntime.TableGameConfig.BuyEnergyCount.ToString();
        offLineTip.Active = !ZNewTimeUtils.isTimeValid && Data.buyTimes > 0;
        ZLocalizeLabel.SetText(buyTip, "TID_CODE_BUY_TIMES", Data.buyTimes);
    }
}
