/*
 * Home compares the piece inside with the kind it is made for and lets nothing pass by default;
 * each subclass opens the ways it needs. Aquarium and Bathtub can be removed once their animal is
 * out, Bathtub also when enough gold has been laid. Cheese goes by a count of visits, and
 * Teleporter stays for good.
 */
namespace Noxa.Switcher;

/// <summary>A cover made for one kind of animal. Boosters lay no gold on it.</summary>
public abstract class Home : CageElement, IPassThruWithForcedGoldTilesBlocking
{
    public bool ForceBlockingCreationOfGoldTiles() => true;

    public Element? GetElementUnderneath() => ElementInCage;

    public ElementType PassingElementType() => GetIntakeType();

    public virtual bool AllowUpdate() => true;

    public virtual bool IsPassThru() => false;

    public virtual bool IsPassingMatches() => false;

    public virtual bool IsPassingGoldTiles() => false;

    public virtual bool IsPassingNeighboursMatches() => false;

    /// <summary>
    /// An empty home compares null with the intake type, which gives false, so callers need no null
    /// check.
    /// </summary>
    protected bool IsAtHome => ElementInCage?.Type == GetIntakeType();
}

/// <summary>Bursts when the fish jumps out.</summary>
public sealed class Aquarium : Home, ICageFillableByRandom, ICageAcceptingJumpers
{
    private bool canBeRemoved;

    public override ElementType GetIntakeType() => ElementType.Fish;

    public override bool CanBeRemoved() => canBeRemoved;

    public override bool ShouldUncage() => canBeRemoved;

    public override bool ActivatedByNeighbour() => IsAtHome;

    public override bool IsPassThru() => !canBeRemoved;

    public override bool IsPassingMatches() => !canBeRemoved;

    public override bool IsPassingNeighboursMatches() => ElementInCage is not null;

    public bool ShouldBeFilled() => true;

    /// <summary>
    /// Takes a fish only while empty and whole; after the first fish has left it accepts no other.
    /// </summary>
    public bool IsAcceptingJumpers() => !canBeRemoved && ElementInCage is null;

    protected override void OnElementUnCage() => canBeRemoved = true;
}

/// <summary>Overflows after some gold tiles have been laid on it while the duck is in.</summary>
public sealed class Bathtub : Home, ICageFillableByRandom
{
    public int NeededTriggerCount;

    private bool canBeRemoved;

    public int CurrentTriggerCount { get; private set; }

    public override ElementType GetIntakeType() => ElementType.Duck;

    public override bool CanBeRemoved() => canBeRemoved;

    public override bool ShouldUncage() => canBeRemoved;

    public override bool ActivatedByGoldTile() => IsAtHome;

    public bool ShouldBeFilled() => true;

    protected override void OnGoldTileCreated()
    {
        // Gold laid while the duck is out doesn't count.
        if (!IsAtHome) return;
        CurrentTriggerCount++;
        // With three needed, the first two tiles change nothing and the third lets the bathtub go
        // and the duck out.
        canBeRemoved |= CurrentTriggerCount >= NeededTriggerCount;
    }

    protected override void OnElementUnCage() => canBeRemoved = true;
}

/// <summary>Eaten up after three visits of the mouse.</summary>
public sealed class Cheese : Home, ICageAcceptingJumpers
{
    /// <summary>
    /// Goes up with the first move or booster and stays up, so a mouse put in before the player has
    /// acted isn't counted as a visit.
    /// </summary>
    private bool playerHasActed;

    public ElementTriggerCount TriggerCount { get; } = new(3);

    public override ElementType GetIntakeType() => ElementType.Mouse;

    public override bool CanBeRemoved() => TriggerCount.IsCompleted();

    public override bool ShouldUncage() => TriggerCount.IsCompleted();

    public override bool IsPassThru() => ElementInCage is not null;

    public override bool IsPassingMatches() => ElementInCage is not null;

    public override bool IsPassingNeighboursMatches() => true;

    public bool IsAcceptingJumpers() => !TriggerCount.IsCompleted();

    protected override void OnPlayerMoved() => playerHasActed = true;

    protected override void OnBoosterUsed(BoosterType type) => playerHasActed = true;

    protected override void OnSetCageElement(Element? e)
    {
        // Null means that the cage is being emptied, so only arrivals count. A mouse there from
        // the start adds 0; three later arrivals complete the count and end the cheese.
        if (playerHasActed && e is not null) TriggerCount.Increment(1);
    }
}

/// <summary>Sends the fly to another teleporter with every move.</summary>
public sealed class Teleporter : Home, ICageAcceptingJumpers
{
    public override ElementType GetIntakeType() => ElementType.Fly;

    public override bool CanBeRemoved() => false;

    /// <summary>
    /// Open only while the fly is in; an empty teleporter lets nothing through on this answer.
    /// </summary>
    public override bool IsPassThru() => IsAtHome;

    public override bool IsPassingGoldTiles() => true;

    public bool IsAcceptingJumpers() => false;
}
