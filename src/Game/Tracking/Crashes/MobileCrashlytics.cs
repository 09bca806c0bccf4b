using System.Runtime.InteropServices;

namespace Noxa;

/// <summary>For a game that is installed on a device: it also follows scenes and presses, and says what device that is.</summary>
public sealed class MobileCrashlytics : Crashlytics
{
    public const string DeviceNameKey = "deviceName";

    public MobileCrashlytics(ICrashTracker crashTracker) : base(crashTracker, new LevelCrashTracking(crashTracker))
    {
        SceneCrashTracking.Watch(crashTracker);
        UICrashTracking.Watch(crashTracker);
    }

    public override void Init()
    {
        CrashTracker.Track("version", Machine.Application.Version);
        CrashTracker.Track(DeviceNameKey, Environment.MachineName);
        CrashTracker.Track("deviceModel", RuntimeInformation.RuntimeIdentifier);
        CrashTracker.Track("OS", RuntimeInformation.OSDescription);
    }
}
