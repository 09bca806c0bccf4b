/*
 * Reports spending, payments, the shop, rewards and ads as app events. Payments share Payment and
 * rewards share Obtained, which build the common fields and call Sum; the rest call Send or Sum
 * themselves. Sum then logs the event, or queues it while the service cannot log. The store's
 * checkout, purchase and failure events are held back on the web, so a new payment method has to
 * decide on that check for itself.
 */
using static Noxa.Backend.Internal.ReportFacts;
using static Noxa.Tracking.ReportFields;

namespace Noxa.Backend.Internal;

/// <summary>What is bought, won and watched. A page's payments go through the network, which counts them itself.</summary>
public sealed partial class FacebookTrackingProvider
{
    public void BuyItem(
        string buyHash, string gameHash, int itemId, int amount, int goldValue, Level level, string popup, bool nightmare,
        BuyItemStatus status, string? reason, bool offline)
    {
        // Attempts that did not succeed are not reported, as the event counts gold actually spent.
        if (status != BuyItemStatus.Success) return;
        // The gold value is the amount to sum, so the network adds up gold and not the number of
        // items, which is not sent at all. The facts' LastLevels are added here, where payments
        // add Levels.
        Sum("fb_mobile_spent_credits", goldValue,
        [
            ("buy_hash", buyHash), ("game_hash", gameHash), ("fb_content_type", "item"), ("fb_content_id", itemId), Number(level),
            ("popup", popup), ("nightmare", nightmare), ("status", Lower(status)), IfAny("reason", reason), .. facts.LastLevels,
        ]);
    }

    public void PurchaseInitiated(
        string purchaseHash, string productId, GoldProductId itemId, decimal value, string currency, bool retry, bool firstTime)
    {
        // Silent on the web, like Purchase and PurchaseCancelled.
        if (!Platform.IsWeb) Payment("fb_mobile_initiated_checkout", productId, value, currency);
    }

    public void Purchase(
        string purchaseHash, string transactionId, string productId, GoldProductId itemId, decimal value, string currency, bool retry,
        bool firstTime, int goldPurchased, string receipt, object? iapProduct)
    {
        if (Platform.IsWeb) return;
        // A first purchase makes two events, this one and then the ordinary one, both with the
        // full value. A first payment of 4.99 is thus 4.99 under each name, and the two must not
        // be added together.
        if (firstTime) Payment("first_time_purchase", productId, value, currency);
        Payment("fb_mobile_purchase", productId, value, currency);
    }

    /// <summary>
    /// Has no platform check, unlike its neighbours, so it also goes out on the web. It uses a name
    /// of its own and so stays apart from fb_mobile_purchase.
    /// </summary>
    public void PurchaseNoxa(
        string purchaseHash, string productId, GoldProductId itemId, decimal value, string currency, bool retry, bool firstTime,
        string receipt) => Payment("purchase_noxa", productId, value, currency);

    public void PurchaseCancelled(
        string purchaseHash, string productId, GoldProductId itemId, decimal value, string currency, bool retry, bool firstTime,
        PurchaseErrorCode errorCode, string errorMessage)
    {
        // Carries the value of the payment that did not happen; the error code and message are not
        // sent.
        if (!Platform.IsWeb) Payment("fb_mobile_purchase_failed", productId, value, currency);
    }

    public void Purchase3Within24H() => Send("purchase3_within_24h");

    public void StarterPackageShown(string place, int packageId, string packageName) =>
        Send("starter_package_shown", ("placement", place), ("package_id", packageId), ("package_name", packageName));

    public void StarterPackageBought(string place, int packageId, string packageName, bool boostersAdded, int boostersDiff) => Send(
        "starter_package_bought", ("placement", place), ("package_id", packageId), ("package_name", packageName),
        ("boosters_added", boostersAdded), ("boosters_diff", boostersDiff));

    /// <summary>
    /// A count of zero is still reported, with 0 as the amount to sum.
    /// </summary>
    public void ShopAvailable(string variant, int count) => Sum("shop_available", count, ("variant", variant));

    /// <summary>
    /// The source goes through IfAny, unlike the variant and popup; wasFallback is not reported.
    /// </summary>
    public void ShopOpen(string variant, string source, bool wasFallback, string popup) =>
        Send("shop_open", ("variant", variant), IfAny("source", source), ("popup", popup));

    public void PopupEndSwipeShown(string product) => Send("popup_endswipe_shown", ("product", product));

