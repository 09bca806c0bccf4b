/*
 * Shows the catch once: gold, awaited collection and removal all ask LookIfCaught, and the first
 * to find the model removable plays it.
 */
namespace Noxa.Switcher.View;

/// <summary>Flees after every move until it is caught, and struggles once before it goes.</summary>
public abstract class RunawayView : MoverView
{
    private bool isCaught;

    protected override Gait Gait => Gait.Flight;

    protected virtual void ShowCaught() => Enqueue("active");

    protected void LookIfCaught()
    {
        if (isCaught || !BaseElement.CanBeRemoved()) return;
        // Set before ShowCaught, so a further look returns early.
        isCaught = true;
        ShowCaught();
    }

    protected override void OnGoldTileCreation() => LookIfCaught();

    protected override void OnAwaitingCollection(RemovalType removalType) => LookIfCaught();

    protected override void OnWillBeRemoved(RemovalType removalType)
    {
        // The last chance to show it, before the base class deals with the removal.
        LookIfCaught();
        base.OnWillBeRemoved(removalType);
    }
}
