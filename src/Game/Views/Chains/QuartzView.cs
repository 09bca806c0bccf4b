namespace Noxa.Switcher.View;

/// <summary>A vein of crystals, broken off from its end.</summary>
[ViewOf(ElementType.Quartz)]
public sealed class QuartzView : WoolenSnakeView
{
    protected override Flights Flights => new() { LeavesAtOnce = true };

    public override bool ShouldReorderAfterSpawn() => true;

    /// <summary>The last crystal of all goes with one more hit, like anything without a number.</summary>
    protected override void UpdateLayout()
    {
        base.UpdateLayout();
        if (SnakeRoot is { Length: 1 } root && root.TriggerCount.AtLastStep()) Badge.Write(0);
    }

    protected override bool MadeVisibleOnAwaitingCollection() => false;

    protected override void OnWillBeRemoved(RemovalType removalType)
    {
        MadeVisible();
        base.OnWillBeRemoved(removalType);
    }
}
