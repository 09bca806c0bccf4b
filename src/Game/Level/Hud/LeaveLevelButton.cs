using Noxa.StateFlow;

namespace Noxa;

/// <summary>The player has made up their mind: back to the map, but first the result.</summary>
public sealed class LeaveLevelButton : Component
{
    protected override void Awake() => GetComponent<Button>()!.OnClick += Leave;

    private void Leave()
    {
        // With the game ends the level, too.
        if (GetComponentInParent<PopupIdentifier>()?.Popup is StateFlow.LeaveLevel { EndsGame: true }) GameRun.Current?.End();
        else SingleInstance.FindRunning<GameBoardController>()?.Leave();
    }
}
