using ZSettingEvents;

namespace Orvane;

/// <summary>
/// A switch for one of the player's settings. It shows the one of its two buttons that tells the present state; a tap
/// or a swipe on it switches over.
/// </summary>
public sealed class ZSettingSwitch : ZComponentBase
{
    public enum Setting
    {
        Music,
        Sound,

        /// <summary>Hints in a level.</summary>
        Hint,
        Notification,
    }

    [Authored] public Setting setting { get; set; }
    [Authored] public ZButtonWithDragger on { get; set; } = null!;
    [Authored] public ZButtonWithDragger off { get; set; } = null!;

    protected override void OnStart()
    {
        on.Click.Add(() => Switch(false));
        off.Click.Add(() => Switch(true));
        on.onEndDrag = () => Switch(false);
        off.onEndDrag = () => Switch(true);
        if (setting == Setting.Music)
            GetEventComp().Listen<MusicEnabled>(e => Show(e.enabled));
        else if (setting == Setting.Sound)
            GetEventComp().Listen<SoundEnabled>(e => Show(e.enabled));
        else if (setting == Setting.Notification)
            GetEventComp().Listen<NotificationEnabled>(e => Show(e.enabled));
        else
            Show(ZEraseManager.Instance.isEditor || ZGameRuntime.UserData.m3UserData.isHintEnable);
    }

    private void Switch(bool enabled)
    {
        // Sounds are switched off after this one, and on before it.
        if (!enabled)
            Play("ui_switch_off");
        switch (setting)
        {
            case Setting.Music:
                ZGameSettings.Instance.musicEnabled = enabled;
                break;
            case Setting.Sound:
                ZGameSettings.Instance.soundEnabled = enabled;
                break;
            case Setting.Notification:
                ZGameSettings.Instance.notificationEnabled = enabled;
                break;
            case Setting.Hint:
                // A level tried out in the editor has no player whose choice it could be.
                if (!ZEraseManager.Instance.isEditor)
                    ZGameRuntime.UserData.m3UserData.isHintEnable = enabled;
                Show(enabled);
                CommonUtils.Prompt(enabled ? "TID_UI_GAME_HINT_ON" : "TID_UI_GAME_HINT_OFF");
                break;
        }
        if (enabled)
            Play("ui_switch_on");
    }

    private void Show(bool enabled)
    {
        on.Object.Active = enabled;
        off.Object.Active = !enabled;
    }

    private void Play(string sound) => GetEventComp().Send(PlayAudio.Create(sound));
}
