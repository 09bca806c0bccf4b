namespace Noxa;

/// <summary>Stays upright while its parents turn.</summary>
public sealed class RotationLock : Component
{
    private float Rotation;

    protected override void Start() => Rotation = Transform.Rotation;

    protected override void LateUpdate() => Transform.Rotation = Rotation;
}
