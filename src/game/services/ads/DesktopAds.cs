namespace Orvane;

/// <summary>Ads of the desktop: a dialog in the place of the film, which always comes to an end.</summary>
public sealed class DesktopAds(AdType type) : IAdService
{
    private IAdListener? _listener;
    private ZEditorAd? _shown;

    public bool NeedsNetwork => false;
    public bool IsOnScreen => _shown.Exists();

    public void SetListener(IAdListener listener) => _listener = listener;
    public void Load(string placement) => _listener?.OnLoaded();
    public bool IsReady(string placement) => true;

    public void Show(string placement)
    {
        _shown = ZUIManager.Instance.PushDialog("Editor_Ad") as ZEditorAd;
        if (_shown is not null)
            _shown.Init(type, _listener!);
        else
            _listener?.OnOpenFailed("no ad dialog");
    }
}

/// <summary>There are no interstitials on the desktop.</summary>
internal sealed class NoInterstitials : IAdService
{
    public bool NeedsNetwork => false;
    public bool IsOnScreen => false;
    public void SetListener(IAdListener listener) { }
    public void Load(string placement) { }
    public bool IsReady(string placement) => false;
    public void Show(string placement) { }
}
