/*
 * Passes the interface's questions about mouse and touches on to the game's Input, so that it sees
 * the same state as the game; RecordedInputModule sets it as the source of an event system.
 */
using System.Numerics;

namespace Noxa;

/// <summary>Lets the interface see the game's input, recorded or invented input included.</summary>
public sealed class RecordedInput : InputSource
{
    public override Vector2 MousePosition => Input.mousePosition;

    public override Vector2 MouseScrollDelta => Input.mouseScrollDelta;

    public override int TouchCount => Input.touchCount;

    public override Touch GetTouch(int index) => Input.GetTouch(index);

    public override bool GetMouseButton(int button) => Input.GetMouseButton(button);

    public override bool GetMouseButtonDown(int button) => Input.GetMouseButtonDown(button);

    public override bool GetMouseButtonUp(int button) => Input.GetMouseButtonUp(button);
}
