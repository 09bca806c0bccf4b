/*
 * Carries a single HTTP POST from sending to callback. SendRequestInternal stores the call's data
 * and starts the request, IsDone is then polled, DoCallback builds the SendResult and hands it
 * over, and Clear lets go of the request. DoCallback therefore has to come after sending and
 * before Clear. A further try takes a Clone, which has its own SenderId.
 */
using System.Globalization;
using System.Text;

namespace Noxa.Backend.Internal;

/// <summary>Makes one try over HTTP, and writes down what went out and what came back.</summary>
public sealed class WebSender(string serverUrl, CookieStore cookieStore, ITime time, Logger.Category logCategory) : IInternalSender
{
    /// <summary>Names each try of the process.</summary>
    private static ulong NextSenderId;

    /// <summary>Fields with which a reader of the log could log in as the player, or redeem their payment.</summary>
    private static readonly string[] SecretFields =
        ["token", "access_token", "limited_token", "apple_id_token", "apple_auth_code", "gpsCode", "apsCode", "code"];

    /// <summary>
    /// Taken when the object is made, not when it sends. Increment returns the raised value, so the
    /// first sender gets 1, and two threads can't get the same number.
    /// </summary>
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
        Logger.Log(logCategory, $"Request: callId: {SenderId} url: {serverUrl}{url} Data: {WithoutSecrets(data ?? [])}");
        WebRequest = new WebRequest(serverUrl + url, "POST", data ?? [], contentType) { TimeoutSeconds = timeoutSeconds };
        if (cookie.Length > 0) WebRequest.SetHeader("Cookie", cookie);
        WebRequest.SendExtension();
    }

    /// <summary>
    /// Neither stops the request nor holds back the callback; the result merely bears
    /// MESSAGE_IGNORED in place of the request's own error.
    /// </summary>
    public void Ignore() => Ignored = true;

    public IInternalSender Clone() => new WebSender(serverUrl, cookieStore, time, logCategory);

    /// <summary>
    /// False before sending and after Clear, since there is no request then.
    /// </summary>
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
        Logger.Log(logCategory,
            $"Response: callId: {SenderId} Code: {result.ResponseCode} Time: {result.Time.ToString(CultureInfo.InvariantCulture)}s "
            + $"Error: {result.ErrorMessage} Data: {result.Response}");
        // Comes last, so the time is counted and the answer logged before the receiver acts on it.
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

    /// <summary>
    /// Names are compared unescaped but written as they came: "access%5Ftoken=abc&amp;level=5"
    /// becomes "access%5Ftoken=***&amp;level=5". A listed name without "=" gains "=***" too.
    /// </summary>
    private static string WithoutSecrets(byte[] form) => string.Join('&', Encoding.UTF8.GetString(form).Split('&').Select(field =>
        field.Split('=')[0] is var name && SecretFields.Contains(Uri.UnescapeDataString(name)) ? name + "=***" : field));
}
