using System.Numerics;

namespace Noxa;

/// <summary>Keeps a screen between the insets of the upper and lower edge, also on a device that is held upside down.</summary>
public sealed class NotchFitter : Component
{
    public RectTransform? UiRootRectTransform;

    private DeviceOrientation currentOrientation;

    public static bool IsOrientationAllowed(DeviceOrientation orientation) =>
        orientation is DeviceOrientation.Portrait or DeviceOrientation.PortraitUpsideDown;

    protected override void Start()
    {
        if (IsOrientationAllowed(Input.deviceOrientation)) currentOrientation = Input.deviceOrientation;
        else if (currentOrientation == default) currentOrientation = DeviceOrientation.Portrait;
        Fit();
    }

    protected override void Update()
    {
        var orientation = Input.deviceOrientation;
        if (orientation == currentOrientation || !IsOrientationAllowed(orientation)) return;
        currentOrientation = orientation;
        Fit();
    }

    private void Fit()
    {
        if (UiRootRectTransform is not { } root || !root.IsAlive()) return;
        if (IsOrientationAllowed(currentOrientation))
        {
            float height = Screen.PixelHeight;
            root.AnchorMin = root.AnchorMin with { Y = NotchConfigurator.GetSafeInsetBottomInPixels(currentOrientation) / height };
            root.AnchorMax = root.AnchorMax with { Y = 1 - NotchConfigurator.GetSafeInsetTopInPixels(currentOrientation) / height };
        }
        root.OffsetMin = root.OffsetMax = Vector2.Zero;
    }
}
