/*
 * Draws one booster's slot from its table row, and again whenever a BoosterChange names that
 * booster.
 */
namespace Orvane;

/// <summary>The slot of one booster on the dialogs before a level.</summary>
public sealed class ZPreBoosterItem : ZBoosterSlot
{
    private const float SettleSeconds = 0.5f;

    /// <summary>The player takes it along.</summary>
    public bool selected { get; set; }

    protected override string lockClip => "UI_Game_Start_booster_lock";
    protected override string unlockClip => "UI_Game_Start_booster_unlock";
    protected override float unlockSeconds => 1.6f;

    public void UpdateUI(ZTableBooster.Entry booster)
    {
        SetBooster(booster);
        var isUnlocking = ShowState();
        // A redraw keeps an earlier choice only if the slot is unlocked and not just unlocking; it
        // never selects by itself.
        selected &= isUnlocked && !isUnlocking;
        choose.Active = selected;
        if (isUnlocked)
            TellTutorial(isUnlocking ? unlockSeconds : SettleSeconds);
    }

    protected override void OnStart() => GetEventComp().Listen<BoosterChange>(e =>
    {
        // Skips changes to other boosters, and those that come before the slot has a row.
        if (entry is null || e.boosterId != boosterId)
            return;
        // A loss only redraws.
        if (e.changeCount > 0)
            ani.Play("UI_game_booster_add");
        UpdateUI(entry);
    });
}
