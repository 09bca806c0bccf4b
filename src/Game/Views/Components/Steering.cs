using System.Numerics;
using static Noxa.Switcher.ChainElement;

namespace Noxa.Switcher.View;

/// <summary>Keeps a vehicle that is seen from above on its track: in a bend it stands aslant, a little towards the inner corner.</summary>
public sealed class Steering(Puppet body)
{
    private const float Inwards = 0.08f;

    private float formerHeading, heading, nextHeading;
    private Vector3 formerOffset, nextOffset;

    /// <summary>A move of one cell begins.</summary>
    /// <param name="track">Of the cell that it drives onto.</param>
    /// <param name="isEnd">There it stays straight.</param>
    public void Begin(Direction direction, ChainLayout track, bool isEnd)
    {
        var way = direction.ToWay();
        var corner = isEnd ? default : InnerCorner(track);
        (formerHeading, formerOffset) = (body.Transform.LocalRotation, body.Transform.LocalPosition);
        // It comes in through one side of the corner and will leave through the other.
        (heading, nextHeading) = (way.ToDegrees(), (corner == default ? way : 2 * way + corner).ToDegrees());
        nextOffset = new Vector3(corner * Inwards, formerOffset.Z);
    }

    /// <param name="progress">Of the move; 1 is how it stands afterwards.</param>
    public void Follow(float progress)
    {
        progress = Math.Clamp(progress, 0, 1);
        // Each half of the way has a turn of its own.
        body.Transform.LocalRotation = progress < 0.5f
            ? Blend(formerHeading, heading, 2 * progress)
            : Blend(heading, nextHeading, 2 * progress - 1);
        body.Transform.LocalPosition = Vector3.Lerp(formerOffset, nextOffset, progress);
    }

    private static float Blend(float from, float to, float share) => from + MathF.IEEERemainder(to - from, 360) * share;

    private static Vector2 InnerCorner(ChainLayout track) => track switch
    {
        ChainLayout.Down => new(1, 1),
        ChainLayout.Left => new(1, -1),
        ChainLayout.Up => new(-1, -1),
        ChainLayout.Right => new(-1, 1),
        _ => default,
    };
}
