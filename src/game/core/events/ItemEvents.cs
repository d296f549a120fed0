namespace GameEvents;

/// <summary>The player's items have changed; sent once a frame, however many changes there were.</summary>
public sealed class ItemChanged : ZGameEventBase<ItemChanged>;

/// <summary>Moves the player's current level by one, up or down.</summary>
public sealed class ChangeUserLevel : ZGameEventBase<ChangeUserLevel>
{
    public int delta;

    public static ChangeUserLevel Create(int delta)
    {
        var e = Create();
        e.delta = delta;
        return e;
    }
}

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
