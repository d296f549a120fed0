namespace GameEvents;

/// <summary>
/// Takes one of the rewards of a level chest, free or for gems; the answer is its index, or -1 when none can be
/// taken.
/// </summary>
public sealed class OpenLevelChest : ZGameEventBase<OpenLevelChest>
{
    public ZTableLevelChest.Entry entry = null!;
    public bool isFree;
    public Action<int> callback = null!;

    public static OpenLevelChest Create(ZTableLevelChest.Entry entry, bool isFree, Action<int> callback)
    {
        var e = Create();
        e.entry = entry;
        e.isFree = isFree;
        e.callback = callback;
        return e;
    }
}

/// <summary>The level chest of the home dialog was clicked.</summary>
public sealed class ClickLevelChest : ZGameEventBase<ClickLevelChest>;

/// <summary>A reward was taken from a level chest.</summary>
public sealed class LevelChestClaimed : ZGameEventBase<LevelChestClaimed>;
