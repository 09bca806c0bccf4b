/*
 * Remembers the tile under the pointer and moves one shared border between the board and the
 * selected tile; CreateSelectionBorder has to run before SetActiveSelection.
 */
using Noxa.Switcher;

namespace Noxa;

public sealed partial class GameBoardTiles
{
    private SceneObject SelectionBorder = null!;

    public SceneObject? LastHoveredTile { get; private set; }

    public void UpdateHover(List<SceneObject>? wantedMove, Element? element)
    {
        var tile = element is null ? null : GetTileById(element.Id);
        // An element without a tile, or with one outside wantedMove, ends the hover; a null list
        // lets all tiles through.
        LastHoveredTile = tile is not null && (wantedMove is null || wantedMove.Contains(tile)) ? tile : null;
    }

    public SceneObject? GetHoveredElement() => LastHoveredTile;

    public void ResetHover() => LastHoveredTile = null;

    public void SetActiveSelection(SceneObject? tile)
    {
        SelectionBorder.Active = tile is not null;
        // Parked under the board, the border does not leave with a tile that returns to the pool.
        if (tile is null) SelectionBorder.Transform.SetParent(Transform, keepWorldPlace: false);
        else if (SceneObjectToElementView.ContainsKey(tile)) SelectionBorder.Transform.SetParent(tile.Transform, keepWorldPlace: false);
        else SelectionFrame.Refuse(tile);
    }

    private void CreateSelectionBorder()
    {
        SelectionBorder = SelectionFrame.Make();
        SelectionBorder.Active = false;
        SelectionBorder.Transform.SetParent(Transform, keepWorldPlace: false);
    }
}
