/*
 * Fills two cells from the store table by their authored ids when the dialog starts, and can push
 * the full store dialog.
 */
namespace Orvane;

/// <summary>Two products that end the ads, and the way to all others.</summary>
public sealed class ZMainRemoveAdDialog : ZGameDialogBase
{
    [Authored] public ZIapGemsItem package1 { get; set; } = null!;
    [Authored] public ZIapGemsItem package2 { get; set; } = null!;
    [Authored] public int id1 { get; set; } = 3;
    [Authored] public int id2 { get; set; } = 101;

    public void OnMoreGoods() => ZUIManager.Instance.PushDialog("Main_Iap_Store_Dialog", OnClose);

    protected override void OnStart()
    {
        Show(package1, id1);
        Show(package2, id2);
    }

    private static void Show(ZIapGemsItem cell, int id)
    {
        // An id without a row in the store table hides its cell instead of leaving it unfilled.
        if (ZTableManager.Instance.GetIapStoreByID(id) is { } row)
            cell.Init(row);
        else
            cell.Object.Active = false;
    }
}
