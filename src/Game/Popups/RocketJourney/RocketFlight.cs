using System.Numerics;

namespace Noxa;

/// <summary>The rocket never leaves its window: the ground sinks away below it, and the stars rush by.</summary>
public sealed class RocketFlight : Component
{
    private const float SecondsToFullSpeed = 0.8f, StreakSpeed = 1300, Climb = 46, Zoom = 0.35f, Tremor = 3;

    public PuppetGraphic Rocket = null!;

    /// <summary>The rocket with its passenger.</summary>
    public RectTransform Cabin = null!;

    /// <summary>Hangs by its upper edge.</summary>
    public RectTransform Sky = null!;

    public Image[] Streaks = [];

    private float thrust, travelled;

    public bool IsFlying
    {
        get;
        set
        {
            field = value;
            Rocket.Puppet.Play(value ? "fly" : "idle");
        }
    }

    protected override void LateUpdate()
    {
        thrust = Math.Clamp(thrust + (IsFlying ? 1 : -1) * Time.DeltaTime / SecondsToFullSpeed, 0, 1);
        travelled += thrust * StreakSpeed * Time.DeltaTime;
        if (travelled == 0) return;
        float height = thrust * thrust * (3 - 2 * thrust), unrest = PressMotion.IsCalm ? 0 : thrust;
        Cabin.Pose = new Pose(1, new Vector2(unrest * Tremor * MathF.Sin(travelled / 25), Climb * height));
        Sky.LocalScale = new Vector3(1 + Zoom * height, 1 + Zoom * height, 1);
        float lap = 2 * Sky.Size.Y;
        for (int i = 0; i < Streaks.Length; i++)
        {
            // Each has its own speed and head start, so that they never line up.
            float down = (travelled * (0.7f + 0.2f * (i % 3)) + i * 0.37f * lap) % lap;
            var streak = Streaks[i].RectTransform;
            streak.AnchoredPosition = streak.AnchoredPosition with { Y = streak.Size.Y - down };
            Streaks[i].Color = Color.White.WithAlpha(0.6f * unrest);
        }
    }
}
