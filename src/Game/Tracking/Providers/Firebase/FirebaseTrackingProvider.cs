/*
 * Leads reports through one gate, WhenReady, which drops a call with a warning when the service is
 * disabled, runs it when the service is ready, and queues it otherwise. No timer empties the
 * queue: waiting calls run when the next call finds the service ready. User properties go through
 * Change instead, and don't wait in the queue.
 */
using System.Runtime.CompilerServices;
using Noxa.Tracking;

namespace Noxa.Backend.Internal;

/// <summary>
/// Reports to the analytics service once that is ready; until then the latest calls wait. A flag is "True" or "False" here, and a time is
/// in seconds.
/// </summary>
public sealed partial class FirebaseTrackingProvider(AnalyticsService service) : UserProperties, ITrackingEvents
{
    public const int DELAYED_MAX_LENGTH = 50;

    private readonly ReportFacts facts = new(yes => yes.ToString());
    private readonly Queue<Action> delayedCalls = new();
    private TrackingId? trackingId;

    protected override bool CanSetProperties => IsReady;

    private static bool IsReady => FirebaseInstances.Handler?.IsReady() == true;

    /// <summary>
    /// Read at sending, so an event that has waited can still carry ids set after it was logged.
    /// </summary>
    private ReportField[] BaseParameters => trackingId is { } id
        ? [("local_id", id.LocalId), ("backend_id", id.BackendUserId.ToString()), ("version", id.Version)]
        : [ReportFields.IfAny("local_id", SystemFingerprint.instance?.GeneratedLocalId),
            ReportFields.IfAny("version", BuildInfo.instance?.AppVersion)];

    public void SetTrackingId(TrackingId value) => trackingId = value;

    public void SetProgress(IPlayerProgressState progressState) => facts.Progress = progressState;

    public void SetUserPropertyOldUser(bool oldUser) => Change("old_user", oldUser.ToString());

    public void SetUserId(PlayerId id) => WhenReady(() => service.SetUserId(id.ToString()));

    protected override void SetProperty(string name, string value) => service.SetUserProperty(name, value);

    /// <summary>
    /// The operation is passed on by hand, as WhenReady would otherwise take its caller's name to
    /// be Log.
    /// </summary>
    private void Log(string name, ReportField[] parameters, [CallerMemberName] string operation = "") =>
        WhenReady(() => LogNow(name, parameters), operation);

    private void LogNow(string name, ReportField[] parameters) => service.LogEvent(name, [.. BaseParameters, .. parameters]);

    private void WhenReady(Action call, [CallerMemberName] string operation = "")
    {
        if (FirebaseInstances.Handler?.IsDisabled() == true)
        {
            Logger.LogWarning("Firebase disabled! Not tracking: " + operation);
        }
        else if (IsReady)
        {
            // Waiting calls go first, to keep the order. Each leaves the queue before it runs, so
            // one that comes back into WhenReady, as Conversion can through MemoryLeak, isn't run
            // twice.
            if (delayedCalls.Count > 0) Logger.Log("Sending delayed firebase tracking calls.");
            while (delayedCalls.TryDequeue(out var delayed)) delayed();
            call();
        }
        else
        {
            Logger.Log("Firebase not ready! Delaying: " + operation);
            // The oldest call gives way when 50 are waiting, so the 51st pushes out the first.
            if (delayedCalls.Count == DELAYED_MAX_LENGTH) delayedCalls.Dequeue();
            delayedCalls.Enqueue(call);
        }
    }
}
