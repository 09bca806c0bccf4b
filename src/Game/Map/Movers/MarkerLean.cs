namespace Noxa;

/// <summary>Leans a marker aside around its pin.</summary>
public sealed class MarkerLean : Component
{
    private const float Haste = 9;

    /// <summary>Stays upright: the face.</summary>
    public Transform Upright = null!;

    /// <summary>Counter-clockwise.</summary>
    public float Degrees;

    protected override void Update()
    {
        float now = Transform.LocalRotation;
        if (now == Degrees) return;
        float next = Math.Abs(Degrees - now) < 0.1f ? Degrees : float.Lerp(now, Degrees, 1 - MathF.Exp(-Haste * Time.DeltaTime));
        Transform.LocalRotation = next;
        Upright.LocalRotation = -next;
    }
}
