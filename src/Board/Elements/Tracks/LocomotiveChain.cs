namespace Noxa.Switcher;

/// <summary>A locomotive or a wagon. Moves on with each move of the player; alone it turns around where the rails end.</summary>
public sealed class LocomotiveChain : ChainElement, IMovableOnTrack
{
    private bool shouldMove;
    private bool isForward = true;

    public LocomotiveChain(int chainLayout) => Layout = (ChainLayout)chainLayout;

    public Direction Direction { get; private set; }

    public bool wasMoved { get; private set; }

    public ChainLayout nextTrackLayout { get; private set; }

    public bool endOfTrackReached { get; private set; }

    public override bool CanBeRemoved() => false;

    public ElementType GetTrackType() => ElementType.Rail;

    public Direction GetDirection() => Direction;

    public bool IsForward() => isForward;

    public void SetForward(bool value) => isForward = value;

    public bool CanChangeInnerDirection() => ChainRoot?.Length == 1;

    public void ChangeInnerDirection() => isForward = !isForward;

    /// <summary>On straight rails a wagon faces the way of its train.</summary>
    public void UpdateDirection(ChainElement rail)
    {
        if (Type != ElementType.LocomotiveWagon) return;
        var train = ((LocomotiveChain?)ChainRoot?.GetHead())?.Direction;
        if (rail.Layout == ChainLayout.UpDown) Direction = train == Direction.Up ? Direction.Up : Direction.Down;
        if (rail.Layout == ChainLayout.RightLeft) Direction = train == Direction.Right ? Direction.Right : Direction.Left;
    }

    public bool ShouldMove() => shouldMove;

    public void Moved(ChainElement track)
    {
        shouldMove = false;
        wasMoved = true;
        nextTrackLayout = track.Layout;
        endOfTrackReached = !track.IsBody();
    }

    public void Moved() => shouldMove = false;

    public void MoveNotPossible()
    {
    }

    public bool IsDestroyingGoldTileAfterMovement() => true;

    /// <summary>Only a train with wagons drives through what is in its way.</summary>
    public bool ShouldDestroyNext() => ChainRoot?.Length > 1;

    public void OnEdge()
    {
    }

    public void Blocked(ElementType type)
    {
    }

    public ElementType GetDestroyingType() => ElementType.None;

    protected override void OnInit() => Direction = (Direction)Layout;

    protected override void OnPlayerMoved()
    {
        shouldMove = true;
        wasMoved = false;
    }
}
