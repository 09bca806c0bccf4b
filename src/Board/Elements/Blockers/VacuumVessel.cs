/*
 * Counts gold tiles that arrive from the one side derived from its direction.
 */
namespace Noxa.Switcher;

/// <summary>Takes in gold only from its open side.</summary>
public sealed class VacuumVessel(Direction direction, int neededActivations)
    : HitElement(neededActivations), IActivatedByGoldTileFromDirection, INotifyGoldTileActivationEvenIfAlreadyCreated
{
    /// <summary>
    /// The offset points against the named direction, with y growing downwards: Down gives (0, -1),
    /// the cell above. Right takes the last arm.
    /// </summary>
    private readonly Position goldTileDirection = direction switch
    {
        Direction.Down => new(0, -1),
        Direction.Up => new(0, 1),
        Direction.Left => new(1, 0),
        _ => new(-1, 0),
    };

    public Direction Direction { get; } = direction;

    public override bool ActivatedByGoldTile() => true;

    /// <summary>
    /// Counts without checking the side; that test is in CanBeActivatedFromDirection.
    /// </summary>
    public void GoldTileCreatedFromDirection() => TriggerCount.Increment(1);

    public bool CanBeActivatedFromDirection(Position direction) => direction == goldTileDirection;
}
