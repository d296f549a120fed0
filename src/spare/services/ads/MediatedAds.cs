namespace Orvane;

/// <summary>Ads of one kind that a mediation service finds.</summary>
public sealed class MediatedAds<TCallbacks>(IAdMediationClient<TCallbacks> client, Func<IAdListener, TCallbacks> listen) : IAdService
{
    public bool NeedsNetwork => client.NeedsNetwork;

    /// <summary>The ad has a screen of its own, of which the game knows nothing.</summary>
    public bool IsOnScreen => false;

    public void SetListener(IAdListener listener) => client.SetListener(listen(listener));
    public void Load(string placement) => client.Load(placement, []);
    public bool IsReady(string placement) => client.IsReady(placement);
    public void Show(string placement) => client.Show(placement);
}
