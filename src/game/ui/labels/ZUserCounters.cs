/*
 * Ties the shared counter of ZUserResLabel to single properties of the player's record. Each label
 * names its item type and passes the count from the matching property event to Sync, which decides
 * whether it is drawn, held or counted up. The base calls ListenToValue only after it has found
 * Text, so the handlers may rely on it.
 */
using UserDataProps;

namespace Orvane;

public sealed class ZUserCoinLabel : ZUserResLabel
{
    public override ZUserData.ItemType GetItemType() => ZUserData.ItemType.COIN;
    protected override void ListenToValue() => GetEventComp().Listen<Coin>(e => Sync(Text!, e.count, null));
}

public sealed class ZUserGemLabel : ZUserResLabel
{
    public override ZUserData.ItemType GetItemType() => ZUserData.ItemType.GEM;
    protected override void ListenToValue() => GetEventComp().Listen<Gem>(e => Sync(Text!, e.count, null));
}

public sealed class ZUserOwlCoinLabel : ZUserResLabel
{
    public override ZUserData.ItemType GetItemType() => ZUserData.ItemType.OWLCOIN;
    protected override void ListenToValue() => GetEventComp().Listen<OwlCoin>(e => Sync(Text!, e.count, null));
}

public sealed class ZUserEnergyLabel : ZUserResLabel
{
    [Authored] public Label? maxEnergy { get; set; }

    public override ZUserData.ItemType GetItemType() => ZUserData.ItemType.ENERGY;
    protected override bool countsUp => false;
    protected override void ListenToValue() => GetEventComp().Listen<Energy>(e => Sync(Text!, e.currentCount, null));

    protected override void OnStart()
    {
        base.OnStart();
        // Bypasses Sync, so a maximum of 30 is written as "/30" even while the count is held back.
        if (maxEnergy is not null)
            GetEventComp().Listen<EnergyMaxValue>(e => maxEnergy.Text = $"/{e.max}");
    }
}

/// <summary>Where every reward lands that has no counter: the bag.</summary>
public sealed class ZUserBagTarget : ZUserResourceTarget;
