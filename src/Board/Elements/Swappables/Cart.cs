/*
 * Turns collected pieces into cells to drive. CalculateMovementSteps plans the loads at which
 * cells are earned, CollectableTriggered adds matching pieces, and ShouldSwap stays true while
 * more cells are earned than driven. Swapped pays one off, and the end of the map or track makes
 * the collector removable. Cart drives straight up, while SpaceRover also records the track it
 * passes.
 */
namespace Noxa.Switcher;

/// <summary>Collects pieces of its colour and drives on as it fills.</summary>
public abstract class DrivingCollector(int totalCollection) : Element, ISwappable, IStrictAmountCollector, ICalculateCollectionSteps
{
    private bool canBeRemoved;
    private bool isDoneCollecting;

    public ElementColor CollectingColor { get; protected set; }

    public int TotalCollection => totalCollection;

    public int Collected => Steps.Collected;

    /// <summary>Cells driven so far.</summary>
    public int lastSwapCount => Steps.Made;

    public bool IsBlocked { get; private set; }

    public CollectorCategory CollectorCategory => CollectorCategory.CartCollector;

    protected CollectionSteps Steps { get; } = new();

    public override bool CanBeRemoved() => canBeRemoved;

    public ElementType GetCollectingType() => ElementType.Pillow;

    public ElementColor GetCollectingColor() => CollectingColor;

    public virtual void CollectableTriggered(ElementData e)
    {
        // Other colours are ignored, so Collected holds matching pieces alone, including those
        // beyond the planned amount.
        if (e.Color == CollectingColor) Steps.Collect();
    }

    public bool IsDoneCollecting() => canBeRemoved || isDoneCollecting;

    /// <summary>
    /// For 10 pieces over 4 cells the loads are 2, 5, 8 and 10, as 2.5 and 7.5 round to the even
    /// number. The fifth piece thus earns the second cell.
    /// </summary>
    public virtual void CalculateMovementSteps(int amount, float stepCount) => Steps.Plan(amount, stepCount);

    public int GetTotalAmountToCollect() => totalCollection;

    public abstract Direction GetDirection();

    public bool ShouldSwap() => Steps.Earned > Steps.Made;

    public int SwapsCount() => Steps.Earned;

    public void Blocked() => IsBlocked = true;

    public void Swapped()
    {
        Steps.Advance();
        IsBlocked = false;
    }

    public void EndOfMap()
    {
        canBeRemoved = true;
        IsBlocked = false;
    }

    /// <summary>
    /// True just when no earned cell is left to drive, so intermediate stops leave the gold alone.
    /// </summary>
    public bool IsDestroyingGoldTileAfterCompletedMovement() => !ShouldSwap();

    /// <summary>
    /// Takes the colour once at initialisation; later changes to Color do not alter what is
    /// collected.
    /// </summary>
    protected override void OnInit() => CollectingColor = Color;

    /// <summary>
    /// An empty plan also counts as complete, so the steps must be planned before the first
    /// collection step. The flag latches, and a new plan does not clear it.
    /// </summary>
    protected override void OnCollectionStep() => isDoneCollecting |= Steps.IsComplete;
}

public class Cart(int totalCollection) : DrivingCollector(totalCollection), ISwappableCartCollector
{
    public override Direction GetDirection() => Direction.Up;

    public bool ShouldNotCollectWhenMovementIsBlocked() => false;
}

/// <summary>Follows its road through the curves.</summary>
public sealed class SpaceRover(Direction direction, int totalCollection)
    : DrivingCollector(totalCollection), ISwappableOnTrack, IOneWayOnTrack
{
    private bool isForward = true;

    public Direction Direction { get; } = direction;

    /// <summary>The pieces of road that it has entered in this move.</summary>
    public Queue<ChainElement.ChainLayout> ChainLayouts { get; } = new();

    public bool EndOfTrackReached { get; private set; }

    public override Direction GetDirection() => Direction;

    public ElementType GetTrackType() => ElementType.MarsRoad;

    public bool IsForward() => isForward;

    public void SetForward(bool value) => isForward = value;

    /// <summary>
    /// Records the track without counting a cell; that is left to the overload without arguments. A
    /// piece that is not a body marks the end for good, but removal waits for EndOfTrack.
    /// </summary>
    public void Swapped(ChainElement track)
    {
        ChainLayouts.Enqueue(track.Layout);
        EndOfTrackReached |= !track.IsBody();
    }

    public void EndOfTrack() => EndOfMap();

    /// <summary>
    /// Empties the queue for the new move, while EndOfTrackReached and the step counts carry over.
    /// </summary>
    protected override void OnPlayerMoved() => ChainLayouts.Clear();
}
