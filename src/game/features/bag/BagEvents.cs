namespace GameEvents;

/// <summary>An item of the bag was clicked.</summary>
public sealed class ClickBagItem : ZGameEventBase<ClickBagItem>
{
    public int itemId;

    public static ClickBagItem Create(int itemId)
    {
        var e = Create();
        e.itemId = itemId;
        return e;
    }
}

/// <summary>Sells items of the bag.</summary>
public sealed class SellItem : ZGameEventBase<SellItem>
{
    public int itemId;
    public int count;

    public static SellItem Create(int itemId, int count)
    {
        var e = Create();
        e.itemId = itemId;
        e.count = count;
        return e;
    }
}

/// <summary>Combines fragments into so many of the next better one.</summary>
public sealed class CombineFragment : ZGameEventBase<CombineFragment>
{
    public int itemId;
    public int count;

    public static CombineFragment Create(int itemId, int count)
    {
        var e = Create();
        e.itemId = itemId;
        e.count = count;
        return e;
    }
}

/// <summary>Turns fragments into essence.</summary>
public sealed class DecomposeFragment : ZGameEventBase<DecomposeFragment>
{
    public int itemId;
    public int count;

    public static DecomposeFragment Create(int itemId, int count)
    {
        var e = Create();
        e.itemId = itemId;
        e.count = count;
        return e;
    }
}

/// <summary>Opens a chest of the bag.</summary>
public sealed class OpenItemChest : ZGameEventBase<OpenItemChest>
{
    public int itemId;

    public static OpenItemChest Create(int itemId)
    {
        var e = Create();
        e.itemId = itemId;
        return e;
    }
}

/// <summary>Opens a chest of the bag from which the player has picked one thing.</summary>
public sealed class OpenSelectFragmentChest : ZGameEventBase<OpenSelectFragmentChest>
{
    public int itemId;
    public int selectedItemId;

    public static OpenSelectFragmentChest Create(int itemId, int selectedItemId)
    {
        var e = Create();
        e.itemId = itemId;
        e.selectedItemId = selectedItemId;
        return e;
    }
}

/// <summary>Empties the bag.</summary>
public sealed class DebugClearItem : ZGameEventBase<DebugClearItem>;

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
