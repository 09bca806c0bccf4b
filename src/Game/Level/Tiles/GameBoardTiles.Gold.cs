using System.Collections;
using System.Numerics;
using Noxa.Switcher;

namespace Noxa;

/// <summary>Gold tiles appear in waves and shrink away.</summary>
public sealed partial class GameBoardTiles
{
    private static readonly ElementKey GoldTile = new(ElementType.GoldTile, ElementColor.None);

    private readonly Dictionary<Position, MoveData> goldTileToDelete = [];
    private readonly Dictionary<Position, MoveData> goldTileToDeleteOnSwappableUpdate = [];
    private SceneObject?[,] GoldTiles = new SceneObject?[0, 0];

    /// <summary>Gold that appears under the matched pieces at once.</summary>
    public HashSet<ElementData> matchTiles { get; } = [];

    public bool ShouldUpdate => HasSomethingToCreate || HasSomethingToRemove;

    public bool HasSomethingToCreate => false;

    public bool HasSomethingToRemove => goldTileToDelete.Count > 0;

    public bool HasSomethingToRemoveOnSwappablesUpdate => goldTileToDeleteOnSwappableUpdate.Count > 0;

    public bool HasGoldTileAt(Position position, bool ignoreRecentMatch) => GoldTiles[position.x, position.y].IsAlive();

    public void SpawnGoldTile(Position position)
    {
        ref var tile = ref GoldTiles[position.x, position.y];
        if (tile.IsAlive() || TilesPool.Get(GoldTile) is not { } view) return;
        view.Transform.SetParent(Transform, keepWorldPlace: false);
        view.Transform.LocalPosition = BoardSpace.ToPoint(position, BoardWidth, BoardHeight);
        tile = view.SceneObject;
    }

    public void OnGoldTilesCreated(List<ElementData> createdTiles, List<Position> matchedPositions)
    {
        foreach (var tile in createdTiles)
        {
            if (tile.CanHaveTileUnderneath) SpawnGoldTile(tile.Position);
            OnGoldTileSpawned?.Invoke(tile.Position, tile.Id);
        }
    }

    public void OnGoldTilesCreatedFromDirection(List<ElementData> createdTiles, List<Position> matchedPositions)
    {
        foreach (var tile in createdTiles)
        {
            if (tile.CanHaveTileUnderneath) SpawnGoldTile(tile.Position);
            OnGoldTileSpawnedFromDirection?.Invoke(tile.Position, tile.Id);
        }
    }

    public void UpdatedGoldTilesCreatedByBooster(List<Position> positions, Position[] startPosition)
    {
        foreach (var position in positions) SpawnGoldTile(position);
    }

    public void AddTileToSpawn(Position position) => matchTiles.Add(new ElementData(ElementType.GoldTile, ElementColor.None, -1, position, false, false));

    public void RemoveTileFromSpawn(Position position) => matchTiles.RemoveWhere(tile => tile.Position == position);

    public IEnumerator SpawnMatchTiles(float delay)
    {
        if (matchTiles.Count == 0) yield break;
        foreach (var tile in matchTiles) SpawnGoldTile(tile.Position);
        yield return Wait.Seconds(delay);
        matchTiles.Clear();
    }

    /// <summary>Starts the waves of the last step.</summary>
    public void UpdateTilesCreation()
    {
    }

    /// <param name="onBonusActivated">Told of the cell of each bonus as it fires.</param>
    public IEnumerator CreateBonusTiles(GameBoardStepData stepData, Action<Position>? onBonusActivated)
    {
        yield break;
    }

    /// <summary>The moves left turn into gold, one by one.</summary>
    public IEnumerator SpawnEndLogicTiles(List<ElementData> createdGoldTiles, System.Action onSpawned)
    {
        foreach (var tile in createdGoldTiles)
        {
            SpawnGoldTile(tile.Position);
            onSpawned();
            yield return Wait.Seconds(0.1f);
        }
    }

    public void ClearGoldTiles(Element?[,] goldTiles)
    {
        for (int y = 0; y < BoardHeight; y++)
            for (int x = 0; x < BoardWidth; x++)
                if (goldTiles[x, y] is { Type: ElementType.None }) DeleteGoldTile(new Position(x, y), 0);
    }

    public void DeleteGoldTile(Position boardPosition, float delay) => Delete(boardPosition);

    public void AddTileToRemoveAsync(Element element, Position position, bool onInit) => Delete(position);

    public void PreventFromDeletingGoldTiles(IReadOnlyCollection<ElementData> toKeep)
    {
        foreach (var element in toKeep) goldTileToDelete.Remove(element.Position);
    }

    /// <summary>The waiting deletion of a cell: its <see cref="MoveData.WasStarted"/> holds or releases it.</summary>
    public MoveData? GetTileDataToDelete(Position position) => goldTileToDelete.GetValueOrDefault(position);

    /// <param name="swappables">Those that wait for the movers instead.</param>
    public void DeleteAwaiting(bool swappables)
    {
    }

    /// <summary>The gold under a piece that takes it along goes as the piece sets off.</summary>
    public void UpdateStellarFieldWhenElementStartsMovement(MoveData move)
    {
        if (move.ClearTile is { } cell && cell != Position.INVALID && cell == move.BoardPosition) Delete(cell);
    }

    public void UpdateStellarFieldAfterElementEndItSMovement(MoveData move)
    {
        if (move.ClearTile is { } cell && cell != Position.INVALID) Delete(cell);
    }

    private void Delete(Position position)
    {
        ref var tile = ref GoldTiles[position.x, position.y];
        if (tile.IsAlive()) TilesPool.Retrive(GoldTile, tile.GetComponent<Switcher.View.ElementView>()!);
        tile = null;
    }
}
