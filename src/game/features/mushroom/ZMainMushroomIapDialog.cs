/*
 * Sells the mushroom pass over the hidden mushroom ring. Opening looks up the store row and fills
 * the labels, buying sends that row on as an event, and closing brings the ring back if it is
 * still found.
 */
using DebugEvents;

namespace Orvane;

/// <summary>Offers the mushroom pass.</summary>
public sealed class ZMainMushroomIapDialog : ZGameDialogBase
{
    private ZTableIapStore.Entry? _entry;

    /// <summary>What the pass adds at once.</summary>
    [Authored] public SceneObject mushroomRoot { get; set; } = null!;
    [Authored] public Label countLabel { get; set; } = null!;
    [Authored] public Label priceLabel { get; set; } = null!;

    public void OnBuy()
    {
        // Without a store row for the pass, a press sends nothing.
        if (_entry is not null)
            GetEventComp().Send(BuyProduct.Create(_entry));
    }

    /// <summary>The mushroom ring was only hidden.</summary>
    public override void OnClose() => ZUIManager.Instance.PopDialog(this, static () =>
        (ZUIManager.Instance.FindDialogByName("Main_Mushroom_Dialog") as ZMainMushroomDialog)?.Appear(null));

    protected override void OnStart()
    {
        // The running total, not the count that pots are paid from; at zero its row stays hidden.
        var gathered = ZMushroomHelper.MushroomData.mushroomTotalCount;
        mushroomRoot.Active = gathered > 0;
        countLabel.Text = gathered.ToString();
        _entry = ZTableManager.Instance.GetIapStoreByID(ZMushroomHelper.MUSHROOM_IAP_ID);
        GetEventComp().Send(DebugSetValue.Create("Iap", "Initialized Failed"));
        priceLabel.Text = "$" + _entry?.PurchaseDollar.ToString();
    }
}
