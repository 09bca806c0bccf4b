namespace Noxa.Tracking;

/// <summary>The calls of the service that finds out which advertisements bring paying players.</summary>
public sealed class AttributionService(ReportOutbox outbox)
{
    public const string Name = "singular";

    public void Initialize(string customUserId) =>
        outbox.Add(Name, "initialize", null, ("customUserId", customUserId), ("deviceCustomUserId", customUserId));

    public void SetGlobalProperty(string key, string value) => outbox.Add(Name, "globalProperty", key, ("value", value));

    public void Event(string name, params ReadOnlySpan<ReportField> parameters) => outbox.Add(Name, "event", name, parameters);

    /// <summary>The receipt is worth money, and stays with the game's own server.</summary>
    public void InAppPurchase(StoreProduct? product) =>
        outbox.Add(
            Name, "inAppPurchase", product?.Id, ("price", (double?)product?.Price), ("currency", product?.Currency), ("restored", false));

    public void AdRevenue(string platform, params ReadOnlySpan<ReportField> details) => outbox.Add(Name, "adRevenue", platform, details);

    public void LimitDataSharing(bool limit) => outbox.Add(Name, "limitDataSharing", null, ("limit", limit));
}
