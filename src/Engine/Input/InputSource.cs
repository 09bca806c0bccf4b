using System.Numerics;

namespace Noxa.Engine;

/// <summary>Where the user interface reads the devices. Derive from it to put recorded or invented input in their place.</summary>
public class InputSource : Component
{
    public virtual Vector2 MousePosition => InputState.Current.MousePosition;

    public virtual Vector2 MouseScrollDelta => InputState.Current.MouseScrollDelta;

    public virtual int TouchCount => InputState.Current.TouchCount;

    public virtual Touch GetTouch(int index) => InputState.Current.Touches[index];

    public virtual bool GetMouseButton(int button) => InputState.Current.IsHeld(button);

    public virtual bool GetMouseButtonDown(int button) => InputState.Current.WasPressed(button);

    public virtual bool GetMouseButtonUp(int button) => InputState.Current.WasReleased(button);

    /// <summary>Text and key presses of this frame in the order of typing.</summary>
    public virtual IReadOnlyList<InputEvent> Typed => InputState.Current.Typed;

    public virtual bool GetKeyUp(KeyCode key) => InputState.Current.WasReleased(key);
}
