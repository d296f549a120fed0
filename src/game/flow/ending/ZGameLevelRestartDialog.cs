namespace Orvane;

/// <summary>Offers a lost level once more. Closing it leaves the level.</summary>
public sealed class ZGameLevelRestartDialog : ZGameLevelStartDialog
{
    private const float OwlLeaves = 0.2f;

    /// <summary>Feels for the player, and gives way to the one that explains something.</summary>
    [Authored] public SceneObject owl { get; set; } = null!;

    public override void OnStart()
    {
        if (IsReady() && HasEnergy())
            Play(true);
    }

    public override float OnPop(Action? callback)
    {
        // It may still be coming.
        owl.Get<ClipPlayer>()?.Stop();
        owl.Node.ScaleTo(Vector3.Zero, OwlLeaves).Eased(Ease.InQuad);
        return base.OnPop(callback);
    }

    public override void OnClose()
    {
        if (isClosing || ZEraseGameHelper.IsLevelStarting())
            return;
        ZUIManager.Instance.PopDialog(this, () => GetEventComp().Send(ExitMatch.Create(gameMode, false)));
    }

    protected override void OnFrame() => owl.Active = !ZIntroHelper.isLessonOn;
}
