/*
 * Decides what the popup for extra moves shows, from the LevelOutOfMoves it is given. Awake
 * prepares the ad button; Configure then runs ShowOffers, which settles whether an ad can be
 * offered, trims the products, shows ad and cards, and fills in the goals. AdPlacement is set
 * first, because the ad countdown, the availability check and ShowAd all use it. The offer itself
 * remembers that it was shown and whether an ad is possible, so these outlast one call.
 */
using Noxa.Backend;
using Noxa.Design;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>Shows which goals are still open when the moves have run out, and sells more moves.</summary>
public sealed class OutOfMovesPopupConfigurator : PopupConfigurator
{
    private const string AdTutorial = "popupEndSwipeAd";

    /// <summary>So many cards stand side by side at full size.</summary>
    private const int FullSizeOffers = 2;

    /// <summary>As many cards as the frame's number.</summary>
    public PopupFrameCustomizer Frames = null!;
    public OutOfMovesButtonSpawner Offers = null!;
    public OutOfMovesReminders? Reminders;

    /// <summary>Above the goals.</summary>
    public LocalizedText? Caption;

    /// <summary>Points at the offer that an ad pays for, until it was used once.</summary>
    public SceneObject? AdsTutorial;
    public AdButton? AdButton;

    private LevelOutOfMoves? lp;
    private string AdPlacement = "";
    /// <summary>
    /// Configure may run more than once, but the popup is reported as shown only once.
    /// </summary>
    private bool ShownTrackingSent;

    protected override bool CanConfigure =>
        Products.instance is not null && Game.instance is not null && TrackingEvents.instance is not null;

    protected override void Awake()
    {
        base.Awake();
        if (AdButton is null) return;
        // ShowAd reports the offered ad itself.
        AdButton.DisableOfferedTracking();
        (AdButton.ResetsOnAdClose, AdButton.OnSuccess) = (false, Actions.CloseThisPopup);
        AdButton.GetComponent<Button>()?.OnClick += () => AdsTutorial?.Active = false;
    }

    protected override void Configure(object? action)
    {
        lp = action as LevelOutOfMoves;
        // Without goals to fill in, ShowOffers returns false and nothing is reported as shown. An
        // action of another type skips the offers and is reported with an empty list.
        if (lp is not null && !ShowOffers(lp)) return;
        if (ShownTrackingSent) return;
        ShownTrackingSent = true;
        TrackingEvents.instance!.PopupEndSwipeShown(string.Join(',', lp?.EndSwipeProductIds ?? []));
    }

    private bool ShowOffers(LevelOutOfMoves offer)
    {
        AdPlacement = AdPlaces.GetPlaceForEndSwipe(offer.EndSwipe);
        // Counts once per offer, however often it is configured.
        if (!offer.WasShown) Ads.instance?.Countdown(AdPlacement);
        offer.WasShown = true;
        if (Reminders.IsAlive()) (Reminders.CanShowReminder, Reminders.SpecialItems) = (offer.CanShowReminder, offer.SpecialItemsCollected);
        var products = offer.EndSwipeProductIds;
        bool couldShowAd = offer.CanShowAdButton;
        // Written back to the offer, so that a later call finds couldShowAd false and doesn't
        // remove another product. Without an ad, the products A, B and the ad's become A and the
        // ad's, and one card remains.
        offer.CanShowAdButton = couldShowAd && offer.CanOfferAd(AdPlacement);
        // The second offer is there for those who could watch an ad instead.
        if (couldShowAd && products.Count > 1 && !offer.CanShowAdButton) products.RemoveAt(1);
        ShowAd(offer, offer.CanShowAdButton && products.Exists(ProductHelper.IsEndSwipeProductAd));
        // What an ad pays for has no price in gold.
        ShowCards(products.FindAll(product => !ProductHelper.IsEndSwipeProductAd(product)));

        if (SceneObject.GetComponentInChildren<LevelRequirementsConfigurator>() is not { } goals)
        {
            Logger.LogError("Requirements Missing on frame " + products.Count);
            return false;
        }
        if (offer.IsClose) Caption.Say("popup.out_of_moves.so_close");
        goals.Configure(offer.LevelRequirements);
        goals.UpdateState();
        LevelGoalsPreview.Fit(goals, offer.LevelRequirements.Count);
        return true;
    }

    private void ShowCards(List<ProductId> products)
    {
        // Products beyond the number of buttons get no card; while the spawner sleeps it has no
        // buttons, and the count is zero.
        int count = Math.Min(products.Count, Offers.Buttons.Length);
        Frames.Current = count;
        Frames.UpdateVisibility();
        for (int i = 0; i < count; i++)
        {
            // Three cards are scaled to 2/3, about 0.67; one or two keep their size.
            if (count > FullSizeOffers) Offers.Buttons[i].Narrow((float)FullSizeOffers / count);
            // Has to come before Configure, which returns at once for an invalid product.
            Offers.Buttons[i].EndSwipe = products[i];
            Offers.Buttons[i].Configure();
        }
    }

    private void ShowAd(LevelOutOfMoves offer, bool hasAd)
    {
        if (AdButton.IsAlive()) AdButton.SceneObject.Active = hasAd;
        if (!hasAd) return;
        // The hand shows only if the tutorial is known to be undone; without Tutorials it stays
        // hidden.
        if (AdsTutorial.IsAlive()) AdsTutorial.Active = Tutorials.instance?.IsDone(AdTutorial) == false;
        if (AdButton.IsAlive()) AdButton.AdPlaceName = AdPlacement;
        offer.CountAdOffer(AdPlacement);
        TrackingEvents.instance!.AdOffered(AdPlacement);
    }
}
