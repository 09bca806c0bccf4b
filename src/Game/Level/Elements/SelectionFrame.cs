using System.Numerics;
using Noxa.Assets;
using Noxa.Switcher;
using Noxa.Switcher.View;

namespace Noxa;

/// <summary>Marks the selected piece.</summary>
public static class SelectionFrame
{
    /// <summary>It lies under the pieces, and has to be seen around those that fill their cell.</summary>
    private const float Reach = 1.12f;

    private static readonly Vector2 Cell = new(BoardSpace.CellWidth, BoardSpace.CellHeight);

    public static SceneObject Make()
    {
        var frame = new SceneObject("Selection").With<SpriteRenderer>(it =>
        {
            it.Sprite = Drawing.Get(Pictures.Board.TileMarked).Whole();
            it.Size = Cell;
            it.SortingLayer = Layers.GamePlay;
            it.SortingOrder = int.MaxValue;
        }).With<Animator>(it => it.Plan = HudMotions.Mark);
        frame.Transform.LocalScale = new Vector3(Reach, Reach, 1);
        return frame;
    }

    /// <summary>It goes around all cells of a big element.</summary>
    public static void Fit(SceneObject frame, Element element)
    {
        var toMiddle = Vector3.Abs(GameBoardElements.CalculateBigElementOffset(element as BigElement)).AsVector2();
        frame.GetComponent<SpriteRenderer>()!.Size = Cell + toMiddle * 2 / Reach;
    }

    /// <summary>The frame stays where it was: what it should mark isn't known to the board.</summary>
    public static void Refuse(SceneObject stranger)
    {
        if (stranger.GetComponent<ElementView>() is { BaseElement: { } element })
            Logger.LogWarning($"Trying to set selection on element with type: {element.Type}", stranger);
    }
}
