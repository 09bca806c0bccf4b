/*
 * Shows a lamp, a hedgehog and a toadstool that place things on the board. The lamp only counts
 * hits and empties its gauge on closing. The hedgehog is held in place by isCurlingUp: its move
 * waits until the "noApple" step has opened its gate, then it rolls, and "spawn" is queued on
 * arrival. The toadstool turns its poison part to the last spawn direction.
 */
using System.Numerics;
using Noxa.Assets;

namespace Noxa.Switcher.View;

/// <summary>Its smoke rises with each hit.</summary>
[ViewOf(ElementType.DjinnLamp)]
public sealed class DjinnLampView : GeneratorView
{
    protected override bool HasGauge => true;

    protected override bool QueuesHits => true;

    protected override string HitMotion(int hit) => $"active{hit}";

    protected override Spawner MakeSpawner() => new(this) { Closing = "spawnEnd", Closed = () => Gauge.Set(0) };
}

/// <summary>It is itself what sets off: it drops its apple, curls up and rolls to its new cell, where it finds the next one.</summary>
[ViewOf(ElementType.Hedgehog)]
public sealed class HedgehogView : GeneratorView
{
    /// <summary>
    /// While true, both readiness checks refuse the movement; without it the hedgehog would slide
    /// off before it has curled up.
    /// </summary>
    private bool isCurlingUp;
    private bool rollsLeft;

    public override bool IsReadyToAnimateMovementAfterGeneration() => !isCurlingUp;

    protected override bool IsElementReadyToAnimateMovement() => !isCurlingUp;

    /// <summary>
    /// There is no spawn motion, so the apple is released as soon as the spawner opens.
    /// </summary>
    protected override Spawner MakeSpawner() =>
        new(this) { Sign = new(this) { Motion = "active", Loop = "loop" }, Motion = null, Opens = () => Spawner.Release() };

    /// <summary>
    /// Only remembered here; the figure turns when it starts to curl up, not when the target is
    /// set.
    /// </summary>
    protected override void OnSetMovementTarget(Vector3 to) => rollsLeft = to.X < Transform.LocalPosition.X;

    protected override void OnAwaitingGenerationMove()
    {
        (isCurlingUp, Body!.FlipX) = (true, rollsLeft);
        // Entered before the step is queued, since its gate is what clears isCurlingUp and frees
        // the move.
        Steps["noApple"] = new MotionStep { Gate = () => isCurlingUp = false };
        Enqueue("noApple");
    }

    protected override void OnGenerationMovementStarted() => PlayAnimation("move", AudioClip.Named(Sounds.Roll), animationRepeatCount: 0);

    protected override void OnGenerationMovementFinished() => Enqueue("spawn");
}

/// <summary>Its spores drift to the side that it has infected last.</summary>
[ViewOf(ElementType.Toadstool)]
public sealed class ToadstoolView : GeneratorView
{
    protected override bool TakesHits => false;

    /// <summary>
    /// Point runs at each opening, so the spores turn to the newest direction before the piece
    /// comes out.
    /// </summary>
    protected override Spawner MakeSpawner() => new(this) { Opens = Point, Timing = new() { Share = 0.6666f, EndsAtGate = true } };

    protected override void OnInit(Element element)
    {
        base.OnInit(element);
        Point();
    }

    private void Point()
    {
        var poison = Body!.FindPart("poison")!;
        (poison.IsVisible, poison.Turn) = (true, ((Toadstool)BaseElement).LastSpawnDirection.ToWay().ToDegrees());
    }
}
