namespace GameEvents;

/// <summary>Claims today's bonus.</summary>
public sealed class GetDailyBonus : ZGameEventBase<GetDailyBonus>;

/// <summary>The state of the daily bonus has changed.</summary>
public sealed class RefreshDailyBonus : ZGameEventBase<RefreshDailyBonus>;

/// <summary>Opens the bonus dialog, or tells when it unlocks.</summary>
public sealed class OpenDailyBonusDialog : ZGameEventBase<OpenDailyBonusDialog>;

/// <summary>Lets the bonus button of the home dialog appear; the callback comes 3.4 seconds later.</summary>
public sealed class DailyBonusBtnPlayAnimation : ZGameEventBase<DailyBonusBtnPlayAnimation>
{
    public Action callback = null!;

    public static DailyBonusBtnPlayAnimation Create(Action callback)
    {
        var e = Create();
        e.callback = callback;
        return e;
    }
}
