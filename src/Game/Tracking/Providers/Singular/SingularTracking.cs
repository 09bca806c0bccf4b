/*
 * Passes the player's id, purchases, advertisement income and the data sharing choice to the
 * attribution service. Both ways of learning an id meet in Name, which sets a global property and,
 * when the id is news, also sends a login event.
 */
using System.Globalization;
using Noxa.Backend;
using Noxa.Backend.Internal;
using Noxa.Tracking;

namespace Noxa;

/// <summary>Tells the attribution service whose the installation is, and what money it brings.</summary>
public sealed class SingularTracking(IPlayerPrefs playerPrefs, AttributionService service) : ITrackingEvents
{
    private const string IdKey = "backend_id";

    /// <summary>
    /// The id is news while the prefs hold no last id, so storing that key before this call would
    /// keep the login from being reported.
    /// </summary>
    public void SetUserId(PlayerId id) => Name(id.Id, isNews: string.IsNullOrEmpty(playerPrefs.GetString(PlayerTracking.LastIdKey, "")));

    public void InstallChangedBackendId(string oldId, string newId)
    {
        // A text that isn't a whole number is logged as an error, and the service keeps the id it
        // had.
        if (long.TryParse(newId, CultureInfo.InvariantCulture, out long id)) Name(id, isNews: true);
        else Logger.LogError("Can't set backend id in SingularTracking! ID: " + newId);
    }

    /// <summary>
    /// A product object of another type becomes null, and the purchase is still reported, without
    /// id, price or currency.
    /// </summary>
    public void Purchase(
        string purchaseHash, string transactionId, string productId, GoldProductId itemId, decimal value, string currency, bool retry,
        bool firstTime, int goldPurchased, string receipt, object? iapProduct) => service.InAppPurchase(iapProduct as StoreProduct);

    public void AdRevenue(
        string adPlace, string adNetwork, double revenue, string currency, string adUnit,
        IReadOnlyDictionary<string, string>? additionalParameters) => service.AdRevenue("Admob",
        ("currency", currency), ("revenue", revenue), ("network", adNetwork),
        ReportFields.IfAny("precision", additionalParameters?.GetValueOrDefault("precision")), ("adUnitId", adUnit),
        ("placement", adPlace));

    public void LimitDataSharing(bool limit)
    {
        service.LimitDataSharing(limit);
        Logger.Log($"Singular LDS set to: {limit}");
    }

    private void Name(long id, bool isNews)
    {
        service.SetGlobalProperty(IdKey, ReportFacts.Text(id));
        if (isNews) service.Event("user_logged_in", (IdKey, id));
    }
}
