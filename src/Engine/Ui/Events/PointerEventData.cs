using System.Numerics;

namespace Noxa.Engine;

/// <summary>What one button of the pointer is doing. The same object serves from press to release, always up to date.</summary>
public sealed class PointerEventData
{
    /// <summary>0 left, 1 right, 2 middle.</summary>
    public int Button;

    /// <summary>In stage units, y upwards.</summary>
    public Vector2 Position;

    public Vector2 Delta;

    public Vector2 PressPosition;

    public Vector2 ScrollDelta;

    /// <summary>1 for a single click, 2 for a double one.</summary>
    public int ClickCount;

    public bool IsDragging;

    /// <summary>A drag begins after some way only, so that a click may tremble. Sliders switch it off.</summary>
    public bool UseDragThreshold;

    /// <summary>The uppermost object under the pointer, or none.</summary>
    public SceneObject? Target;

    /// <summary>Who got the press.</summary>
    public SceneObject? Pressed;

    /// <summary>Who gets the drag.</summary>
    public SceneObject? Dragged;

    internal double ClickTime;

    /// <summary>Between the press and the moment in which <see cref="Pressed"/> is let go.</summary>
    internal bool IsPressed;

    internal bool EligibleForClick;

    /// <summary>The pointer's place in a rectangle's own space, as its canvas is seen.</summary>
    public Vector2 In(RectTransform rect) => UiSpace.FromStage(rect, Position);
}
