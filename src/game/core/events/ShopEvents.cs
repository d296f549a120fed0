namespace GameEvents;

/// <summary>The owl shop was opened.</summary>
public sealed class OpenOwlShop : ZGameEventBase<OpenOwlShop>;

/// <summary>The goods of the owl shop have changed; new ones make an entrance.</summary>
public sealed class RefreshOwlShop : ZGameEventBase<RefreshOwlShop>
{
    public bool playAppear;

    public static RefreshOwlShop Create(bool playAppear)
    {
        var e = Create();
        e.playAppear = playAppear;
        return e;
    }
}

/// <summary>Opens the dialog that sells energy.</summary>
public sealed class OpenBuyEnergy : ZGameEventBase<OpenBuyEnergy>
{
    public Action? openCallback;

    public static OpenBuyEnergy Create(Action? openCallback)
    {
        var e = Create();
        e.openCallback = openCallback;
        return e;
    }
}

/// <summary>The player wants to watch a video for energy.</summary>
public sealed class WatchFreeEnergyVideo : ZGameEventBase<WatchFreeEnergyVideo>;

/// <summary>Offers the free energy video if there is one, else the purchase dialog.</summary>
public sealed class CheckOpenBuyEnergy : ZGameEventBase<CheckOpenBuyEnergy>;

/// <summary>Claims the daily energy of the tent.</summary>
public sealed class ClaimEnergyReward : ZGameEventBase<ClaimEnergyReward>;

/// <summary>The player wants earlier purchases back.</summary>
public sealed class IapRestore : ZGameEventBase<IapRestore>;
