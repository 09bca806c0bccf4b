/*
 * Turns events about purchases, rewards, the shop and ads into reports for DevToDev. The methods
 * pick an event name and fields and pass them to Send, SendNow, or Sum, which also takes an
 * amount. Gold, real payments and ad revenue go to the service's own calls as well, so one event
 * in the game can make several entries. Many parameters, such as the purchase hashes and retry
 * flags, are accepted but not reported.
 */
using static Noxa.Backend.Internal.ReportFacts;
using static Noxa.Tracking.ReportFields;

namespace Noxa.Backend.Internal;

/// <summary>What is bought, won and watched.</summary>
public sealed partial class DevToDevTrackingProvider
{
    public void BuyItem(
        string buyHash, string gameHash, int itemId, int amount, int goldValue, Level level, string popup, bool nightmare,
        BuyItemStatus status, string? reason, bool offline)
    {
        // Past this line the purchase has succeeded and its product is known. Failed purchases,
        // unknown item ids and a missing Products instance all end here without a report.
        if (status != BuyItemStatus.Success || Products.instance?.Get(new ProductId(itemId)) is not { } product) return;
        Sum("gold_spent_noxa", goldValue,
        [
            ("product", product.Name), ("product_id", itemId), ("level", level.ToInt()), IfAny("popup", popup),
            ("nightmare", Flag(nightmare)), .. facts.Levels,
        ]);
        // The same spending is entered again as a payment, with the product's name as purchase id
        // and the item number, as text, for its type. The goldValue is passed on as it came and is
        // not multiplied by amount.
        service.VirtualCurrencyPayment(product.Name, Text(itemId), amount, goldValue, Gold);
    }

    /// <summary>
    /// The price is the amount handed to Sum, so it is not among the fields. The cast from decimal
    /// to float keeps about seven significant digits.
    /// </summary>
    public void PurchaseInitiated(
        string purchaseHash, string productId, GoldProductId itemId, decimal value, string currency, bool retry, bool firstTime) =>
        Sum("payment_initiated_noxa", (float)value, ("content_id", productId), ("currency", currency));

    public void Purchase(
        string purchaseHash, string transactionId, string productId, GoldProductId itemId, decimal value, string currency, bool retry,
        bool firstTime, int goldPurchased, string receipt, object? iapProduct)
    {
        // One purchase makes three entries: the money paid, the gold it brought, and the event,
        // which holds neither price nor gold. The order id is the transactionId, not the
        // purchaseHash.
        service.RealCurrencyPayment(transactionId, (float)value, productId, currency);
        service.CurrencyAccrual(Gold, goldPurchased, "shop");
        Send("payment_success_noxa", ("content_id", productId), ("currency", currency));
    }

    /// <summary>
    /// The reason is the error message if there is one, and otherwise the text of the error code,
    /// so a failure without a message can still be told from others.
    /// </summary>
    public void PurchaseCancelled(
        string purchaseHash, string productId, GoldProductId itemId, decimal value, string currency, bool retry, bool firstTime,
        PurchaseErrorCode errorCode, string errorMessage) =>
        Sum("payment_failed_noxa", (float)value, ("content_id", productId), ("currency", currency),
            ("reason", string.IsNullOrEmpty(errorMessage) ? errorCode.ToString() : errorMessage));

    /// <summary>
    /// The count is the amount handed to Sum; the variant is the one field.
    /// </summary>
    public void ShopAvailable(string variant, int count) => Sum("shop_available", count, ("variant", variant));

    public void ShopOpen(string variant, string source, bool wasFallback, string popup) =>
        Send("shop_open", ("variant", variant), IfAny("source", source), ("popup", popup));

    public void SpecialSaleClaim(string status, string type, int index) =>
        Send("special_sale_claim", ("status", status), ("type", type), ("product", index));

    /// <summary>
    /// Reports what remains and not the total: 3 of 10 gives progress 3 and left 7. A current above
    /// the total would make left negative.
    /// </summary>
    public void SpecialSaleProgress(int current, int total) =>
        Send("special_sale_progress", ("progress", current), ("left", total - current));

    /// <summary>
    /// Gold is entered both as an event and as an accrual, with the same amount and source. The
    /// accrual made by Purchase has the fixed source "shop", while this one names the reward.
    /// </summary>
    public void GoldObtained(int amount, RewardSource source, ProductId productId)
    {
        Sum("gold_obtained", amount, ("source", source.Source));
        service.CurrencyAccrual(Gold, amount, source.Source);
    }

