namespace ZMatch3;

// Elements that leave the board.
public sealed partial class ZPredefinedAnim
{
    private const float VANISH_TIME = 0.25f;

    private static readonly Func<float, float> vanish = Ease.InBack(3);

    /// <summary>The default end of a piece: it swells a little, shrinks to nothing and gives its view back.</summary>
    public void AppendCommonErase(ZEraseElement e, Sequence sequence)
    {
        if (e.elementView is not { } view)
            return;
        if (e.group == ZElementGroup.DIAMOND)
            Log.Error("AppendCommonErase fish");
        var use = view.use;
        sequence.Append(view.Grow(Vector3.Zero, VANISH_TIME).Eased(vanish)).Call(() =>
        {
            // It may show something else by now.
            if (!use.IsOver && e.elementView != view)
                view.Node.LocalScale = Vector3.One;
            ReleaseElementView(e);
        });
    }

    // A piece of a target flies to the HUD instead of ending on the board. True if it did.
    private bool Collected(ZEraseElement e, string clip, bool removeOldView, float delay)
    {
        if (!NeedCollectTarget(e.name))
            return false;
        CollectTarget(e, clip, removeOldView, delay);
        return true;
    }

    // A run of quick matches climbs up a scale...
    private static readonly string[] eraseSounds = ["m3_normal_erase", .. Enumerable.Range(2, 7).Select(combo => $"m3_normal_erase_{combo}")];

    // ... and shines brighter.
    private const float COMBO_LIGHT = 0.09f;

    private void PlayMatch(int combo) => PlayAudio(eraseSounds[Math.Clamp(combo, 1, eraseSounds.Length) - 1]);

    private void ShowBurst(ZEraseElement e, float delay, int combo)
    {
        // Where the piece is seen: it may be falling, or have melted into another one beside its cell.
        var place = e.elementView?.Node.LocalPosition ?? new(e.coordinate.ToMapPosition(), 0);
        FxWithDuration("fx_erase_A", e.coordinate, 1, delay, fx =>
        {
            fx.Get<ZFxColors>()?.Show(e.color);
            fx.Node.LocalPosition = place;
            fx.Node.LocalScale = new(1 + COMBO_LIGHT * (Math.Clamp(combo, 1, eraseSounds.Length) - 1));
        });
    }

    /// <summary>A matched or hit piece.</summary>
    /// <param name="combo">Its place in a run of quick matches.</param>
    public IEraseAnim? NormalErase(ZEraseElement? e, float delay, bool isPatternMatch, int combo)
    {
        if (_isEmptyAnim || e is null)
            return null;
        if (e.group == ZElementGroup.BULB)
            PlayAudio("m3_bulb_disappear");
        else if (isPatternMatch)
            PlayMatch(combo);

        if (NeedFlyTarget(e.name))
            return FlyToTarget(e, true, delay);
        if (Collected(e, "collect_normal", true, delay))
            return null;
        var steps = Steps().Wait(delay).Call(() =>
        {
            // What is hit between two matches belongs to no run, whatever the last one was.
            ShowBurst(e, 0.05f, isPatternMatch ? combo : 1);
            ShowScoreHUD(e.coordinate, ScoreOf(e.name));
        });
        AppendCommonErase(e, steps);
        return Anim(steps);
    }

    public IEraseAnim? CoinErase(ZEraseElement? e, bool bonusMode)
    {
        if (_isEmptyAnim || e is null)
            return null;
        if (!bonusMode && NeedFlyTarget(e.name))
            return FlyToTarget(e, true, 0);
        var steps = Steps(() =>
        {
            ShowBurst(e, 0, 1);
            if (bonusMode)
                ZEventManager.Instance.Send(EraseOwlCoin.Create(e));
        });
        AppendCommonErase(e, steps);
        return Anim(steps);
    }

    /// <param name="immediate">Its picture goes on as something else.</param>
    public IEraseAnim? NoEffectErase(ZEraseElement? e, bool immediate)
    {
        if (_isEmptyAnim || e is null)
            return null;
        var steps = Steps();
        if (immediate)
            steps.Wait(0.05f).Call(() => ReleaseElementView(e));
        else
            AppendCommonErase(e, steps);
        return Anim(steps);
    }

