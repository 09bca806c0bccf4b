namespace Noxa;

/// <summary>How a game went for the event of special items.</summary>
public struct SpecialItemsStats()
{
    /// <summary>−1 when the level had none of them.</summary>
    public int Total = -1;
    public int JustCollected;
    public float TimeLeft;
    public List<int>? RequiredItems;
}
