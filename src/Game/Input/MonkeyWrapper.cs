using System.Numerics;

namespace Noxa.Internal;

/// <summary>Base of the testers that play with the left button by themselves. Touches and keys stay the player's.</summary>
public abstract class MonkeyWrapper : DeviceWrapper
{
    protected const int monkeyKeepButtonHeldFrames = 30;

    protected readonly InputFrame monkeyState = new();

    /// <summary>Give it one with a seed to see the same again.</summary>
    public Random random { protected get; init; } = new();

    public override Vector2 mousePosition => monkeyState.Position;

    public override Vector2 mouseScrollDelta => Vector2.Zero;

    protected static Vector2 Center => Screen.Stage.Center;

    public override bool GetMouseButton(int button) => monkeyState.Buttons[button] != 0;

    public override bool GetMouseButtonDown(int button) =>
        monkeyState.ButtonDown[button] != 0 && EventSystem.Hit(mousePosition)?.GetComponentInParent<OffLimitsToMonkeys>() is null;

    public override bool GetMouseButtonUp(int button) => monkeyState.ButtonUp[button] != 0;

    public override void StartWrapper()
    {
        monkeyState.Position = Center;
        SetButton(held: false);
    }

    protected void SetButton(bool held, bool pressed = false, bool released = false) =>
        (monkeyState.Buttons[0], monkeyState.ButtonDown[0], monkeyState.ButtonUp[0]) = (held ? 1 : 0, pressed ? 1 : 0, released ? 1 : 0);
}
