using Noxa.StateFlow;

namespace Noxa;

/// <summary>The player has made up their mind: back to the map, but first the result.</summary>
public sealed class LeaveLevelButton : Component
{
    protected override void Awake() => GetComponent<Button>()!.OnClick += Leave;

    private void Leave()
    {
        if (Flow.instance is not { } flow || Game.instance is not { } game) return;
        bool endsGame = GetComponentInParent<PopupIdentifier>()?.Popup is StateFlow.LeaveLevel { EndsGame: true };
        if (!game.IsLevelEditor && !endsGame) flow.QueueAction(DataAsset.Copy(ActionTemplates.ToMap));
        var end = DataAsset.Copy(ActionTemplates.EndLevel);
        (end.Level, end.Reason) = (game.CurrentLevel, LevelEndReason.UserQuit);
        // Coins that were collected belong to the player, as in any lost level.
        if (GameBoardController.GameState is { } state) (end.CoinsCollected, end.CoinsOnLevelStart) = (state.Coins, state.CoinsOnStart);
        flow.QueueAction(end);
        if (endsGame) GameRun.Current?.End();
    }
}
