/*
 * Counts down to an ad and starts it, unless the player presses the button sooner or refuses.
 * Configure fills the popup and stores the offer, while OnPopupShowed notes that the popup is in
 * view; the count begins when both have happened. The countdown and the button both end in
 * WatchAd, and a refusal ends in SkipAd.
 */
using System.Collections;
using Noxa.Assets;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>Says what an ad will bring, and starts it after a few seconds unless the player refuses.</summary>
public sealed class AdShowConfirmPopupConfigurator : PopupConfigurator
{
    public ItemSpawner Icon = null!;
    public Text AmountLabel = null!;
    public AdButton AdButton = null!;

    /// <summary>"{0}" is the seconds.</summary>
    public LocalizedText StartsInLabel = null!;

    public int StartsInSeconds = 5;
    public ItemPopup? RewardReceivedAction;

    /// <summary>Set only when there is an ad to count down to.</summary>
    private ItemPopup? offer;

    private string adPlace = "";
    private Routine? counting;
    private bool isShown;
    /// <summary>
    /// Once true it stays so, which keeps a press and the countdown from starting the ad twice.
    /// </summary>
    private bool Watching;

    protected override bool CanConfigure => Products.instance is not null;

    public override void OnPopupShowed()
    {
        isShown = true;
        BeginCounting();
    }

    public void WatchAd()
    {
        StopRoutine(counting);
        if (Watching || offer is null) return;
        Watching = true;
        StartsInLabel.GetComponent<Text>()!.Enabled = false;
        (AdButton.ProductId, AdButton.Amount, AdButton.RunImmediately) = (offer.Product, offer.Amount, offer.RunImmediately);
        (AdButton.ItemPopupAction, AdButton.OnLoaded) = (offer.RewardReceivedAction ? RewardReceivedAction : null, Actions.CloseThisPopup);
        AdButton.WatchAd(adPlace);
    }

    /// <summary>
    /// Serves the close buttons, and Configure too when the offered product is unknown.
    /// </summary>
    public void SkipAd()
    {
        StopRoutine(counting);
        AdButton.SceneObject.Active = false;
        Actions.CloseThisPopup();
        Ads.instance?.Skip(adPlace);
    }

    protected override void Configure(object? action)
    {
        ConfigureCloseButtons(SkipAd, includeInactive: false);
        if (action is not ItemPopup item) return;
        adPlace = item.AdPlace;
        if (Products.instance!.Get(item.Product) is null)
        {
            SkipAd();
            return;
        }
        RewardConfiguratorBase.ShowProduct(Icon, AmountLabel, item.Product, item.Amount);
        var displayer = item.FindAd(adPlace);
        AdButton.SceneObject.Active = StartsInLabel.SceneObject.Active = displayer is not null;
        // Without a displayer the offer stays null, so neither the countdown nor WatchAd can do
        // anything.
        if (displayer is null) return;
        offer = item;
        displayer.PreloadAd(adPlace);
        (AdButton.AdPlaceName, AdButton.OnPressed) = (adPlace, WatchAd);
        StartsInLabel.Say(null, $"{StartsInSeconds}");
        item.CountAdOffer(adPlace);
        BeginCounting();
    }

    /// <summary>Entrance and set-up end in either order.</summary>
    private void BeginCounting()
    {
        // The assignment happens only while no routine is stored, so a second call cannot start a
        // second count.
        if (isShown && offer is not null && !Watching) counting ??= StartRoutine(CountDown());
    }

    private IEnumerator CountDown()
    {
        // With 5 seconds, Configure has already written 5; the loop waits a second before each of
        // 4, 3, 2, 1 and 0.
        for (int left = StartsInSeconds - 1; left >= 0; left--)
        {
            yield return Wait.Seconds(1);
            StartsInLabel.Say(null, $"{left}");
            SoundController.Say(Sounds.CounterTick);
        }
        // The zero is seen as well.
        yield return null;
        // Cleared first, so that WatchAd does not stop the very routine that is calling it.
        counting = null;
        WatchAd();
    }
}
