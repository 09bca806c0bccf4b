/*
 * Shows generators that cover a line: a music box, a telescope and a tennis machine. The last two
 * share a base with gauge, hit count and typed access to their element, and take their muzzle from
 * its direction. The music box has no spawn motion, but queues its own steps around the gift.
 */
using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>A jewel lights up with each gold tile. With the fourth it plays, and its tune reaches one cell after the other.</summary>
[ViewOf(ElementType.MusicBox)]
public sealed class MusicBoxView : GeneratorView, ILineGeneratorWithDelay
{
    protected override bool HasGauge => true;

    /// <summary>Longer than it takes to open.</summary>
    public float GetSpawnDelay() => 0.33f;

    protected override string HitMotion(int hit) => "active";

    /// <summary>
    /// With no Motion to wait for, Opens has to release the pieces itself.
    /// </summary>
    protected override Spawner MakeSpawner() => new(this) { Motion = null, Expects = Play, Opens = () => Spawner.Release() };

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        // Marked as looping, so the tune goes on after Play has queued it, until OnGiven queues
        // "close".
        Steps["move"] = new MotionStep { Loops = true };
    }

    protected override void OnGiven() => Enqueue("close");

    private void Play()
    {
        // The order matters: "move" loops, so the lid has to be queued before it.
        Enqueue("open");
        Enqueue("move");
    }
}

/// <summary>A gauge and a number for its hits, and an arrow for the line that it will cover.</summary>
public abstract class RaySweeperView : GeneratorView
{
    protected override bool HasGauge => true;

    protected override bool CountsHits => true;

    protected RaySweeper Sweeper => (RaySweeper)BaseElement;

    protected override string HitMotion(int hit) => "active";
}

/// <summary>Its tube points where it will look next.</summary>
[ViewOf(ElementType.Telescope)]
public sealed class TelescopeView : RaySweeperView
{
    private const float SwingSeconds = 0.4f;

    private ProgressAnimationController tube = null!;

    public override void Furnish(ElementKey key)
    {
        base.Furnish(key);
        // Needs the Body that the base call has furnished.
        tube = ProgressAnimationController.PutOn(Body!, "aim");
    }

    protected override Spawner MakeSpawner() => new(this) { Closing = "spawnEnd" };

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        // Has to come before OnGiven, which reads FlipX to choose the side of the muzzle.
        Body!.FlipX = Sweeper.Direction == Direction.Left;
        OnGiven();
    }

    protected override void OnGiven()
    {
        var direction = Sweeper.GetDirection();
        bool looksUp = direction == Direction.Up;
        float side = Body!.FlipX ? -1 : 1;
        Spawner.Motion = looksUp ? "spawn2" : "spawn1";
        // Only Up has a pose of its own; other directions use the sideways one. Flipped to the
        // left, side is -1 and the sideways muzzle lies at (-0.64, 0.32).
        Spawner.Offsets = [looksUp ? new Vector3(0.32f * side, 0.76f, 0) : new Vector3(0.64f * side, 0.32f, 0)];
        tube.MoveTo(looksUp ? 1 : 0, SwingSeconds);
        Badge.Point(direction);
    }
}

[ViewOf(ElementType.TennisMachine)]
public sealed class TennisMachineView : RaySweeperView
{
    /// <summary>
    /// At least 1, so that a trigger count of 0 doesn't yield a gauge with nothing to fill.
    /// </summary>
    protected override int HitsNeeded => Math.Max(1, Machine.TriggerCount);

    /// <summary>
    /// Once a generation is ready the gauge reads full, whatever the machine's own counter says by
    /// then.
    /// </summary>
    protected override int Hits => Generation.Ready ? HitsNeeded : Machine.Hits;

    private TennisMachine Machine => (TennisMachine)BaseElement;

    private Vector3 Muzzle => Machine.Direction switch
    {
        Direction.Down => new(0, -0.55f, 0),
        Direction.Up => new(0, 0.76f, 0),
        Direction.Left => new(-0.64f, 0.1f, 0),
        _ => new(0.64f, 0.1f, 0),
    };

    /// <summary>
    /// Muzzle is read once, when the spawner is made, so the element with its direction has to be
    /// there already.
    /// </summary>
    protected override Spawner MakeSpawner() => new(this) { Timing = new() { After = 0.417f, EndsAtGate = true }, Offsets = [Muzzle] };

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        Traveller.Face(Machine.Direction);
    }
}
