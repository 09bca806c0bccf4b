/*
 * A tall, permanent element that asks for a line of gold after each move. OnPlayerMoved raises the
 * request and advances the count, the count picks the direction, and WasActivated withdraws the
 * request whatever its status.
 */
namespace Noxa.Switcher;

/// <summary>Gilds a line after every move of the player, turning from side to side.</summary>
public sealed class Lighthouse : BigElement, IDelayedGoldTileGenerator
{
    private List<Direction> allowedDirections = [Direction.Down, Direction.Left, Direction.Up, Direction.Right];
    private bool playerMoved;

    public int CurrentActivationCount { get; private set; }

    public override bool[,] GetShape() => Shapes.Tall;

    public override bool CanBeRemoved() => false;

    public bool IsReadyToActivate() => playerMoved;

    public void WasActivated(bool status) => playerMoved = false;

    public bool CanHaveGoldTileWhenActivated() => false;

    /// <summary>
    /// The count rises before the direction is read, so with the initial list the first move gives
    /// index 1, Left, and the fourth wraps round to Down.
    /// </summary>
    public Direction GetDirectionToGenerate() =>
        allowedDirections.Count == 0 ? Direction.NotDefined : allowedDirections[CurrentActivationCount % allowedDirections.Count];

    public List<Direction> GetAllowedDirections() => allowedDirections;

    public void SetAllowedDirections(List<Direction> directions) => allowedDirections = directions;

    protected override void OnPlayerMoved()
    {
        playerMoved = true;
        CurrentActivationCount++;
    }
}
