namespace Noxa;

/// <summary>How a game went for the coin event.</summary>
public struct CoinsStats()
{
    /// <summary>−1 when the level had no coins.</summary>
    public int Total = -1;
    public int JustCollected;
    public float TimeLeft;
    public List<int>? RequiredCoins;
}
