using Noxa.StateFlow;

namespace Noxa;

/// <summary>The player has made up their mind: back to the map, but first the result.</summary>
public sealed class LeaveLevelButton : Component
{
    protected override void Awake() => GetComponent<Button>()!.OnClick += Leave;

    private void Leave()
    {
        if (Flow.instance is not { } flow || Game.instance is not { } game) return;
        if (!game.IsLevelEditor) flow.QueueAction(DataAsset.Copy(ActionTemplates.ToMap));
        var end = DataAsset.Copy(ActionTemplates.EndLevel);
        (end.Level, end.Reason) = (game.CurrentLevel, LevelEndReason.UserQuit);
        flow.QueueAction(end);
    }
}
