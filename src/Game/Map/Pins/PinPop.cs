using System.Numerics;

namespace Noxa;

/// <summary>Lets a pin jump into its place, and once more when something happens to it.</summary>
public sealed class PinPop : Component
{
    private const float Seconds = 0.36f;
    private const float Beyond = 1.7f;

    /// <summary>So small a pin begins when it jumps again.</summary>
    private const float Crouched = 0.7f;

    /// <summary>Negative while it waits for its turn; nothing to do once it is over.</summary>
    private float time = Seconds;

    private float from;

    /// <summary>It isn't seen until its turn comes.</summary>
    public void Enter(float delay)
    {
        if (PressMotion.IsCalm) return;
        (time, from) = (-delay, 0);
        Transform.LocalScale = Vector3.Zero;
        Enabled = true;
    }

    public void Jump()
    {
        if (PressMotion.IsCalm) return;
        (time, from) = (0, Crouched);
        Enabled = true;
    }

    protected override void Awake() => Enabled = time < Seconds;

    protected override void Update()
    {
        // Nobody sees it under a loading screen.
        if (!MapController.IsShown) return;
        time += Time.DeltaTime;
        if (time < 0) return;
        float part = Math.Min(1, time / Seconds);
        float scale = from + (1 - from) * Spring(part);
        Transform.LocalScale = new Vector3(scale, scale, 1);
        Enabled = part < 1;
    }

    /// <summary>From 0 to 1, a little beyond, and back.</summary>
    private static float Spring(float part) => 1 + (Beyond + 1) * MathF.Pow(part - 1, 3) + Beyond * (part - 1) * (part - 1);
}
