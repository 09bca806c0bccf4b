using Noxa.Assets;
using Noxa.Switcher.View;

namespace Noxa;

/// <summary>Marks the selected piece.</summary>
public static class SelectionFrame
{
    /// <summary>It lies under the pieces, and has to be seen around those that fill their cell.</summary>
    private const float Reach = 1.12f;

    public static SceneObject Make() => new SceneObject("Selection").With<SpriteRenderer>(it =>
    {
        it.Sprite = Drawing.Get(Pictures.Board.TileMarked).Whole();
        it.Size = new System.Numerics.Vector2(BoardSpace.CellWidth, BoardSpace.CellHeight) * Reach;
        it.SortingLayer = Layers.GamePlay;
        it.SortingOrder = int.MaxValue;
    }).With<Animator>(it => it.Plan = HudMotions.Mark);

    /// <summary>The frame stays where it was: what it should mark isn't known to the board.</summary>
    public static void Refuse(SceneObject stranger)
    {
        if (stranger.GetComponent<ElementView>() is { BaseElement: { } element })
            Logger.LogWarning($"Trying to set selection on element with type: {element.Type}", stranger);
    }
}
