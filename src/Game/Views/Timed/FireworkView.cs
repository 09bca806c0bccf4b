/*
 * Plays "moveMiddle" when a generated element starts to move and "moveEnd" when it arrives. On
 * removal it acts only for Destroy: it calls MadeVisible first and then queues "destroy"; other
 * removal types return at once.
 */
namespace Noxa.Switcher.View;

/// <summary>Unless it is collected, it goes up.</summary>
[ViewOf(ElementType.Firework)]
public sealed class FireworkView : AnimatedElementView
{
    protected override Flights Flights => Flights.Thrown;

    protected override bool LeavesDebris => false;

    public override bool ShouldScaleToDeathOnRemoval() => false;

    protected override void OnGenerationMovementStarted() => PlayAnimation("moveMiddle");

    protected override void OnGenerationMovementFinished() => PlayAnimation("moveEnd");

    protected override void OnWillBeRemoved(RemovalType removalType)
    {
        if (removalType != RemovalType.Destroy) return;
        MadeVisible();
        Enqueue("destroy");
    }
}
