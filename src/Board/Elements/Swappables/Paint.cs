/*
 * Moves a trail-laying element by flags: Start raises WantsToSwap and shouldGenerate together, and
 * Generated clears the second once the tile has been made. EndOfMap withdraws the wish to move and
 * notes the last cell, after which the next Generated call also makes the element removable.
 * SnowMachine keeps this course and exchanges only the trigger, gold instead of neighbouring
 * matches.
 */
namespace Noxa.Switcher;

/// <summary>Rolls on by a cell when matches beside it start it, and leaves its trail on the floor, also on its last cell.</summary>
public class Paint(Direction direction, ElementType trail) : Element, IEagerSwappable, ISwappableTileGenerator
{
    private bool isAtEnd;
    private bool shouldGenerate;
    private bool canBeRemoved;

    public Paint(Direction direction) : this(direction, ElementType.PaintTile)
    {
    }

    public Direction Direction { get; } = direction;

    public bool WantsToSwap { get; set; }

    /// <summary>Started and not yet on its way.</summary>
    public bool Triggered => WantsToSwap;

    public bool IsBlocked { get; private set; }

    public override bool CanBeRemoved() => canBeRemoved;

    public override bool ActivatedByNeighbour() => true;

    public Direction GetDirection() => Direction;

    public void Blocked()
    {
        WantsToSwap = false;
        IsBlocked = true;
        // Short of the end, a blocked try cancels the trail tile that was due. At the end the tile
        // stays due, because only Generated can set canBeRemoved.
        shouldGenerate &= isAtEnd;
    }

    public void EndOfMap()
    {
        WantsToSwap = false;
        isAtEnd = true;
    }

    public ElementType GetGeneratedType() => trail;

    public ElementColor GetGeneratedColor() => ElementColor.None;

    public bool ShouldGeneratedOnSwap() => shouldGenerate;

    public void Generated()
    {
        shouldGenerate = false;
        canBeRemoved |= isAtEnd;
    }

    protected void Start() => (WantsToSwap, shouldGenerate) = (true, true);

    protected override void OnNeighbouringCombinationsMatched(int combinationsCount, int triggeredNeighbours) => Start();

    protected override void OnCollectionStep() => IsBlocked = false;
}

/// <summary>Started by gold, it leaves snow.</summary>
public sealed class SnowMachine(Direction direction) : Paint(direction, ElementType.SnowTile), INotifyGoldTileActivationEvenIfAlreadyCreated
{
    public override bool ActivatedByNeighbour() => false;

    public override bool ActivatedByGoldTile() => true;

    /// <summary>
    /// Left empty so that the inherited version doesn't call Start for a match.
    /// </summary>
    protected override void OnNeighbouringCombinationsMatched(int combinationsCount, int triggeredNeighbours)
    {
    }

    protected override void OnGoldTileCreated() => Start();
}
