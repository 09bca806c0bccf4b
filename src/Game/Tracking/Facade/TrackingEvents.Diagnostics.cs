/*
 * Passes timings, errors, migration steps and network state on to the tracking providers. The
 * values are captured in a lambda that Tell runs against a provider, with no formatting, filtering
 * or limit on how often a report is made. Null texts and null data reach the provider as null.
 */
using Noxa.Backend.Internal;

namespace Noxa.Backend;

public sealed partial class TrackingEvents
{
    /// <summary>
    /// Both times are forwarded as they are; the sleep time is not subtracted here.
    /// </summary>
    public void Timing(TimingCategory category, float timeSeconds, float sleepSeconds, InventoryTrackingData? inventory) =>
        Tell(provider => provider.Timing(category, timeSeconds, sleepSeconds, inventory));

    public void PerformanceReport(string data) => Tell(provider => provider.PerformanceReport(data));

    public void MigrationStart(MigrationStatus status, bool completedByPlayerPrefs) =>
        Tell(provider => provider.MigrationStart(status, completedByPlayerPrefs));

    public void MigrationGuidFound(string newGuid, string? guidSource) =>
        Tell(provider => provider.MigrationGuidFound(newGuid, guidSource));

    public void MigrationProgress(string status, string? error, int level) =>
        Tell(provider => provider.MigrationProgress(status, error, level));

    public void MigrationLog(string? log) => Tell(provider => provider.MigrationLog(log));

    public void Error(string text) => Tell(provider => provider.Error(text));

    /// <summary>
    /// Unlike Error, which demands a text, this accepts null for either part, for example a log
    /// without an error.
    /// </summary>
    public void ErrorReport(string? error, string? log) => Tell(provider => provider.ErrorReport(error, log));

    /// <summary>
    /// The duration comes before the time since startup; both are floats, so swapping them compiles
    /// and only spoils the figures.
    /// </summary>
    public void CallStatus(
        float timeSeconds, float sinceStartupSeconds, string type, string? hash, string status, int attemptId,
        IReadOnlyDictionary<string, string>? data, ulong callId) =>
        Tell(provider => provider.CallStatus(timeSeconds, sinceStartupSeconds, type, hash, status, attemptId, data, callId));

    public void Warning(IReadOnlyDictionary<string, string> error) => Tell(provider => provider.Warning(error));

    public void BasicPerformanceReport(string data) => Tell(provider => provider.BasicPerformanceReport(data));

    /// <summary>
    /// The two flags are independent arguments, so a network that is available while the internet
    /// is unreachable can be reported.
    /// </summary>
    public void NetworkStatus(bool networkAvailable, bool internetReachable) =>
        Tell(provider => provider.NetworkStatus(networkAvailable, internetReachable));
}
