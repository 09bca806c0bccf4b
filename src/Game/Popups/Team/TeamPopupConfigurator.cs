using Noxa.StateFlow;

namespace Noxa;

/// <summary>A popup of the team that has come up after a lost level leads on, so that nobody is left on a dead board.</summary>
public sealed class TeamPopupConfigurator : PopupConfigurator
{
    public QueueTryAgainAction? TryAgainAction;
    public ShowOrvioTeamPopup? TeamAction;

    /// <summary>Shows what the player could ask for.</summary>
    public ProductIcon? Item;

    private RewardItem? wanted;

    protected override bool CanConfigure => true;

    public void OpenTeam()
    {
        if (TeamAction is null) return;
        var team = DataAsset.Copy(TeamAction);
        (team.SuggestSendAskItem, team.TriggeredFromLevelFailed) = (wanted, true);
        Actions.CloseThisPopupAndQueueAction(team);
    }

    protected override void Configure(object? action)
    {
        FlowAction? next = action switch
        {
            ShowOrvioTeamPopup { RestoreSBMAction: { } restore } => restore,
            ShowOrvioTeamPopup { TriggeredFromLevelFailed: false, SuggestSendAskItem: null } => null,
            _ => TryAgainAction,
        };
        ConfigureCloseButtons(() => Actions.CloseThisPopupAndQueueAction(next), includeInactive: false);
        wanted = (action as ShowAskForItemSuggestionPopup)?.Item;
        if (wanted is not null && Item.IsAlive()) Item.SetIcon(wanted.Item, wanted.Amount);
    }
}
