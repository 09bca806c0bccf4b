/*
 * Sets up blockers that mostly differ in how they fly, in whether they are heard when freed and in
 * the motion of their release. Nearly all the work is in the base views, which read these
 * overrides. Flights are written either as a changed copy of Flights.Thrown, which keeps its other
 * settings, or as a new Flights that takes nothing from it.
 */
using System.Collections;
using System.Numerics;

namespace Noxa.Switcher.View;

[ViewOf(ElementType.Acorn)]
public sealed class AcornView : PlayOnceView
{
    /// <summary>
    /// Worked out on each read, so SpawnSeconds follows the scale that ScaledDuration applies at
    /// that time.
    /// </summary>
    protected override Flights Flights =>
        Flights.Thrown with { SpawnOffset = new Vector2(-0.04f, 0.55f), SpawnSeconds = ScaledDuration(0.5f) };
}

[ViewOf(ElementType.Balloon)]
public sealed class BallonView : PlayOnceView
{
    protected override Flights Flights => Flights.Thrown with { SpawnOffset = new Vector2(0.04f, -0.64f) };

    protected override bool IsHeardWhenFreed => true;

    /// <summary>
    /// Adds the move sound only on the way to a collector; other removals do not pass here.
    /// </summary>
    protected override void OnWillBeRemovedToCollector(CollectorCategory collectorCategory, ElementType elementType) => Speak(Moment.Move);
}

[ViewOf(ElementType.ChristmasSock)]
public sealed class ChristmasSockView : PlayOnceView
{
    protected override Flights Flights => Flights.Thrown with { SpawnScale = 0.75f, SwapsAlways = true };
}

[ViewOf(ElementType.Koala)]
public sealed class KoalaView : PlayOnceView
{
    protected override Flights Flights => Flights.Thrown with { SwapsAlways = true };

    protected override string ReleaseMotion => "active2";

    /// <summary>
    /// Uses the same motion as the release, so the tip shows what a real hit would; a change to
    /// ReleaseMotion changes both.
    /// </summary>
    public override void ActivateByTip() => PlayAnimation(ReleaseMotion);

    public override void ResetActivationByTip() => PlayAnimation("idle2");
}

[ViewOf(ElementType.MagicCard)]
public sealed class MagicCardView : PlayOnceView
{
    protected override Flights Flights => Flights.Thrown with { SpawnOffset = new Vector2(0, 0.7f), SwapsAlways = true };

    protected override bool IsHeardWhenFreed => true;
}

[ViewOf(ElementType.MapleSyrup)]
public sealed class MapleSyrupView : PlayOnceView
{
    protected override Flights Flights => Flights.Thrown with { SpawnScale = 0.9f, SwapsAlways = true };
}

[ViewOf(ElementType.PerfumeBottle)]
public sealed class PerfumeBottleView : PlayOnceView
{
    /// <summary>
    /// Starts from a new Flights, so a change to Flights.Thrown does not reach this bottle.
    /// </summary>
    protected override Flights Flights => new() { SwapsAlways = true };

    protected override bool IsHeardWhenFreed => true;
}

[ViewOf(ElementType.PinkDragon)]
public sealed class PinkDragonView : PlayOnceView
{
    protected override Flights Flights => Flights.Thrown with { SpawnScale = 0.75f, SwapsAlways = true };

    /// <summary>
    /// The take-off is part of the release: the routine ends only after the base release and then
    /// "moveStart" have played.
    /// </summary>
    protected override IEnumerator ShowRelease()
    {
        yield return base.ShowRelease();
        yield return Wait.Seconds(PlayAnimation("moveStart"));
    }

    /// <summary>
    /// A dragon that comes from a generator takes off here instead, and lands with "moveEnd" when
    /// that flight is over.
    /// </summary>
    protected override void OnGenerationMovementStarted() => PlayAnimation("moveStart");

    protected override void OnGenerationMovementFinished() => PlayAnimation("moveEnd");
}

[ViewOf(ElementType.Pruner)]
public sealed class PrunerView : PlayOnceView
{
    protected override Flights Flights => new() { SwapsAlways = true };
}

[ViewOf(ElementType.SmallGhost)]
public sealed class SmallGhostView : PlayOnceView
{
    protected override Flights Flights => Flights.Thrown with { SwapsAlways = true };
}

[ViewOf(ElementType.TakeawayCoffee)]
public sealed class TakeawayCoffeeView : PlayOnceView
{
    protected override Flights Flights => Flights.Thrown with { SpawnScale = 0.6f, SwapsAlways = true };
}

[ViewOf(ElementType.FallingHeart)]
public sealed class FallingHeartView : GaugedView
{
    protected override Flights Flights => new() { SwapsAlways = true };

    /// <summary>
    /// The hit is held back while gold is still on its way to the cell, and shown when it lands.
    /// </summary>
    protected override bool WaitsForGold => true;

    protected override bool IsSetByLevel => false;
}
