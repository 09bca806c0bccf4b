using Noxa.StateFlow;

namespace Noxa;

/// <summary>Ends the level that is being played, as the board does: back to the map, but first the result.</summary>
public sealed class LevelEndButton : Component
{
    public LevelEndReason Reason;

    protected override void Awake() => GetComponent<Button>()!.OnClick += End;

    private void End()
    {
        if (Flow.instance is not { IsBusy: false } flow || Game.instance is not { } game) return;
        flow.QueueAction(DataAsset.Copy(ActionTemplates.ToMap));
        var end = DataAsset.Copy(ActionTemplates.EndLevel);
        (end.Level, end.Reason) = (game.CurrentLevel, Reason);
        flow.QueueAction(end);
    }
}
