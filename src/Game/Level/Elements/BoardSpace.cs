using System.Numerics;
using Noxa.Switcher;

namespace Noxa;

/// <summary>Where cells lie: the board's middle is the origin of its own space, row 0 is at the top.</summary>
public static class BoardSpace
{
    public const float CellWidth = 0.7f;
    public const float CellHeight = 0.64f;

    /// <summary>Depth of the board's edge. Whatever has a cell stands before it at 0, and is seen whole however far it reaches.</summary>
    public const float EdgeDepth = 1;

    /// <summary>Depth of what comes in from above: the edge cuts it.</summary>
    public const float DepthBehind = EdgeDepth + 1;

    /// <summary>Depth of what moves or flies.</summary>
    public const float DepthInFront = EdgeDepth - 2;

    /// <summary>The middle of a cell.</summary>
    public static Vector3 ToPoint(Position cell, int boardWidth, int boardHeight) => new(
        cell.x * CellWidth + CellWidth / 2 - boardWidth * 0.5f * CellWidth,
        -CellHeight / 2 - cell.y * CellHeight + boardHeight * 0.5f * CellHeight,
        0);

    /// <summary>The cell under a point; invalid above and left of the board. Right of it and below, cells go on.</summary>
    public static Position ToCell(Vector2 point, int boardWidth, int boardHeight)
    {
        float right = point.X + boardWidth * 0.5f * CellWidth;
        float down = boardHeight * 0.5f * CellHeight - point.Y;
        return right < 0 || down < 0 ? Position.INVALID : new Position((int)(right / CellWidth), (int)(down / CellHeight));
    }
}
