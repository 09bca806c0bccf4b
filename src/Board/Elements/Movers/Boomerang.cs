namespace Noxa.Switcher;

/// <summary>
/// Knocks a banana off its tree after every turn with a match. Once no banana is left it flies into the last tree and is gone. Any other
/// one goes with its next match.
/// </summary>
public sealed class Boomerang
    : Element, IPreCollectionMovable, IEagerMover, IMovableWithConstraints, IMovableToElement, IMovableToSelfFallback,
    IDestroyableAfterMove, IPartnered, ILateUpdate
{
    private ElementData tree = ElementData.INVALID;
    private bool keyCollected;
    private bool hasMoved;

    /// <summary>A match has thrown it.</summary>
    public bool WantsToMove { get; set; }

    public int CurrentActivation { get; private set; }

    public ElementType Partner => ElementType.BananaTree;

    public int KeysCount { get; private set; }

    public int TotalTargetsCount { get; private set; }

    public Element? TargetLock { get; set; }

    private bool HasHit => tree != ElementData.INVALID;

    public override bool CanBeRemoved() => keyCollected && hasMoved;

    public override bool ActivatedByNeighbour() => true;

    bool IMovable.ShouldMove() => WantsToMove && HasHit;

    bool IMovable.IsDestroyingGoldTileAfterMovement() => false;

    void IMovable.Moved() => Land();

    void IMovable.MoveNotPossible() => Land();

    public void MovedToSelf() => Land();

    public int GetMoveConstraints() =>
        (int)(MoveConstraints.OnPillowsOnly | MoveConstraints.MovementAllowedOnSide | MoveConstraints.CanBeActivatedByNeighbourMatch);

    public bool ShouldMoveToElement() => WantsToMove && HasHit && keyCollected;

    public int GetElementIdToMoveTo() => tree.Id;

    public bool CanBeRemovedAfterMove() => CanBeRemoved();

    public bool IsDestroyingTargetAfterMove() => true;

    /// <summary>One banana a throw, also when a cover closes and keeps it from landing.</summary>
    public bool CanTrigger() => WantsToMove && !HasHit;

    public void ElementTriggered(ElementData e)
    {
        tree = e;
        // Another one has taken the last tree along.
        hasMoved |= keyCollected && !HasHit;
    }

    public void TargetCountNotification(int count) => TotalTargetsCount = count;

    public void DependencyKeyCollected() => keyCollected = true;

    public bool WasNotified() => keyCollected;

    public void SetNumberOfDependencyLockers(int count) => KeysCount = count;

    public void ElementLateUpdate() => (hasMoved, WantsToMove) = (false, false);

    protected override void OnNeighbourMatched(List<Element> neighbours)
    {
        if (WantsToMove) return;
        (WantsToMove, hasMoved) = (true, false);
        CurrentActivation++;
    }

    private void Land() => (WantsToMove, hasMoved, tree) = (false, true, ElementData.INVALID);
}
