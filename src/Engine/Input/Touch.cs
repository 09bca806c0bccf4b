using System.Numerics;

namespace Noxa.Engine;

/// <summary>A finger on the screen, or the held left mouse button in its place. Places are in stage units, y upwards.</summary>
public readonly record struct Touch(int FingerId, Vector2 Position, TouchPhase Phase)
{
    /// <summary>Where it began.</summary>
    public Vector2 RawPosition { get; init; }

    public Vector2 DeltaPosition { get; init; }

    public float DeltaTime { get; init; }

    public int TapCount { get; init; }
}
