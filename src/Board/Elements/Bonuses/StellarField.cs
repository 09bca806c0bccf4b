/*
 * InitBonus leads to OnBonusInitialization, which turns axis and direction into four side flags,
 * and GetPositions turns those flags into cells. Before that the flags are false and the list
 * comes out empty. Activated counts uses until MaxTriggers is reached.
 */
namespace Noxa.Switcher;

/// <summary>Lays lines of gold tiles, three cells wide.</summary>
public sealed class StellarField : BonusElement
{
    public int MaxTriggers;
    public int TriggerCount;

    private bool canBeRemoved;

    public bool Top { get; private set; }

    public bool Bottom { get; private set; }

    public bool Left { get; private set; }

    public bool Right { get; private set; }

    /// <summary>The cells that its lines cover when nothing stops them. Where two lines cross, a cell comes twice.</summary>
    public static List<Position> GetPositions(StellarField bonus, int width, int height)
    {
        var positions = new List<Position>();
        if (bonus.Bottom) AddBand(new(0, 1));
        if (bonus.Top) AddBand(new(0, -1));
        if (bonus.Right) AddBand(new(1, 0));
        if (bonus.Left) AddBand(new(-1, 0));
        return positions;

        void AddBand(Position direction)
        {
            for (int side = -1; side <= 1; side++)
            {
                // Shifts the start sideways, across the direction of travel: for (0, 1) the x
                // changes and the y stays.
                var cell = bonus.BoardPosition + new Position(side * Math.Abs(direction.y), side * Math.Abs(direction.x));
                // A start beyond the edge adds nothing. At (0, 3) on a 5 by 5 board, the downward
                // band skips x = -1 and adds rows 3 and 4 for x = 0 and x = 1.
                for (; cell.x >= 0 && cell.x < width && cell.y >= 0 && cell.y < height; cell += direction) positions.Add(cell);
            }
        }
    }

    public override bool CanBeRemoved() => canBeRemoved && TriggerCount >= MaxTriggers && !Infinite;

    public override void Activated()
    {
        WasActivated = true;
        canBeRemoved = true;
        TriggerCount++;
    }

    /// <summary>
    /// Makes the field ready to fire again. One with MaxTriggers 2 stays after its first activation
    /// and can be removed after the second.
    /// </summary>
    protected override void OnCollectionStep() => WasActivated = false;

    protected override void OnBonusInitialization()
    {
        bool horizontal = BonusAxis is BonusFullAxis.Horizontal or BonusFullAxis.Full;
        bool vertical = BonusAxis is BonusFullAxis.Vertical or BonusFullAxis.Full;
        // An axis opens both of its ways; without one, the sign of Direction opens a single way.
        Top = vertical || Direction.y < 0;
        Bottom = vertical || Direction.y > 0;
        Left = horizontal || Direction.x < 0;
        Right = horizontal || Direction.x > 0;
    }
}
