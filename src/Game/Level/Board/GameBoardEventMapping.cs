/*
 * Connects the board's events to the element and tile views, and some events of the two views to
 * each other. RegisterEvents subscribes everything and keeps both views in fields, which the
 * private handlers need to pass an event on in another form. UnregisterEvents is its mirror and
 * has to be given the same board, views and delayed value. An event added to one list belongs in
 * the other too.
 */
using System.Collections;
using Noxa.Switcher;

namespace Noxa;

/// <summary>
/// The one place where the board's events meet the views. Handlers are called in the order of this list, and it is part of how the game
/// behaves.
/// </summary>
public sealed class GameBoardEventMapping : IGameBoardEventMapping
{
    /// <summary>
    /// Set by RegisterEvents and not cleared by UnregisterEvents. One instance serves one pair of
    /// views: registering another pair redirects the private handlers of the first as well.
    /// </summary>
    private GameBoardElements Elements = null!;
    private GameBoardTiles TilesElements = null!;

    public void RegisterEvents(IGameBoard gameBoard, GameBoardElements elements, GameBoardTiles tiles, bool delayed)
    {
        (Elements, TilesElements) = (elements, tiles);
        // With delayed, the event takes the way through this class. For pillows the arguments stay
        // the same; for tiles, OnTileSpawn replaces the immediate argument with onInit: false.
        gameBoard.OnPillowAdded += delayed ? OnPillowAdded : elements.OnPillowAdded;
        gameBoard.OnTileCreated += delayed ? OnTileSpawn : tiles.OnTileSpawn;
        gameBoard.OnInitialized += elements.OnInitialized;
        gameBoard.OnPillowGenerated += elements.OnElementGenerated;
        gameBoard.OnBigElementGenerated += elements.OnBigElementGenerated;
        gameBoard.OnPillowGeneratedByMove += elements.OnElementGeneratedByMove;
        gameBoard.OnPillowsGenerated += elements.OnElementsGenerated;
        gameBoard.OnPillowMoved += elements.OnElementMoved;
        gameBoard.OnSpecialMoved += elements.OnSpecialMoved;
        gameBoard.OnPillowReplacedInCage += elements.OnPillowReplacedInCage;
        gameBoard.OnPillowGeneratedInCage += elements.OnPillowGeneratedInCage;
        gameBoard.OnPillowFall += elements.OnPillowFall;
        gameBoard.OnPillowSwapped += elements.OnPillowSwapped;
        gameBoard.OnElementTargetLock += elements.OnElementTargetLock;
        gameBoard.OnElementCloned += elements.OnElementCloned;
        gameBoard.OnTileCloned += tiles.OnTileCloned;
        gameBoard.OnGoldTileRemovedBySwappableGenerator += tiles.AddTileToRemoveAsync;
        gameBoard.OnMoveCreated += elements.OnMoveCreated;
        gameBoard.OnNightmareGenerated += elements.OnNightmareGenerated;
        // Subscribed after the elements' handler for the same event, so the tiles are initialized
        // second. Moving either line changes that order.
        gameBoard.OnInitialized += tiles.OnInitialized;
        gameBoard.OnBoosterCreateGoldTiles += tiles.UpdatedGoldTilesCreatedByBooster;
        gameBoard.OnGoldTilesCleared += tiles.ClearGoldTiles;
        gameBoard.OnGoldTilesCreated += tiles.OnGoldTilesCreated;
        gameBoard.OnGoldTilesCreatedFromDirection += tiles.OnGoldTilesCreatedFromDirection;
        gameBoard.OnTileGenerated += OnTileGenerated;
        gameBoard.OnBonusSpawned += elements.OnBonusSpawned;
        // From here on the views listen to each other, not to the board. These subscriptions live
        // on the views, so they would outlast a change of board if they were not removed.
        tiles.OnGoldTileSpawned += elements.OnGoldTileSpawned;
        tiles.OnGoldTileSpawnedFromDirection += elements.OnGoldTileSpawnedFromDirection;
        elements.OnMovementStarted += tiles.UpdateStellarFieldWhenElementStartsMovement;
        elements.OnMovementFinished += tiles.UpdateStellarFieldAfterElementEndItSMovement;
    }

