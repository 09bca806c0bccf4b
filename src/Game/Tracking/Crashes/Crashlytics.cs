namespace Noxa;

/// <summary>Gives every report of a fault a short history of what the player did before it.</summary>
public abstract class Crashlytics(ICrashTracker crashTracker, ILevelTracking levelCrashTracking) : ICrashlytics
{
    public static ICrashlytics? Instance { get; set; }

    protected ICrashTracker CrashTracker => crashTracker;

    public ILevelTracking GetLevelTracker() => levelCrashTracking;

    public void SetUser(string id) => crashTracker.SetUserId(id);

    public void Report(string value, bool fatal) => crashTracker.Report(value, fatal);

    public virtual void Init()
    {
    }
}
