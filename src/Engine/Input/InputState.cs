using System.Numerics;

namespace Noxa.Engine;

/// <summary>
/// The player's devices as a frame sees them. Each press and each release gets a frame of its own, at the place where it happened, so
/// that nothing that looks once a frame misses a quick click or a quick key.
/// </summary>
public sealed class InputState
{
    public const int ButtonCount = 3;

    [PerRun]
    private static InputState? current;

    private readonly Switches<int> buttons = new();
    private readonly Switches<KeyCode> keys = new();
    private readonly List<InputEvent> typed = [];
    private readonly Touch[] touches = new Touch[1];
    private InputEvent? waiting;
    private Vector2 scroll, touchStart;
    private double lastDoing;

    /// <summary>The devices of the running game.</summary>
    public static InputState Current => current ??= new InputState();

    public Vector2 MousePosition { get; private set; }

    public Vector2 MouseScrollDelta => scroll;

    public static DeviceOrientation Orientation => DeviceOrientation.Portrait;

    /// <summary>The held left button counts as a finger, as on a phone; whoever reads both must take only one of them.</summary>
    public ReadOnlySpan<Touch> Touches => touches.AsSpan(0, TouchCount);

    public int TouchCount { get; private set; }

    /// <summary>Seconds since the player last did anything.</summary>
    public double RestTime => Time.UnscaledNow - lastDoing;

    /// <summary>Text and key presses of this frame in the order of typing, repeats included.</summary>
    public IReadOnlyList<InputEvent> Typed => typed;

    public bool IsHeld(int button) => buttons.IsHeld(button);

    public bool WasPressed(int button) => buttons.WasPressed(button);

    public bool WasReleased(int button) => buttons.WasReleased(button);

    public bool IsHeld(KeyCode key) => keys.IsHeld(key);

    public bool WasPressed(KeyCode key) => keys.WasPressed(key);

    public bool WasReleased(KeyCode key) => keys.WasReleased(key);

    /// <summary>Makes these devices the ones that everybody reads.</summary>
    public void MakeCurrent() => current = this;

    /// <summary>Takes what happened since the last frame; what must wait for a frame of its own stays for the next one.</summary>
    /// <param name="queue">Filled by the window or by a test.</param>
    public void Advance(InputQueue queue)
    {
        buttons.BeginFrame();
        keys.BeginFrame();
        typed.Clear();
        scroll = Vector2.Zero;
        var former = MousePosition;
        while (waiting is not null || queue.Count > 0)
        {
            if (waiting is not { } happened && !queue.TryTake(out happened)) break;
            waiting = happened;
            lastDoing = Time.UnscaledNow;
            if (!TryApply(happened)) break;
            waiting = null;
        }
        UpdateTouch(former);
    }

    /// <summary>False when the event has to wait for the next frame.</summary>
    private bool TryApply(in InputEvent happened)
    {
        switch (happened.Kind)
        {
            case InputKind.PointerMoved:
                if (buttons.Changed) return false;
                MousePosition = Within(happened.Position);
                return true;
            case InputKind.PointerPressed or InputKind.PointerReleased:
                if (buttons.Changed) return false;
                MousePosition = Within(happened.Position);
                buttons.Set(happened.Button, happened.Kind == InputKind.PointerPressed);
                return true;
            case InputKind.Wheel:
                scroll += happened.Scroll;
                return true;
            case InputKind.KeyPressed:
                if (!happened.IsRepeat && !keys.TrySet(happened.Key, true)) return false;
                typed.Add(happened);
                return true;
            case InputKind.KeyReleased:
                return keys.TrySet(happened.Key, false);
            case InputKind.Text:
                typed.Add(happened);
                return true;
            case InputKind.FocusLost:
                if (buttons.Changed) return false;
                // The desktop tells nobody of what is released outside. Held keys it releases itself, just before.
                buttons.Forget();
                keys.Forget();
                return true;
            case InputKind.Resized:
                if (buttons.Changed) return false;
                // The same place of the screen is another one in the game now, so a drag would leap.
                buttons.Forget();
                return true;
            default:
                return true;
        }
    }

    /// <summary>A drag may leave the window; it then goes on along its edge.</summary>
    private static Vector2 Within(Vector2 place)
    {
        var seen = Screen.Visible;
        return Vector2.Clamp(place, new Vector2(seen.X, seen.Y), new Vector2(seen.Right, seen.Top));
    }

    private void UpdateTouch(Vector2 former)
    {
        bool ended = buttons.WasReleased(0);
        TouchCount = ended || buttons.IsHeld(0) ? 1 : 0;
        if (TouchCount == 0) return;
        bool began = buttons.WasPressed(0);
        if (began) touchStart = MousePosition;
        var moved = began ? Vector2.Zero : MousePosition - former;
        var phase = ended ? TouchPhase.Ended : began ? TouchPhase.Began : moved == Vector2.Zero ? TouchPhase.Stationary : TouchPhase.Moved;
        touches[0] = new Touch(0, MousePosition, phase)
        {
            RawPosition = touchStart, DeltaPosition = moved, DeltaTime = Time.UnscaledDeltaTime, TapCount = 1,
        };
    }
}
