/*
 * Tunes StagedView for pieces that take several hits. The overrides choose the flight, whether
 * every hit is shown, whether a hit shakes the piece, and which motion, if any, MotionFor names
 * for it. Three views jump to a fixed stage when they are set into a dynamic collector, and the
 * cupcake lengthens its last step by a shake.
 */
using System.Collections;
using System.Numerics;

namespace Noxa.Switcher.View;

[ViewOf(ElementType.Bell)]
public sealed class BellView : StagedView
{
    protected override Flights Flights => Flights.Thrown with { SwapsAlways = true };
}

[ViewOf(ElementType.DinoBone)]
public sealed class DinoBoneView : StagedView
{
    protected override Flights Flights => new() { SwapsAlways = true };

    /// <summary>
    /// With 3 hits needed, hits 1 and 2 give "active" and hit 3 gives "spawn".
    /// </summary>
    protected override string? MotionFor(int hit) => hit < NeededHits ? "active" : "spawn";
}

[ViewOf(ElementType.PuzzlePiece)]
public sealed class PuzzlePieceView : StagedView
{
    protected override Flights Flights => new() { SwapsAlways = true };
}

[ViewOf(ElementType.CandyBar)]
public sealed class CandyBarView : StagedView
{
    protected override Flights Flights => Flights.Thrown with { SwapsAlways = true };

    protected override bool ShowsEveryHit => true;

    protected override bool ShakesWhenHit => true;

    protected override void OnSetIntoDynamicCollector() => Parts.ShowStage(3);
}

[ViewOf(ElementType.Clock)]
public sealed class ClockView : StagedView
{
    protected override bool ShowsEveryHit => true;

    /// <summary>
    /// The stage is a fixed number, not worked out from NeededHits or from the hits shown, so it
    /// has to be kept in line with the stages by hand.
    /// </summary>
    protected override void OnSetIntoDynamicCollector() => Parts.ShowStage(5);
}

[ViewOf(ElementType.Nut)]
public sealed class NutView : StagedView
{
    protected override bool ShakesWhenHit => true;

    /// <summary>
    /// The hit that completes the count names no motion: with 3 needed, hits 1 and 2 keep the
    /// inherited one and hit 3 gives null.
    /// </summary>
    protected override string? MotionFor(int hit) => hit < NeededHits ? base.MotionFor(hit) : null;

    protected override void OnSetIntoDynamicCollector() => Parts.ShowStage(3);
}

[ViewOf(ElementType.SwirlCandy)]
public sealed class SwirlCandyView : StagedView
{
    protected override Flights Flights => Flights.Thrown with { SpawnScale = 0.9f, SwapsAlways = true };

    protected override bool ShowsEveryHit => true;

    protected override bool ShakesWhenHit => true;

    /// <summary>
    /// From the second hit on there is no motion to name, but ShakesWhenHit still holds for those
    /// hits.
    /// </summary>
    protected override string? MotionFor(int hit) => hit == 1 ? "active" : null;
}

[ViewOf(ElementType.UnicornCupcake)]
public sealed class UnicornCupcakeView : StagedView
{
    protected override Flights Flights => Flights.Thrown with { SwapsAlways = true };

    protected override IEnumerator ShowStep()
    {
        yield return base.ShowStep();
        // ShakeOnce returns its length in seconds, so the last step ends only when the shake does.
        // The test follows the base step and sees the count as that has left it.
        if (ShownHits == NeededHits) yield return Wait.Seconds(ShakeOnce());
    }
}

/// <summary>An egg that the first hit hatches.</summary>
[ViewOf(ElementType.Chicken)]
public sealed class ChickenView : StagedView
{
    protected override Flights Flights => Flights.Thrown with { SpawnOffset = new Vector2(0, 0.64f) };

    protected override bool ShowsEveryHit => true;

    protected override bool ShakesWhenHit => true;

    protected override string? MotionFor(int hit) => hit == 1 ? base.MotionFor(hit) : null;

    protected override void OnGenerationMovementFinished() => PlayAnimation("moveEnd");
}
