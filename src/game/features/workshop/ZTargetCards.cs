namespace Orvane;

/// <summary>A list of target cards of which one is selected. Cards that are not needed wait in a pool.</summary>
public sealed class ZTargetCards(Node grid, ZImproveItem template, Node poolRoot, Node borderRoot, Node highLightBorder, ZMainTarImproveDialog? dialog)
{
    private readonly Stack<ZImproveItem> _pools = [];
    private readonly List<ZImproveItem> _shown = [];
    private ZImproveItem? _lastSelected;

    public IReadOnlyList<ZImproveItem> Shown => _shown;

    /// <summary>Fills the list anew and frames the card of a target, if it is among them.</summary>
    public void Show(List<ImproveTargetData> targets, ZLvTarget selected)
    {
        // The frame must not go into the pool with its card.
        highLightBorder.SetParent(borderRoot);
        foreach (var card in _shown)
            PutTargetItem(card);
        _shown.Clear();
        ZImproveItem? found = null;
        foreach (var target in targets)
        {
            var card = GetTargetItem();
            card.Init(target, dialog);
            card.SetNotSelect();
            _shown.Add(card);
            if (target.target == selected)
                found = card;
        }
        _lastSelected = found;
        found?.SetSelect(highLightBorder);
    }

    /// <summary>Moves the frame. False for a card of another list: every dialog hears of every click.</summary>
    public bool Select(ZImproveItem card)
    {
        if (!_shown.Contains(card))
            return false;
        _lastSelected?.SetNotSelect();
        _lastSelected = card;
        card.SetSelect(highLightBorder);
        return true;
    }

    private ZImproveItem GetTargetItem()
    {
        if (!_pools.TryPop(out var card))
            card = template.Object.Copy(grid.Object).Get<ZImproveItem>()!;
        else
            card.Node.SetParent(grid);
        CommonUtils.Normalize(card.Node);
        card.Object.Active = true;
        return card;
    }

    private void PutTargetItem(ZImproveItem card)
    {
        card.Node.SetParent(poolRoot);
        _pools.Push(card);
    }
}
