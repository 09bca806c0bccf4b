/*
 * Describes six generators by what sets each apart: how its hits are shown, and the Spawner that
 * MakeSpawner builds with its sign, timing, mouth, offsets and closing motion. Callbacks handed to
 * the spawner run later, during a spawn, and read the view's state at that moment. Those with a
 * gauge that they empty themselves do so from such a callback, so that the gauge falls in step
 * with the spawn.
 */
namespace Noxa.Switcher.View;

/// <summary>The globe fills with every gold tile; the ball that rolls out has the colour of the candy.</summary>
[ViewOf(ElementType.CandyMachine)]
public sealed class CandyMachineView : GeneratorView
{
    protected override bool HasGauge => true;

    protected override bool CountsHits => true;

    protected override bool QueuesHits => true;

    protected override string HitMotion(int hit) => "active";

    protected override Spawner MakeSpawner() =>
        new(this) { Timing = new() { Begins = Dispense }, Mouth = new(0, -0.45f), Offsets = [new(0, -0.77f, 0)], Closing = "idle" };

    /// <summary>
    /// Runs as the spawn begins. The colour is read from the rules here, not when the spawner is
    /// made, because it can differ from one candy to the next; the gauge drains over the length of
    /// the "spawn" motion.
    /// </summary>
    private void Dispense()
    {
        Body!.Colour = ElementLook.NameOf(((CandyMachine)BaseElement).CurrentlyGeneratedColor);
        Gauge.MoveTo(0, Body.DurationOf("spawn"));
    }
}

[ViewOf(ElementType.Jukebox)]
public sealed class JukeboxView : GeneratorView
{
    protected override bool HasGauge => true;

    protected override bool CountsHits => true;

    protected override string HitMotion(int hit) => "active";

    /// <summary>
    /// The length of "spawn" is looked up inside the callback, when the spawn begins, so the gauge
    /// reaches 0 together with the motion.
    /// </summary>
    protected override Spawner MakeSpawner() => new(this)
    {
        Timing = new() { Begins = () => Gauge.MoveTo(0, Body!.DurationOf("spawn")) },
        Mouth = new(0, 0.2f), Offsets = [new(0.35f, 0.9f, 0)],
        Closing = "idle",
    };
}

/// <summary>One stroke for each gold tile; the balloon comes off with the end of the third.</summary>
[ViewOf(ElementType.Pump)]
public sealed class PumpView : GeneratorView
{
    protected override bool HasGauge => true;

    protected override bool QueuesHits => true;

    protected override string HitMotion(int hit) => $"active{hit}";

    /// <summary>
    /// The gauge drops to 0 in one go, and only when the spawner has closed.
    /// </summary>
    protected override Spawner MakeSpawner() => new(this) { Timing = MotionStep.AtOnce, Closed = () => Gauge.Set(0) };
}

[ViewOf(ElementType.Squid)]
public sealed class SquidView : GeneratorView
{
    protected override string Farewell => "spawnEnd";

    protected override Spawner MakeSpawner() => new(this)
    {
        Sign = new(this) { Motion = "active1", Loop = "active2" },
        Mouth = new(0, -0.2f),
        Offsets = [new(-0.0105f, -0.416f, 0)],
    };
}

/// <summary>Puffs itself up, and throws the mushrooms off its head one by one.</summary>
[ViewOf(ElementType.Toad)]
public sealed class ToadView : GeneratorView
{
    /// <summary>
    /// Number of the mushroom that goes next, counted from 1; it picks both the hit motion and the
    /// spawn motion.
    /// </summary>
    private int mushroom = 1;

    protected override bool HasGauge => true;

    /// <summary>
    /// The hit number is left aside: the motion depends on which mushroom is next, not on how many
    /// hits have come.
    /// </summary>
    protected override string HitMotion(int hit) => $"active{mushroom}";

    protected override void ShowStock() => Parts.ShowThings(Stock);

    /// <summary>
    /// Moves on to the next mushroom after one is given: with Made at 2, the next motions are
    /// "active3" and "spawn3".
    /// </summary>
    protected override void OnGiven() => mushroom = Made + 1;

    /// <summary>
    /// The motion is set anew each time the spawner opens, since a name fixed here would stay at
    /// the first mushroom.
    /// </summary>
    protected override Spawner MakeSpawner() => new(this)
    {
        Sign = Shaking,
        Opens = () => Spawner.Motion = $"spawn{mushroom}",
        Mouth = new(0, 0.4f),
        Offsets = [new(0.35f, 0, 0)],
        Closing = "spawnEnd",
    };
}

[ViewOf(ElementType.Totem)]
public sealed class TotemView : GeneratorView
{
    protected override Spawner MakeSpawner() =>
        new(this) { Sign = new(this) { Motion = "active" }, Mouth = new(0, 0.25f), Offsets = [new(0, 0.45f, 0)], Closing = "spawnEnd" };
}
