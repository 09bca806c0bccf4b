namespace Noxa.Switcher;

/// <summary>Lets a collector advance evenly while it fills: one cell for each part of its load.</summary>
public sealed class CollectionSteps
{
    /// <summary>The loads at which it earns its next cells.</summary>
    private readonly Queue<int> thresholds = new();

    public int Collected { get; private set; }

    /// <summary>Cells earned so far.</summary>
    public int Earned { get; private set; }

    /// <summary>Cells travelled so far.</summary>
    public int Made { get; private set; }

    public bool IsComplete => thresholds.Count == 0;

    public void Plan(int amount, float cells)
    {
        thresholds.Clear();
        float load = 0;
        for (int cell = 0; cell < cells; cell++)
        {
            load += amount / cells;
            thresholds.Enqueue((int)MathF.Round(load));
        }
    }

    /// <summary>One piece may earn several cells when the way is longer than the load is large.</summary>
    public void Collect()
    {
        Collected++;
        while (thresholds.TryPeek(out int threshold) && threshold <= Collected)
        {
            thresholds.Dequeue();
            Earned++;
        }
    }

    public void Advance() => Made++;
}
