/*
 * Holds the side steps that LoadAsync takes once the map scene is loaded: an ad after a won level,
 * reports on coins and shop, and the gold mine's proposal. The proposal is only stored as an
 * event, so it must come before the events are processed.
 */
using System.Collections;
using Noxa.Backend;
using Noxa.Backend.Events;
using Noxa.GoldMineFeature;

namespace Noxa.StateFlow;

/// <summary>What a visit of the map brings besides the map.</summary>
public sealed partial class SwitchToMap
{
    private const int LastLevelWithoutCoins = 14;

    [PerRun]
    private static bool CoinInfoSend;

    /// <summary>
    /// Plays a copy, so that the template is not the action that gets set up and finished.
    /// </summary>
    private IEnumerator ShowAd()
    {
        if (InterstitialAd is null) yield break;
        var ad = Copy(InterstitialAd);
        ad.Setup(AdPlaces.LEVEL_WIN);
        Flow.StartAction(ad);
        while (!ad.IsDone) yield return null;
    }

    private static void ReportCoins()
    {
        // Level 15 is the first to be reported; earlier visits return before the flag is set and
        // so do not use up the one report.
        if (CoinInfoSend || Game.instance is not { } game || game.CurrentLevel.ToInt() <= LastLevelWithoutCoins) return;
        CoinInfoSend = true;
        TrackingEvents.instance?.CoinsStatus(Events.instance?.HasEvent(EventId.CoinsStartOrContinue) == true);
    }

    private static void ProposeGoldMine()
    {
        if (GoldMine.instance?.ShouldQueuePopup == true)
            Events.instance?.AddEvent(Event.Create(EventId.ShowGoldMinePopup, JsonNode.NewObject()), saveImmediately: true);
    }

    /// <summary>An event may have changed what the gold shop offers.</summary>
    internal static void ReportShop()
    {
        if (GoldProducts.instance is { } shop && shop.GetVariant() is { Length: > 0 } variant)
            TrackingEvents.instance?.ShopAvailable(variant, shop.CountAvailable());
    }
}
