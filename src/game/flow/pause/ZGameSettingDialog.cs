using ZSettingEvents;

namespace Orvane;

/// <summary>The pause of a level: music, sound and hints, and the ways out.</summary>
public sealed class ZGameSettingDialog : ZGameDialogBase
{
    // Of each pair the one that tells the present state is shown. A tap or a swipe on it switches over.
    [Authored] public ZButtonWithDragger musicOn { get; set; } = null!;
    [Authored] public ZButtonWithDragger musicOff { get; set; } = null!;
    [Authored] public ZButtonWithDragger soundOn { get; set; } = null!;
    [Authored] public ZButtonWithDragger soundOff { get; set; } = null!;
    [Authored] public ZButtonWithDragger hintOn { get; set; } = null!;
    [Authored] public ZButtonWithDragger hintOff { get; set; } = null!;

    public void OnMusicOn() => SetMusic(true);
    public void OnMusicOff() => SetMusic(false);
    public void OnSoundOn() => SetSound(true);
    public void OnSoundOff() => SetSound(false);
    public void OnHintOn() => SetHint(true);
    public void OnHintOff() => SetHint(false);
    public void OnRestart() => Ask("TID_UI_SURE_TO_RESTART", ZEraseExitOption.RESTART);
    public void OnQuitLevel() => Ask("TID_UI_SURE_TO_QUIT", ZEraseExitOption.MANUALLY_EXIT);
    public void OnBg() => OnClose();

    protected override void OnStart()
    {
        musicOn.onEndDrag = OnMusicOff;
        musicOff.onEndDrag = OnMusicOn;
        soundOn.onEndDrag = OnSoundOff;
        soundOff.onEndDrag = OnSoundOn;
        hintOn.onEndDrag = OnHintOff;
        hintOff.onEndDrag = OnHintOn;

        var events = GetEventComp();
        events.Listen<MusicEnabled>(e => Show(musicOn, musicOff, e.enabled));
        events.Listen<SoundEnabled>(e => Show(soundOn, soundOff, e.enabled));
        SetHintToggle();
    }

    private void SetMusic(bool enabled)
    {
        PlaySwitch(enabled);
        ZGameSettings.Instance.musicEnabled = enabled;
    }

    private void SetSound(bool enabled)
    {
        PlaySwitch(enabled);
        ZGameSettings.Instance.soundEnabled = enabled;
    }

    private void SetHint(bool enabled)
    {
        PlaySwitch(enabled);
        ZGameRuntime.UserData.m3UserData.isHintEnable = enabled;
        SetHintToggle();
        CommonUtils.Prompt(enabled ? "TID_UI_GAME_HINT_ON" : "TID_UI_GAME_HINT_OFF");
    }

    private void SetHintToggle() =>
        Show(hintOn, hintOff, ZEraseManager.Instance.isEditor || ZGameRuntime.UserData.m3UserData.isHintEnable);

    private static void Show(Component on, Component off, bool enabled)
    {
        on.Object.Active = enabled;
        off.Object.Active = !enabled;
    }

    private void PlaySwitch(bool enabled) => PlaySound(enabled ? "ui_switch_on" : "ui_switch_off");

    private void Ask(string question, ZEraseExitOption option)
    {
        if (isClosing)
            return;
        ZUIManager.Instance.PopDialog(this, () =>
        {
            // The last chain may have decided the level meanwhile: what follows then is not to be covered.
            if (ZUIManager.Instance.GetTop() is null or ZEraseGameDialog)
                ((ZGameConfirmDialog)ZUIManager.Instance.PushDialog("Game_Confirm_Dialog"))
                    .Init(question, () => ZEventManager.Instance.Send(EraseExitManually.Create(option)), null);
        });
    }
}
