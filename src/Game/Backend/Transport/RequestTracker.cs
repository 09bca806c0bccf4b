/*
 * Turns finished backend calls into analytics events, taking a call's type from the end of its
 * URL. A call can pass through twice. TrackCallStatusPreFinished reports types other than sync at
 * once, but for a successful sync it only notes the player's level. TrackCallStatusPostFinished
 * then reports the sync with the change from that level, so it has to run second, once the answer
 * has moved the player.
 */
namespace Noxa.Backend.Internal;

/// <summary>Words for how a call went.</summary>
public static class RequestTrackingStatus
{
    public const string OK = "OK";
    public const string ERROR_NO_USER_ID = "no_user_id";
    public const string ERROR_500 = "500";
    public const string ERROR_TIMEOUT = "timeout";
    public const string ERROR_OTHER = "other";
}

/// <summary>Tells analytics how the important calls went, and how far a synchronization moved the player.</summary>
public sealed class RequestTracker(ITrackingEvents tracking, ITime time) : IRequestTracker
{
    private const string Sync = "sync";
    private const string Login = "login";
    private const string CurrentLevel = "currentLevel";
    private const string EmptyAnswer = "{}";

    /// <summary>
    /// Null lets through all types, an empty array none.
    /// </summary>
    private string[]? AllowedTypes;
    private Level progressPreSync;

    private static Level ActualLevel => PlayerProgress.instance?.ActualLevel ?? Level.Invalid;

    public void AllowOnly(params string[] allowed) => AllowedTypes = allowed;

    public void TrackCallStatusPreFinished(string requestUrl, string? requestHash, SendResult sendResult, Result result)
    {
        string type = GetType(requestUrl);
        if (!CanTrack(type)) return;
        string status = GetStatus(sendResult, result, type);
        if (type != Sync)
            Report(type, requestHash, status, sendResult, type == CurrentLevel ? time.RealtimeSinceStartup : OneTimeTracking.NoTime, null);
        else if (status == RequestTrackingStatus.OK) progressPreSync = ActualLevel;
    }

    public void TrackCallStatusPostFinished(string requestUrl, string? requestHash, SendResult sendResult, Result result)
    {
        if (GetType(requestUrl) != Sync || !CanTrack(Sync)) return;
        string status = GetStatus(sendResult, result, Sync);
        var data = new Dictionary<string, string>();
        if (status == RequestTrackingStatus.OK) data["level_difference"] = (ActualLevel.ToInt() - progressPreSync.ToInt()).ToString();
        // Only the first sync reported here carries the time since startup, even if it failed; the
        // flag is static, so later trackers send NoTime too.
        float sinceStartup = OneTimeTracking.CompleteTimeSyncTracked ? OneTimeTracking.NoTime : time.RealtimeSinceStartup;
        OneTimeTracking.CompleteTimeSyncTracked = true;
        Report(Sync, requestHash, status, sendResult, sinceStartup, data);
    }

    /// <summary>
    /// "api/v1/login" gives "login". Without a slash LastIndexOf returns -1, so the whole string is
    /// the type.
    /// </summary>
    private static string GetType(string requestUrl) => requestUrl[(requestUrl.LastIndexOf('/') + 1)..];

    /// <summary>
    /// The order decides: a finished login whose answer is exactly "{}" has to be caught before the
    /// general OK, and code 500 is looked at before the timeout.
    /// </summary>
    private static string GetStatus(SendResult sendResult, Result result, string type) => (result, sendResult.ResponseCode) switch
    {
        (Result.Finished, _) when type == Login && sendResult.Response == EmptyAnswer => RequestTrackingStatus.ERROR_NO_USER_ID,
        (Result.Finished, _) => RequestTrackingStatus.OK,
        (_, 500) => RequestTrackingStatus.ERROR_500,
        _ when sendResult.IsTimeout => RequestTrackingStatus.ERROR_TIMEOUT,
        _ => RequestTrackingStatus.ERROR_OTHER,
    };

    private bool CanTrack(string type) => AllowedTypes?.Contains(type) ?? true;

    private void Report(string type, string? hash, string status, SendResult sendResult, float sinceStartup,
        Dictionary<string, string>? data) =>
        tracking.CallStatus(sendResult.Time, sinceStartup, type, hash, status, sendResult.AttemptId, data, sendResult.SenderId);
}
