namespace Orvane;

/// <summary>The loading screen.</summary>
public sealed class ZMainLoginDialog : ZGameDialogBase
{
    private static readonly PerRun<ZMainLoginDialog?> _instance = new(static () => null);

    /// <summary>The open login dialog, or none.</summary>
    public static ZMainLoginDialog? Instance => _instance.Value;

    /// <summary>How full the bar is, 0 to 1.</summary>
    public float LoadingProgress { get; private set; }

    protected override void OnCreate() => _instance.Value = this;

    public void SetLoadingProgress(float p) => LoadingProgress = p;

    /// <summary>The game can't start: shows what is wrong.</summary>
    public void ShowFailure(string text) { }

    /// <summary>The bar is full: enters the game.</summary>
    public void StartAuth() => GetEventComp().Send(StartLogin.Create());
}
