namespace Orvane;

/// <summary>The pause of a level: music, sound and hints, and the ways out.</summary>
public sealed class ZGameSettingDialog : ZGameDialogBase
{
    public void OnRestart() => Ask("TID_UI_SURE_TO_RESTART", "TID_UI_PAUSE_RESTART", "TID_UI_KEEP_PLAYING", ZEraseExitOption.RESTART);
    public void OnQuitLevel() => Ask("TID_UI_SURE_TO_QUIT", "TID_UI_PAUSE_QUIT", "TID_UI_QUIT_NO", ZEraseExitOption.MANUALLY_EXIT);
    public void OnBg() => OnClose();

    private void Ask(string question, string yes, string no, ZEraseExitOption option)
    {
        if (isClosing)
            return;
        ZUIManager.Instance.PopDialog(this, () =>
        {
            // The last chain may have decided the level meanwhile: what follows then is not to be covered.
            if (ZUIManager.Instance.GetTop() is null or ZEraseGameDialog)
                ((ZGameConfirmDialog)ZUIManager.Instance.PushDialog("Game_Confirm_Dialog"))
                    .Init(question, yes, no, () => ZEventManager.Instance.Send(EraseExitManually.Create(option)), null);
        });
    }
}
