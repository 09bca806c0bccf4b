/*
 * Copies the orthographic size of the board's camera to the camera on its own object, on enabling
 * and again with each Update.
 */
namespace Noxa;

/// <summary>Keeps the zoom of a tutorial's camera equal to that of the board's.</summary>
public sealed class TutorialCameraProjectionSync : Component
{
    private const float LeastSize = 0.1f;

    private Camera? MainCamera;
    private Camera? Camera;

    protected override void OnEnable()
    {
        Camera = GetComponent<Camera>();
        Follow();
    }

    protected override void Update() => Follow();

    private void Follow()
    {
        // A lost board camera is looked up again each time; until one is found, the tutorial's
        // camera keeps its last size.
        if (!MainCamera.IsAlive()) MainCamera = GameCameraProjectionController.instance?.GetComponent<Camera>();
        if (!MainCamera.IsAlive() || !Camera.IsAlive()) return;
        // Only logged: the tiny size is still copied.
        if (Math.Abs(MainCamera.OrthographicSize) < LeastSize)
            Logger.Log($"Setting tutorial camera orthographicSize: {MainCamera.OrthographicSize}");
        Camera.OrthographicSize = MainCamera.OrthographicSize;
    }
}
