namespace Noxa.Backend.Internal;

/// <summary>Makes one try over HTTP, and writes down what went out and what came back.</summary>
public sealed class EngineWebRequestSender(string serverUrl, CookieStore cookieStore, ITime time, WireLog log) : IInternalSender
{
    /// <summary>Names each try of the process.</summary>
    private static ulong NextSenderId;

    private readonly ulong SenderId = Interlocked.Increment(ref NextSenderId);
    private bool Ignored;
    private WebRequest? WebRequest;
    private long requestId;
    private int requestAttemptId;
    private float sentAt;
    private SendDoneCallback? requestCallback;

    public void SendRequestInternal(
        string url, long id, int attemptId, byte[]? data, string contentType, int timeoutSeconds, SendDoneCallback callback)
    {
        (requestId, requestAttemptId, requestCallback, sentAt) = (id, attemptId, callback, time.RealtimeSinceStartup);
        // A browser adds the session's cookie by itself.
        string cookie = Platform.IsWeb ? "" : cookieStore.Cookie;
        log.WriteCall(SenderId, serverUrl + url, data ?? []);
        WebRequest = new WebRequest(serverUrl + url, "POST", data ?? [], contentType) { TimeoutSeconds = timeoutSeconds };
        if (cookie.Length > 0) WebRequest.SetHeader("Cookie", cookie);
        WebRequest.SendExtension();
    }

    public void Ignore() => Ignored = true;

    public IInternalSender Clone() => new EngineWebRequestSender(serverUrl, cookieStore, time, log);

    public bool IsDone() => WebRequest?.IsDone == true;

    public void DoCallback()
    {
        var request = WebRequest!;
        var result = new SendResult
        {
            Id = requestId,
            SenderId = SenderId,
            AttemptId = requestAttemptId,
            IsError = request.IsConnectionError,
            ResponseCode = request.ResponseCode,
            ErrorMessage = Ignored ? SendResult.MESSAGE_IGNORED : request.Error,
            ResponseHeaders = request.ResponseHeaders,
            Response = request.Text,
            Time = time.RealtimeSinceStartup - sentAt,
        };
        PerformanceUtil.AddBackendRequestTime(result.Time);
        log.WriteAnswer(result);
        requestCallback!(result);
    }

    public void Clear()
    {
        WebRequest?.Dispose();
        WebRequest = null;
        requestCallback = null;
    }

    public long GetRequestId() => requestId;

    public ulong GetSenderId() => SenderId;
}
