using Noxa.Backend;
using Noxa.Remote;

namespace Noxa.StateFlow;

/// <summary>Asks for a rating in the way that the game's operators prefer.</summary>
public sealed class HandleRatingAction : QueuingAction
{
    public Action? NewFlowAction;
    public Action? OldFlowAction;

    public override void Start()
    {
        if (RemoteConfig.instance?.NewReviewMethod == true)
        {
            TrackingEvents.instance?.NewAppRatingFlowQueued();
            Queue(NewFlowAction);
        }
        else Queue(OldFlowAction);
    }
}
