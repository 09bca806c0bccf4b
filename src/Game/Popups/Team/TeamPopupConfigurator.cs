using Noxa.StateFlow;

namespace Noxa;

/// <summary>A popup of the team that has come up after a lost level leads on, so that nobody is left on a dead board.</summary>
public sealed class TeamPopupConfigurator : PopupConfigurator
{
    public QueueTryAgainAction? TryAgainAction;

    protected override bool CanConfigure => true;

    protected override void Configure(object? action)
    {
        FlowAction? next = action switch
        {
            ShowOrvioTeamPopup { RestoreSBMAction: { } restore } => restore,
            ShowOrvioTeamPopup { TriggeredFromLevelFailed: false, SuggestSendAskItem: null } => null,
            _ => TryAgainAction,
        };
        ConfigureCloseButtons(() => Actions.CloseThisPopupAndQueueAction(next), includeInactive: false);
    }
}
