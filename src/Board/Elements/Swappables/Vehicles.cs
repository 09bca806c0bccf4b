namespace Noxa.Switcher;

/// <summary>Fuelled by gold it rises by two cells, each of which burns half of the fuel.</summary>
public sealed class Rocket(int triggerCount) : Walker(Direction.Up), IEagerSwappable, INotifyGoldTileActivationEvenIfAlreadyCreated
{
    private const int SwapsPerFuelling = 2;

    private int availableSwaps;

    public ElementTriggerCount TriggerCount { get; } = new(triggerCount);

    public override bool ActivatedByGoldTile() => true;

    public override bool IsDestroyingGoldTileAfterCompletedMovement() => true;

    int ISwappable.SwapsCount() => SwapsPerFuelling;

    public override void Swapped()
    {
        base.Swapped();
        TriggerCount.Decrement(TriggerCount.Needed / SwapsPerFuelling);
        availableSwaps--;
        WantsToSwap = availableSwaps > 0;
    }

    public override void Blocked()
    {
        base.Blocked();
        availableSwaps = 0;
    }

    /// <summary>A barred rocket keeps its fuel and tries again.</summary>
    protected override void OnPlayerMoved() => Ignite();

    protected override void OnGoldTileCreated()
    {
        TriggerCount.Increment(1);
        Ignite();
    }

    private void Ignite()
    {
        if (!TriggerCount.IsCompleted()) return;
        availableSwaps = SwapsPerFuelling;
        SetOff();
    }
}

/// <summary>Drives on by a cell whenever enough combinations have been matched beside it.</summary>
public sealed class Train2(Direction direction, int triggerCount) : Walker(direction), IEagerSwappable
{
    public Direction CurrentDirection => Direction;

    public ElementTriggerCount TriggerCount { get; } = new(triggerCount);

    public override bool ActivatedByNeighbour() => !CanBeRemoved() && !TriggerCount.IsCompleted();

    public override bool IsDestroyingGoldTileAfterCompletedMovement() => true;

    bool ISwappable.ShouldSwap() => TriggerCount.IsCompleted();

    public override void Swapped()
    {
        base.Swapped();
        TriggerCount.ResetCurrent(true);
    }

    protected override void OnNeighbouringCombinationsMatched(int combinationsCount, int triggeredNeighbours) =>
        TriggerCount.Increment(combinationsCount);
}

/// <summary>Takes another colour with every step that gold makes it take.</summary>
public sealed class Chameleon(Direction direction, int triggerCount) : GoldWalker(direction), IColorChange
{
    private bool canChangeColor;

    public ElementTriggerCount TriggerCount { get; } = new(triggerCount);

    public override bool CanBeRemoved() => TriggerCount.IsCompleted() || base.CanBeRemoved();

    public override bool IsDestroyingGoldTileAfterCompletedMovement() => true;

    public override void Swapped()
    {
        base.Swapped();
        TriggerCount.Increment(1);
        canChangeColor = true;
    }

    public override void Blocked()
    {
        base.Blocked();
        canChangeColor = false;
    }

    public void SetColor(ElementColor color)
    {
        Color = color;
        canChangeColor = false;
    }

    public ElementColor GetCurrentColor() => Color;

    public bool CanChangeColor() => canChangeColor;

    public bool ShouldBeUniqueOnBoard() => false;
}

/// <summary>Drives on by a cell for each match beside it and heeds its own kind on the road.</summary>
public abstract class Lorry(Direction direction) : Walker(direction), ISwappableWithOppositeDirectionOnly
{
    public ElementCustomTriggerManager Triggers { get; } = new();

    public override bool ActivatedByNeighbour() => true;

    public bool ResetShouldSwapWithOppositeDirection() => true;

    public bool WaitForOtherAheadIfSameDirection() => true;

    public override void Swapped()
    {
        base.Swapped();
        Triggers.SetTrigger(ElementCustomTrigger.Moved);
    }

    public override void Blocked()
    {
        base.Blocked();
        Triggers.SetTrigger(ElementCustomTrigger.Blocked);
    }

    protected override void OnNeighbourMatched(List<Element> neighbours)
    {
        if (CanBeRemoved()) return;
        SetOff();
        Triggers.SetTrigger(ElementCustomTrigger.Activated);
    }
}

/// <summary>Leaves after a number of steps, wherever it is then, or where its way ends.</summary>
public sealed class Truck(Direction direction, int triggerCount) : Lorry(direction)
{
    public ElementTriggerCount TriggerCount { get; } = new(triggerCount);

    public override bool CanBeRemoved() => TriggerCount.IsCompleted() || base.CanBeRemoved();

    public override void Swapped()
    {
        base.Swapped();
        TriggerCount.Increment(1);
    }
}

/// <summary>Falls with the pieces, and leaves wherever it comes to the edge.</summary>
public sealed class MonsterTruck(Direction direction) : Lorry(direction), ISwappableEndOnNoTile, INotifyAboutPositionChanged
{
    private Position lastPosition;
    private bool hasFallen;

    public bool ShouldBeNotifiedOnEdge() => hasFallen;

    public Position GetLastPosition() => lastPosition;

    public void SetInitialPosition(Position position) => lastPosition = position;

    public void NotifyAboutPositionChanged(Position newPosition)
    {
        lastPosition = newPosition;
        hasFallen = true;
    }
}
