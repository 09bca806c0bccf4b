namespace Noxa.Tracking;

/// <summary>The calls of the service that also stands behind crash reports and remote switches.</summary>
public sealed class AnalyticsService(ReportOutbox outbox)
{
    public const string Name = "firebase";

    public void LogEvent(string name, ReadOnlySpan<ReportField> parameters) => outbox.Add(Name, "event", name, parameters);

    public void SetUserProperty(string name, string value) => outbox.Add(Name, "userProperty", name, ("value", value));

    public void SetUserId(string id) => outbox.Add(Name, "setUserId", id);
}
