namespace Noxa;

/// <summary>Episodes that are still being loaded hold the map before the player sees them.</summary>
public sealed partial class MapController
{
    public enum CameraLockDirection
    {
        None,
        Middle,
        Up,
        Down,
    }

    public delegate void CameraLock(CameraLockDirection direction);

    private ILoadIndicator? BlockerAbove;
    private ILoadIndicator? BlockerBelow;

    /// <summary>Scrolling is held in a direction, or free again.</summary>
    public event CameraLock? OnCameraLocked;

    public void PreventMoveUp(ILoadIndicator source)
    {
        BlockerAbove = source;
        OkToMove = false;
        OnCameraLocked?.Invoke(CameraLockDirection.Up);
    }

    public void PreventMoveDown(ILoadIndicator source)
    {
        OkToMove = false;
        BlockerBelow = source;
        OnCameraLocked?.Invoke(CameraLockDirection.Down);
    }

    public void UpdateBlockade()
    {
        bool above = BlockerAbove is { IsLoaded: true }, below = BlockerBelow is { IsLoaded: true };
        if (above || below) OnCameraLocked?.Invoke(CameraLockDirection.None);
        if (above) BlockerAbove = null;
        if (below) BlockerBelow = null;
    }
}
