/*
 * Holds movers that set off after a player's move, and others that a neighbouring match sends on.
 * The first kind raises WantsToMove in OnPlayerMoved. Basketball raises it in OnNeighbourMatched
 * and lowers it when the move ends, while Mouse keeps a flag of its own that landing clears. How
 * each one is finished differs: hits from matches, a trigger from another element, or the rules of
 * Jumper.
 */
using static Noxa.Switcher.MoveConstraints;

namespace Noxa.Switcher;

/// <summary>Jumps onto another piece after every move until matches beside it have caught it.</summary>
public abstract class Runner(MoveConstraints constraints, float hits = 1)
    : MatchHitElement(hits), IEagerMover, IMovableAfterSwappables, IMovableWithConstraints, ICrushingMover
{
    public bool WantsToMove { get; set; }

    public int GetMoveConstraints() => (int)constraints;

    bool IMovable.IsDestroyingGoldTileAfterMovement() => false;

    protected override void OnPlayerMoved() => WantsToMove = true;
}

public sealed class Armadillo() : Runner(CheckAdjacentRequirements | OnPillowsOnly | MovementAllowedOnSide);

public sealed class Parrot() : Runner(CheckAdjacentRequirements);

/// <summary>
/// Takes four hits where the other runners take the default of one, and counts as an unlocked key
/// from the moment it can be removed.
/// </summary>
public sealed class Scarab() : Runner(CheckAdjacentRequirements | OnPillowsOnly | MovementAllowedOnSide, 4), IDependencyKey
{
    public bool IsUnlocked() => CanBeRemoved();
}

/// <summary>Flies off until a lizard has caught it.</summary>
public sealed class Bow : Element, IEagerMover, ICrushingMover, IDependencyKey
{
    /// <summary>
    /// Set by the first trigger and not reset, so removal and the unlocked key come together.
    /// </summary>
    private bool isCaught;

    public bool WantsToMove { get; set; }

    public override bool CanBeRemoved() => isCaught;

    public bool IsUnlocked() => isCaught;

    protected override void OnPlayerMoved() => WantsToMove = true;

    protected override void OnTriggeredByOther(ITriggerOther trigger) => isCaught = true;
}

/// <summary>Bounces away from every match beside it until it has had enough.</summary>
public sealed class Basketball(int hits)
    : MatchHitElement(hits), IPreCollectionMovable, IEagerMover, IMovableWithConstraints, IMovableToSelfFallback
{
    public ElementTriggerCount Counter => TriggerCount;

    public bool WantsToMove { get; set; }

    /// <summary>It bounced to another cell, not on the spot.</summary>
    public bool HasMoved { get; private set; }

    public int CurrentActivation { get; private set; }

    public int GetMoveConstraints() =>
        (int)(NoSameElementInRowNearby | DiagonalMovementNotBlocked | MovementAllowedOnSide | CanBeActivatedByNeighbourMatch);

    bool IMovable.IsDestroyingGoldTileAfterMovement() => false;

    void IMovable.Moved() => (WantsToMove, HasMoved) = (false, true);

    void IMovable.MoveNotPossible() => (WantsToMove, HasMoved) = (false, true);

    /// <summary>
    /// Coming back to its own cell ends the wish to move but leaves HasMoved false. A new match
    /// does not touch HasMoved, so it describes the last finished attempt.
    /// </summary>
    public void MovedToSelf() => (WantsToMove, HasMoved) = (false, false);

    protected override void OnNeighbourMatched(List<Element> neighbours)
    {
        // Hits count once per bounce. A second match before the ball has moved raises
        // CurrentActivation from 1 to 2 but leaves TriggerCount at 1.
        if (!WantsToMove) TriggerCount.Increment(1);
        // Must follow the increment: the hit that makes the ball removable must not send it off
        // again.
        if (CanBeRemoved()) return;
        WantsToMove = true;
        CurrentActivation++;
    }
}

/// <summary>Runs from cheese to cheese until all of it is eaten.</summary>
public sealed class Mouse() : Jumper(ElementType.Cheese, CageLookupMethod.NextFree)
{
    private bool shouldJump;

    /// <summary>Jumps so far.</summary>
    public int ActivationsCount { get; private set; }

    public override bool ActivatedByNeighbour() => true;

    public override bool ShouldJump() => shouldJump;

    public override bool AllowMultipleJumpOnOneCage() => true;

    public override void AddedToCage(CageElement? cage)
    {
        base.AddedToCage(cage);
        // Cleared even when the cage is null, so leaving a cage also cancels a pending jump, while
        // the count below rises just for a real landing. Several matches before one landing make a
        // single jump.
        shouldJump = false;
        if (cage is not null) ActivationsCount++;
    }

    protected override void OnNeighbourMatched(List<Element> neighbours) => shouldJump = true;
}
