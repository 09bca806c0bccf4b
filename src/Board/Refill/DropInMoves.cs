/*
 * Spreads the needed amount with two running thresholds: MovesLeft opens the gate when enough
 * moves have passed, and Dropped closes it when enough pieces have fallen. Refills alone change
 * nothing, so Update is empty.
 */
namespace Noxa.Switcher;

/// <summary>Delivers what a goal still needs over the last moves, save four in which to collect it.</summary>
public sealed class DropInMoves : IDrop
{
    private const int MovesToCollect = 4;

    private readonly ElementType dropType;
    private readonly ElementColor dropColor;
    private readonly double movesDivider;
    private readonly double dropDivider;

    private int neededAmount;
    private int movesCounter;
    private int droppedAmount;
    private double currentMovesDivider;
    private double currentDropDivider;
    private bool canDrop;

    public DropInMoves(int moves, int neededAmount, ElementType type, ElementColor color)
    {
        dropType = type;
        dropColor = color;
        this.neededAmount = neededAmount;
        double span = moves - MovesToCollect;
        // Pieces per opening, at least 1, cut to two decimals. For 30 pieces in 24 moves the span
        // is 20 and this is 1.5, so openings deliver 2, 1, 2, 1 pieces in turn.
        dropDivider = Math.Max(1, Math.Floor(neededAmount * 100.0 / span) / 100);
        currentDropDivider = dropDivider;
        movesDivider = Math.Floor(span * 100 / neededAmount) / 100;
    }

    public void Update()
    {
    }

    public bool CanDrop() => canDrop;

    public ElementType GetDropType() => dropType;

    public ElementColor GetDropColor() => dropColor;

    public void MovesLeft(int moves)
    {
        movesCounter++;
        // The threshold starts at 0, so the first move opens the gate. With 10 pieces in 24 moves
        // the divider is 2, and it opens on moves 1, 2, 4, 6 and so on.
        if (currentMovesDivider > movesCounter) return;
        currentMovesDivider += movesDivider;
        if (neededAmount > 0) canDrop = true;
    }

    public bool ShouldChange() => false;

    public void Dropped()
    {
        neededAmount--;
        droppedAmount++;
        if (currentDropDivider > droppedAmount) return;
        canDrop = false;
        currentDropDivider += dropDivider;
    }
}
