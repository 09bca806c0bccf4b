namespace Noxa.Switcher;

/// <summary>Moves when it feels like it. One try satisfies it.</summary>
public interface IEagerMover : IMovable
{
    bool WantsToMove { get; set; }

    bool IMovable.ShouldMove() => WantsToMove;

    bool IMovable.IsDestroyingGoldTileAfterMovement() => true;

    void IMovable.Moved() => WantsToMove = false;

    void IMovable.MoveNotPossible() => WantsToMove = false;
}

/// <summary>Crushes the piece on which it lands.</summary>
public interface ICrushingMover : IDestroyableAfterMove
{
    bool IDestroyableAfterMove.CanBeRemovedAfterMove() => false;

    bool IDestroyableAfterMove.IsDestroyingTargetAfterMove() => true;
}
