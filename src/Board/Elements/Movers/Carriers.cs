using static Noxa.Switcher.MoveConstraints;

namespace Noxa.Switcher;

/// <summary>Sits on a piece and takes the next one after every move until gold catches it.</summary>
public abstract class Carrier(float hits = 1) : CageElement, IEagerMover, INotifyGoldTileActivationEvenIfAlreadyCreated
{
    public ElementTriggerCount TriggerCount { get; } = new(hits);

    public bool WantsToMove { get; set; }

    public override bool CanBeRemoved() => TriggerCount.IsCompleted();

    public override bool ShouldUncage() => true;

    public override bool ActivatedByGoldTile() => true;

    protected override void OnPlayerMoved() => WantsToMove |= !CanBeRemoved();

    protected override void OnGoldTileCreated() => TriggerCount.Increment(1);
}

/// <summary>Crawls to a cell beside it.</summary>
public sealed class Ant : Carrier, IMovableCross
{
    public bool IsMovingByCross() => true;
}

/// <summary>Crawls until a single hit is left: then it flies.</summary>
public sealed class Ladybug(int hits) : Carrier(hits == 0 ? 4 : hits), IMovableCross
{
    public bool IsMovingByCross() => !TriggerCount.AtLastStep();
}

/// <summary>Flies anywhere. A new one rests first.</summary>
public abstract class Insect(MoveConstraints constraints) : Carrier, IMovableWithConstraints
{
    public override bool CanHaveTileUnderneath() => !CanBeRemoved();

    public int GetMoveConstraints() => (int)constraints;

    protected override void OnCreatedFromGenerator() => WantsToMove = false;
}

public sealed class Bee() : Insect(OnPillowsOnly);

public sealed class NightmareGhost() : Insect(NoEmptyFieldsOnSides);

/// <summary>Matches with the piece in it and moves on to the next with every match.</summary>
public sealed class GingerHouse(int hits) : MatchedCage, IEagerMover, IMovableWithConstraints
{
    public ElementTriggerCount TriggerCount { get; } = new(Math.Max(1, hits));

    public bool WantsToMove { get; set; }

    public override bool CanBeRemoved() => TriggerCount.IsCompleted();

    public override void Matched()
    {
        TriggerCount.Increment(1);
        WantsToMove |= !CanBeRemoved();
    }

    public override bool ShouldBlockTileOnMatch() => true;

    public int GetMoveConstraints() => (int)(HasPillowsOnEachSide | MovementAllowedOnSide);
}
