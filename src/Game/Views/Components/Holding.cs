namespace Noxa.Switcher.View;

/// <summary>How a cage keeps what it holds. By default that simply stands in the same cell.</summary>
public readonly record struct Holding
{
    /// <summary>What most cages make of a piece.</summary>
    public const float Small = 0.75f;

    /// <summary>It goes wherever the cage goes.</summary>
    public bool Carries { get; init; }

    /// <summary>The cage is drawn onto a piece, like a hat, and takes the size of the piece that it is on.</summary>
    public bool IsWorn { get; init; }

    public bool Hides { get; init; }

    /// <summary>Its scale while it is held; null leaves it as it is.</summary>
    public float? Size { get; init; }

    /// <summary>The rules let it go before anything is seen of that: it stays hidden or small until the cage's view reveals it.</summary>
    public bool UntilRevealed { get; init; }

    /// <summary>The cage would cover it, so the cage is drawn under the pieces.</summary>
    public bool InFront { get; init; }
}
