namespace Noxa.Switcher.View;

/// <summary>A match anywhere beside it shakes all of it, and enough of them bite its end off.</summary>
[ViewOf(ElementType.Gingerbread)]
public class GingerbreadView : TriggeredChainView
{
    protected override bool KeepsFirstLook => true;

    protected override Flights Flights => new() { LeavesAtOnce = true };

    protected override void PlayActivationAnim()
    {
        if (!IsDropped) ShakeOnce();
    }
}
