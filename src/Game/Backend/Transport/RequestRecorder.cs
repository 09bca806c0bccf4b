namespace Noxa.Backend.Internal;

/// <summary>Stands between the queue and the network: writes answers down, or plays them back.</summary>
public sealed class RequestRecorder : IInternalSender
{
    private readonly IInternalSender Sender;
    private readonly RequestMode Mode;
    private readonly Recording recording;
    private SendResult? played;
    private SendDoneCallback? RequestCallback;

    public RequestRecorder(IInternalSender sender, RequestMode mode, string server)
        : this(sender, mode, new Recording(server, startsAnew: mode == RequestMode.Record))
    {
    }

    /// <summary>All tries of a session share one recording.</summary>
    private RequestRecorder(IInternalSender sender, RequestMode mode, Recording recording) =>
        (Sender, Mode, this.recording) = (sender, mode, recording);

    public void SendRequestInternal(
        string url, long id, int attemptId, byte[]? data, string contentType, int timeoutSeconds, SendDoneCallback callback)
    {
        RequestCallback = callback;
        if (Mode == RequestMode.Passthru)
        {
            Sender.SendRequestInternal(url, id, attemptId, data, contentType, timeoutSeconds, callback);
            return;
        }
        string name = recording.Next(url);
        if (Mode == RequestMode.Playback)
        {
            played = recording.Load(name) with { Id = id, AttemptId = attemptId };
            return;
        }
        Sender.SendRequestInternal(url, id, attemptId, data, contentType, timeoutSeconds, result =>
        {
            recording.Save(name, url, result);
            callback(result);
        });
    }

    public void Ignore() => Sender.Ignore();

    public IInternalSender Clone() => new RequestRecorder(Sender.Clone(), Mode, recording);

    public bool IsDone() => played is not null || Sender.IsDone();

    public void DoCallback()
    {
        if (played is null) Sender.DoCallback();
        else RequestCallback!(played);
    }

    public void Clear() => Sender.Clear();

    public long GetRequestId() => played?.Id ?? Sender.GetRequestId();

    public ulong GetSenderId() => Sender.GetSenderId();
}
