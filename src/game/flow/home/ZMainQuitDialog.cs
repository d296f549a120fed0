namespace GameEvents.ui.Setting;

/// <summary>Asks before the game ends.</summary>
public sealed class ZMainQuitDialog : ZGameDialogBase
{
    public void OnYes()
    {
        OnClose();
        GetEventComp().Send<GameQuit>();
    }

    public void OnNo() => OnClose();
}
