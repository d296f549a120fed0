namespace GameEvents;

/// <summary>Plays a level of the treasure map, as <see cref="ErasePlayLevel"/> does.</summary>
public sealed class ErasePlayTreasure : ZGameEventBase<ErasePlayTreasure>
{
    public ZObscuredInt levelId;
    public ZEraseMapData[] eraseMapDatas = null!;
    public string[]? usedItems;
    public bool endLastGame;

    public static ErasePlayTreasure Create(
        ZObscuredInt levelId, ZEraseMapData[] eraseMapDatas, string[]? usedItems, bool endLastGame)
    {
        var e = Create();
        e.levelId = levelId;
        e.eraseMapDatas = eraseMapDatas;
        e.usedItems = usedItems;
        e.endLastGame = endLastGame;
        return e;
    }
}

/// <summary>Asks the chests of the treasure map which one is due to open; that one answers during the send.</summary>
public sealed class TriggerOpenChest : ZGameEventBase<TriggerOpenChest>
{
    public Action<ZChestPoint> callback = null!;

    public static TriggerOpenChest Create(Action<ZChestPoint> callback)
    {
        var e = Create();
        e.callback = callback;
        return e;
    }
}

/// <summary>Prepares the level of a step of the treasure map.</summary>
public sealed class EraseTreasureLevel : ZGameEventBase<EraseTreasureLevel>
{
    public int level;

    public static EraseTreasureLevel Create(int level)
    {
        var e = Create();
        e.level = level;
        return e;
    }
}

/// <summary>Opens the treasure map.</summary>
public sealed class ClickOrvaneTreasureIcon : ZGameEventBase<ClickOrvaneTreasureIcon>;

/// <summary>Shows the treasure map.</summary>
public sealed class ShowTreasureScene : ZGameEventBase<ShowTreasureScene>;

/// <summary>Hides the treasure map, or removes it.</summary>
public sealed class HideTreasureScene : ZGameEventBase<HideTreasureScene>
{
    public bool destroy;

    public static HideTreasureScene Create(bool destroy)
    {
        var e = Create();
        e.destroy = destroy;
        return e;
    }
}

/// <summary>A level point of the treasure map was clicked; the level is its step on the map.</summary>
public sealed class ClickOrvaneTreasureLevelPoint : ZGameEventBase<ClickOrvaneTreasureLevelPoint>
{
    public int level;

    public static ClickOrvaneTreasureLevelPoint Create(int level)
    {
        var e = Create();
        e.level = level;
        return e;
    }
}

/// <summary>Claims a chest of the treasure map, 1 to 4.</summary>
public sealed class OpenChest : ZGameEventBase<OpenChest>
{
    public int chestIndex;

    public static OpenChest Create(int chestIndex)
    {
        var e = Create();
        e.chestIndex = chestIndex;
        return e;
    }
}

/// <summary>Shows what a chest of the treasure map holds, in a bubble at the chest.</summary>
public sealed class PreViewChestReward : ZGameEventBase<PreViewChestReward>
{
    public int chestIndex;
    public Vector3 chestPosition;

    public static PreViewChestReward Create(int chestIndex, Vector3 chestPosition)
    {
        var e = Create();
        e.chestIndex = chestIndex;
        e.chestPosition = chestPosition;
        return e;
    }
}

/// <summary>The dialog that announces the treasure map has closed; the map's icon may play its entrance.</summary>
public sealed class TreasureOpenDialogClose : ZGameEventBase<TreasureOpenDialogClose>
{
    public bool playAnimation;

    public static TreasureOpenDialogClose Create(bool playAnimation)
    {
        var e = Create();
        e.playAnimation = playAnimation;
        return e;
    }
}

/// <summary>Sets the player's step on the treasure map.</summary>
public sealed class DebugOrvaneTreasureLevel : ZGameEventBase<DebugOrvaneTreasureLevel>
{
    public int level;

    public static DebugOrvaneTreasureLevel Create(int level)
    {
        var e = Create();
        e.level = level;
        return e;
    }
}
