namespace Noxa;

/// <summary>Where reports of faults go. Nothing is remembered while it is not ready.</summary>
public interface ICrashTracker
{
    bool IsReady { get; }

    /// <summary>The next report carries the last value of each key.</summary>
    void Track(string key, string value);

    void Report(string value, bool fatal);

    void SetUserId(string? id);
}
