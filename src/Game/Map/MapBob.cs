using System.Numerics;

namespace Noxa;

/// <summary>Lets something bob up and down to be noticed.</summary>
public sealed class MapBob : Component
{
    private const float Seconds = 1.2f;

    /// <summary>In world units.</summary>
    public float Height = 0.06f;

    private Vector3 home;

    protected override void Awake() => home = Transform.LocalPosition;

    protected override void Update()
    {
        if (!PressMotion.IsCalm)
            Transform.LocalPosition = home with { Y = home.Y + Height * MathF.Sin((float)Time.Now * MathF.Tau / Seconds) };
    }
}
