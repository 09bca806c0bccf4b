namespace Noxa.Switcher;

/// <summary>Moves by itself when the board has settled.</summary>
public interface IMovable
{
    bool ShouldMove();

    bool IsDestroyingGoldTileAfterMovement();

    void Moved();

    void MoveNotPossible();
}

/// <summary>Moves only in the pass after the swappables.</summary>
public interface IMovableAfterSwappables : IMovable;

/// <summary>Moves also inside the collection step, before anything is removed.</summary>
public interface IPreCollectionMovable : IMovable;

/// <summary>Steps to a cell beside it instead of anywhere.</summary>
public interface IMovableCross : IMovable
{
    bool IsMovingByCross();
}

/// <summary>Moves onto one certain element.</summary>
public interface IMovableToElement : IMovable
{
    bool ShouldMoveToElement();

    int GetElementIdToMoveTo();
}

/// <summary>Counts staying as a move when there is nowhere to go.</summary>
public interface IMovableToSelfFallback : IMovable
{
    void MovedToSelf();
}

/// <summary>Hops onto elements of one kind.</summary>
public interface IMovableOnElements : IMovable
{
    void NoMoreElementsToMoveOn();

    void MoveIsNotPossible();

    ElementType GetElementType();

    ElementColor GetElementColor();
}

/// <summary>Limits its target cells by <see cref="MoveConstraints"/>.</summary>
public interface IMovableWithConstraints : IMovable
{
    int GetMoveConstraints();
}

/// <summary>Lands at least so far from where it stood.</summary>
public interface IMovableWithProximityZone : IMovableWithConstraints
{
    int GetMinimumDistance();
}

/// <summary>Faces a direction.</summary>
public interface IDirection
{
    Direction GetDirection();
}

/// <summary>Rolls ahead cell by cell over what stands there.</summary>
public interface IDestroyNextOnMove : IMovable, IDirection
{
    bool ShouldDestroyNext();

    void OnEdge();

    void Blocked(ElementType type);

    ElementType GetDestroyingType();
}

/// <summary>May leave, or destroy its target, right after a move.</summary>
public interface IDestroyableAfterMove : IMovable
{
    bool CanBeRemovedAfterMove();

    bool IsDestroyingTargetAfterMove();
}

/// <summary>Runs on track tiles.</summary>
public interface IElementOnTrack : IDirection
{
    ElementType GetTrackType();

    void ChangeInnerDirection();

    bool CanChangeInnerDirection();

    bool IsForward();

    void SetForward(bool value);

    void UpdateDirection(ChainElement rail);
}

/// <summary>Drives along its track.</summary>
public interface IMovableOnTrack : IElementOnTrack, IDestroyNextOnMove
{
    void Moved(ChainElement track);
}

/// <summary>A landing place for movers.</summary>
public interface IAcceptingMovables
{
    bool IsReadyToAcceptMovable();

    void ElementHasMovedOnto();
}

/// <summary>A landing place on one of several cells.</summary>
public interface IBigElementAcceptingMovables : IAcceptingMovables
{
    Position GetLandingOffsetPosition();
}

/// <summary>Competes with others of its kind for a mover.</summary>
public interface IElementWithSearchOrder
{
    ElementSearchOrder GetElementSearchOrder();
}

/// <summary>Competes by priority.</summary>
public interface IPrioritetizedElement : IElementWithSearchOrder
{
    int GetSearchPriority();
}

/// <summary>Hears when it stands in another cell.</summary>
public interface INotifyAboutPositionChanged
{
    Position GetLastPosition();

    void NotifyAboutPositionChanged(Position newPosition);

    void SetInitialPosition(Position position);
}

/// <summary>Hears when it can fall no further.</summary>
public interface INotifyAboutBotttomReach : INotifyAboutPositionChanged
{
    bool ShouldBeNotifiedOnBottomReach();

    void EndOfMap();
}
