namespace Noxa.Switcher;

/// <summary>
/// A chain whose dropped part does not leave: it moves onto a piece and lies there to be collected. The last part of a longer chain becomes
/// such a piece where it stands.
/// </summary>
public abstract class LoosePartChain(ElementType loosePart, MoveConstraints constraints)
    : TriggerableChainElement, ITypeChanger, IPreCollectionMovable, IMovableWithProximityZone
{
    private bool canBeRemoved;

    /// <summary>What a dropped part becomes.</summary>
    public ElementType LoosePart => loosePart;

    public int ActivationsCount { get; private set; }

    public bool HasMoved { get; private set; }

    /// <summary>The part lies loose on the board.</summary>
    protected bool IsLoose => Type == LoosePart;

    protected bool CanTriggerChain => !IsLoose && SnakeRoot is { } root && (root.SingleElement || root.Length > 1);

    public override bool CanBeRemoved() => canBeRemoved;

    public bool ShouldMove() => !IsLoose && SnakeRoot is null && !HasMoved;

    public void Moved() => HasMoved = true;

    public void MoveNotPossible() => HasMoved = true;

    public bool IsDestroyingGoldTileAfterMovement() => true;

    public int GetMoveConstraints() => (int)constraints;

    public int GetMinimumDistance() => 2;

    public bool ShouldChangeType() =>
        !IsLoose && (HasMoved || (SnakeRoot is { SingleElement: false, Length: 1 } root && root.GetHead() == this));

    public void ChangeType() => Type = LoosePart;

    protected void Collect() => canBeRemoved = true;

    protected override void OnTailActivated(ChainElement tail)
    {
        if (tail == this && ActivationsCount < SnakeRoot?.TriggerCount.Needed) ActivationsCount++;
    }

    protected override void OnTailRemoved(ChainElement tail)
    {
        if (tail == this) SnakeRoot = null;
    }
}

/// <summary>Broken off by gold, picked up by a match.</summary>
public sealed class BuenoChain() : LoosePartChain(
    ElementType.BuenoPiece,
    MoveConstraints.WithProximityZone | MoveConstraints.OnPillowsOnly | MoveConstraints.MovementAllowedOnSide
    | MoveConstraints.CanBeActivatedByNeighbourMatch)
{
    public override bool ActivatedByGoldTile() => !IsLoose;

    public override bool ActivatedByNeighbour() => IsLoose;

    protected override void OnGoldTileCreated()
    {
        if (CanTriggerChain) SnakeRoot!.Trigger();
    }

    protected override void OnNeighbourMatched(List<Element> neighbours) => Collect();
}

/// <summary>Cut off by a match, picked up by gold.</summary>
public sealed class PumpkinChain() : LoosePartChain(
    ElementType.PumpkinChainCollectible,
    MoveConstraints.WithProximityZone | MoveConstraints.OnPillowsOnly | MoveConstraints.MovementAllowedOnSide
    | MoveConstraints.CanBeActivatedByGoldTiles),
    INotifyGoldTileActivationEvenIfAlreadyCreated
{
    public override bool IsBlockingPosition() => !IsLoose;

    public override bool ActivatedByGoldTile() => IsLoose;

    public override bool ActivatedByNeighbour() => CanTriggerChain;

    public bool AlwaysInformAboutGoldTileCreated() => IsLoose;

    protected override void OnGoldTileCreated() => Collect();

    protected override void OnNeighbourMatched(List<Element> neighbours)
    {
        if (CanTriggerChain) SnakeRoot!.Trigger();
    }
}
