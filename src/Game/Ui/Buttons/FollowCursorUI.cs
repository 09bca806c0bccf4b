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
        if (Transform.Parent is RectTransform parent)
            Transform.LocalPosition = new Vector3(UiSpace.FromStage(parent, Input.mousePosition), 0);
    }
}