    public void UnregisterEvents(IGameBoard gameBoard, GameBoardElements elements, GameBoardTiles tiles, bool delayed)
    {
        // A handler is only removed if it equals the one that was added. Registered with delayed
        // true and removed with false, OnPillowAdded would stay subscribed, and the board would go
        // on calling it.
        gameBoard.OnPillowAdded -= delayed ? OnPillowAdded : elements.OnPillowAdded;
        gameBoard.OnTileCreated -= delayed ? OnTileSpawn : tiles.OnTileSpawn;
        gameBoard.OnInitialized -= elements.OnInitialized;
        gameBoard.OnPillowGenerated -= elements.OnElementGenerated;
        gameBoard.OnBigElementGenerated -= elements.OnBigElementGenerated;
        gameBoard.OnPillowGeneratedByMove -= elements.OnElementGeneratedByMove;
        gameBoard.OnPillowsGenerated -= elements.OnElementsGenerated;
        gameBoard.OnPillowMoved -= elements.OnElementMoved;
        gameBoard.OnSpecialMoved -= elements.OnSpecialMoved;
        gameBoard.OnPillowReplacedInCage -= elements.OnPillowReplacedInCage;
        gameBoard.OnPillowGeneratedInCage -= elements.OnPillowGeneratedInCage;
        gameBoard.OnPillowFall -= elements.OnPillowFall;
        gameBoard.OnPillowSwapped -= elements.OnPillowSwapped;
        gameBoard.OnElementTargetLock -= elements.OnElementTargetLock;
        gameBoard.OnElementCloned -= elements.OnElementCloned;
        gameBoard.OnTileCloned -= tiles.OnTileCloned;
        gameBoard.OnGoldTileRemovedBySwappableGenerator -= tiles.AddTileToRemoveAsync;
        gameBoard.OnMoveCreated -= elements.OnMoveCreated;
        gameBoard.OnNightmareGenerated -= elements.OnNightmareGenerated;
        gameBoard.OnInitialized -= tiles.OnInitialized;
        gameBoard.OnBoosterCreateGoldTiles -= tiles.UpdatedGoldTilesCreatedByBooster;
        gameBoard.OnGoldTilesCleared -= tiles.ClearGoldTiles;
        // This one and the next may be gone already, since the end of a won level removes them
        // itself; removing them again has no effect.
        gameBoard.OnGoldTilesCreated -= tiles.OnGoldTilesCreated;
        gameBoard.OnGoldTilesCreatedFromDirection -= tiles.OnGoldTilesCreatedFromDirection;
        gameBoard.OnTileGenerated -= OnTileGenerated;
        gameBoard.OnBonusSpawned -= elements.OnBonusSpawned;
        tiles.OnGoldTileSpawned -= elements.OnGoldTileSpawned;
        tiles.OnGoldTileSpawnedFromDirection -= elements.OnGoldTileSpawnedFromDirection;
        elements.OnMovementStarted -= tiles.UpdateStellarFieldWhenElementStartsMovement;
        elements.OnMovementFinished -= tiles.UpdateStellarFieldAfterElementEndItSMovement;
    }

    /// <summary>
    /// Waits for a single frame and asks neither view whether it has finished.
    /// </summary>
    public IEnumerator WaitUntilDone()
    {
        yield return null;
    }

    private void OnPillowAdded(Element element, Position position, bool immediate) => Elements.OnPillowAdded(element, position, immediate);

    /// <summary>
    /// Passes onInit: false whatever the board said, so a delayed tile is never spawned as part of
    /// the initial setup.
    /// </summary>
    private void OnTileSpawn(Element element, Position position, bool immediate) =>
        TilesElements.OnTileSpawn(element, position, onInit: false);

    /// <summary>
    /// The tiles need places in space, and the conversion from board cells belongs to the elements,
    /// as does the generator's view; hence the detour through this class. Neither landed nor
    /// destroyBeforeLanding is passed on.
    /// </summary>
    private void OnTileGenerated(
        Position from, Position to, Element generator, Element generated, Element? landed, bool destroyBeforeLanding) =>
        TilesElements.OnTileGenerated(
            from, to, Elements.BoardCoordinateTo3DPosition(from), Elements.BoardCoordinateTo3DPosition(to), generator, generated,
            Elements.GetElementView(generator.Id));
}
