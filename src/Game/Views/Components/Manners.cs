namespace Noxa.Switcher.View;

/// <summary>How a kind takes in a delivery: its motions from the first piece to the last, and what tells how full it is.</summary>
public sealed record Manners
{
    /// <summary>Played when the first piece sets off; it stays so until they are in.</summary>
    public string? Opening { get; init; }

    /// <summary>Played for each piece that lands.</summary>
    public string? Taking { get; init; }

    /// <summary>Played after the last piece of a delivery.</summary>
    public string? Closing { get; init; }

    /// <summary>Of the closing motion; the board waits for the first only.</summary>
    public int Repeats { get; init; } = 1;

    /// <summary>Its last delivery doesn't hold it back once it is in.</summary>
    public bool LeavesChewing { get; init; }

    /// <summary>The board goes on while it chews.</summary>
    public bool ChewsAside { get; init; }

    /// <summary>Played once it is full; it leaves after that.</summary>
    public string? Finale { get; init; }

    /// <summary>Seconds before the finale, for a piece that takes a while to sink in.</summary>
    public float Pause { get; init; }

    /// <summary>Taking and closing have the number of pieces at the end of their names.</summary>
    public bool IsNumbered { get; init; }

    /// <summary>It chews aloud, instead of sounding each piece.</summary>
    public bool Eats { get; init; }

    /// <summary>Its drawing has a gauge.</summary>
    public bool Fills { get; init; }

    /// <summary>False where the drawing tells enough, or the amount means nothing to the player.</summary>
    public bool WritesNumber { get; init; } = true;

    /// <summary>Number and gauge follow only when the whole delivery is in.</summary>
    public bool CountsAtEnd { get; init; }

    /// <summary>The number vanishes while it chews; if it counts at the end, it comes back as the new one.</summary>
    public bool HidesNumber { get; init; }
}
