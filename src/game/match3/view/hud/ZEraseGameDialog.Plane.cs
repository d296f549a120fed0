namespace ZMatch3;

// The meter that fills while pieces are matched, and the plane that starts when it is full.
public sealed partial class ZEraseGameDialog
{
    private const string SeenKey = "powerItem", MeterTween = "UpdateEnergy";
    private const float MeterTime = 1, UnlockTime = 1.9f, KnownTime = 1;

    /// <summary>Its fill shows the power.</summary>
    [Authored] public Image powerProgress { get; set; } = null!;
    [Authored] public SceneObject powerLock { get; set; } = null!;
    [Authored] public SceneObject powerUnlock { get; set; } = null!;
    [Authored] public ClipPlayer? powerAnimation { get; set; }
    [Authored] public SceneObject plane { get; set; } = null!;
    [Authored] public ClipPlayer? planeAnimation { get; set; }

    /// <summary>Seconds from the plane's start until it has left the display.</summary>
    [Authored] public float POWER_PREPARE_TIME { get; set; } = 0.55f;
    [Authored] public Label? debugPower { get; set; }

    /// <summary>The plane takes off for the board.</summary>
    public void PowerPrepare()
    {
        planeAnimation?.Play("plane_start_fly");
        this.Delay(POWER_PREPARE_TIME, () => plane.Active = false);
    }

    /// <summary>The next plane stands ready, as soon as the first of the flock has landed.</summary>
    public void PowerEnd()
    {
        if (plane.Active)
            return;
        plane.Active = true;
        planeAnimation?.Play("plane_appear_again");
    }

    /// <summary>A touch on the lock.</summary>
    public void OnLockedPlane() => TellUnlockLevel(ZGameRuntime.TableGameConfig.PlaneUnlockLevel);

    /// <summary>What is locked tells its level at any time, also while pieces fall.</summary>
    public void TellUnlockLevel(int level)
    {
        var events = GetEventComp();
        events.Send(PlayAudio.Create("ui_click_booster"));
        events.Send(PromptShowTip.Create(ZLocalizationManager.Instance.Translate("TID_CODE_UNLOCK_ITEM", level)));
    }

    private void PowerChanged()
    {
        if (runtime is null)
            return;
        var maximum = runtime.fullPower;
        var current = Math.Min(maximum, runtime.powerValue);
        var from = powerProgress.Fill;
        var to = Math.Min(1, (float)current / maximum);
        Tween.KillNamed(MeterTween);
        Tween.Run(0f, 1f, MeterTime, t =>
        {
            powerProgress.Fill = float.Lerp(from, to, t);
            ShowPower((int)(powerProgress.Fill * maximum));
        }).Eased(Ease.OutSine).Named(MeterTween).On(powerProgress).OnDone(() => ShowPower(current));
    }

    private void ShowPower(int power)
    {
        if (debugPower.Exists())
            debugPower.Text = power.ToString();
    }

    /// <summary>
    /// Locked until the player's level; the first time that it is there the lock falls off before the player's eyes.
    /// </summary>
    /// <param name="init">Only shows the state that the display opens with.</param>
    public void CheckUnlockEnergy(bool init)
    {
        var isEditor = controller is { isEditor: true };
        var isLocked = (runtime?.extraMapData?.playerLevel ?? ZGameRuntime.UserData.GetLevel()) < ZGameRuntime.TableGameConfig.PlaneUnlockLevel;
        var key = isEditor ? "" : SeenKey + ZGameRuntime.UserData.GetUserId();
        var isNews = !isEditor && !isLocked && KeyValueStore.GetInt(key) == 0;
        if (init)
        {
            powerLock.Active = isLocked || isNews;
            powerUnlock.Active = !powerLock.Active;
            return;
        }

        var events = GetEventComp();
        events.Send(PlayBoosterUnlockAnimation.Create(ZEraseDefine.BOOSTER_IN_PLANE));
        var time = KnownTime;
        if (isNews)
        {
            KeyValueStore.Set(key, 1);
            if (powerAnimation.Exists())
            {
                powerAnimation.Play("m3_power_unlock");
                this.Delay(ZBoosterSlot.UnlockSoundAfter, () => PlaySound("ui_feature_unlock"));
                time = UnlockTime;
            }
        }
        this.Delay(time, () => events.Send(BoosterUnlockAnimationDone.Create(ZEraseDefine.BOOSTER_IN_PLANE)));
    }
}
