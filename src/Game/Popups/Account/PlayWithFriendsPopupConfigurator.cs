namespace Noxa;

/// <summary>Suggests to connect, unless the player has done so while it waited.</summary>
public sealed class PlayWithFriendsPopupConfigurator : PopupConfigurator
{
    /// <summary>"{0}" is the gold, which only the first time brings.</summary>
    public LocalizedText? RewardText;

    protected override bool CanConfigure => Facebook.instance is not null;

    protected override void Configure(object? action)
    {
        var network = Facebook.instance!;
        RewardText.Say(null, $"{network.BenefitsReward}");
        RewardText?.SceneObject.Active = network.BenefitsReward > 0 && !CookieManager.instance?.Get(Cookie.EVER_LOGGED_TO_FB);
        if (network.IsLoggedIn) Actions.CloseThisPopup();
    }
}
