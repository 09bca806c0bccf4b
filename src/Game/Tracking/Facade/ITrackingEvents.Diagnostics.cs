using Noxa.Backend.Internal;

namespace Noxa.Backend;

public partial interface ITrackingEvents
{
    /// <param name="category">What took the time.</param>
    /// <param name="timeSeconds">Pauses included.</param>
    /// <param name="sleepSeconds">Pauses alone; −1 when nobody counted.</param>
    /// <param name="inventory">What the player has in stock by then.</param>
    void Timing(TimingCategory category, float timeSeconds, float sleepSeconds, InventoryTrackingData? inventory) { }

    /// <summary>A performance statistics report (text).</summary>
    void PerformanceReport(string data) { }

    /// <summary>The migration of an earlier edition's data started or was skipped.</summary>
    void MigrationStart(MigrationStatus status, bool completedByPlayerPrefs) { }

    /// <summary>The earlier edition's device id was found.</summary>
    void MigrationGuidFound(string newGuid, string? guidSource) { }

    /// <summary>The earlier edition's progress was migrated or failed.</summary>
    void MigrationProgress(string status, string? error, int level) { }

    /// <summary>The log of the data migration.</summary>
    void MigrationLog(string? log) { }

    /// <summary>Something went wrong that the game could live with.</summary>
    void Error(string text) { }

    /// <summary>An error with a log excerpt.</summary>
    void ErrorReport(string? error, string? log) { }

    /// <param name="timeSeconds">How long the try took.</param>
    /// <param name="sinceStartupSeconds">Real time since the program started, or −1 when it is of no interest.</param>
    /// <param name="type">The last part of the call's path.</param>
    /// <param name="hash">Names the call.</param>
    /// <param name="status">How it went, in a word.</param>
    /// <param name="attemptId">Which try of the call it was.</param>
    /// <param name="data">What else there is to say.</param>
    /// <param name="callId">Names the try.</param>
    void CallStatus(
        float timeSeconds, float sinceStartupSeconds, string type, string? hash, string status, int attemptId,
        IReadOnlyDictionary<string, string>? data, ulong callId)
    { }

    /// <summary>A warning given as key-value pairs.</summary>
    void Warning(IReadOnlyDictionary<string, string> error) { }

    /// <summary>A basic performance statistics report (text).</summary>
    void BasicPerformanceReport(string data) { }

    /// <summary>Network and internet reachability.</summary>
    void NetworkStatus(bool networkAvailable, bool internetReachable) { }
}
