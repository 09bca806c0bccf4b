using System.Collections;
using Noxa.Performance;

namespace Noxa.Backend.Internal;

/// <summary>
/// The plain queue, for tools and reports: one call at a time, all of them blocking. Only a call that nobody answered in time is tried
/// again, behind those that have come meanwhile.
/// </summary>
public sealed class RequestSender(IInternalSender senderSource, ITime time) : IRequestSender
{
    private const int MostTries = 3;
    private const int TimeoutInSeconds = 10;

    private readonly Queue<(Request Call, int Try)> pendingRequests = new();
    private readonly Queue<(Request Call, int Try, float Due)> timeoutRequests = new();

    public void Send(long id, string url, string? hash, byte[]? data, bool blocking, bool immediately, ResponseCallback? callback)
    {
        if (!blocking) throw new NotSupportedException("This class doesn't support non-blocking requests");
        pendingRequests.Enqueue((new Request(id, url, hash, data, blocking, callback), 1));
    }

    public void GiveUp(long id) => throw new NotSupportedException("Nobody waits for these calls.");

    public void SetOverride(string url, int timeout, int retries) => throw new NotSupportedException("All calls wait alike here.");

    public void ClearOverride(string url) => throw new NotSupportedException("All calls wait alike here.");

    public IEnumerator ProcessQueue()
    {
        while (true)
        {
            if (pendingRequests.TryDequeue(out var next))
            {
                var sender = Start(next.Call, next.Try);
                while (!sender.IsDone()) yield return null;
                sender.Conclude();
            }
            if (timeoutRequests.TryPeek(out var late) && late.Due <= time.RealtimeSinceStartup)
                pendingRequests.Enqueue((timeoutRequests.Dequeue().Call, late.Try + 1));
            yield return null;
        }
    }

    private IInternalSender Start(Request call, int attempt)
    {
        if (attempt == 1) PerformanceMonitoring.Instance?.Track(call.Url, 0);
        var sender = senderSource.Clone();
        sender.SendRequestInternal(
            call.Url, call.Id, attempt, call.Data, Request.ContentType, TimeoutInSeconds, result => SendDone(call, attempt, result));
        return sender;
    }

    private void SendDone(Request call, int attempt, SendResult result)
    {
        if (result.IsTimeout && attempt < MostTries)
        {
            timeoutRequests.Enqueue((call, attempt, time.RealtimeSinceStartup + TimeoutInSeconds));
            return;
        }
        if (result.IsSuccess) PerformanceMonitoring.Instance?.EndTrack(call.Url, 0);
        call.Answer(result);
    }
}
