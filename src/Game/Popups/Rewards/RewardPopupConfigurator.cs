/*
 * Turns an ItemPopup offer into what the popup shows. Show chooses one of three frames, plays the
 * figure that belongs to it, and words the header and description by the offer's reward state. The
 * other overrides tell the base class whether the gift is earned, whether a loss leads on, and
 * what follows an ad. An offer of first gold takes its own way: Show listens for the end of the
 * ad, StartAd plays it, and TakeAfterAd fetches the reward.
 */
using Noxa.Design;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>Shows a gift, says why there is none this time, or offers one for an ad.</summary>
public sealed class RewardPopupConfigurator : RewardConfiguratorBase
{
    public const string Pose = "open";

    /// <summary>
    /// Counted from 1, while CharacterPoses counts from 0: AdFrame, 3, plays CharacterPoses[2]. A
    /// new frame needs a puppet at the matching place.
    /// </summary>
    private const int ReceivedFrame = 1, MissedFrame = 2, AdFrame = 3;

    public PopupFrameCustomizer Framer = null!;
    public LocalizedText? Header;
    public LocalizedText? ProductName;
    public LocalizedText Description = null!;

    /// <summary>One for each frame.</summary>
    public Puppet[] CharacterPoses = [];

    /// <summary>Celebrates a gift that is the player's.</summary>
    public SceneObject? Celebration;

    protected override bool IsEarned => Offer is { IsGranted: true };

    protected override bool LeadsOnFromLoss => Offer is { RespectTryAgainSettings: true };

    protected override void Show(ItemPopup offer, Product product)
    {
        // The ad place is looked at before the state, so an offer with one shows frame 3 even when
        // its state is Received.
        Framer.Current = offer.AdPlace != "" ? AdFrame : offer.RewardState == Reward.State.Received ? ReceivedFrame : MissedFrame;
        Framer.UpdateVisibility();
        CharacterPoses[Framer.Current - 1].Play(Pose);
        if (Celebration.IsAlive()) Celebration.Active = Framer.Current == ReceivedFrame;

        bool isFriendsLife = product.Id == ProductId.ExtraEnergyColletionFriendReward;
        var (header, description) = offer.RewardState switch
        {
            Reward.State.Received => ("popup.item_gift.header",
                isFriendsLife ? "item.description.ExtraLifeFriendsReward"
                : ProductHelper.IsGoldProduct(product) ? "gold.description.goldbar" : ProductHelper.DescriptionKey(product)),
            Reward.State.AlreadyReceived => ("popup.item_gift.header1", "popup.item_gift.description1"),
            Reward.State.Expired => ("popup.item_gift.header2", "popup.item_gift.description2"),
            _ => throw new NotImplementedException("State not implemented: " + offer.RewardState),
        };
        Header.Say(header);
        ProductName.Say(ProductHelper.NameKey(product));
        Description.Say(description);
        Description.SceneObject.Active = !offer.HideDescription || isFriendsLife;
        if (IsEarned) MapUiController.instance?.HoldBackGold(offer);
        if (offer.IsFirstGold && Ads.instance is { } ads)
        {
            ads.OnAfterAdClosed += TakeAfterAd;
            // Removes the handler from the same object it was added to, or a later ad would call
            // GetReward on a popup that is gone.
            UntilDisabled(() => ads.OnAfterAdClosed -= TakeAfterAd);
        }
    }

    protected override ItemPopup AfterAd(ItemPopup offer)
    {
        // Copied before it is written to, so that this offer's close action does not stay behind
        // in the shared template.
        var gift = DataAsset.Copy(ActionTemplates.ShowGift);
        (gift.OnCloseAction, gift.RespectTryAgainSettings) = (offer.OnCloseAction, offer.RespectTryAgainSettings);
        return gift;
    }

    protected override void StartAd(ItemPopup offer)
    {
        if (!offer.IsFirstGold)
        {
            base.StartAd(offer);
            return;
        }
        AdButton.AdPlaceType = AdPlaceType.RewardForAd30GB;
        AdButton.WatchAd(offer.AdPlace);
    }

    private void TakeAfterAd(string place) => GetReward();
}
