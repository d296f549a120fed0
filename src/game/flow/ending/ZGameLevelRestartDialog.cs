namespace Orvane;

/// <summary>Offers a lost level once more. Closing it leaves the level.</summary>
public sealed class ZGameLevelRestartDialog : ZGameLevelStartDialog
{
    public override void OnStart()
    {
        if (IsReady() && HasEnergy())
            Play(true);
    }

    public override void OnClose()
    {
        if (isClosing || ZEraseGameHelper.IsLevelStarting())
            return;
        ZUIManager.Instance.PopDialog(this, () => GetEventComp().Send(ExitMatch.Create(gameMode, false)));
    }
}
