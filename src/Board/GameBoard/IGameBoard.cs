/*
 * Lets outside code follow the board through events instead of reading its grids, with an event
 * for each kind of change and a delegate type that fixes the data it carries. Several events share
 * a delegate type, so a handler attached to the wrong one still compiles. Events without
 * subscribers are null and must be raised with a null check.
 */
namespace Noxa.Switcher;

/// <summary>The board as goals, score and views see it. Handlers are called in the order in which they subscribed.</summary>
public interface IGameBoard
{
    event InitializedCallback? OnInitialized;

    event CollectedElementsCallback? OnElementsCollected;

    event ElementCreatedCallback? OnPillowAdded;

    event ElementCreatedCallback? OnPillowReplaced;

    event ElementCreatedInCageCallback? OnPillowReplacedInCage;

    event ElementCreatedInCageCallback? OnPillowGeneratedInCage;

    event ElementMovedCallback? OnPillowFall;

    /// <summary>
    /// In a cage jump this is raised after the new cage has received the element, but before the
    /// jumper is told of it and before a cell it leaves is emptied.
    /// </summary>
    event ElementMovedCallback? OnPillowMoved;

    event ElementSpecialMovement? OnSpecialMoved;

    event ElementSwapCallback? OnPillowSwapped;

    event ElementGeneratedCallback? OnPillowGenerated;

    event BigElementGeneratedCallback? OnBigElementGenerated;

    event ElementGeneratedByMoveCallback? OnPillowGeneratedByMove;

    event ElementsGeneratedCallback? OnPillowsGenerated;

    event ElementGeneratedCallback? OnTileGenerated;

    event NightmareGeneratedCallback? OnNightmareGenerated;

    event BonusCreatedCallback? OnBonusSpawned;

    event MoveCreatedCallback? OnMoveCreated;

    event ElementTargetLockCallback? OnElementTargetLock;

    event ElementClonedCallback? OnElementCloned;

    event ElementClonedCallback? OnTileCloned;

    event PlayerMoveCallback? OnPlayerMoved;

    event ElementCreatedCallback? OnTileCreated;

    event ElementCreatedCallback? OnGoldTileRemovedBySwappableGenerator;

    event GoldTilesClearedCallback? OnGoldTilesCleared;

    event GoldTilesCreatedCallback? OnGoldTilesCreated;

    event GoldTilesCreatedCallback? OnGoldTilesCreatedFromDirection;

    event GoldTilesCreatedByBoosterCallback? OnBoosterCreateGoldTiles;

    event BoosterActivatedCallback? OnBoosterActivated;

    event BoosterActivatedCallback? OnBoardBoosterActivated;

    event EndSwipeActivatedCallback? OnEndSwipeActivated;

    /// <summary>
    /// May be null, so readers must check first.
    /// </summary>
    IReadOnlyList<Requirement>? Requirements { get; set; }

    /// <summary>Would a collector on the board take the element?</summary>
    bool HasCollectorRequirement(ElementData element);
}
