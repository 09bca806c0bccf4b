namespace Noxa.Engine;

/// <summary>How a device is held. A desktop always answers <see cref="Portrait"/>, the way in which the game stands.</summary>
public enum DeviceOrientation
{
    Unknown,
    Portrait,
    PortraitUpsideDown,
    LandscapeLeft,
    LandscapeRight,
    FaceUp,
    FaceDown,
}
