using Noxa.StateFlow;

namespace Noxa;

/// <summary>
/// Shows one product, may offer an ad for it, and lets it fly to its counter. Whoever granted it has handed it over already.
/// </summary>
public abstract class RewardConfiguratorBase : PopupConfigurator
{
    private const float IconScale = 0.8f;

    /// <summary>All show the product; the first one flies.</summary>
    public ItemSpawner[] Icons = [];

    public Text AmountLabel = null!;
    public AdButton AdButton = null!;
    public ItemPopup? AdShowConfirmAction;
    public QueueTryAgainAction? TryAgainAction;

    private bool NeedsConfirmation;
    private bool AlreadyClicked;
    private bool isClosed;

    protected ItemPopup? Offer { get; private set; }

    protected override bool CanConfigure => Products.instance is not null;

    /// <summary>The player has it, whatever becomes of the ad.</summary>
    protected abstract bool IsEarned { get; }

    protected abstract bool LeadsOnFromLoss { get; }

    public static void ShowProduct(ItemSpawner icon, Text amountLabel, ProductId product, int amount)
    {
        // An amulet wears its worth itself.
        icon.SpawnIconByProductId(product, ProductHelper.IsSpecialProduct(product) ? amount : -1);
        amountLabel.Value = ProductHelper.GetProductAmountString(product, amount);
        amountLabel.SceneObject.Active = product != ProductId.ExtraEnergyColletionFriendReward;
    }

    /// <summary>A second tap doesn't wait for the flight.</summary>
    public void GetReward()
    {
        bool flies = !AlreadyClicked && IsEarned;
        AlreadyClicked = true;
        if (!flies)
        {
            ClosePopup();
            return;
        }
        var product = Products.instance!.Get(Offer!.Product);
        MapHudGatherHelper.GetReward(product, Offer.Amount, Icons[0].IconHolder!, Transform, _ => ClosePopup(), IconScale);
        Icons[0].SceneObject.Active = AmountLabel.SceneObject.Active = false;
    }

    protected sealed override void Configure(object? action)
    {
        ConfigureCloseButtons(GetReward, includeInactive: true);
        Offer = action as ItemPopup;
        if (Offer is null || Products.instance!.Get(Offer.Product) is not { } product)
        {
            ClosePopup();
            return;
        }
        foreach (var icon in Icons) ShowProduct(icon, AmountLabel, product.Id, Offer.Amount);
        Show(Offer, product);
        if (Offer.AdPlace != "") OfferAd(Offer);
    }

    protected abstract void Show(ItemPopup offer, Product product);

    /// <summary>What shows the reward when the ad has been watched, and does this popup's closing deeds in its place.</summary>
    protected abstract ItemPopup AfterAd(ItemPopup offer);

    protected virtual void StartAd(ItemPopup offer)
    {
        AdButton.OnSuccess = Actions.CloseThisPopup;
        AdButton.WatchAdAndSpawnItemPopup(offer.AdPlace, offer.Amount, AfterAd(offer));
    }

    private void ClosePopup()
    {
        if (isClosed) return;
        isClosed = true;
        if (this.IsAlive()) Actions.CloseThisPopupAndQueueAction(LeadsOnFromLoss ? TryAgainAction : null);
        Offer?.OnCloseAction?.Invoke();
    }

    private void OfferAd(ItemPopup offer)
    {
        if (!offer.OfferAd(offer.AdPlace)) return;
        (AdButton.AdPlaceName, AdButton.ProductId, AdButton.OnPressed) = (offer.AdPlace, offer.Product, WatchAd);
        NeedsConfirmation = offer.FindAd(offer.AdPlace)?.NeedsConfirmation(offer.AdPlace) == true;
    }

    private void WatchAd()
    {
        if (!NeedsConfirmation || AdShowConfirmAction is null)
        {
            StartAd(Offer!);
            return;
        }
        var question = DataAsset.Copy(AdShowConfirmAction);
        (question.AdPlace, question.Product, question.Amount, question.AdOffered) = (Offer!.AdPlace, Offer.Product, Offer.Amount, true);
        Actions.CloseThisPopupAndQueueAction(LeadsOnFromLoss ? TryAgainAction : null);
        Actions.QueueAction(question);
    }
}
