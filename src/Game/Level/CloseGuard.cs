using Noxa.StateFlow;

namespace Noxa;

/// <summary>Who closes the window in the middle of a level is told first what that costs. Closed once more, it goes at once.</summary>
public sealed class CloseGuard : Component
{
    public LeaveLevel Question = ActionTemplates.AskToLeaveLevel;

    /// <returns>False when the player was asked instead.</returns>
    public bool MayClose()
    {
        if (Flow.instance is not { } flow || Game.instance is not { } game || GameBoardController.GameState is not { } state) return true;
        if (state.IsWon() || !game.FindStakes(state.SpecialItems).Any()) return true;
        if (flow.ActiveActions.Concat(flow.QueuedActions).Any(action => action is LeaveLevel or LevelEnd)) return true;
        var question = DataAsset.Copy(Question);
        question.EndsGame = true;
        // It matters whatever the player is doing, but nothing can lie over a screen that still loads.
        if (flow.CurrentAction is PopupBase { IsOpen: true }) flow.StartAction(question);
        else flow.QueueAction(question);
        GameRun.Current?.Window?.Raise();
        return false;
    }

    protected override void OnEnable()
    {
        if (GameRun.Current?.Window is not { } window) return;
        window.MayClose = MayClose;
        UntilDisabled(() =>
        {
            // A further try's board may have taken over.
            if (window.MayClose == MayClose) window.MayClose = null;
        });
    }
}
