namespace Noxa.StateFlow;

/// <summary>After the popups that follow a lost level: offers it again, or leads back to the map, as the player chose before.</summary>
public sealed class QueueTryAgainAction : QueuingAction
{
    public Action? OnSwitchToMap;
    public LevelPopup? OnTryAgain;

    public override void Start()
    {
        if (TryAgainSettings.Instance is not { TryAgain: true, ForceBackToMap: false } settings || OnTryAgain is null)
        {
            Queue(OnSwitchToMap);
            return;
        }
        var again = Copy(OnTryAgain);
        again.Level = settings.Level;
        Flow.QueueAction(again);
    }
}
