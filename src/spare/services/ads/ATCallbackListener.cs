namespace Orvane;

/// <summary>Passes on what the service says of videos. A reward counts by its own call, never by the close.</summary>
public sealed class ATCallbackListener(IAdListener unit) : IRewardedVideoCallbacks
{
    public void OnLoaded(string placement) => unit.OnLoaded();
    public void OnLoadFailed(string placement, string code, string message) => unit.OnLoadFailed(message);
    public void OnPlayStart(string placement, string info) => unit.OnOpened();
    public void OnPlayEnd(string placement, string info) { }
    public void OnPlayFailed(string placement, string code, string message) => unit.OnOpenFailed(message);
    public void OnClosed(string placement, bool isRewarded, string info) => unit.OnClosed();
    public void OnClicked(string placement, string info) => unit.OnClicked();
    public void OnReward(string placement, string info) => unit.OnReward();
}
