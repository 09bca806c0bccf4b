/*
 * Listens for the release of the mouse button and records the selected control, if it is still
 * alive, after the earlier ones.
 */
namespace Noxa;

/// <summary>The history of the controls that were pressed.</summary>
public static class UICrashTracking
{
    public const string CrashKey = "UI";

    public static void Watch(ICrashTracker crashTracker)
    {
        var history = new CrashlyticsContainer(1022);
        CrashlyticsInput.MouseButtonDown += () =>
        {
            // A control "Play" without a parent is written as "/Play".
            if (EventSystem.Current?.Selected is { } pressed && pressed.IsAlive())
                crashTracker.Track(CrashKey, history.AddWithTime($"{pressed.Transform.Parent?.Name}/{pressed.Name}"));
        };
    }
}
