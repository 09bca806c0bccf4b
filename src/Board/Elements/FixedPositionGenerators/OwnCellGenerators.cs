/*
 * Generators that put their product on the cell where they stand. Board events such as gold, a
 * match beside them, a player's move or another element's trigger either advance their Generation
 * state or set a flag, and queries like IsIdle, CanBeRemoved and ShouldMove read the result. Some
 * also depend on another kind of element: they name it through GetDependantType and adjust when
 * ElementOnBoard or DependantElementsCount reports on it.
 */
namespace Noxa.Switcher;

/// <summary>Disappears under its own product until that is gone.</summary>
public interface IOwnCellGenerator : IFixedPositionGenerator
{
    /// <summary>
    /// No offset, unlike the (0, 1) that line feeders use by default.
    /// </summary>
    Position IFixedPositionGenerator.GetPositionOffset() => default;
}

/// <summary>Loses its bananas one by one to boomerangs.</summary>
public sealed class BananaTree() : HitGenerator(new(ElementType.Banana, limit: 3)), IImmediateGenerator, IOwnCellGenerator, IDependencyKey
{
    private bool isLastTrigger;

    public ElementTriggerCount TriggerCount => Generation.Made;

    /// <summary>The last tree stands until a boomerang takes it along.</summary>
    public override bool CanBeRemoved() => IsUnlocked() && !isLastTrigger;

    public bool IsUnlocked() => TriggerCount.IsCompleted();

    protected override void OnTriggeredByOther(ITriggerOther trigger)
    {
        Generation.Ready = true;
        // Once set it stays set, and CanBeRemoved then says no even when the tree is unlocked. A
        // boomerang with TotalTargetsCount 1 sets it; one with 2 leaves it as it was.
        isLastTrigger |= trigger is Boomerang { TotalTargetsCount: 1 };
    }
}

/// <summary>Has one shot for each sand castle that falls.</summary>
public sealed class Cannon()
    : GoldHitGenerator(new(ElementType.CannonBall)), IStateGenerator, IGenerateBeforeMovement, IOwnCellGenerator, IExtendedOnBoardDependant,
    ITargetLock
{
    /// <summary>
    /// False until ElementOnBoard reports that no sand castle is left, so the cannon stays while it
    /// may still have a target.
    /// </summary>
    private bool canBeRemoved;
    /// <summary>
    /// The last count above zero, kept to tell a changed count from a repeated one.
    /// </summary>
    private int castles;

    public bool IsEnabled { get; private set; } = true;

    public Element? TargetLock { get; set; }

    public override bool CanBeRemoved() => canBeRemoved;

    public override bool ActivatedByGoldTile() => IsEnabled;

    void IGenerator.Generated()
    {
        Generation.Completed();
        // The shot is spent: gold no longer activates the cannon until DependantElementsCount sees
        // a different number of castles.
        IsEnabled = false;
    }

    public ElementType GetDependantType() => ElementType.SandCastle;

    public ElementColor GetDependantColor() => ElementColor.None;

    public void ElementOnBoard(bool value) => canBeRemoved = !value;

    public bool ShouldUpdateEveryCollectMatch() => false;

    public bool ShouldLookInsideCages() => true;

    public void DependantElementsCount(int amount)
    {
        // With 3 castles known, another report of 3 changes nothing, so a spent cannon stays
        // spent; a report of 2 enables it again. Zero neither enables it nor overwrites the
        // remembered count.
        if (amount == 0 || amount == castles) return;
        castles = amount;
        IsEnabled = true;
    }

    public ElementType GetTargetElementType() => ElementType.SandCastle;

    public ElementColor GetTargetElementColor() => ElementColor.None;

    public void TargetCountNotification(int count)
    {
    }

    public bool ShouldImmediatelyUpdateTarget() => true;
}

/// <summary>Flies on with every move until gold stops it.</summary>
public sealed class Dart()
    : GoldHitGenerator(new(ElementType.DartCollectible, limit: 1)), IOwnCellGenerator, IEagerMover, IMovableAfterSwappables
{
    public bool WantsToMove { get; set; }

    public override bool ActivatedByGoldTile() => !Generation.Ready;

    /// <summary>
    /// A ready product outranks the wish to move, so gold holds the dart in place even after the
    /// player's next move has set WantsToMove.
    /// </summary>
    bool IMovable.ShouldMove() => WantsToMove && !Generation.Ready;

    protected override void OnPlayerMoved() => WantsToMove = true;
}

/// <summary>Gives its milk only while there is a machine to make ice cream of it.</summary>
public sealed class IceCreamMilk()
    : MatchHitGenerator(new(ElementType.IceCreamMilkDrop, limit: 1)), IImmediateGenerator, IOwnCellGenerator, IElementOnBoardDependant
{
    private bool collectorIsOnBoard;

    /// <summary>
    /// Being idle also keeps the magic wand from aiming at it, see WandActivable.
    /// </summary>
    public override bool IsIdle() => !collectorIsOnBoard;

    public ElementType GetDependantType() => ElementType.IceCreamMachine;

    public ElementColor GetDependantColor() => ElementColor.None;

    public void ElementOnBoard(bool value) => collectorIsOnBoard = value;

    public bool ShouldUpdateEveryCollectMatch() => true;

    public bool ShouldLookInsideCages() => false;

    protected override void OnNeighbourMatched(List<Element> neighbours)
    {
        // Without a machine the match is dropped before it reaches Generation, so the single
        // product isn't used up for nothing.
        if (collectorIsOnBoard) Generation.Hit();
    }
}

/// <summary>A cover that is eaten away in three bites.</summary>
public sealed class JellyCake : DynamicSwitcher, IStateGenerator, IImmediateGenerator, IOwnCellGenerator
{
    public GenerationState Generation { get; } = new(ElementType.CakeJellyBall, limit: 3);

    public ElementTriggerCount TriggerCount => Generation.Made;

    public override bool CanBeRemoved() => Generation.IsUsedUp;

    public override bool ActivatedByNeighbour() => true;

    /// <summary>
    /// Comes once per matched cell beside it, so a match that touches the cake with two cells calls
    /// Hit twice.
    /// </summary>
    protected override void OnNeighbourMatched(List<Element> neighbours) => Generation.Hit();
}

/// <summary>Shoots while a wall is left to be shot at.</summary>
public sealed class Slingshot() : GoldHitGenerator(new(ElementType.Ball)), IImmediateGenerator, IOwnCellGenerator, IElementOnBoardDependant
{
    /// <summary>
    /// Starts false: until a wall is reported the slingshot is idle and gold tiles don't count.
    /// </summary>
    private bool isActive;

    public override bool IsIdle() => !isActive;

    public ElementType GetDependantType() => ElementType.Wall;

    public ElementColor GetDependantColor() => ElementColor.None;

    public void ElementOnBoard(bool value) => isActive = value;

    public bool ShouldUpdateEveryCollectMatch() => true;

    public bool ShouldLookInsideCages() => false;

    protected override void OnGoldTileCreated()
    {
        // The same guard as IsIdle, repeated because this event arrives whether or not the
        // slingshot is idle.
        if (isActive) Generation.Hit();
    }
}
