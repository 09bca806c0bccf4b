using System.Numerics;
using Noxa.Internal;

namespace Noxa;

/// <summary>
/// All of the game's input is read here, so that a recording or a tester can stand in for the player. Places are in stage units, y
/// upwards.
/// </summary>
public static class Input
{
    /// <summary>For scenes that are shown without the game's start.</summary>
    private static readonly PassthruWrapper Devices = new();

    public static Vector2 mousePosition => Source.mousePosition;

    public static Vector2 mouseScrollDelta => Source.mouseScrollDelta;

    public static int touchCount => Source.touchCount;

    public static Touch[] touches => Source.touches;

    public static DeviceOrientation deviceOrientation => Source.deviceOrientation;

    /// <summary>For whoever only waits for the player to go on: a click anywhere, or a key that clicks elsewhere.</summary>
    public static bool GoesOn => GetMouseButtonDown(0) || GetKeyDown(KeyCode.Return) || GetKeyDown(KeyCode.Space);

    private static IInputWrapper Source => InputHandler.instance.IsAlive() ? InputHandler.instance.Wrapper : Devices;

    public static Touch GetTouch(int index) => Source.GetTouch(index);

    public static bool GetMouseButton(int button) => Source.GetMouseButton(button);

    public static bool GetMouseButtonDown(int button) => Source.GetMouseButtonDown(button);

    public static bool GetMouseButtonUp(int button) => Source.GetMouseButtonUp(button);

    public static bool GetKey(KeyCode key) => Source.GetKey(key);

    public static bool GetKeyDown(KeyCode key) => Source.GetKeyDown(key);

    public static bool GetKeyUp(KeyCode key) => Source.GetKeyUp(key);

    /// <summary>
    /// Whether a finger that is down lies on something of the interface, or has closed it with the first half of its double click. The
    /// mere pointer counts on the debug tools only.
    /// </summary>
    public static bool IsPointerOverUI()
    {
        if (EventSystem.Current is not { } events) return false;
        if (DebugViewRoot.IsUnderPointer || events.IsPressSpent) return true;
        for (int i = 0; i < touchCount; i++)
            if (GetTouch(i) is { Phase: not (TouchPhase.Ended or TouchPhase.Canceled) } touch && events.IsPointerOverUi(touch.FingerId))
                return true;
        return false;
    }
}
