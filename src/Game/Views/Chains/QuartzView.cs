namespace Noxa.Switcher.View;

/// <summary>A vein of crystals, broken off from its end.</summary>
[ViewOf(ElementType.Quartz)]
public sealed class QuartzView : WoolenSnakeView
{
    protected override Flights Flights => new() { LeavesAtOnce = true };

    public override bool ShouldReorderAfterSpawn() => true;

    protected override bool MadeVisibleOnAwaitingCollection() => false;

    protected override void OnWillBeRemoved(RemovalType removalType)
    {
        MadeVisible();
        base.OnWillBeRemoved(removalType);
    }
}
