/*
 * Holds the state of a car while its caller does the moving. A match beside it requests a step;
 * the caller asks ShouldMove and answers with Moved, OnEdge or Blocked, each of which clears the
 * request. Reaching a track tile that is no body, or the edge, sets EndOfTrackReached, which stops
 * further steps and makes the car removable.
 */
namespace Noxa.Switcher;

/// <summary>Drives one cell along its road for each match beside it, and leaves where the road ends.</summary>
public sealed class Car : Element, IMovableOnTrack, IOneWayOnTrack
{
    private bool shouldMove;
    private bool isForward = true;

    public Direction Direction;

    public bool WasMoved { get; private set; }

    public ChainElement.ChainLayout NextTrackLayout { get; private set; }

    public bool EndOfTrackReached { get; private set; }

    public override bool ActivatedByNeighbour() => true;

    public override bool CanBeRemoved() => EndOfTrackReached;

    public ElementType GetTrackType() => ElementType.Road;

    public Direction GetDirection() => Direction;

    public bool IsForward() => isForward;

    public void SetForward(bool value) => isForward = value;

    public bool ShouldMove() => shouldMove && !EndOfTrackReached;

    public void Moved(ChainElement track)
    {
        shouldMove = false;
        WasMoved = true;
        NextTrackLayout = track.Layout;
        EndOfTrackReached = !track.IsBody();
    }

    public void Moved() => shouldMove = false;

    public void MoveNotPossible()
    {
    }

    public bool IsDestroyingGoldTileAfterMovement() => true;

    public bool ShouldDestroyNext() => false;

    public void OnEdge() => (shouldMove, EndOfTrackReached) = (false, true);

    public void Blocked(ElementType type) => shouldMove = false;

    public ElementType GetDestroyingType() => ElementType.None;

    protected override void OnNeighbourMatched(List<Element> neighbours)
    {
        // A flag, not a count: several matches before the next move still give one step.
        shouldMove = true;
        WasMoved = false;
    }
}
