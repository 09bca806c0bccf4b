namespace Noxa;

/// <summary>Sends reports of crashes and of other faults that the developers must hear of.</summary>
public interface ICrashlytics
{
    void SetUser(string id);

    void Report(string value, bool fatal);

    void Init();

    ILevelTracking GetLevelTracker();
}
