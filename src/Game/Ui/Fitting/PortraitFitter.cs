namespace Noxa;

/// <summary>Fits something between a phone's upper and lower edge, and anew whenever the phone is turned upside down.</summary>
public abstract class PortraitFitter : Component
{
    protected DeviceOrientation Orientation { get; private set; } = DeviceOrientation.Portrait;

    /// <summary>The game is played upright: a phone that lies on its side changes nothing.</summary>
    public static bool IsOrientationAllowed(DeviceOrientation orientation) =>
        orientation is DeviceOrientation.Portrait or DeviceOrientation.PortraitUpsideDown;

    protected abstract void Fit();

    protected override void Start()
    {
        if (IsOrientationAllowed(Input.deviceOrientation)) Orientation = Input.deviceOrientation;
        Fit();
    }

    protected override void Update()
    {
        if (Input.deviceOrientation != Orientation && IsOrientationAllowed(Input.deviceOrientation)) Start();
    }
}
