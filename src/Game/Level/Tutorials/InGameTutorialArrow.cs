/*
 * Makes one pointer as a sleeping child in Awake; Active turns it, sets it beside a world position
 * and wakes it, and Hide puts it back to sleep. Both use the object that Awake makes, so neither
 * works before that has run. Calling Active again moves the same pointer.
 */
using System.Numerics;
using Noxa.Assets;

namespace Noxa;

/// <summary>Stands on a proposed booster and points where it should go.</summary>
public sealed class InGameTutorialArrow : Component
{
    private const float Scale = 0.32f;

    /// <summary>From the piece's middle towards its neighbour, in cells.</summary>
    private const float Lead = 0.5f;

    public enum Direction
    {
        Up = 0,
        Down = 1,
        Left = 2,
        Right = 3,
    }

    private SceneObject ArrowObject = null!;

    public void Active(Direction direction, Vector3 worldPosition)
    {
        // Turn and way belong together: Right turns the downward picture by 90 and leads half a
        // cell width to the right. Down shares the last arm with undefined values.
        var (turn, way) = direction switch
        {
            Direction.Up => (180, new Vector3(0, BoardSpace.CellHeight, 0)),
            Direction.Left => (-90, new Vector3(-BoardSpace.CellWidth, 0, 0)),
            Direction.Right => (90, new Vector3(BoardSpace.CellWidth, 0, 0)),
            _ => (0, new Vector3(0, -BoardSpace.CellHeight, 0)),
        };
        ArrowObject.Transform.LocalRotation = turn;
        // Only X and Y of the given position count, as Z is overwritten.
        ArrowObject.Transform.Position = (worldPosition + way * Lead) with { Z = BoardSpace.DepthInFront };
        ArrowObject.Active = true;
    }

    public void Hide() => ArrowObject.Active = false;

    protected override void Awake()
    {
        // The picture points downwards.
        ArrowObject = new SceneObject("Arrow") { Active = false }
            .With<Puppet>(it => (it.Drawing, it.SortingLayer) = (Pictures.Interface.Pointer, Layers.Boosters));
        ArrowObject.Transform.LocalScale = new Vector3(Scale, Scale, 1);
        ArrowObject.Transform.SetParent(Transform, keepWorldPlace: false);
    }
}
