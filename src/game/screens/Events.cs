namespace GameEvents;

/// <summary>Asks for the items of one kind in the bag; the answer comes during the send.</summary>
public sealed class ShowBagItemList : ZGameEventBase<ShowBagItemList>
{
    public ZMainBagDialog.ItemKind type;
    public Action<List<ZBagItemData>> callback = null!;

    public static ShowBagItemList Create(ZMainBagDialog.ItemKind type, Action<List<ZBagItemData>> callback)
    {
        var e = Create();
        e.type = type;
        e.callback = callback;
        return e;
    }
}

/// <summary>A target was selected in a list.</summary>
public sealed class SelectTarget : ZGameEventBase<SelectTarget>
{
    public ImproveTargetData targetData = null!;
    public ZImproveItem uiItem = null!;

    public static SelectTarget Create(ImproveTargetData targetData, ZImproveItem uiItem)
    {
        var e = Create();
        e.targetData = targetData;
        e.uiItem = uiItem;
        return e;
    }
}
