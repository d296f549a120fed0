/*
 * Builds the store's cells in the order of the table and lets them appear one after another.
 * OnStart copies a template for each row it can show, fills it and queues its entrance in one
 * sequence; OnClose stops that sequence and plays the exit on the cells kept in _cells.
 */
namespace Orvane;

/// <summary>Gems and bundles for money.</summary>
public sealed class ZMainIapStoreDialog : ZGameDialogBase
{
    private const float Apart = 0.08f;

    private readonly List<ZIapGemsItem> _cells = [];
    private Tween? _appearSeq;

    [Authored] public Node packageGrid { get; set; } = null!;
    [Authored] public ZIapPackageItem packageItemTemplate { get; set; } = null!;
    [Authored] public Node gemGrid { get; set; } = null!;
    [Authored] public ZIapGemsItem gemItemTemplate { get; set; } = null!;

    public override void OnClose()
    {
        // Killed first, or cells still waiting would start to appear during the exit.
        _appearSeq?.Kill();
        foreach (var cell in _cells)
            cell.itemAnimation?.Play("iap_item_disappear");
        base.OnClose();
    }

    protected override void OnStart()
    {
        var sequence = new Sequence();
        foreach (var row in ZTableManager.Instance.GetIapStore().entries.OrderBy(row => row.Order))
        {
            if (CellFor(row) is not { } cell)
                continue;
            cell.Object.Active = true;
            cell.Init(row);
            // Invisible until its step in the sequence; the fourth cell comes after 3 * 0.08 =
            // 0.24.
            cell.canvasGroup!.Alpha = 0;
            _cells.Add(cell);
            sequence.Call(() =>
            {
                cell.canvasGroup.Alpha = 1;
                cell.itemAnimation?.Play("iap_item_appear");
            }).Wait(Apart);
        }
        _appearSeq = sequence.On(this).Play();
    }

    private ZIapGemsItem? CellFor(ZTableIapStore.Entry row)
    {
        // Case doesn't matter in the type's name; a row with an unknown name is skipped.
        if (!Enum.TryParse<IapItemType>(row.Type, true, out var type))
            return null;
        return type switch
        {
            IapItemType.gem => gemItemTemplate.Object.Copy(gemGrid.Object).Get<ZIapGemsItem>(),
            IapItemType.package => packageItemTemplate.Object.Copy(packageGrid.Object).Get<ZIapPackageItem>(),
            _ => null,
        };
    }
}
