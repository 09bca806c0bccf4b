/*
 * Big generators that work along a line. Hits or gold make the Generation ready, GetDirection and
 * the start offset say where the line runs, and Generated closes the round. RaySweeper holds what
 * the ray throwers share, including the permission to fall back to a random place; Telescope and
 * TennisMachine add their own way of charging and aiming.
 */
namespace Noxa.Switcher;

/// <summary>Sends its whole row to sleep after every fourth gold tile.</summary>
public sealed class MusicBox() : BigGoldHitGenerator(Shapes.Wide, new(ElementType.SleepingPillow, hits: 4)), ILineGenerator
{
    public int TriggerCount => (int)Generation.Hits.Current;

    public Direction GetDirection() => Direction.LeftRight;

    public bool ShouldFallbackToRandomSpawn() => false;

    public void NotifyFallbackOccurred()
    {
    }
}

/// <summary>Covers every piece on its way to the edge. When there is none it takes one somewhere else.</summary>
public abstract class RaySweeper(bool[,] shape, ElementType product, float hits, Direction direction)
    : BigHitGenerator(shape, new(product, WholeRay, hits: hits)), IStateGenerator, ILineGenerator
{
    private const int WholeRay = -1;

    /// <summary>
    /// Permits one fallback per round: NotifyFallbackOccurred takes it away and Generated gives it
    /// back.
    /// </summary>
    private bool shouldFallback = true;

    public Direction Direction { get; } = direction;

    public virtual Direction GetDirection() => Direction;

    public bool ShouldFallbackToRandomSpawn() => shouldFallback;

    public void NotifyFallbackOccurred() => shouldFallback = false;

    /// <summary>
    /// The round is closed before OnGenerated runs, so a subclass may already prepare the next one
    /// there.
    /// </summary>
    void IGenerator.Generated()
    {
        Generation.Completed();
        shouldFallback = true;
        OnGenerated();
    }

    protected virtual void OnGenerated()
    {
    }
}

/// <summary>Looks up and ahead by turns.</summary>
public sealed class Telescope(Direction direction, int hits) : RaySweeper(Shapes.Square, ElementType.CosmonautHelmet, hits, direction)
{
    public ElementTriggerCount TriggerCount => Generation.Hits;

    /// <summary>Where it will look next.</summary>
    public Direction CurrentDirection { get; private set; } = direction;

    public override Direction GetDirection() => CurrentDirection;

    /// <summary>
    /// The offset picks the column the ray leaves from. A telescope facing right uses the second
    /// column for both of its directions, one facing left stays at the first.
    /// </summary>
    public override Position GetStartSpawningPositionOffset() =>
        CurrentDirection == Direction.Right || (CurrentDirection == Direction.Up && Direction != Direction.Left) ? new(1, 0) : default;

    public override bool ActivatedByNeighbour() => true;

    /// <summary>
    /// Matches made at the same time count singly: two combinations give two hits.
    /// </summary>
    protected override void OnNeighbouringCombinationsMatched(int combinationsCount, int triggeredNeighbours) =>
        Generation.Hit(combinationsCount);

    /// <summary>
    /// Swaps between the home direction and Up, starting with the home direction. It changes only
    /// after a ray is done, so the aim holds while hits are collected.
    /// </summary>
    protected override void OnGenerated() => CurrentDirection = CurrentDirection == Direction.Up ? Direction : Direction.Up;
}

public sealed class TennisMachine(Direction direction, int triggerCount)
    : RaySweeper(direction is Direction.Up or Direction.Down ? Shapes.Tall : Shapes.Wide, ElementType.TennisBall, triggerCount, direction),
        INotifyGoldTileActivationEvenIfAlreadyCreated
{
    /// <summary>Since the last ball.</summary>
    public int Hits { get; private set; }

    public int TriggerCount { get; } = triggerCount;

    public override Position GetStartSpawningPositionOffset() => Direction switch
    {
        Direction.Down => new(0, 1),
        Direction.Right => new(1, 0),
        _ => default,
    };

    public override bool ActivatedByGoldTile() => true;

    /// <summary>Gold that comes while a ball is ready counts for the next one.</summary>
    protected override void OnGoldTileCreated()
    {
        // With a TriggerCount of 3, the first two tiles return here; the third sets Hits back to 0
        // and readies the ball. Ready is set directly, without going through Generation.Hit.
        if (++Hits < TriggerCount) return;
        Hits = 0;
        Generation.Ready = true;
    }
}
