/*
 * Shows one of two sets of parts, chosen in OnStart from the saved setting: the open set while the
 * ads are off, the close set while they are on. Both buttons go through Choose, which saves the
 * setting, closes the dialog and confirms by a prompt.
 */
namespace Orvane;

/// <summary>Switches ads between levels on or off, and tells what the player has of it.</summary>
public sealed class ZMainInterAdSettingDialog : ZGameDialogBase
{
    [Authored] public SceneObject openTitle { get; set; } = null!;
    [Authored] public SceneObject openDesc { get; set; } = null!;
    [Authored] public SceneObject openBtn { get; set; } = null!;
    [Authored] public SceneObject closeTitle { get; set; } = null!;
    [Authored] public SceneObject closeDesc { get; set; } = null!;
    [Authored] public SceneObject closeBtn { get; set; } = null!;

    public void OnOpenAd() => Choose(true);
    public void OnCloseAd() => Choose(false);

    protected override void OnStart()
    {
        var isOn = ZGameSettings.Instance.interAdEnable;
        foreach (var part in (SceneObject[])[openTitle, openDesc, openBtn])
            part.Active = !isOn;
        foreach (var part in (SceneObject[])[closeTitle, closeDesc, closeBtn])
            part.Active = isOn;
    }

    private void Choose(bool enable)
    {
        // A second tap during closing would otherwise change the setting and prompt again.
        if (isClosing)
            return;
        ZGameSettings.Instance.interAdEnable = enable;
        OnClose();
        CommonUtils.Prompt(enable ? "TID_UI_INTER_AD_ON" : "TID_UI_INTER_AD_OFF");
    }
}
