/*
 * Reports purchases, shop and popup views, advertisements, sign-ups, invitations and ratings as
 * named events. Most methods hand their fields to Log, which adds the base fields and holds the
 * event until the service is ready. The two that call the service themselves inside WhenReady wait
 * in the same way, but send no base fields. An event's own fields are worked out at the call, so a
 * delayed one still tells of that moment, while its base fields are read at sending.
 */
using static Noxa.Backend.Internal.ReportFacts;
using static Noxa.Tracking.ReportFields;

namespace Noxa.Backend.Internal;

/// <summary>What players buy, watch, share and think of the game.</summary>
public sealed partial class FirebaseTrackingProvider
{
    /// <summary>
    /// The product and the level flags are looked up at the call, even if the event then has to
    /// wait for the service.
    /// </summary>
    public void BuyItem(
        string buyHash, string gameHash, int itemId, int amount, int goldValue, Level level, string popup, bool nightmare,
        BuyItemStatus status, string? reason, bool offline)
    {
        // Attempts and failures end here, before the lookup, so they cause neither an event nor an
        // error in the log.
        if (status != BuyItemStatus.Success) return;
        // Covers both a missing product list and an unknown number. The purchase then stays out of
        // the reports, and an error is logged instead.
        if (Products.instance?.Get(new ProductId(itemId)) is not { } product)
        {
            Logger.LogError("Unable to send BuyItem tracking event");
            return;
        }
        Log("spend_virtual_currency",
        [
            ("hash", buyHash), ("item_name", product.Name), ("item_id", itemId), ("game_hash", gameHash), ("level_name", $"{level}"),
            ("location_id", popup), ("nightmare", $"{nightmare}"), ("success", $"{status}"), ("reason", reason), ("offline", $"{offline}"),
            ("virtual_currency_name", "Gold"), ("value", goldValue), .. facts.LastLevels,
        ]);
    }

    public void Purchase3Within24H() => Log("purchase3_within_24h", []);

    public void ShopAvailable(string variant, int count) => Log("shop_available", [("variant", variant), ("value", count)]);

    public void ShopOpen(string variant, string source, bool wasFallback, string popup) =>
        Log("shop_open", [("variant", variant), IfAny("source", source), ("popup", popup)]);

    public void PopupEndSwipeShown(string product) => Log("popup_endswipe_shown", [("product", product)]);

    public void PopupBuyLivesShown() => Log("popup_buylives_shown", []);

    public void PopupBuyItemShown(ProductId product) => Log("popup_buyitem_shown", [("product", product.Id)]);

    public void GoldObtainedAdInterstitial(int amount, RewardSource source, ProductId productId) =>
        Log("gold_obtained_ad_interstitial", [("source", source.Source), ("item_id", productId.Id), ("value", amount)]);

    public void AdAvailable(string placement) => Log("ad_available", [("placement", placement)]);

    public void AdRequested(string placement) => Log("ad_requested", [("placement", placement)]);

    public void AdLoaded(string placement, string network) => Log("ad_loaded", [("placement", placement), IfAny("network", network)]);

    /// <summary>
    /// Describe puts four limits beside the placement: with 2 of 5 ads left, amountLeft is 2 and
    /// amountMax is 5. A −1 for an unknown limit is passed on as it is.
    /// </summary>
    public void AdOpen(string placement, AdLimits limits) => Log("ad_open", Describe(placement, limits));

    public void AdSeen(string placement, AdLimits limits) => Log("ad_seen", Describe(placement, limits));

    public void AdSeenRewarded30GB(string placement, AdLimits limits) => Log("ad_seen_rewarded_30gb", Describe(placement, limits));

    public void AdClosed(string placement, AdLimits limits) => Log("ad_closed", Describe(placement, limits));

    public void AdHanging(string placement, AdLimits limits) => Log("ad_hanging", Describe(placement, limits));

    /// <summary>
    /// A missing hash goes as an empty text, a missing error or action as null. The two numbers go
    /// as digits in a text, so code 200 is sent as "200".
    /// </summary>
    public void FacebookConnect(
        string status, string? error, string? action, string? hash, byte[]? sentData, long responseCode,
        long requestCallId) => Log("sign_up",
    [
        ("error", error), ("method", "facebook"), ("success", status), ("location", action), ("hash", hash ?? ""),
        ("response", Text(responseCode)), ("requestCallId", Text(requestCallId)),
    ]);

    public void InstallChangedBackendId(string oldId, string newId) =>
        Log("install_changed_to_old_user", [("OldId", oldId), ("NewId", newId)]);

    public void Invite(string link, string mode) => Log("invite_sent", [("link", link), ("mode", mode)]);

    public void RewardInvite(string link, string mode) => Log("reward_invite_sent", [("link", link), ("mode", mode)]);

    /// <summary>
    /// The service is called directly, so the event goes without the id and version fields that Log
    /// would have added.
    /// </summary>
    public void InvitationRewardRecived() => WhenReady(() => service.LogEvent("invitation_reward_got", []));

    public void RemoteNotificationReady() => WhenReady(() => service.LogEvent("remote_notification_ready", []));

    public void Active2ndDay() => Log("active_2nd_day", []);

    public void AppRating(string status) => Log("app_rating", [("success", status)]);

    public void LastAppRating(int days) => Log("last_app_rating", [("days", days)]);

    public void NewAppRatingFlowQueued() => Log("new_app_rating_flow_queued", []);

    public void NewAppRatingShown() => Log("new_app_rating_shown", []);

    public void NewAppRatingQualified() => Log("new_app_rating_qualified", []);
}
