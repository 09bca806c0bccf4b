using Noxa.Assets;

namespace Noxa;

/// <summary>Marks the selected piece.</summary>
public static class SelectionFrame
{
    public static SceneObject Make() => new SceneObject("Selection").With<SpriteRenderer>(it =>
    {
        it.Sprite = Drawing.Get(Pictures.Board.TileMarked).Whole();
        it.Size = new System.Numerics.Vector2(BoardSpace.CellWidth, BoardSpace.CellHeight);
        it.SortingLayer = Layers.GamePlay;
        it.SortingOrder = int.MaxValue;
    });
}
