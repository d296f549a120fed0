/*
 * Turns the service's interstitial callbacks into the plain events of an IAdListener, dropping
 * placement, info and error code on the way.
 */
namespace Orvane;

/// <summary>Passes on what the service says of ads between two levels.</summary>
public sealed class InterstitialCallback(IAdListener unit) : IInterstitialCallbacks
{
    public void OnLoaded(string placement) => unit.OnLoaded();
    public void OnLoadFailed(string placement, string code, string message) => unit.OnLoadFailed(message);
    public void OnShown(string placement, string info) => unit.OnOpened();
    /// <summary>
    /// The service gives no reason here, so the listener gets a fixed text.
    /// </summary>
    public void OnShowFailed(string placement) => unit.OnOpenFailed("not shown");
    public void OnClosed(string placement, string info) => unit.OnClosed();
    public void OnClicked(string placement, string info) => unit.OnClicked();
    public void OnVideoStart(string placement, string info) { }
    public void OnVideoEnd(string placement, string info) { }
    /// <summary>
    /// A broken video counts as an ad that failed to open, with the service's message as the
    /// reason.
    /// </summary>
    public void OnVideoFailed(string placement, string code, string message) => unit.OnOpenFailed(message);
}
