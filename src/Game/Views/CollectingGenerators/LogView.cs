/*
 * Makes two products of a log: it turns towards the incoming piece, plays the blow on each
 * arrival, and spawns at 0.3 to either side of its middle.
 */
using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>Turns its end to the hatchet, and falls in two.</summary>
[ViewOf(ElementType.Log)]
public sealed class LogView : CollectingGeneratorView, IDirectionDependantCollector
{
    protected override bool Bursts => true;

    /// <summary>
    /// With |= a flip stays: a later piece from the right does not turn it back.
    /// </summary>
    public void WillCollectElementFrom(Vector3 worldPosition) => Body!.FlipX |= worldPosition.X < Transform.Position.X;

    protected override void OnTaken(bool isLast)
    {
        SoundHit();
        PlayAnimation("active");
    }

    protected override Spawner MakeSpawner() => new(this) { Offsets = [new(-0.3f, 0, 0), new(0.3f, 0, 0)] };
}
