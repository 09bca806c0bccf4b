/*
 * Describes one input as a kind together with the details that belong to it; the others keep their
 * defaults. Readers therefore look at Kind first. The static methods fill in the matching details
 * for pointer, wheel, key and text events, while focus, resize and quit have no such method and
 * need only the constructor.
 */
using System.Numerics;

namespace Noxa.Engine;

public enum InputKind : byte
{
    PointerMoved,
    PointerPressed,
    PointerReleased,
    Wheel,
    KeyPressed,
    KeyReleased,
    Text,
    FocusGained,
    FocusLost,
    Resized,
    Quit,
}

/// <summary>
/// Each is a bit of its own, so keys held together add up: Shift with Control is 3.
/// </summary>
[Flags]
public enum KeyModifiers : byte
{
    None = 0,
    Shift = 1,
    Control = 2,
    Alt = 4,
    Command = 8,
}

/// <summary>
/// One thing that the player or the desktop did, in the order of happening. Places are in stage units with y upwards.
/// Buttons: 0 left, 1 right, 2 middle.
/// </summary>
public readonly record struct InputEvent(InputKind Kind)
{
    public Vector2 Position { get; init; }

    public Vector2 Scroll { get; init; }

    /// <summary>
    /// The default 0 is also the left button, so it means something only for a press or release.
    /// </summary>
    public int Button { get; init; }

    public KeyCode Key { get; init; }

    public KeyModifiers Modifiers { get; init; }

    /// <summary>Sent again because the key is held.</summary>
    public bool IsRepeat { get; init; }

    /// <summary>
    /// Null unless set, as TextTyped does.
    /// </summary>
    public string? Text { get; init; }

    public static InputEvent PointerMove(Vector2 position) => new(InputKind.PointerMoved) { Position = position };

    public static InputEvent PointerPress(Vector2 position, int button = 0) =>
        new(InputKind.PointerPressed) { Position = position, Button = button };

    public static InputEvent PointerRelease(Vector2 position, int button = 0) =>
        new(InputKind.PointerReleased) { Position = position, Button = button };

    public static InputEvent Wheel(Vector2 position, Vector2 scroll) => new(InputKind.Wheel) { Position = position, Scroll = scroll };

    public static InputEvent KeyPress(KeyCode key, KeyModifiers modifiers = KeyModifiers.None) =>
        new(InputKind.KeyPressed) { Key = key, Modifiers = modifiers };

    public static InputEvent KeyRelease(KeyCode key, KeyModifiers modifiers = KeyModifiers.None) =>
        new(InputKind.KeyReleased) { Key = key, Modifiers = modifiers };

    public static InputEvent TextTyped(string text) => new(InputKind.Text) { Text = text };
}
