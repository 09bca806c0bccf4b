namespace Noxa.Switcher;

/// <summary>What a cell must offer so that a mover lands there.</summary>
[Flags]
public enum MoveConstraints
{
    None = 0,
    CanBeActivatedByNeighbourMatch = 1,
    CanBeActivatedByGoldTiles = 2,
    CanCreateMatch = 4,
    MovementAllowedOnSide = 8,
    NoEmptyFieldsOnSides = 16,
    OnPillowsOnly = 32,
    DiagonalMovementNotBlocked = 64,
    NoSameElementInRowNearby = 128,
    WithProximityZone = 256,
    HasPillowsOnEachSide = 512,
    MinimumTwoFieldsDistance = 1024,
    CheckAdjacentRequirements = 2048,
}
