namespace Noxa;

/// <summary>A picture in the world that goes where the pointer goes.</summary>
public sealed class FollowCursor : Component
{
    private const float BeforeCamera = 20;

    protected override void OnEnable() => Follow();

    protected override void Update() => Follow();

    private void Follow()
    {
        if (Camera.Main is not { } camera) return;
        var place = Input.mousePosition;
        Transform.Position = camera.ScreenToWorld(new(place.X, place.Y)) with { Z = camera.Transform.Position.Z + BeforeCamera };
    }
}
