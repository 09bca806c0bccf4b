using System.Numerics;
using Noxa.Switcher;

namespace Noxa;

/// <summary>Where the board lies.</summary>
public sealed partial class GameBoardController
{
    /// <summary>From the middle of the first cell to that of the last.</summary>
    public Rect MeasuredRect { get; private set; }

    public bool HasMeasuredRect { get; private set; }

    /// <summary>The middle of the board, in its own space or in the world's.</summary>
    public Vector3 GetCenter(bool local)
    {
        var cells = GameBoard.Center;
        var center = Elements.BoardCoordinateTo3DPosition(cells[0]);
        if (cells.Length == 4 || cells.Length == 2 && cells[0].x != cells[1].x) center.X += BoardSpace.CellWidth / 2;
        if (cells.Length == 4 || cells.Length == 2 && cells[0].x == cells[1].x) center.Y -= BoardSpace.CellHeight / 2;
        return local ? center : Elements.RootTransform.TransformPoint(center);
    }

    /// <summary>Where a cell's middle is on the stage: for whoever plays without a hand.</summary>
    public Vector2 GetScreenPoint(Position cell) =>
        Camera.WorldToScreen(Elements.RootTransform.TransformPoint(Elements.BoardCoordinateTo3DPosition(cell)));

    /// <summary>Puts the played part of the board into the middle.</summary>
    private void OnBoardMeasured(Rect rect)
    {
        Transform.LocalPosition = new Vector3(-(rect.X + rect.Width / 2), -(rect.Y + rect.Height / 2), 0);
        if (GameTipsController.IsAlive()) GameTipsController.SetElementsOffset(Transform.LocalPosition);
        MeasuredRect = rect;
        HasMeasuredRect = true;
    }

    private Position CellAt(Vector2 pointer)
    {
        var place = Elements.RootTransform.InverseTransformPoint(Camera.ScreenToWorld(pointer));
        return Elements.Board3DPositionToCoordinate(new Vector2(place.X, place.Y));
    }
}
