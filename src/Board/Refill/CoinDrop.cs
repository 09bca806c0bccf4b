/*
 * Draws the move numbers in the constructor and then only counts moves against them. The queue is
 * in ascending order, so CanDrop needs to look only at its head, and Dropped may be called only
 * while a coin is queued.
 */
namespace Noxa.Switcher;

/// <summary>Lets coins fall after certain moves, drawn when the level starts.</summary>
public sealed class CoinDrop : IDrop
{
    private const double SurePart = 0.7;
    private const double LuckyPart = 0.15;
    private const int LuckyOfTen = 3;

    private readonly ElementType dropType;
    private readonly ElementColor dropColor;
    private readonly Queue<int> dropMoves = [];
    private int movesCounter;

    /// <param name="random">A generator of its own: coins change nothing else on the board.</param>
    public CoinDrop(Random random, int moves, ElementType type, ElementColor color, int totalSureCoins)
    {
        dropType = type;
        dropColor = color;
        int sureMoves = (int)(moves * SurePart);
        int slice = totalSureCoins > 0 ? sureMoves / totalSureCoins : 0;
        // One coin per slice spreads them out: 30 moves give 21 sure moves, and 3 coins fall due
        // at 0 to 6, 7 to 13 and 14 to 20.
        for (int i = 0; i < totalSureCoins; i++) dropMoves.Enqueue(random.Next(i * slice, (i + 1) * slice));
        // Three times in ten one more coin comes after the sure part, here at 21 to 24.
        if (random.Next(10) < LuckyOfTen) dropMoves.Enqueue(random.Next(sureMoves, sureMoves + (int)(moves * LuckyPart)));
    }

    public void Update()
    {
    }

    public bool CanDrop() => dropMoves.TryPeek(out int move) && movesCounter >= move;

    public ElementType GetDropType() => dropType;

    public ElementColor GetDropColor() => dropColor;

    public void MovesLeft(int moves) => movesCounter++;

    public bool ShouldChange() => false;

    public void Dropped() => dropMoves.Dequeue();
}
