/*
 * Passes the answers that ZAdBase brings to the main thread on as interstitial events; ZAdLogic
 * mutes on the opening, and ends the wait on failure or close.
 */
namespace Orvane;

/// <summary>Ads between two levels.</summary>
public sealed class ZInterstitialAd : ZAdBase
{
    protected override string Placement => "orvane_pauses_";
    protected override string Kind => "InterstitialAd";

    protected override void Opened() => GetEventComp().Send<OpenInterstitialAdSuccess>();
    protected override void OpenFailed() => GetEventComp().Send<OpenInterstitialAdFailed>();
    protected override void Closed() => GetEventComp().Send<CloseInterstitialAd>();
    protected override void Clicked() => GetEventComp().Send(ClickAd.Create(AdType.INTERSTITIAL));
}
