using Noxa.StateFlow;

namespace Noxa;

/// <summary>
/// After a lost level: suggests to ask the team for what the player lacked. Either way out leads on, away from the dead board.
/// </summary>
public sealed class AskForItemConfigurator : PopupConfigurator
{
    public ItemSpawner[] Items = [];

    /// <summary>"{0}" is the item.</summary>
    public LocalizedText[] TextsWithProductName = [];

    public ShowOrvioTeamPopup? ButtonAction;
    public QueueTryAgainAction? CloseAction;

    private RewardItem? item;

    protected override bool CanConfigure => true;

    public void OnAskButtonClick()
    {
        var team = DataAsset.Copy(ButtonAction!);
        (team.SuggestSendAskItem, team.TriggeredFromLevelFailed) = (item, true);
        Actions.CloseThisPopupAndQueueAction(team);
    }

    public void OnCloseButtonClick() => Actions.CloseThisPopupAndQueueAction(CloseAction);

    protected override void Configure(object? action)
    {
        ConfigureCloseButtons(OnCloseButtonClick, includeInactive: false);
        Options.instance?.AskForItem = null;
        item = (action as ShowAskForItemSuggestionPopup)?.Item;
        if (item is null || Products.instance?.Get(item.Item) is not { } product) return;
        foreach (var icon in Items) icon.SpawnIconByProductId(item.Item, item.Amount);
        foreach (var text in TextsWithProductName) text.Say(null, Texts.instance!.Get(ProductHelper.NameKey(product)).ToUpperInvariant());
    }
}
