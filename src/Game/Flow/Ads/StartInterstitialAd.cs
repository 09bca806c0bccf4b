/*
 * Looks for an ad at its place and, if one is ready, runs a copy of the WatchAd template on top of
 * itself; it is done when that copy is, or without waiting when there is nothing to show.
 */
using System.Collections;

namespace Noxa.StateFlow;

/// <summary>Shows an ad between two screens, if one is ready.</summary>
public sealed class StartInterstitialAd : Action
{
    public string AdPlace = "";
    public WatchAd? WatchAd;

    private bool Done;

    public override bool IsDone => Done;

    public void Setup(string placeId) => AdPlace = placeId;

    public override void Start() => Flow.RoutineHost.HostRoutine(WatchAdRoutine());

    private IEnumerator WatchAdRoutine()
    {
        var displayer = Ads.instance?.GetAdDisplayer(AdPlace, ignoreMaxOffers: false, ignoreMaxStarts: false);
        Logger.Log($"Ads: {AdPlace} displayer: {displayer}, countdown {Ads.instance?.GetCountdown(AdPlace)?.Countdown ?? -1}");
        if (displayer?.IsReady(AdPlace) == true && WatchAd is not null)
        {
            // The invalid product makes OnSuccessfulWatch return at once, so this ad pays nothing.
            var ad = Copy(WatchAd);
            (ad.ProductId, ad.Ad) = (ProductId.Invalid, AdPlace);
            // Flow updates only the top action, which is now the ad, so the wait has to be a
            // routine.
            Flow.StartAction(ad);
            while (!ad.IsDone) yield return null;
        }
        Done = true;
    }
}
