using Noxa.Backend.Events;

namespace Noxa.StateFlow;

/// <summary>Tells that an episode is complete, open or still closed. A gate that has opened meanwhile is shown as open.</summary>
public sealed class EpisodePopup : InteractivePopup
{
    /// <summary>The level before the gate.</summary>
    public Level Level;

    /// <summary>Takes this popup's place when there is nothing to wait for; without it, the popup opens in any case.</summary>
    public Action? OnUnlocked;

    public override void Start()
    {
        if (OnUnlocked is null || PlayerProgress.instance?.GetSecondsToUnlockNextLevel(Level) > 0)
        {
            base.Start();
            return;
        }
        var next = Copy(OnUnlocked);
        if (next is EpisodePopup episode) episode.Level = Level;
        Flow.StartAction(next, Flow.StartBehavior.ReplaceCurrent);
        if (!Flow.HasQueuedAction(typeof(LevelPopup)))
            Events.instance?.AddEvent(Event.Create(EventId.SugestNextLevel, JsonNode.Null), true);
    }
}
