namespace Noxa.Switcher.View;

/// <summary>How a kind goes from cell to cell by itself.</summary>
public sealed record Gait
{
    /// <summary>As fast as any move, and straight ahead.</summary>
    public static readonly Gait Plain = new();

    public static readonly Gait Flight = new() { IsInOwnTime = true };

    /// <summary>The farther, the longer.</summary>
    public static readonly Gait Hop = new() { Way = Curve.HighArc };

    public static readonly Gait Leap = new() { Way = Curve.HighArc, IsInOwnTime = true };

    public static readonly Gait Drive = new() { IsInOwnTime = true, TakesSwaps = true };

    public Curve Way { get; init; }

    /// <summary>Its way lasts one round of its motion, however far it is.</summary>
    public bool IsInOwnTime { get; init; }

    /// <summary>All others are only pushed aside by a swap, and make nothing of it.</summary>
    public bool TakesSwaps { get; init; }
}
