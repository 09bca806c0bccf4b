namespace Noxa;

/// <summary>The history of the scenes that were loaded and unloaded.</summary>
public static class SceneCrashTracking
{
    public const string CrashKey = "SCENE";

    public static void Watch(ICrashTracker crashTracker)
    {
        var history = new CrashlyticsContainer(1019);
        World.Current.Scenes.OnLoaded += scene => crashTracker.Track(CrashKey, history.AddWithTime("L " + scene.Name));
        World.Current.Scenes.OnUnloaded += scene => crashTracker.Track(CrashKey, history.AddWithTime("U " + scene.Name));
    }
}
