/*
 * Turns the screen's safe area into top and bottom insets in pixels, kept in static properties for
 * the whole game. Each measurement stores both insets before raising the event, so handlers
 * already read the new values. Enabling and Start both measure, so handlers must bear being called
 * repeatedly.
 */
namespace Noxa;

/// <summary>Measures what the upper and lower edge of the screen take away from the game. A desktop's window has nothing there.</summary>
public sealed class NotchConfigurator : Component
{
    public delegate void SafeAreaUpdate();

    /// <summary>Other than 0, they take the place of the measured insets.</summary>
    [PerRun] public static int ForceNotchPixelsTop;

    [PerRun] public static int ForceNotchPixelsBottom;

    /// <summary>After each measurement.</summary>
    public static event SafeAreaUpdate? OnResolutionOrOrientationChanged;

    [field: PerRun]
    public static int SafeInsetTopInPixels { get; private set; }

    [field: PerRun]
    public static int SafeInsetBottomInPixels { get; private set; }

    public static bool HasNotchSizeReported => SafeInsetBottomInPixels >= 1 || SafeInsetTopInPixels > 0;

    /// <summary>
    /// Upside down, the two insets trade places.
    /// </summary>
    public static int GetSafeInsetTopInPixels(DeviceOrientation orientation) =>
        orientation == DeviceOrientation.PortraitUpsideDown ? SafeInsetBottomInPixels : SafeInsetTopInPixels;

    public static int GetSafeInsetBottomInPixels(DeviceOrientation orientation) =>
        orientation == DeviceOrientation.PortraitUpsideDown ? SafeInsetTopInPixels : SafeInsetBottomInPixels;

    public static void SetNotchSizeIfApplicable()
    {
        var safe = Screen.SafeArea;
        // With a height of 2400 and a safe area from 60 to 2300, top becomes 100 and bottom 60.
        int top = (int)(Screen.PixelHeight - safe.Top);
        int bottom = (int)safe.Y;
        Logger.Log($"Notch reported: {top} {bottom}");
        // A forced value wins whenever it isn't 0. A negative measurement also takes the forced
        // value, so without one it becomes 0. Top and bottom are decided separately.
        SafeInsetTopInPixels = ForceNotchPixelsTop != 0 || top < 0 ? ForceNotchPixelsTop : top;
        SafeInsetBottomInPixels = ForceNotchPixelsBottom != 0 || bottom < 0 ? ForceNotchPixelsBottom : bottom;
        Logger.Log($"Setting notch size to: {SafeInsetTopInPixels} {SafeInsetBottomInPixels}");
        OnResolutionOrOrientationChanged?.Invoke();
    }

    protected override void OnEnable() => SetNotchSizeIfApplicable();

    protected override void Start() => SetNotchSizeIfApplicable();
}
