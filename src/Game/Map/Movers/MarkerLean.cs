namespace Noxa;

/// <summary>Leans a marker aside around its pin, towards the middle of the map.</summary>
public sealed class MarkerLean : Component
{
    private const float Degrees = 74;
    private const float Haste = 9;
    private const float MiddleX = 0.5f;

    /// <summary>Stays upright: the face.</summary>
    public Transform Upright = null!;

    public bool IsWanted;

    protected override void Update()
    {
        float wanted = !IsWanted ? 0 : Transform.Position.X > MiddleX ? Degrees : -Degrees;
        float now = Transform.LocalRotation;
        if (now == wanted) return;
        float next = Math.Abs(wanted - now) < 0.1f ? wanted : float.Lerp(now, wanted, 1 - MathF.Exp(-Haste * Time.DeltaTime));
        Transform.LocalRotation = next;
        Upright.LocalRotation = -next;
    }
}
