/*
 * Takes the cracker through two ways out. Destroyed on the board, it just plays "destroy"; sent to
 * a collector, it plays "moveStart", then "moveMiddle" for the flight, and OnCollectionFinished
 * queues "moveEnd" and "destroy".
 */
namespace Noxa.Switcher.View;

/// <summary>Is lit, flies to the dragon and bursts there.</summary>
[ViewOf(ElementType.DragonCracker)]
public sealed class DragonCrackerView : AnimatedElementView
{
    /// <summary>
    /// Kept when the flight time is asked for, and read when "moveStart" ends, so the time must
    /// have been asked for by then.
    /// </summary>
    private float collectionTime;

    public override float GetCollectTimeNeeded(float distance) => collectionTime = base.GetCollectTimeNeeded(distance);

    public override float GetRemovalTime() => AnimationDuration("destroy");

    public override bool ShouldScaleToDeathOnRemoval() => false;

    protected override bool IsElementReadyToAnimateMovement() => !IsAnimating;

    protected override void OnWillBeRemoved(RemovalType removalType)
    {
        if (removalType == RemovalType.Destroy) Enqueue("destroy");
        if (removalType != RemovalType.CollectedToCollector) return;
        MadeVisible();
        Steps["moveStart"] = new() { Ends = () => PlayAnimation("moveMiddle", duration: collectionTime, applyScale: false) };
        Enqueue("moveStart");
    }

    protected override void OnCollectionFinished()
    {
        // Set before "destroy" is queued, so that it shatters as that motion begins, after
        // "moveEnd".
        Steps["destroy"] = new() { Begins = Shatter };
        Enqueue("moveEnd");
        Enqueue("destroy");
    }
}
