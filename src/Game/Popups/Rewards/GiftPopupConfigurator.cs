using Noxa.StateFlow;

namespace Noxa;

/// <summary>Shows a gift, or says why there is none this time. Whoever brought the popup up has handed it over already.</summary>
public sealed class GiftPopupConfigurator : PopupConfigurator
{
    private const float IconScale = 0.5f;

    public LocalizedText? Header;
    public LocalizedText? Description;
    public ProductIcon Icon = null!;
    public Text Amount = null!;

    /// <summary>Takes the place of a gift that can't be had.</summary>
    public SceneObject Regret = null!;

    public SceneObject Shine = null!;
    public QueueTryAgainAction? TryAgainAction;

    private bool AlreadyClicked;

    protected override bool CanConfigure => Products.instance is not null;

    protected override void Configure(object? action)
    {
        if (action is not ItemPopup gift) return;
        ConfigureCloseButtons(() => GetReward(gift), includeInactive: false);
        var (header, description) = gift.RewardState switch
        {
            Reward.State.AlreadyReceived => ("popup.item_gift.header1", "popup.item_gift.description1"),
            Reward.State.Expired => ("popup.item_gift.header2", "popup.item_gift.description2"),
            _ => ("popup.item_gift.header", Products.instance!.Get(gift.Product) is { } product ? ProductHelper.NameKey(product) : null),
        };
        Header.Say(header);
        Description.Say(description);
        Shine.Active = gift.RewardState == Reward.State.Received;
        Regret.Active = !Shine.Active;
        Icon.SetIcon(gift.Product, 0);
        Amount.Value = ProductHelper.GetProductAmountString(gift.Product, gift.Amount);
    }

    /// <summary>The map's counter has waited for the gift, and takes it when it lands there.</summary>
    private void GetReward(ItemPopup gift)
    {
        if (AlreadyClicked) return;
        AlreadyClicked = true;
        var product = Products.instance!.Get(gift.Product);
        if (gift.RewardState != Reward.State.Received) Close(gift);
        else MapHudGatherHelper.GetReward(product, gift.Amount, Icon.SceneObject, Transform, _ => Close(gift), IconScale);
    }

    private void Close(ItemPopup gift)
    {
        Actions.CloseThisPopupAndQueueAction(gift.RespectTryAgainSettings ? TryAgainAction : null);
        gift.OnCloseAction?.Invoke();
    }
}
