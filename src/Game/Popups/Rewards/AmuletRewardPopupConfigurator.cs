using Noxa.StateFlow;

namespace Noxa;

/// <summary>Consoles after a lost level with an amulet for an ad. However it ends, the player is led on.</summary>
public sealed class AmuletRewardPopupConfigurator : RewardConfiguratorBase
{
    /// <summary>Shows the amulet after the ad.</summary>
    public ItemPopup ItemPopupAction = null!;

    protected override bool IsEarned => Offer is { AdPlace: "" };

    protected override bool LeadsOnFromLoss => true;

    protected override void Show(ItemPopup offer, Product product) => AdButton.SceneObject.Active = offer.AdPlace != "";

    protected override ItemPopup AfterAd(ItemPopup offer)
    {
        var gift = DataAsset.Copy(ItemPopupAction);
        (gift.OnCloseAction, gift.RespectTryAgainSettings) = (offer.OnCloseAction, true);
        return gift;
    }
}
