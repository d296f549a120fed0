namespace Orvane;

/// <summary>The loading screen: shows how far the start has come, and enters the game when it is done.</summary>
public sealed class ZMainLoginDialog : ZGameDialogBase
{
    private static readonly PerRun<ZMainLoginDialog?> _instance = new(static () => null);

    /// <summary>The login dialog that was made last; it may be gone.</summary>
    public static ZMainLoginDialog? Instance => _instance.Value;

    [Authored] public RectNode? progressFull { get; set; }
    /// <summary>As wide as the progress.</summary>
    [Authored] public RectNode? progressMask { get; set; }
    [Authored] public SceneObject? loadingNode { get; set; }
    /// <summary>Never shown.</summary>
    [Authored] public SceneObject? debugNode { get; set; }
    [Authored] public AudioSource[] music { get; set; } = [];
    /// <summary>A panel with one label: what stops a start that can't go on.</summary>
    [Authored] public SceneObject? failure { get; set; }

    /// <summary>How full the bar is, 0 to 1.</summary>
    public float LoadingProgress { get; private set; }

    public void SetLoadingProgress(float p)
    {
        LoadingProgress = p;
        if (progressMask is null || progressFull is null)
            return;
        progressMask.Size = progressMask.Size with { X = progressFull.Size.X * p };
    }

    /// <summary>The game can't start: shows what is wrong in place of the bar.</summary>
    public void ShowFailure(string text)
    {
        if (loadingNode is not null)
            loadingNode.Active = false;
        if (failure is null)
            return;
        failure.Active = true;
        foreach (var label in failure.Below<Label>())
            label.Text = text;
    }

    /// <summary>The bar is full: enters the game.</summary>
    public void StartAuth()
    {
        ZGameRuntime.audioManager?.TakeOver(music);
        GetEventComp().Send(StartLogin.Create());
    }

    /// <summary>Fills the first half within a second.</summary>
    public void ProgressAnimation() => Tween.Run(0f, 1f, 1, t => SetLoadingProgress(t * 0.5f)).On(this);

    public void FadeMusic()
    {
        foreach (var source in music)
        {
            source.Volume = 0;
            // The settings come up later than this screen.
            if (KeyValueStore.GetInt(ZGameSettings.KEY_MUSIC, 1) != 0)
                source.FadeTo(1, 1);
        }
    }

    protected override void OnCreate()
    {
        isFullScreen = true;
        _instance.Value = this;
    }

    protected override void OnStart()
    {
        SetLoadingProgress(0);
        FadeMusic();
        if (loadingNode is not null)
            loadingNode.Active = true;
        if (debugNode is not null)
            debugNode.Active = false;
        // The start itself is told in the second half; it begins when this half has long been full.
        this.Delay(0.5f, ProgressAnimation);
    }
}
