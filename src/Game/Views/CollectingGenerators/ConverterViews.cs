/*
 * Gives several collecting generators their own answer to arriving pieces and their own way to
 * hand out products. The base class raises Load for each piece and then calls OnTaken; the
 * overrides here react to each piece, or save some or all of the show for the last. MakeSpawner
 * sets where products come out and how the spawning closes.
 */
using Noxa.Assets;

namespace Noxa.Switcher.View;

/// <summary>Boils from the last fruit of a delivery until its dragons are asked for.</summary>
[ViewOf(ElementType.Cauldron)]
public sealed class CauldronView : CollectingGeneratorView
{
    /// <summary>Without room it may boil on for long, but quietly.</summary>
    public override void ElementLateUpdate()
    {
        base.ElementLateUpdate();
        LoopAudioClip(null);
    }

    protected override void OnTaken(bool isLast)
    {
        if (!isLast)
        {
            base.OnTaken(isLast);
            return;
        }
        // The step is registered before "active" is queued, so the loop sound starts with the
        // boiling and not with the landing. The spawner's Begins and ElementLateUpdate pass null
        // to end it.
        Steps["active"] = new MotionStep { Loops = true, Begins = () => LoopAudioClip(AudioClip.Named(Sounds.ChargedLoop)) };
        Enqueue("gather");
        Enqueue("active");
    }

    protected override Spawner MakeSpawner() =>
        new(this) { Timing = new() { Begins = () => LoopAudioClip(null) }, Offsets = [new(0, 0.16f, 0)], Closing = "idle" };
}

[ViewOf(ElementType.IceCreamMachine)]
public sealed class IceCreamMachineView : CollectingGeneratorView
{
    protected override bool HasGauge => true;

    /// <summary>
    /// Load already includes this piece, so the first one into an empty machine plays "gather1". It
    /// is capped at Capacity, which is therefore the highest number asked for.
    /// </summary>
    protected override void OnTaken(bool isLast) => PlayAnimation($"gather{Load}");

    protected override Spawner MakeSpawner() => new(this) { Closing = "idle" };
}

[ViewOf(ElementType.Moose)]
public sealed class MooseView : CollectingGeneratorView
{
    protected override bool HasGauge => true;

    /// <summary>
    /// Numbers can be skipped: with Load at 1 and 3 collected by the rules, a last piece plays
    /// "active3" if Capacity allows it.
    /// </summary>
    protected override void OnTaken(bool isLast) => PlayAnimation($"active{Load}");

    protected override Spawner MakeSpawner() => new(this) { Mouth = new(0.55f, 0), Offsets = [new(0.36f, 0.16f, 0)], Closing = "spawnEnd" };
}

[ViewOf(ElementType.PopcornGenerator)]
public sealed class PopcornGeneratorView : CollectingGeneratorView
{
    protected override void OnTaken(bool isLast)
    {
        // Earlier pieces raise Load without being animated.
        if (!isLast) return;
        Enqueue("gather");
        Enqueue("active");
    }

    protected override Spawner MakeSpawner() => new(this) { Closing = "spawnEnd" };
}

/// <summary>Opens for socks that fly to it, washes when all are in, and opens again for the clean ones.</summary>
[ViewOf(ElementType.SockWasher)]
public sealed class SockWasherView : CollectingGeneratorView, INotifableCollector
{
    /// <summary>
    /// True from the first sock that sets off until the last has landed, so one delivery queues
    /// "open" once.
    /// </summary>
    private bool hasOpenDoor;

    public void CollectedElementStartedMovement()
    {
        if (hasOpenDoor || !Intake.IsBusy) return;
        hasOpenDoor = true;
        Enqueue("open");
    }

    protected override void OnTaken(bool isLast)
    {
        if (!isLast) return;
        // Cleared so that the next delivery opens the door again. "close" is queued ahead of
        // "active", so it washes with the door shut.
        hasOpenDoor = false;
        Steps["active"] = new MotionStep { Clip = AudioClip.Named(Sounds.Splash) };
        Enqueue("close");
        Enqueue("active");
    }

    protected override Spawner MakeSpawner() => new(this) { Closing = "close" };
}

[ViewOf(ElementType.WoodenHorseFactory)]
public sealed class WoodenHorseFactoryView : CollectingGeneratorView
{
    protected override void OnTaken(bool isLast)
    {
        // Just the last piece gets the base's "gather"; the others are only counted.
        if (isLast) base.OnTaken(isLast);
    }

    protected override Spawner MakeSpawner() => new(this) { Offsets = [new(0.64f, 0, 0)], Closing = "spawnEnd" };
}

[ViewOf(ElementType.Sundew)]
public sealed class SundewView : CollectingGeneratorView
{
    protected override Spawner MakeSpawner() => new(this) { Closing = "spawnEnd" };
}
