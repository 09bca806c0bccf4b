/*
 * Sets up the generators that differ from one another mainly in motion names, timings and starting
 * points. Each MakeSpawner returns a Spawner with those values, and overridden properties choose
 * gauges, queued hits, bursts and farewells; the base views do the playing. The classes keep no
 * fields of their own, so what changes during play lives in the base view, the spawner or the
 * element. Motion names are plain strings and have to match the animations of the element's
 * figure.
 */
using Noxa.Assets;

namespace Noxa.Switcher.View;

[ViewOf(ElementType.AntHill)]
public sealed class AntHillView : GeneratorView
{
    /// <summary>
    /// The piece starts 0.67 above the centre, at the upper end of the hill, and slightly to the
    /// left.
    /// </summary>
    protected override Spawner MakeSpawner() => new(this) { Sign = Shaking, Offsets = [new(-0.01f, 0.67f, 0)], Closing = "spawnEnd" };
}

[ViewOf(ElementType.BeachStand)]
public sealed class BeachStandView : GeneratorView
{
    protected override Spawner MakeSpawner() => new(this) { Sign = new(this) { Loop = "active" }, Closing = "idle" };
}

[ViewOf(ElementType.BeeNest)]
public sealed class BeeNestView : GeneratorView
{
    protected override Spawner MakeSpawner() => new(this) { Sign = Shaking, Timing = new() { After = 0.17f } };
}

[ViewOf(ElementType.CoffeeSack)]
public sealed class CoffeeSackView : GeneratorView
{
    protected override void OnAwake() => SortingLayerValue = Layers.AboveGUI;

    /// <summary>
    /// Begins and Ends are a pair: the step that calls MadeVisible has to reach its end, or
    /// RestoreOriginalSortingLayer is not called and the sack stays on the wrong layer.
    /// </summary>
    protected override Spawner MakeSpawner() =>
        new(this) { Sign = Shaking, Timing = new() { After = 0.58333f, Begins = MadeVisible, Ends = RestoreOriginalSortingLayer } };
}

/// <summary>Falls apart into two; those that a dust ball makes grow on their way.</summary>
[ViewOf(ElementType.DustBunny, ElementType.DustBall)]
public sealed class DustBunnyView : GeneratorView
{
    /// <summary>
    /// The with expression works on a copy, so Thrown stays unchanged for others who use it. Both
    /// element types get the same values here.
    /// </summary>
    protected override Flights Flights => Flights.Thrown with { SpawnScale = 0.75f, SwapsAlways = true };

    protected override bool Bursts => true;

    /// <summary>
    /// The two offsets mirror each other, a quarter to the left and a quarter to the right, so that
    /// the halves part from the middle.
    /// </summary>
    protected override Spawner MakeSpawner() =>
        new(this) { Sign = new(this) { Motion = "active", Shakes = true }, Offsets = [new(-0.25f, 0, 0), new(0.25f, 0, 0)] };
}

[ViewOf(ElementType.FallingStarGenerator)]
public sealed class FallingStarGeneratorView : GeneratorView
{
    protected override bool HasGauge => true;

    /// <summary>
    /// The number of the hit is part of the name: hit 2 plays "active2", so the figure needs one
    /// animation for each hit that can be shown.
    /// </summary>
    protected override string HitMotion(int hit) => $"active{hit}";

    protected override Spawner MakeSpawner() => new(this) { Sign = Shaking, Timing = new() { After = 0.58333f, EndsAtGate = true } };
}

/// <summary>The rockets are off at once; new ones grow while they fly.</summary>
[ViewOf(ElementType.FireworksBox)]
public sealed class FireworksBoxView : GeneratorView
{
    /// <summary>
    /// AtOnce is also the timing of the flower and the green leaves; a change to that shared value
    /// would alter them all.
    /// </summary>
    protected override Spawner MakeSpawner() => new(this) { Sign = Shaking, Timing = MotionStep.AtOnce };
}

[ViewOf(ElementType.Flower)]
public sealed class FlowerView : GeneratorView
{
    protected override Spawner MakeSpawner() => new(this) { Sign = new(this) { Loop = "active" }, Timing = MotionStep.AtOnce };
}

[ViewOf(ElementType.GreenLeaves)]
public sealed class GreenLeavesView : GeneratorView
{
    protected override Spawner MakeSpawner() => new(this) { Sign = Shaking, Timing = MotionStep.AtOnce };
}

[ViewOf(ElementType.MagicHat)]
public sealed class MagicHatView : GeneratorView
{
    protected override bool QueuesHits => true;

    /// <summary>
    /// The number is ignored, so each hit looks the same, and QueuesHits is set for them.
    /// </summary>
    protected override string HitMotion(int hit) => "active";

    protected override Spawner MakeSpawner() => new(this) { Closing = "spawnEnd" };
}

/// <summary>Its bars bend and break hit by hit.</summary>
[ViewOf(ElementType.ParrotCage)]
public sealed class ParrotCageView : StagedGeneratorView
{
    protected override bool Bursts => true;

    /// <summary>
    /// Offset upwards by 0.19, so that the parrot starts from inside the cage and not from its
    /// floor.
    /// </summary>
    protected override Spawner MakeSpawner() => new(this) { Timing = new() { After = 0.45f }, Offsets = [new(0, 0.19f, 0)] };
}

[ViewOf(ElementType.Pinata)]
public sealed class PinataView : GeneratorView
{
    /// <summary>
    /// Names an animation of this figure; the toolbox calls its own "remove", so the two can't be
    /// swapped.
    /// </summary>
    protected override string Farewell => "destroy";

    /// <summary>
    /// Unlike the views that use the common Shaking sign, it makes its own, since it adds a looped
    /// sound to the shaking.
    /// </summary>
    protected override Spawner MakeSpawner() => new(this)
    {
        Sign = new(this) { Motion = "active", Shakes = true, LoopedClip = AudioClip.Named(Sounds.ChargedLoop) },
        Offsets = [new(0.01f, 0.08f, 0)],
        Closing = "idle",
    };
}

[ViewOf(ElementType.Polaroid)]
public sealed class PolaroidView : GeneratorView
{
    protected override bool HasGauge => true;

    /// <summary>
    /// One motion serves for each hit, so progress can be read only from the gauge.
    /// </summary>
    protected override string HitMotion(int hit) => "active";

    protected override Spawner MakeSpawner() => new(this) { Sign = Shaking, Timing = new() { After = 0.41667f } };
}

[ViewOf(ElementType.Toolbox)]
public sealed class ToolboxView : GeneratorView
{
    protected override string Farewell => "remove";

    protected override Spawner MakeSpawner() => new(this) { Sign = Shaking, Offsets = [new(0, 0.6f, 0)] };
}

[ViewOf(ElementType.Watermelon)]
public sealed class WatermelonView : GeneratorView
{
    protected override bool Bursts => true;

    /// <summary>
    /// Set wider apart than the dust bunny's, at 0.38 to either side, as the halves of a broad
    /// fruit.
    /// </summary>
    protected override Spawner MakeSpawner() => new(this) { Sign = Shaking, Offsets = [new(-0.38f, 0, 0), new(0.38f, 0, 0)] };
}
