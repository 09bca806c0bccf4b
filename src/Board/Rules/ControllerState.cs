namespace Noxa.Switcher;

/// <summary>What the level on screen is busy with. Lives beside the rules, so that the watch over stuck boards needs no screen.</summary>
public enum ControllerState
{
    Initializing = 0,
    WaitingForInput = 1,
    BoardBusy = 2,
    OutOfMoves = 3,
    UsingEndSwipe = 4,
    GameWon = 5,
    GameLost = 6,
    CreatingGoldTilesUnderRequiredPillows = 7,
    CreatingGoldTilesUnderUnrequiredPillows = 8,
    SpreadingGoldTiles = 9,
    ClearingGoldTiles = 10,
    ShootingAndEatingPillows = 11,
    CreatingBonuses = 12,
    FallingAndUpdating = 13,
    AwaitingCollecting = 14,
    CollectionStarted = 15,
    AwaitingTilesRemoval = 16,
    CollectingPillowsDataToRemove = 17,
    AwaitingCollectionFinish = 18,
    CollectionFinished = 19,
    EndGameLogic = 20,
    NoPossibleMoves = 21,
}
