/*
 * Handles a coconut on its way to a collector; for other removals the special steps are left out.
 * OnWillBeRemoved queues the start of the tipping, the flight turns the body with its progress,
 * and IsReadyToFinishMovement holds the end of the movement until the pouring has played.
 */
using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>Gold cracks it open. A collector gets its juice: it tips over on the way, and pours when it is there.</summary>
[ViewOf(ElementType.Coconut)]
public sealed class CoconutView : PlayOnceView
{
    private const float Tipped = 165;

    private bool isPouring;

    protected override Flights Flights => new() { Gather = Curve.Lob, SwapsAlways = true };

    protected override bool IsHeardWhenFreed => true;

    public override bool IsReadyToFinishMovement()
    {
        if (RemovedBy != RemovalType.CollectedToCollector) return true;
        // Queued on the first call only, however often the question is asked.
        if (!isPouring) Enqueue("gatherComplete");
        isPouring = true;
        return !IsAnimating;
    }

    public override Vector3 GetMovementPositionForGatherInto(Vector3 startPos, Vector3 endPos, float progress)
    {
        // Turns away from the side it flies to: halfway to the right it stands at -82.5, halfway
        // to the left at 82.5. The clamp keeps progress outside 0 to 1 from turning it too far.
        Body!.FindPart("centre")!.Turn = Math.Clamp(progress, 0, 1) * (endPos.X > startPos.X ? -Tipped : Tipped);
        return base.GetMovementPositionForGatherInto(startPos, endPos, progress);
    }

    /// <summary>
    /// A playing motion holds it back only until it pours.
    /// </summary>
    protected override bool IsElementReadyToAnimateMovement() => base.IsElementReadyToAnimateMovement() && (isPouring || !IsAnimating);

    protected override void OnWillBeRemoved(RemovalType removalType)
    {
        if (removalType != RemovalType.CollectedToCollector) return;
        Steps["gatherStart"] = new() { Ends = () => PlayAnimation("gatherMiddle") };
        Enqueue("gatherStart");
    }
}
