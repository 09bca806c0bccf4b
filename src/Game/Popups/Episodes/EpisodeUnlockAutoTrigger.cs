namespace Noxa;

/// <summary>Lets the popup of a shut gate come again when the time is up: it will say that the gate is open.</summary>
public sealed class EpisodeUnlockAutoTrigger : Component
{
    public EpisodeLockCountdownConfigurator? EpisodeLockCountdown;

    protected override void Update()
    {
        if (PlayerProgress.instance is not { } progress || !EpisodeLockCountdown.IsAlive() || !EpisodeLockCountdown.Level.IsValid()) return;
        // With nothing to take its place, the same popup would come again and again.
        if (GetComponentInParent<PopupIdentifier>()?.Popup is StateFlow.EpisodePopup { OnUnlocked: null }) return;
        if (progress.GetSecondsToUnlockNextLevel(EpisodeLockCountdown.Level) != 0) return;
        // The popup may still be on its way in, or lie under the purchase of the key, which must not be the one that comes again.
        if (GetComponentInParent<PopupIdentifier>()?.Popup is not { } popup
            || !ReferenceEquals(StateFlow.Flow.instance?.CurrentAction, popup)) return;
        var actions = GetComponent<ActionHandler>() ?? SceneObject.Add<ActionHandler>();
        actions.QueueSelf();
        actions.CloseThisPopup();
        Enabled = false;
    }
}
