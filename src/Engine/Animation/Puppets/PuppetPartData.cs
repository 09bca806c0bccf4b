using System.Numerics;

namespace Noxa.Engine;

/// <summary>
/// What all puppets of a drawing share about a part. Places are in the puppet's own space: y up, the canvas's middle at 0.
/// </summary>
/// <param name="Id">Its name in the drawing.</param>
/// <param name="Parent">The part that it moves with; the whole puppet has none.</param>
/// <param name="Joint">Around this point it turns and scales.</param>
/// <param name="Area">Where it lies at rest.</param>
internal sealed record PuppetPartData(string Id, int Parent, Vector2 Joint, Rect Area)
{
    public bool IsHidden { get; init; }

    /// <summary>Hidden along with its parent.</summary>
    public bool IsInner { get; init; }

    public GaugeDirection Gauge { get; init; }

    /// <summary>Room around the joint of a mark; 0 for drawn parts.</summary>
    public float Radius { get; init; }

    /// <summary>What is put at a mark is drawn before the sprite of that index.</summary>
    public int Order { get; init; }
}