    /// <summary>By the settings of the kind.</summary>
    public IEraseAnim[]? EraseWithCfg(ZEraseElement? element, float delay)
    {
        if (_isEmptyAnim || element is null)
            return null;
        if (NeedFlyTarget(element.name))
            return [FlyToTarget(element, true, delay)!];
        if (Collected(element, "collect_normal", true, delay))
            return null;
        return Anims(EraseElementTween(element, delay).Call(() =>
        {
            if (HasTarget(ZTargetHelper.GetTarget(element.name)))
                ShowScoreHUD(element.coordinate, ScoreOf(element.name));
        }));
    }

    public Sequence EraseElementTween(ZEraseElement element, float delay)
    {
        var config = ZEraseConfig.elementConfig.GetConfig(element.name);
        return Steps().Wait(delay).Call(() =>
        {
            if (element.elementView is null)
                return;
            FxWithDuration(config.erase_fx, element.coordinate, 2);
            PlayAudio(config.erase_sound);
        }).Wait(config.erase_delay).Call(() =>
        {
            if (element.elementView is not { } view)
                return;
            var length = config.erase_anim.Length > 0 ? PlayElementAnim(element, config.erase_anim, config.anim_pass) : 0;
            if (config.erase_fade)
            {
                length = length > 0 ? length : 0.3f;
                view.DoAlpha(1, 0.2f, length);
            }
            DoTweenDelay(() => ReleaseElementView(element), length);
        });
    }

    /// <summary>The element bursts with an effect of the caller's choice.</summary>
    public IEraseAnim? EraseWithFx(ZEraseElement? e, string fxName, string soundName)
    {
        if (_isEmptyAnim || e is null)
            return null;
        if (NeedFlyTarget(e.name))
            return FlyToTarget(e, true, 0);
        if (Collected(e, "collect_normal", true, 0))
            return null;
        var steps = Steps();
        if (e.elementView is { } view)
            steps.Append(view.Grow(new(1.15f, 1.15f, 1), 0.15f).Eased(Ease.OutSine));
        return Anim(steps.Call(() =>
        {
            PlayAudio(soundName);
            var target = ZTargetHelper.GetTarget(e.name);
            if (HasTarget(target))
                IncreaseTargetDisplay(target);
            FxWithDuration(fxName, e.coordinate, 2);
            ReleaseElementView(e);
        }));
    }

    /// <summary>A container breaks and gives up what it held, a gem or a pearl.</summary>
    public IEraseAnim[]? CollectTargetAndEraseWithFx(ZEraseElement? e, ZElementName collect, string collectAnimationName, float eraseDelay)
    {
        if (_isEmptyAnim || e is null)
            return null;
        var config = ZEraseConfig.elementConfig.GetConfig(e.name);
        return Anims(Steps(() =>
        {
            PlayAudio(config.erase_sound);
            FxWithDuration(config.erase_fx, e.coordinate, 2);
            if (config.erase_anim.Length > 0)
                PlayElementAnim(e, config.erase_anim, config.anim_pass);
            if (NeedCollectTarget(e.name))
                CollectTarget(Loose(collect, e), collectAnimationName, false, 0);
            // On the clock of what comes out of it: it must not blink.
            player!.DelayCall(eraseDelay, () => ReleaseElementView(e));
        }).Wait(eraseDelay));
    }

    // An element that only lends its picture and worth to a flight; it never stands on the board.
    private static ZEraseElement Loose(ZElementName name, ZEraseElement from)
    {
        var e = ZEraseElementFactory.Create(name, null, ZCellShape.CENTER);
        e.SetCoordinate(from.coordinate);
        return e;
    }

    /// <summary>A layer of sand gets thinner: the settings are those of what is left.</summary>
    public IEraseAnim[]? SandLevelDown(ZEraseElement oldElement, ZEraseElement newElement, float delay)
    {
        if (_isEmptyAnim)
            return null;
        var config = ZEraseConfig.elementConfig.GetConfig(newElement.name);
        return Anims(Steps(() =>
        {
            PlayAudio(config.erase_sound);
            FxWithDuration(config.erase_fx, oldElement.coordinate, 4);
            ReplaceView(oldElement, newElement);
        }));
    }

    public IEraseAnim[]? SandErase(ZEraseElement? e)
    {
        if (_isEmptyAnim || e is null)
            return null;
        var config = ZEraseConfig.elementConfig.GetConfig(e.name);
        return Anims(Steps(() =>
        {
            ShowScoreHUD(e.coordinate, ScoreOf(e.name));
            PlayAudio(config.erase_sound);
            FxWithDuration(config.erase_fx, e.coordinate, 2);
        }).Wait(0.1f).Call(() => ReleaseElementView(e)));
    }
}
