/*
 * Takes SDL's events off its queue and turns them into the window's own input. Window.Pump calls
 * Pump, which hands one event after another to Translate; buttons, keys and closing have helpers
 * of their own. Results go two ways: what the game should react to is appended to window.Input in
 * order of arrival, while focus, closing and the need for a new picture are set directly on the
 * window. Pointer places are converted to stage units on the way, so they depend on what Screen
 * holds at that moment.
 */
using System.Numerics;
using SDL;
using static SDL.SDL3;

namespace Noxa.Engine;

/// <summary>Turns the desktop's events into the game's. Full screen keys are answered here.</summary>
internal sealed unsafe class WindowEvents(Window window) : IDisposable
{
    private readonly ClickFilter clicks = new();
    /// <summary>
    /// Gets the window's RunHeldFrame as a callback, which measures the window anew and raises
    /// Held, so game code may run in the middle of Pump.
    /// </summary>
    private readonly HeldFrames held = new(window.RunHeldFrame);

    public void Pump()
    {
        SDL_Event happened;
        while (held.Poll(&happened)) Translate(in happened);
    }

    public void Dispose() => held.Dispose();

    private void Translate(in SDL_Event happened)
    {
        switch (happened.Type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                Add(InputEvent.PointerMove(Place(happened.motion.x, happened.motion.y)));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN:
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP:
                TranslateButton(in happened.button);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                // The way that the player has chosen for all programs is in these values already, so their direction says nothing new.
                ref readonly var wheel = ref happened.wheel;
                Add(InputEvent.Wheel(Place(wheel.mouse_x, wheel.mouse_y), new Vector2(wheel.x, wheel.y)));
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
            case SDL_EventType.SDL_EVENT_KEY_UP:
                TranslateKey(in happened.key);
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                // The text is copied into a managed string at once, since SDL owns the pointer and
                // keeps its memory only for a while. Null or empty text adds nothing.
                if (PtrToStringUTF8(happened.text.text) is { Length: > 0 } text) Add(InputEvent.TextTyped(text));
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED:
                // Measured before Resized is queued, so that pointer events later in the same Pump
                // are already placed by the new size.
                window.MeasurePixels();
                window.NeedsPicture = true;
                Add(new InputEvent(InputKind.Resized));
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_DISPLAY_SCALE_CHANGED:
                // The scale feeds Screen.HandPixel, which can change while the pixel size stays as
                // it was.
                window.MeasurePixels();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_EXPOSED:
                window.NeedsPicture = true;
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                window.HasFocus = true;
                Add(new InputEvent(InputKind.FocusGained));
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                window.HasFocus = false;
                Add(new InputEvent(InputKind.FocusLost));
                break;
            case SDL_EventType.SDL_EVENT_NOTIFICATION_ACTION_INVOKED:
                if (Machine.Notifications is DesktopNotifications messages && messages.Click((uint)happened.notification.which))
                    window.Raise();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED:
                Close(isAsked: true);
                break;
            case SDL_EventType.SDL_EVENT_QUIT:
                // Linux says so when the desktop itself has ended: nobody is left to answer. On a Mac it is the player who quits.
                Close(isAsked: !OperatingSystem.IsLinux());
                break;
        }
    }

    private void Close(bool isAsked)
    {
        // Without a MayClose handler the comparison with false fails and the window closes. Once
        // IsClosing is set, the question isn't put again.
        if (isAsked && !window.IsClosing && window.MayClose?.Invoke() == false) return;
        window.IsClosing = true;
        Add(new InputEvent(InputKind.Quit));
    }

    private void TranslateButton(in SDL_MouseButtonEvent button)
    {
        int number = button.Button switch
        {
            SDLButton.SDL_BUTTON_LEFT => 0,
            SDLButton.SDL_BUTTON_RIGHT => 1,
            SDLButton.SDL_BUTTON_MIDDLE => 2,
            _ => -1,
        };
        // A Mac also tells of presses on the title bar, the menu and the Dock, at the place where the pointer has left the window.
        if (button.down && button.windowID == 0) return;
        // Other buttons have number -1 and are dropped before the filter hears of them. The filter
        // gets the raw window coordinates, not stage units.
        if (number < 0 || !clicks.Accepts(number, button.down, button.timestamp, new Vector2(button.x, button.y))) return;
        var place = Place(button.x, button.y);
        Add(button.down ? InputEvent.PointerPress(place, number) : InputEvent.PointerRelease(place, number));
    }

    private void TranslateKey(in SDL_KeyboardEvent key)
    {
        var code = Keys.From(key.key);
        var modifiers = Keys.From(key.mod);
        if (code == KeyCode.F11 || code == KeyCode.Return && modifiers == KeyModifiers.Alt)
        {
            // Key repeats are swallowed too, else holding the key would flip the mode again and
            // again.
            if (key.down && !key.repeat) window.IsFullScreen = !window.IsFullScreen;
            return;
        }
        if (code == KeyCode.None) return;
        Add((key.down ? InputEvent.KeyPress(code, modifiers) : InputEvent.KeyRelease(code, modifiers)) with { IsRepeat = key.repeat });
    }

    /// <summary>
    /// SDL gives window coordinates, FromPixel wants pixels. With a density of 2 and 720 x 1280
    /// pixels, (100, 50) becomes pixel (200, 100) and stage place (200, 1180), as the stage counts
    /// upwards.
    /// </summary>
    private Vector2 Place(float x, float y) => Screen.FromPixel(new Vector2(x, y) * window.PixelDensity);

    private void Add(in InputEvent happened) => window.Input.Add(in happened);
}