    public void PopupBuyLivesShown() => Send("popup_buylives_shown");

    public void PopupBuyItemShown(ProductId product) => Send("popup_buyitem_shown", ("product", Text(product.Id)));

    public void GoldObtained(int amount, RewardSource source, ProductId productId) => Obtained("gold_obtained", amount, source, productId);

    public void GoldObtainedAdInterstitial(int amount, RewardSource source, ProductId productId) =>
        Obtained("gold_obtained_ad_interstitial", amount, source, productId);

    public void UnlimitedLivesObtained(int amount, RewardSource source, ProductId productId) =>
        Obtained("unlimited_lives_obtained", amount, source, productId);

    public void LivesObtained(int amount, RewardSource source, ProductId productId) =>
        Obtained("lives_obtained", amount, source, productId);

    /// <summary>
    /// Moves are sent as text in a "value" field and the amount is null, so the network does not
    /// sum them. ExtraMovesObtained does the same.
    /// </summary>
    public void AmuletObtained(int moves, RewardSource source, ProductId productId) =>
        Obtained("amulet_obtained", null, source, productId, ("value", Text(moves)));

    public void ExtraMovesObtained(int moves, RewardSource source, ProductId productId) =>
        Obtained("extra_moves_obtained", null, source, productId, ("value", Text(moves)));

    /// <summary>
    /// Here the value is summed, and the detail field tells which booster it was.
    /// </summary>
    public void BoostersObtained(string name, float value, RewardSource source, ProductId productId) =>
        Obtained("boosters_obtained", value, source, productId, ("name", name));

    public void AdAvailable(string placement) => Send("ad_available", ("placement", placement));

    public void AdRequested(string placement) => Send("ad_requested", ("placement", placement));

    public void AdLoaded(string placement, string network) => Send("ad_loaded", ("placement", placement), IfAny("network", network));

    public void AdOffered(string placement) => Send("ad_offered", ("placement", placement));

    public void AdClicked(string placement) => Send("ad_clicked", ("placement", placement));

    /// <summary>
    /// The ad events from here to AdHanging get their fields from the same Describe call, so a
    /// change there reaches all of them.
    /// </summary>
    public void AdOpen(string placement, AdLimits limits) => Send("ad_open", Describe(placement, limits));

    public void AdSeen(string placement, AdLimits limits) => Send("ad_seen", Describe(placement, limits));

    public void AdSeenRewarded30GB(string placement, AdLimits limits) => Send("ad_seen_rewarded_30gb", Describe(placement, limits));

    public void AdClosed(string placement, AdLimits limits) => Send("ad_closed", Describe(placement, limits));

    public void AdHanging(string placement, AdLimits limits) => Send("ad_hanging", Describe(placement, limits));

    /// <summary>
    /// The caller's keys become the field names as they are; an empty dictionary gives an event
    /// without fields. The cast makes the pair fit a report field.
    /// </summary>
    public void AdVariant(IReadOnlyDictionary<string, object> parameters) =>
        Send("ad_variant", [.. parameters.Select(entry => (entry.Key, (object?)entry.Value))]);

    public void ATTDecision(ATTDecisionStatus status) => Send("att_decision", ("status", status.Status));

    /// <summary>
    /// Sums the price as a float, because app events take no decimal, so a price such as 4.99
    /// becomes the nearest float. The currency travels in its own field and no conversion is made,
    /// so amounts in different currencies can share one event name.
    /// </summary>
    private void Payment(string name, string productId, decimal value, string currency) =>
        Sum(name, (float)value, [("fb_content_type", "product"), ("fb_content_id", productId), ("fb_currency", currency), .. facts.Levels]);

    /// <summary>
    /// Common shape of the reward events. A null amount means that no _valueToSum is sent, and the
    /// optional detail stays at its default when a caller has nothing to add. The ids are read when
    /// the event is made, so one that waits in the queue keeps the ids of that moment even if
    /// SetTrackingId is called before it is sent.
    /// </summary>
    private void Obtained(string name, float? value, RewardSource source, ProductId productId, ReportField detail = default) => Sum(
        name, value, ("source", source.Source), detail, ("product_id", Text(productId.Id)), ("_originalEventName", name),
        ("local_id", TrackingId.LocalId), ("backend_id", TrackingId.BackendUserId.ToString()), ("fb_id", TrackingId.FacebookId),
        ("version", TrackingId.Version));
}
