/*
 * Checks IsReady before passing anything on, so what comes earlier is dropped and not queued. The
 * constructor subscribes to the logger, which makes logged messages part of later reports.
 */
namespace Noxa;

/// <summary>Hands keys, log lines and faults to the crash reports, from the moment their service is ready.</summary>
public sealed class FirebaseCrashTracker : ICrashTracker
{
    private readonly IRemoteApi RemoteApi;
    private readonly CrashReports reports;

    public FirebaseCrashTracker(IRemoteApi remoteApi, CrashReports reports)
    {
        (RemoteApi, this.reports) = (remoteApi, reports);
        Logger.OnLogged += OnLogRecived;
    }

    public bool IsReady => RemoteApi.IsReady();

    public void Track(string key, string value)
    {
        if (IsReady) reports.SetKey(key, value);
    }

    public void Report(string value, bool fatal)
    {
        // Comes before Record, which copies the keys into the report as it writes it.
        Track("fatal", fatal.ToString());
        if (IsReady) reports.Record(value);
    }

    public void SetUserId(string? id)
    {
        // An empty id is replaced by a digest of the installation's local id; if that is missing
        // too, the former UserId stays.
        string? user = string.IsNullOrEmpty(id) && SystemFingerprint.instance is { } installation
            ? SystemFingerprint.DigestOf(installation.GeneratedLocalId) : id;
        if (IsReady && !string.IsNullOrEmpty(user)) reports.UserId = user;
    }

    private void OnLogRecived(LogEntry entry)
    {
        if (IsReady) reports.Log(entry.Message);
    }
}
