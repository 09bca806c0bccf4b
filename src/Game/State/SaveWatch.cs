using Noxa.StateFlow;

namespace Noxa;

/// <summary>While the disk refuses the saved game: tries again and again, and tells the player once.</summary>
public sealed class SaveWatch(IStatePersistence persistence, Flow flow, FlowAction warning)
{
    private const float SecondsBetweenTries = 2;

    private float sinceTry;
    private bool hasTold;

    public void Update()
    {
        if (!persistence.HasUnsaved || (sinceTry += Time.UnscaledDeltaTime) < SecondsBetweenTries) return;
        sinceTry = 0;
        persistence.SaveAgain();
        // A purchase ends only when it is kept: whoever waits for that must learn why.
        if (flow.IsBusy && Store.instance is not { IsBusy: true }) return;
        if (hasTold || !persistence.HasUnsaved || !PopupHost.instance.IsAlive()) return;
        hasTold = true;
        flow.StartAction(DataAsset.Copy(warning));
    }
}
