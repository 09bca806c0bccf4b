/*
 * Lets listeners follow the board without the board knowing them. As events, they can be
 * subscribed to from outside but raised only inside GameBoard. Each is null until something
 * subscribes, so a raise needs a null check such as ?.Invoke. Handlers run one after another
 * within the raising call, so a slow one holds up the board and one that throws keeps the later
 * ones from being called. The board refers to its subscribers until they unsubscribe.
 */
namespace Noxa.Switcher;

/// <summary>
/// Everything that happens is told here. The flag onInit is true while the starting board is announced, false in play.
/// </summary>
public sealed partial class GameBoard
{
    public event InitializedCallback? OnInitialized;

    public event CollectedElementsCallback? OnElementsCollected;

    /// <summary>
    /// Shares its delegate type with OnPillowReplaced, OnTileCreated and
    /// OnGoldTileRemovedBySwappableGenerator, so one handler fits all four, but the delegate type
    /// does not show which of them was raised.
    /// </summary>
    public event ElementCreatedCallback? OnPillowAdded;

    public event ElementCreatedCallback? OnPillowReplaced;

    public event ElementCreatedInCageCallback? OnPillowReplacedInCage;

    public event ElementCreatedInCageCallback? OnPillowGeneratedInCage;

    public event ElementMovedCallback? OnPillowFall;

    public event ElementMovedCallback? OnPillowMoved;

    public event ElementSpecialMovement? OnSpecialMoved;

    public event ElementSwapCallback? OnPillowSwapped;

    public event ElementGeneratedCallback? OnPillowGenerated;

    public event BoosterGeneratedCallback? OnBoosterGenerated;

    public event BoosterBonusGeneratedCallback? OnBoosterBonusGenerated;

    public event BigElementGeneratedCallback? OnBigElementGenerated;

    public event ElementGeneratedByMoveCallback? OnPillowGeneratedByMove;

    public event ElementsGeneratedCallback? OnPillowsGenerated;

    public event ElementGeneratedCallback? OnTileGenerated;

    public event NightmareGeneratedCallback? OnNightmareGenerated;

    public event BonusCreatedCallback? OnBonusSpawned;

    public event MoveCreatedCallback? OnMoveCreated;

    public event ElementTargetLockCallback? OnElementTargetLock;

    public event ElementClonedCallback? OnElementCloned;

    public event ElementClonedCallback? OnTileCloned;

    public event ElementCreatedCallback? OnTileCreated;

    public event ElementCreatedCallback? OnGoldTileRemovedBySwappableGenerator;

    public event PlayerMoveCallback? OnPlayerMoved;

    public event GoldTilesClearedCallback? OnGoldTilesCleared;

    public event GoldTilesCreatedCallback? OnGoldTilesCreated;

    public event GoldTilesCreatedCallback? OnGoldTilesCreatedFromDirection;

    public event GoldTilesCreatedByBoosterCallback? OnBoosterCreateGoldTiles;

    /// <summary>
    /// Has the same delegate type as OnBoardBoosterActivated, so subscribing to the wrong one of
    /// the two still compiles.
    /// </summary>
    public event BoosterActivatedCallback? OnBoosterActivated;

    public event BoosterResetCallback? OnBoosterReset;

    public event EndSwipeActivatedCallback? OnEndSwipeActivated;

    public event BoosterActivatedCallback? OnBoardBoosterActivated;

    public event BonusActivatedOnElementCallback? OnBonusOnElementActivated;
}
