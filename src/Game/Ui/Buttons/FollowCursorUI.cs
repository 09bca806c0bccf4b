using System.Numerics;

namespace Noxa;

/// <summary>A picture on a canvas that takes the place of the system's pointer.</summary>
public sealed class FollowCursorUI : Component
{
    protected override void OnEnable()
    {
        SystemCursor.IsVisible = false;
        Follow();
    }

    protected override void OnDisable() => SystemCursor.IsVisible = true;

    protected override void Update() => Follow();

    private void Follow()
    {
        if (Camera.Main is not { } camera || Transform.Parent is not { } parent) return;
        var place = Input.mousePosition;
        var local = parent.InverseTransformPoint(camera.ScreenToWorld(new Vector2(place.X, place.Y)));
        Transform.LocalPosition = local with { Z = 0 };
    }
}
