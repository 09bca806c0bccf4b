using System.Collections;
using Noxa.Performance;

namespace Noxa.Backend.Internal;

/// <summary>
/// The queue of calls. One starts each frame; a blocking one holds back all behind it until it is done. Each call is tried up to three
/// times, the first good answer counts, and the caller hears of it once.
/// </summary>
public sealed class ApiRequestSender(IInternalSender senderSource, ITime time, IRequestTracker? tracker) : IRequestSender
{
    private const int UsualTries = 3;
    private const int TimeoutInSeconds = 10;

    private readonly List<Request> pendingRequests = [];
    private readonly List<Request> ActiveRequests = [];
    private readonly List<IInternalSender> ActiveSenders = [];
    private readonly Dictionary<string, (int Retries, int TimeoutSeconds)> Overrides = new() { ["api/currentLevel"] = (1, 5) };

    /// <summary>Calls to one address that overlap share a measurement, which the first good answer ends.</summary>
    private readonly HashSet<string> measuredUrls = [];
    private Request? currentBlockingRequest;

    public void Send(long id, string url, string? hash, byte[]? data, bool blocking, bool immediately, ResponseCallback? callback) =>
        pendingRequests.Insert(immediately ? 0 : pendingRequests.Count, new Request(id, url, hash, data, blocking, callback));

    public void GiveUp(long id)
    {
        if (pendingRequests.Concat(ActiveRequests).FirstOrDefault(waiting => waiting.Id == id) is not { } request) return;
        pendingRequests.Remove(request);
        Finish(request, new SendResult { Id = id, IsError = true, ErrorMessage = "The timeout of whoever waits" }, Result.Failed);
    }

    public void SetOverride(string url, int timeout, int retries)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(retries, 1);
        Overrides[url] = (retries, timeout);
    }

    public void ClearOverride(string url) => Overrides.Remove(url);

    public IEnumerator ProcessQueue()
    {
        while (true)
        {
            StartNextCall();
            for (int i = 0; i < ActiveRequests.Count; i++) TryAgainWhenDue(ActiveRequests[i]);
            CollectAnswers();
            yield return null;
        }
    }

    private void StartNextCall()
    {
        if (pendingRequests is not [var next, ..] || (next.Blocking && currentBlockingRequest is not null)) return;
        // A blocking call keeps its place in the row, which holds back those behind it.
        if (next.Blocking) currentBlockingRequest = next;
        else pendingRequests.RemoveAt(0);
        var (tries, seconds) = Overrides.TryGetValue(next.Url, out var special) ? special : (UsualTries, TimeoutInSeconds);
        next.Schedule = new RequestSchedule(time.RealtimeSinceStartup, tries, seconds);
        if (measuredUrls.Add(next.Url)) PerformanceMonitoring.Instance?.Track(next.Url, 0);
        ActiveRequests.Add(next);
    }

    private void TryAgainWhenDue(Request request)
    {
        int attempt = request.Schedule.StartNext(time.RealtimeSinceStartup, out int timeoutSeconds);
        if (attempt == 0) return;
        var sender = senderSource.Clone();
        ActiveSenders.Add(sender);
        sender.SendRequestInternal(request.Url, request.Id, attempt, request.Data, Request.ContentType, timeoutSeconds, SendDone);
    }

    private void CollectAnswers()
    {
        for (int i = 0; i < ActiveSenders.Count; i++)
        {
            var sender = ActiveSenders[i];
            if (!sender.IsDone()) continue;
            ActiveSenders.RemoveAt(i--);
            sender.Conclude();
        }
    }

    private void SendDone(SendResult result)
    {
        if (result.ErrorMessage == SendResult.MESSAGE_IGNORED || ActiveRequests.Find(active => active.Id == result.Id) is not { } request)
            return;
        request.Schedule.EndOne();
        if (result.IsSuccess)
        {
            if (measuredUrls.Remove(request.Url)) PerformanceMonitoring.Instance?.EndTrack(request.Url, 0);
            Finish(request, result, Result.Finished);
        }
        else if (result.ResponseCode is 403 or 404 or 418 || request.Schedule.IsExhausted)
        {
            Finish(request, result, Result.Failed);
        }
        else
        {
            tracker?.TrackCallStatusPreFinished(request.Url, request.Hash, result, Result.Failed);
        }
    }

    private void Finish(Request request, SendResult sendResult, Result result)
    {
        tracker?.TrackCallStatusPreFinished(request.Url, request.Hash, sendResult, result);
        if (request == currentBlockingRequest)
        {
            pendingRequests.Remove(request);
            currentBlockingRequest = null;
        }
        ActiveRequests.Remove(request);
        foreach (var sender in ActiveSenders)
            if (sender.GetRequestId() == request.Id) sender.Ignore();
        request.Answer(sendResult);
        tracker?.TrackCallStatusPostFinished(request.Url, request.Hash, sendResult, result);
    }
}