    public void UnlimitedLivesObtained(int amount, RewardSource source, ProductId productId) =>
        Sum("unlimited_lives_obtained", amount, ("source", source.Source));

    public void LivesObtained(int amount, RewardSource source, ProductId productId) =>
        Sum("lives_obtained", amount, ("source", source.Source));

    /// <summary>
    /// The moves go as text in the field "value" through Send, as in ExtraMovesObtained. Lives and
    /// boosters instead give their amount to Sum.
    /// </summary>
    public void AmuletObtained(int moves, RewardSource source, ProductId productId) =>
        Send("amulet_obtained", ("source", source.Source), ("value", Text(moves)));

    public void ExtraMovesObtained(int moves, RewardSource source, ProductId productId) =>
        Send("extra_moves_obtained", ("source", source.Source), ("value", Text(moves)));

    public void BoostersObtained(string name, float value, RewardSource source, ProductId productId) =>
        Sum("boosters_obtained", value, ("name", name), ("source", source.Source));

    public void AdAvailable(string placement) => AdAvailability(placement, "available");

    public void AdRequested(string placement) => AdAvailability(placement, "requested");

    /// <summary>
    /// The network is not reported, so this differs from the two stages above by its status alone.
    /// </summary>
    public void AdLoaded(string placement, string network) => AdAvailability(placement, "loaded");

    public void AdOffered(string placement) => Send("ad_offered", ("placement", placement));

    /// <summary>
    /// AdOpen and AdSeen both get their fields from Describe, so a change there alters both events
    /// alike.
    /// </summary>
    public void AdOpen(string placement, AdLimits limits) => Send("ad_open", Describe(placement, limits));

    public void AdSeen(string placement, AdLimits limits) => Send("ad_seen", Describe(placement, limits));

    /// <summary>
    /// Makes one field of each dictionary entry, under the entry's own key, so the caller decides
    /// what the fields are called.
    /// </summary>
    public void AdVariant(IReadOnlyDictionary<string, object> parameters) =>
        Send("ad_variant", [.. parameters.Select(entry => Typed(entry.Key, entry.Value))]);

    public void AdRevenue(
        string adPlace, string adNetwork, double revenue, string currency, string adUnit,
        IReadOnlyDictionary<string, string>? additionalParameters)
    {
        // The additional parameters follow the five fixed fields; a null dictionary adds nothing.
        Send("ad_revenue",
        [
            ("value", revenue), ("currency", currency), ("placement", adPlace), ("network", adNetwork), ("ad_unit", adUnit),
            .. additionalParameters?.Select(entry => Typed(entry.Key, entry.Value)) ?? [],
        ]);
        // The impression has no place for the currency or the additional parameters, which are
        // found in the event alone.
        service.AdImpression(adNetwork, revenue, adPlace, adUnit);
    }

    public void ATTDecision(ATTDecisionStatus status) => Send("technical_att_status", ("status", status.Status));

    /// <summary>
    /// Lower case by the invariant culture gives the same text whatever the device's language. A
    /// status or choice that is null reaches IfAny as null.
    /// </summary>
    public void TechnicalCMPStatus(string? status1, string? status2, string? tcf, TCFChoice? choice) => SendNow("technical_cmp_status",
        IfAny("status1", status1?.ToLowerInvariant()), IfAny("status2", status2?.ToLowerInvariant()), IfAny("tcf_string", tcf),
        IfAny("tcf_choice", choice?.Choice));

    public void TechnicalCMPPopup(CMPAction action, string status, string? tcf, TCFChoice? choice, string? placement)
    {
        // The outcome is reported on CLOSE alone; for other actions status, tcf and choice are
        // dropped. On CLOSE the status must not be null, since it is put into lower case without a
        // check.
        ReportField[] outcome = action == CMPAction.CLOSE
            ? [("status", status.ToLowerInvariant()), IfAny("tcf_string", tcf), IfAny("tcf_choice", choice?.Choice)]
            : [];
        // Null alone counts as no placement; an empty text would still be reported as one.
        SendNow("technical_cmp_popup", [("action", action.Action), .. outcome, placement is null ? None : ("placement", placement)]);
    }

    /// <summary>
    /// The three stages of an ad share one event name and are told apart by the status.
    /// </summary>
    private void AdAvailability(string placement, string status) => Send("ad_availability", ("placement", placement), ("status", status));
}
