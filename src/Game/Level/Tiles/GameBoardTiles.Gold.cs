using System.Collections;
using Noxa.Switcher;
using Noxa.Switcher.View;

namespace Noxa;

/// <summary>Gold tiles: each cell shows one at most. Under matched pieces they lie at once, the others come in waves.</summary>
public sealed partial class GameBoardTiles
{
    private static readonly ElementKey GoldTile = new(ElementType.GoldTile, ElementColor.None);

    private SceneObject?[,] GoldTiles = new SceneObject?[0, 0];

    /// <summary>Gold that appears under the matched pieces at once.</summary>
    public HashSet<ElementData> matchTiles { get; } = [];

    /// <summary>Something comes or goes: the board can't settle yet.</summary>
    public bool ShouldUpdate => HasSomethingToCreate || goldByBooster.Count > 0 || HasSomethingToRemove || pillowsForCollectors.Count > 0;

    /// <param name="ignoreRecentMatch">Don't count what the last match has laid.</param>
    public bool HasGoldTileAt(Position position, bool ignoreRecentMatch) =>
        GoldTiles[position.x, position.y].IsAlive() && !(ignoreRecentMatch && recentMatch.Contains(position));

    public void SpawnGoldTile(Position position)
    {
        ref var tile = ref GoldTiles[position.x, position.y];
        if (tile.IsAlive() || TilesPool.Get(GoldTile) is not { } view) return;
        view.Transform.SetParent(Transform, keepWorldPlace: false);
        view.Transform.LocalPosition = BoardSpace.ToPoint(position, BoardWidth, BoardHeight);
        tile = view.SceneObject;
        (view as GoldTileView)?.Appear();
    }

    public void AddTileToSpawn(Position position) => matchTiles.Add(GoldAt(position));

    public void RemoveTileFromSpawn(Position position) => matchTiles.RemoveWhere(tile => tile.Position == position);

    public IEnumerator SpawnMatchTiles(float delay)
    {
        if (matchTiles.Count == 0) yield break;
        foreach (var tile in matchTiles) SpawnGoldTile(tile.Position);
        yield return Wait.Seconds(delay);
        matchTiles.Clear();
    }

    /// <summary>The gold under a piece that takes it along goes as the piece sets off.</summary>
    public void UpdateStellarFieldWhenElementStartsMovement(MoveData move)
    {
        if (move.ClearTile is { } cell && cell == move.BoardPosition) TakeGoldAway(cell);
    }

    public void UpdateStellarFieldAfterElementEndItSMovement(MoveData move)
    {
        if (move.ClearTile is not { } cell) return;
        TakeGoldAway(cell);
        // It may have landed before the gold of the same step has spread this far.
        RemoveTileFromSpawn(cell);
        foreach (var gold in goldToCreate)
            if (gold.Cell == cell) gold.WasShown = true;
    }

    private static ElementData GoldAt(Position position) => new(ElementType.GoldTile, ElementColor.None, -1, position, false, false);

    private void TakeGoldAway(Position position)
    {
        if (position == Position.INVALID) return;
        ref var tile = ref GoldTiles[position.x, position.y];
        if (tile.IsAlive()) TilesPool.Retrive(GoldTile, tile.GetComponent<ElementView>()!);
        tile = null;
    }
}
