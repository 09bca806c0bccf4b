using Noxa.Backend;
using Noxa.StateFlow;

namespace Noxa;

/// <summary>Asks whether the player wants to see an ad, and says what it brings.</summary>
public sealed class AdQuestionConfigurator : PopupConfigurator
{
    public ItemSpawner? Reward;
    public Text? RewardAmount;
    public WatchAd? WatchAdAction;

    /// <summary>Leads on from a lost level, whatever the answer.</summary>
    public QueueTryAgainAction? TryAgainAction;

    private ItemPopup? question;

    protected override bool CanConfigure => Products.instance is not null && Ads.instance is not null;

    public void Watch()
    {
        if (question is null || WatchAdAction is null) return;
        var ad = DataAsset.Copy(WatchAdAction);
        // Whoever asks at once, over a level that is ending, pays by themselves.
        (ad.Ad, ad.ProductId, ad.Amount) = (question.AdPlace, question.RunImmediately ? ProductId.Invalid : question.Product, question.Amount);
        Close();
        if (question.RunImmediately) Actions.RunAction(ad);
        else Actions.QueueAction(ad);
    }

    protected override void Configure(object? action)
    {
        ConfigureCloseButtons(Decline, includeInactive: false);
        question = action as ItemPopup;
        if (question is null) return;
        if (Reward.IsAlive()) Reward.SpawnIconByProductId(question.Product, -1);
        if (RewardAmount.IsAlive()) RewardAmount.Value = ProductHelper.GetProductAmountString(question.Product, question.Amount);
        if (!question.AdOffered) TrackingEvents.instance?.AdOffered(question.AdPlace);
    }

    private void Close() => Actions.CloseThisPopupAndQueueAction(question is { RespectTryAgainSettings: true } ? TryAgainAction : null);

    private void Decline()
    {
        Close();
        if (question is not null) Ads.instance!.Skip(question.AdPlace);
    }
}
