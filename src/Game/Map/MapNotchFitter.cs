using System.Numerics;

namespace Noxa;

/// <summary>Raises the map above what a phone's lower edge takes away.</summary>
public sealed class MapNotchFitter : Component
{
    public SceneObject? MapRootObject;
    public MapController? MapController;

    private DeviceOrientation currentOrientation = DeviceOrientation.Unknown;

    public static bool IsOrientationAllowed(DeviceOrientation orientation) =>
        orientation is DeviceOrientation.Portrait or DeviceOrientation.PortraitUpsideDown;

    public void SetupScreen()
    {
        if (!MapRootObject.IsAlive() || !IsOrientationAllowed(currentOrientation)) return;
        float inset = NotchConfigurator.GetSafeInsetBottomInPixels(currentOrientation) * MapLayout.Unit;
        MapRootObject.Transform.LocalPosition = new Vector3(0, inset + (MapController?.MapOffsetY ?? 0), 0);
    }

    protected override void Start()
    {
        if (!NotchConfigurator.HasNotchSizeReported) return;
        if (IsOrientationAllowed(Input.deviceOrientation)) currentOrientation = Input.deviceOrientation;
        else if (currentOrientation == DeviceOrientation.Unknown) currentOrientation = DeviceOrientation.Portrait;
        SetupScreen();
    }

    protected override void Update()
    {
        var orientation = Input.deviceOrientation;
        if (orientation == currentOrientation || !IsOrientationAllowed(orientation)) return;
        currentOrientation = orientation;
        SetupScreen();
    }
}
