using System.Numerics;

namespace Noxa.Engine;

/// <summary>
/// Turns the mouse into entering, pressing, clicking and dragging. A finger is the held left button, so touches aren't read.
/// </summary>
internal sealed class PointerInput
{
    /// <summary>What a hand trembles, in pixels; in a large window as much on the stage.</summary>
    private const float Tremble = 10;

    private const double DoubleClickTime = 0.3;

    /// <summary>Slow double clicks are none, but still meant as one.</summary>
    private const double SlowDoubleClickTime = 0.4;

    private readonly PointerEventData[] buttons =
        [.. Enumerable.Range(0, InputState.ButtonCount).Select(button => new PointerEventData { Button = button })];
    private readonly List<SceneObject> hovered = [];

    private static float DragThreshold => Tremble * Math.Max(1, Screen.HandPixel);

    public SceneObject? Target { get; private set; }

    /// <summary>
    /// This press is the second half of a double click, and what the first half has hit lies there no more. It is nobody's until it is
    /// over.
    /// </summary>
    public bool IsSpent { get; private set; }

    public void Process(EventSystem system, InputSource source)
    {
        var position = source.MousePosition;
        Target = EventSystem.Hit(position);
        foreach (var data in buttons)
        {
            (data.Delta, data.Position, data.Target) = (position - data.Position, position, Target);
            data.ScrollDelta = source.MouseScrollDelta;
        }
        Hover(buttons[0]);
        if (!source.GetMouseButton(0) && !source.GetMouseButtonUp(0)) IsSpent = false;
        foreach (var data in buttons)
        {
            if (source.GetMouseButtonDown(data.Button)) Press(system, data);
            // Where frames are long, a drag may get far enough only in that of its release.
            if (source.GetMouseButton(data.Button) || source.GetMouseButtonUp(data.Button)) Drag(data);
            if (source.GetMouseButtonUp(data.Button)) Release(data);
            else if (!source.GetMouseButton(data.Button)) Drop(data);
        }
        if (source.MouseScrollDelta != Vector2.Zero)
            Events.Send(Events.FindHandler<IScrollHandler>(Target), buttons[0],
                static (IScrollHandler handler, PointerEventData data) => handler.OnScroll(data));
    }

    /// <summary>Lets go of everything; nothing is clicked.</summary>
    public void Cancel()
    {
        Target = null;
        foreach (var data in buttons)
        {
            data.Target = null;
            Drop(data);
        }
        Hover(buttons[0]);
    }

    private void Hover(PointerEventData data)
    {
        for (int i = hovered.Count - 1; i >= 0; i--)
        {
            var former = hovered[i];
            if (former.IsAlive() && Target.IsAlive() && Target.Transform.IsInside(former.Transform)) continue;
            hovered.RemoveAt(i);
            Events.Send(former, data, static (IPointerExitHandler handler, PointerEventData data) => handler.OnPointerExit(data));
        }
        for (var at = Target.IsAlive() ? Target.Transform : null; at is not null; at = at.Parent)
        {
            if (hovered.Contains(at.SceneObject)) continue;
            hovered.Add(at.SceneObject);
            Events.Send(at.SceneObject, data, static (IPointerEnterHandler handler, PointerEventData data) => handler.OnPointerEnter(data));
        }
    }

    private void Press(EventSystem system, PointerEventData data)
    {
        var pressed = Events.FindHandler<IPointerDownHandler>(Target) ?? Events.FindHandler<IPointerClickHandler>(Target);
        double since = Time.UnscaledNow - data.ClickTime;
        bool isSame = ReferenceEquals(pressed, data.Pressed);
        IsSpent = since < SlowDoubleClickTime && !isSame && Vector2.Distance(data.Position, data.PressPosition) < DragThreshold;
        if (IsSpent) return;
        (data.PressPosition, data.EligibleForClick, data.UseDragThreshold) = (data.Position, true, true);
        system.ShowsSelection = false;
        var selectable = Events.FindHandler<ISelectHandler>(Target);
        if (!ReferenceEquals(selectable, system.Selected)) system.Select(selectable);

        data.ClickCount = isSame && since < DoubleClickTime ? data.ClickCount + 1 : 1;
        (data.ClickTime, data.Pressed) = (Time.UnscaledNow, pressed);
        data.Dragged = Events.FindHandler<IDragHandler>(Target);
        Events.Send(data.Dragged, data, static (IPotentialDragHandler handler, PointerEventData data) => handler.OnPotentialDrag(data));
        data.IsPressed = data.EligibleForClick;
        if (data.IsPressed)
            Events.Send(pressed, data, static (IPointerDownHandler handler, PointerEventData data) => handler.OnPointerDown(data));
    }

    private static void Drag(PointerEventData data)
    {
        if (!data.Dragged.IsAlive()) return;
        if (!data.IsDragging)
        {
            if (data.UseDragThreshold && Vector2.Distance(data.Position, data.PressPosition) < DragThreshold) return;
            data.IsDragging = true;
            Events.Send(data.Dragged, data, static (IBeginDragHandler handler, PointerEventData data) => handler.OnBeginDrag(data));
        }
        if (data.Delta == Vector2.Zero) return;
        if (!ReferenceEquals(data.Pressed, data.Dragged))
        {
            // The finger moves the list, so the button under it is let go.
            data.EligibleForClick = false;
            LetGo(data);
        }
        Events.Send(data.Dragged, data, static (IDragHandler handler, PointerEventData data) => handler.OnDrag(data));
    }

    private static void Release(PointerEventData data)
    {
        LetGo(data);
        if (data.EligibleForClick && data.Pressed.IsAlive() && IInputGate.LetsThrough(data.Pressed)
            && ReferenceEquals(Events.FindHandler<IPointerClickHandler>(data.Target), data.Pressed))
            Events.Send(data.Pressed, data, static (IPointerClickHandler handler, PointerEventData data) => handler.OnPointerClick(data));
        if (data.IsDragging)
            Events.Send(data.Dragged, data, static (IEndDragHandler handler, PointerEventData data) => handler.OnEndDrag(data));
        // Who has dragged a list and comes back to it is not in the middle of a double click.
        if (data.IsDragging && !ReferenceEquals(data.Pressed, data.Dragged)) data.ClickTime = double.NegativeInfinity;
        (data.EligibleForClick, data.IsDragging, data.Dragged) = (false, false, null);
    }

    /// <summary>Nobody has released it, but it is held no more: nothing is clicked.</summary>
    private static void Drop(PointerEventData data)
    {
        data.EligibleForClick = false;
        Release(data);
    }

    private static void LetGo(PointerEventData data)
    {
        if (!data.IsPressed) return;
        data.IsPressed = false;
        Events.Send(data.Pressed, data, static (IPointerUpHandler handler, PointerEventData data) => handler.OnPointerUp(data));
    }
}
