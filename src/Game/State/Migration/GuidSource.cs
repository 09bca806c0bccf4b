namespace Noxa;

/// <summary>Where the earlier edition has left the device's id.</summary>
public enum GuidSource
{
    DeviceIdFile = 0,
    ExternalStorage = 1,
}
