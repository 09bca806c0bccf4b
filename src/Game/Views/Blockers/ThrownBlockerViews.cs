/*
 * Gives simple pieces their flight onto the board. Most override only Flights, taking
 * Flights.Thrown as it is or changing a copy of it, while the dog bone keeps the inherited flight.
 * The log also turns on its way: OnInit lays it down, GetMovementPositionForSpawn rights it little
 * by little, and the end of the movement sets it straight.
 */
using System.Numerics;

namespace Noxa.Switcher.View;

[ViewOf(ElementType.DogBone)]
public sealed class DogBoneView : AnimatedElementView;

[ViewOf(ElementType.Cassette)]
public sealed class CassetteView : AnimatedElementView
{
    protected override Flights Flights => Flights.Thrown with { SpawnOffset = new Vector2(0, 0.69f) };
}

[ViewOf(ElementType.Hammer)]
public sealed class HammerView : AnimatedElementView
{
    protected override Flights Flights => Flights.Thrown;
}

[ViewOf(ElementType.Popcorn)]
public sealed class PopcornView : AnimatedElementView
{
    protected override Flights Flights => Flights.Thrown with { SwapsAlways = true };
}

[ViewOf(ElementType.Toast)]
public sealed class ToastView : AnimatedElementView
{
    protected override Flights Flights => Flights.Thrown with { SpawnOffset = Vector2.UnitY };
}

[ViewOf(ElementType.PinappleSlice)]
public sealed class PinappleSliceView : AnimatedElementView
{
    protected override Flights Flights => Flights.Thrown with { SpawnScale = 0.65f, SwapsAlways = true };
}

[ViewOf(ElementType.PinataCandy)]
public sealed class PinataCandyView : AnimatedElementView
{
    protected override Flights Flights => Flights.Thrown with { SpawnScale = 0.75f, SwapsAlways = true };
}

[ViewOf(ElementType.Pearl)]
public sealed class PearlView : AnimatedElementView
{
    /// <summary>
    /// Besides its spawn scale the pearl sets its way out: a high arc that ends at 0.9 of its size.
    /// </summary>
    protected override Flights Flights => Flights.Thrown with { SpawnScale = 0.62f, Gather = Curve.HighArc, GatherScale = 0.9f };
}

/// <summary>It is chopped off lying, and rights itself in the air.</summary>
[ViewOf(ElementType.LogCutted)]
public sealed class LogCuttedView : AnimatedElementView
{
    private const float Lying = -90;

    protected override Flights Flights => Flights.Thrown;

    public override Vector3 GetMovementPositionForSpawn(Vector3 startPos, Vector3 endPos, float progress)
    {
        // The angle follows the progress: 0 gives -90, 0.5 gives -45 and 1 gives 0. The clamp
        // keeps a progress outside that range from turning the log too far.
        Transform.LocalRotation = Lying * (1 - Math.Clamp(progress, 0, 1));
        return base.GetMovementPositionForSpawn(startPos, endPos, progress);
    }

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        // Only a log from a generator makes the flight that rights it; any other would be left
        // lying.
        if (element.WasCreatedFromGenerator) Transform.LocalRotation = Lying;
    }

    /// <summary>
    /// Makes the end exact, even if the last progress asked for was short of 1.
    /// </summary>
    protected override void OnGenerationMovementFinished() => Transform.LocalRotation = 0;
}
