namespace GameEvents;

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
