using System.Numerics;

namespace Noxa.Ui;

/// <summary>Lets something on a canvas rise and sink around its place, as if the air carried it.</summary>
public sealed class Floating : Component
{
    public float Height = 8;

    /// <summary>For one way up and down.</summary>
    public float Seconds = 4;

    private float time;

    protected override void LateUpdate()
    {
        time = (time + Time.UnscaledDeltaTime) % Seconds;
        float lift = PressMotion.IsCalm ? 0 : Height * MathF.Sin(time / Seconds * MathF.Tau);
        ((RectTransform)Transform).Pose = new Pose(1, new Vector2(0, lift));
    }
}
