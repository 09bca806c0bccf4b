/*
 * Sends item purchases and product purchases to the page's pixel, as an event name with a JSON
 * text. Items bought for gold bars go as the custom event ItemPurchase, products bought for money
 * as Purchase.
 */
namespace Noxa.Backend.Internal;

/// <summary>Tells the page's pixel of purchases that have come about.</summary>
public sealed class FacebookPixelTrackingProvider : ITrackingEvents
{
    public void BuyItem(
        string buyHash, string gameHash, int itemId, int amount, int goldValue, Level level, string popup, bool nightmare,
        BuyItemStatus status, string? reason, bool offline)
    {
        // Attempts and failures come through the same call, and must not count as purchases.
        if (status != BuyItemStatus.Success) return;
        PixelJSWrapper.TrackCustom("ItemPurchase",
            JsonNode.NewObject(
                ("content_type", "item"), ("content_ids", JsonNode.NewArray([itemId])), ("goldbars_value", goldValue)).ToString());
    }

    /// <summary>
    /// The value goes as a double beside its currency, and the product's id as a text, where
    /// BuyItem sends a number.
    /// </summary>
    public void Purchase(
        string purchaseHash, string transactionId, string productId, GoldProductId itemId, decimal value, string currency, bool retry,
        bool firstTime, int goldPurchased, string receipt, object? iapProduct) => PixelJSWrapper.Track("Purchase", JsonNode.NewObject(
        ("value", (double)value), ("content_type", "product"), ("content_ids", JsonNode.NewArray([productId])),
        ("currency", currency)).ToString());
}
