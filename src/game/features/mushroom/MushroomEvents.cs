namespace GameEvents;

/// <summary>Adds mushrooms to the event's count, with an animation at the next pop-up or without.</summary>
public sealed class MushroomAdd : ZGameEventBase<MushroomAdd>
{
    public int mushroomCount;
    public bool needAddAnimation;

    public static MushroomAdd Create(int mushroomCount, bool needAddAnimation)
    {
        var e = Create();
        e.mushroomCount = mushroomCount;
        e.needAddAnimation = needAddAnimation;
        return e;
    }
}

/// <summary>Shows "+n" at the mushroom button.</summary>
public sealed class MushroomAddAnimation : ZGameEventBase<MushroomAddAnimation>
{
    public int mushroomCount;

    public static MushroomAddAnimation Create(int mushroomCount)
    {
        var e = Create();
        e.mushroomCount = mushroomCount;
        return e;
    }
}

/// <summary>The count of mushrooms has changed.</summary>
public sealed class SyncMushroomCount : ZGameEventBase<SyncMushroomCount>;

/// <summary>Claims a step of the mushroom rewards; the answer is whether it was given, after it was shown.</summary>
public sealed class MushroomClaimedReward : ZGameEventBase<MushroomClaimedReward>
{
    public int rewardId;
    public Action<bool> callback = null!;

    public static MushroomClaimedReward Create(int rewardId, Action<bool> callback)
    {
        var e = Create();
        e.rewardId = rewardId;
        e.callback = callback;
        return e;
    }
}

/// <summary>Opens the dialog of the mushroom event.</summary>
public sealed class OpenMushroomDialog : ZGameEventBase<OpenMushroomDialog>;

/// <summary>The dialog that announces the mushroom event has closed.</summary>
public sealed class MushroomOpenDialogClose : ZGameEventBase<MushroomOpenDialogClose>;

/// <summary>The package of the mushroom event was bought.</summary>
public sealed class AcceptMushroomIap : ZGameEventBase<AcceptMushroomIap>;
