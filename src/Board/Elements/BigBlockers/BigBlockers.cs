/*
 * Counts hits on big blockers: OldRadio adds up the matches beside it, TallGoldHitElement the gold
 * tiles, and both can be removed once the count reaches the need. Pinapple counts nothing; it is a
 * landing place that accepts movers and is never removable.
 */
namespace Noxa.Switcher;

/// <summary>Plays as many notes as it gets matches.</summary>
public sealed class OldRadio(int neededTriggerCount) : BigElement
{
    public int TriggerCount { get; private set; }

    public int NeededTriggerCount { get; } = neededTriggerCount;

    public override bool[,] GetShape() => Shapes.Square;

    /// <summary>
    /// One step can add several matches and overshoot, so a test for equality would fail: with 5
    /// needed and 4 counted, 3 more give 7.
    /// </summary>
    public override bool CanBeRemoved() => TriggerCount >= NeededTriggerCount;

    public override bool ActivatedByNeighbour() => true;

    protected override void OnNeighbouringCombinationsMatched(int combinationsCount, int triggeredNeighbours) =>
        TriggerCount += triggeredNeighbours;
}

/// <summary>Two cells high and hit by gold.</summary>
public abstract class TallGoldHitElement(float hits) : BigElement, INotifyGoldTileActivationEvenIfAlreadyCreated
{
    public ElementTriggerCount TriggerCount { get; } = new(hits);

    public override bool[,] GetShape() => Shapes.Tall;

    public override bool CanBeRemoved() => TriggerCount.IsCompleted();

    public override bool ActivatedByGoldTile() => true;

    protected override void OnGoldTileCreated() => TriggerCount.Increment(1);
}

public sealed class Djinn() : TallGoldHitElement(1);

public sealed class StrengthTester(int hits) : TallGoldHitElement(hits);

/// <summary>Where the sloth lands: on its lower half.</summary>
public sealed class Pinapple : BigElement, IBigElementAcceptingMovables
{
    public override bool[,] GetShape() => Shapes.Tall;

    public override bool CanBeRemoved() => false;

    public bool IsReadyToAcceptMovable() => true;

    public void ElementHasMovedOnto()
    {
    }

    /// <summary>
    /// Shapes.Tall has one column and two rows, so offset 1 is the second row.
    /// </summary>
    public Position GetLandingOffsetPosition() => new(0, 1);
}
