namespace Noxa.Backend;

public partial interface ITrackingEvents
{
    /// <summary>What the player did with the terms.</summary>
    void PrivacyPolicy(string status, string terms);

    /// <summary>What the player did when asked for a rating.</summary>
    void AppRating(string status);

    /// <summary>What the player did when asked to let the browser bring news.</summary>
    void WebPushNotificationRegister(string status);

    void ShopOpen(string variant, string source, bool wasFallback, string popup);

    /// <param name="product">The products on offer, with commas between them.</param>
    void PopupEndSwipeShown(string product);

    void PopupBuyLivesShown();

    void PopupBuyItemShown(ProductId product);
}

public sealed partial class TrackingEvents
{
    public void PrivacyPolicy(string status, string terms) => Tell(provider => provider.PrivacyPolicy(status, terms));

    public void AppRating(string status) => Tell(provider => provider.AppRating(status));

    public void WebPushNotificationRegister(string status) => Tell(provider => provider.WebPushNotificationRegister(status));

    public void ShopOpen(string variant, string source, bool wasFallback, string popup) =>
        Tell(provider => provider.ShopOpen(variant, source, wasFallback, popup));

    public void PopupEndSwipeShown(string product) => Tell(provider => provider.PopupEndSwipeShown(product));

    public void PopupBuyLivesShown() => Tell(provider => provider.PopupBuyLivesShown());

    public void PopupBuyItemShown(ProductId product) => Tell(provider => provider.PopupBuyItemShown(product));
}
