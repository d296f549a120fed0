/*
 * Plays what a container shows when hit, and sends what it held to its goal through CollectTarget.
 * That flight uses a loose element made for it, so the container's own view can stay and finish
 * its clip; a diamond is collected as itself. Each method yields null while _isEmptyAnim is set.
 * Views are reused, so delayed steps test the use taken at the start before they touch one.
 */
namespace ZMatch3;

// Things that give up what they hold, and what is brought to its goal.
public sealed partial class ZPredefinedAnim
{
    /// <summary>A cake loses the towel of a colour; the last one takes the cake along.</summary>
    public IEraseAnim[]? RainBowErase(ZEraseElement? e, int eraseColor, bool erase)
    {
        if (_isEmptyAnim || e?.elementView is not ZEraseRainbowCakeView view)
            return null;
        var use = view.use;
        var steps = Steps().Wait(0.04f).Call(() =>
        {
            if (use.IsOver)
                return;
            view.PlayFx(eraseColor);
            view.UpdateColor(false);
        });
        view.PlayAnimation(erase ? "RainbowCake_Disappear" : "RainbowCake_Trigger");
        PlayAudio(erase ? "m_towel_box_collect" : "m_towel_collect");
        // Only the last towel frees the view, 1.54 s after the start (0.04 + 1.5); otherwise the
        // cake stays on the board.
        if (erase)
            steps.Wait(1.5f).Call(() => ReleaseElementView(e));

        // Loose takes over the cell but not the colour, which must be set before the flight is
        // ordered.
        var towel = Loose(ZElementName.TOWEL, e);
        towel.SetCommonValue(ZEraseElement.CommonIntKey.COLOR, eraseColor);
        if (NeedCollectTarget(ZElementName.TOWEL))
            CollectTarget(towel, "collect_normal", false, 0);
        return Anims(steps);
    }

    /// <summary>A nest gives up one egg; its count is already that of the eggs left.</summary>
    public IEraseAnim[]? NestErase(ZEraseDishElement? e, float delay)
    {
        // A negative count ends here too, so below it is zero or more.
        if (_isEmptyAnim || e is not { dishCount: >= 0 and var count } || e.elementView is not ZEraseNestView view)
            return null;
        var use = view.use;
        // The count doubles as index of the egg that leaves: with 3 left, egg 3 flies with
        // nest_erase_1; with 0 left, egg 0 with nest_erase_4.
        if (NeedCollectTarget(ZElementName.PLANT) && count < view.eggs.Length)
        {
            CollectTarget(Loose(ZElementName.PLANT, e), $"nest_erase_{4 - count}", false, delay, view.GetEgg(count));
            // Waits 0.04 s longer than the flight, which takes its picture from this egg.
            DoTweenDelay(() =>
            {
                if (!use.IsOver)
                    view.ActiveChild(count);
            }, delay + 0.04f);
        }
        else
        {
            view.ActiveChild(count);
        }
        if (count > 0)
        {
            return Anims(Steps().Wait(delay).Call(() =>
            {
                if (!use.IsOver)
                    view.PlayAnimation("Nest_Trigger", 0);
                PlayAudio("m3_nest_trigger");
            }));
        }
        // The empty nest is released 2.3 s after the delay: 0.1 + 0.2 + 2.
        return Anims(Steps().Wait(delay + 0.1f).Call(() =>
        {
            PlayAudio("m3_nest_disappear");
            if (!use.IsOver)
                view.PlayAnimation("Nest_Disappear", 0);
        }).Wait(0.2f).Call(() =>
        {
            if (!use.IsOver)
                view.ChangeNestLayerToEffect();
        }).Wait(2).Call(() => ReleaseElementView(e)));
    }

    /// <summary>A bread machine is hit.</summary>
    public IEraseAnim? WaterCollect(ZEraseElement e) => _isEmptyAnim ? null : Anim(Steps(() =>
    {
        // Asked when the step runs; without a bread target the machine neither sounds nor moves.
        if (!HasTarget(ZLvTarget.BREAD))
            return;
        PlayAudio("m3_pond");
        CollectTarget(Loose(ZElementName.BREAD, e), "water_collect", false, 0);
        FxWithDuration("FX_chitang_A", e.coordinate, 2);
        e.elementView?.PlayAnimation("BreadMachine_Trigger", 0);
    }));

    /// <summary>A diamond is hit or has reached its goal.</summary>
    public IEraseAnim? FishCollect(ZEraseElement e, float delay) => _isEmptyAnim ? null : Anim(Steps().Wait(delay).Call(() =>
    {
        // It stays until its copy is there: it must not blink.
        if (HasTarget(ZLvTarget.DIAMOND))
            CollectTarget(e, "fish_collect", true, 0);
        else
            ReleaseElementView(e);
    }));

    /// <summary>An animal leaves the board.</summary>
    public IEraseAnim? AnimalCollect(ZEraseElement e)
    {
        if (_isEmptyAnim)
            return null;
        // Without a collection target the animal goes without clip, sound or score.
        if (!HasTarget(ZLvTarget.COLLECTION) || e.elementView is not ZEraseAnimalsView view)
            return Anim(Steps(() => ReleaseElementView(e)));
        var use = view.use;
        // Score after 2/3 s, release after 1.5 s (2/3 + 5/6).
        return Anim(Steps(() =>
        {
            if (!use.IsOver)
                view.PlayCollect();
            PlayAudio("m3_animal_drop");
        }).Wait(2 / 3f).Call(() =>
        {
            if (!use.IsOver)
                ShowScoreHUD(view.animalRig.Position, ScoreOf(e.name));
        }).Wait(5 / 6f).Call(() => ReleaseElementView(e)));
    }
}
