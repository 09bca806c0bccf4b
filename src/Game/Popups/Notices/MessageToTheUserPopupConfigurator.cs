/*
 * Fills a popup from a MessageToUserPopup: a gift frame or the mascot, the words, and the link
 * that the button opens. ContentSuggestionPopupConfigurator builds on this Configure and adds its
 * picture and buttons.
 */
using Noxa.StateFlow;

namespace Noxa;

/// <summary>Brings a message with a gift or a link.</summary>
public class MessageToTheUserPopupConfigurator : PopupConfigurator
{
    public LocalizedText? HeaderText;
    public LocalizedText? ButtonText;
    public LocalizedText? DescriptionText;

    /// <summary>Stands there when there is no gift.</summary>
    public SceneObject? MascotArmature;
    public SceneObject? RewardFrame;
    public ProductIcon? RewardIcon;
    public Text? RewardAmountText;

    /// <summary>
    /// Empty until Configure has run with a message; OpenUrlIfNotNull passes it on as it is.
    /// </summary>
    private string url = "";

    protected override bool CanConfigure => true;

    public void OpenUrlIfNotNull() => URLOpener.instance?.OpenUrl(url);

    protected override void Configure(object? action)
    {
        // For other actions the popup keeps the words and pictures it was built with.
        if (action is not MessageToUserPopup message) return;
        bool hasGift = message.Product != ProductId.Invalid;
        if (RewardFrame.IsAlive()) RewardFrame.Active = hasGift;
        if (MascotArmature.IsAlive()) MascotArmature.Active = !hasGift;
        if (hasGift)
        {
            // An amulet wears its worth itself.
            int worth = ProductHelper.IsSpecialProduct(message.Product) ? message.Amount : 0;
            if (RewardIcon.IsAlive()) RewardIcon.SetIcon(message.Product, worth);
            // An amount of 0 shows the gift without a number.
            if (RewardAmountText.IsAlive())
                RewardAmountText.Value = message.Amount == 0 ? "" : ProductHelper.GetProductAmountString(message.Product, message.Amount);
        }
        DescriptionText.Say(message.DescriptionText);
        // An empty header or button text keeps the built one, while the description is replaced in
        // any case.
        if (message.Header != "") HeaderText.Say(message.Header);
        if (message.ButtonText != "") ButtonText.Say(message.ButtonText);
        url = message.Url;
    }
}
