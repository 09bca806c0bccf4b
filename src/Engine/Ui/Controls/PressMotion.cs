using System.Numerics;

namespace Noxa.Engine;

/// <summary>
/// How a control answers the finger: it shrinks and its face sinks while it is held, springs back when it is let go, shines a little
/// under the pointer, and turns grey while it is switched off.
/// </summary>
public sealed class PressMotion : Tone
{
    private const float PressTime = 0.06f, ReleaseTime = 0.18f, HoverTime = 0.1f, HoverGlow = 0.08f, FocusGlow = 0.25f;
    private const float PressedScale = 0.94f, ReleasedScale = 1.05f, Sink = 4;
    private const float RestBeforeBreath = 3, BreathTime = 1.6f, BreathDepth = 0.03f;

    private Control? control;
    private float press, release, hover, breath;
    private bool isMoving;

    /// <summary>The part that sinks into its frame.</summary>
    public RectTransform? Face;

    /// <summary>Breathes after some rest, to show the way on.</summary>
    public bool Breathes;

    /// <summary>Off for what is worth seeing also while it is no button, such as somebody's picture.</summary>
    public bool TurnsGrey = true;

    /// <summary>For players who want a calm picture: nothing moves, only light changes.</summary>
    [PerRun] public static bool IsCalm;

    public override float Grey => TurnsGrey && control is { IsInteractable: false } ? 1 : 0;

    public override float Glow => hover * (control is { IsFocused: true } ? FocusGlow : HoverGlow);

    protected override void Awake() => control = GetComponent<Control>();

    protected override void OnDisable()
    {
        (press, release, hover, breath) = (0, 0, 0, 0);
        ((RectTransform)Transform).Pose = Pose.Rest;
        if (Face.IsAlive()) Face.Pose = Pose.Rest;
        base.OnDisable();
    }

    protected override void LateUpdate()
    {
        if (control is null) return;
        float time = Time.UnscaledDeltaTime;
        bool works = control.IsInteractable;
        hover = Approach(hover, works && (control.IsHovered || control.IsFocused) ? 1 : 0, time / HoverTime);
        if (control.IsPressed) (press, release) = (Approach(press, 1, time / PressTime), 1);
        else if (press > 0) press = Approach(press, 0, time / PressTime);
        else release = Approach(release, 0, time / ReleaseTime);
        breath = Breathes && works && InputState.Current.RestTime > RestBeforeBreath ? breath + time / BreathTime : 0;
        bool moves = !IsCalm && (press > 0 || release > 0 || breath > 0);
        if (moves || isMoving) Move();
        isMoving = moves;
    }

    private static float Approach(float from, float to, float step) => from < to ? Math.Min(to, from + step) : Math.Max(to, from - step);

    private void Move()
    {
        float scale = float.Lerp(1, PressedScale, press);
        // The spring back overshoots and settles, slowing down.
        if (press == 0) scale += (ReleasedScale - 1) * release * release;
        scale += BreathDepth * (1 - MathF.Cos(breath * MathF.Tau)) / 2;
        ((RectTransform)Transform).Pose = new Pose(scale);
        if (Face.IsAlive()) Face.Pose = new Pose(1, new Vector2(0, -Sink * press));
    }
}
