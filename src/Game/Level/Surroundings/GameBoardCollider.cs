using System.Numerics;

namespace Noxa;

/// <summary>What the pointer meets on the board.</summary>
public sealed class GameBoardCollider : Component
{
    /// <summary>The whole board, around this object.</summary>
    public Vector2 Size;

    public Vector2 ElementSize = new(BoardSpace.CellWidth, BoardSpace.CellHeight);

    /// <summary>Where in the world the pointer is on the board; nothing beside it.</summary>
    public Vector3? GetCollisionPoint(Camera camera)
    {
        var place = Transform.InverseTransformPoint(camera.ScreenToWorld(Input.mousePosition)).AsVector2();
        return Rect.Around(Vector2.Zero, Size).Contains(place) ? Transform.TransformPoint(new Vector3(place, 0)) : null;
    }

    /// <summary>Both places are in the board's own space.</summary>
    public bool ContainsElement(Vector3 element, Vector3 pointer, Vector2 scale) =>
        Rect.Around(element.AsVector2(), ElementSize * scale).Contains(pointer.AsVector2());
}
