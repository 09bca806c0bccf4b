using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>How a kind flies out of a generator and into a collector.</summary>
public readonly record struct Flights()
{
    /// <summary>What most things do that a generator hands out.</summary>
    public static Flights Thrown => new() { Spawn = Curve.HighArc };

    /// <summary>Out of the balls beside the board, over the panels.</summary>
    public static Flights OfNightmares => new() { Spawn = Curve.Corner, CrossesPanels = true };

    /// <summary>Null for the way that it takes on any move.</summary>
    public Curve? Spawn { get; init; }

    /// <summary>Where it comes into view, seen from the generator's cell.</summary>
    public Vector2 SpawnOffset { get; init; }

    /// <summary>Its size as it comes into view; it lands at full size.</summary>
    public float SpawnScale { get; init; } = 1;

    /// <summary>It comes from beyond the board.</summary>
    public bool CrossesPanels { get; init; }

    /// <summary>For the whole flight; null for a time that goes by the distance.</summary>
    public float? SpawnSeconds { get; init; }

    /// <summary>Null leaves the way to the board.</summary>
    public Curve? Gather { get; init; }

    /// <summary>Its size as it arrives on a <see cref="Gather"/> of its own.</summary>
    public float GatherScale { get; init; } = 1;

    /// <summary>It grows and shrinks only in the last third of the way.</summary>
    public bool ScalesLate { get; init; }

    /// <summary>It doesn't queue up behind those that are collected with it.</summary>
    public bool LeavesAtOnce { get; init; }

    /// <summary>A swap never waits for what it is showing.</summary>
    public bool SwapsAlways { get; init; }

    internal Vector3 ScaleAt(float from, float to, float progress) =>
        new(new Vector2(float.Lerp(from, to, Math.Clamp(ScalesLate ? 3 * progress - 2 : progress, 0, 1))), 1);
}
