namespace Noxa.Backend.Internal;

/// <summary>Makes one try of a call. Asked each frame whether it is done; nothing waits for it.</summary>
public interface IInternalSender
{
    void SendRequestInternal(string url, long id, int attemptId, byte[]? data, string contentType, int timeoutSeconds,
        SendDoneCallback callback);

    /// <summary>Nobody wants the answer any more; it comes back as such.</summary>
    void Ignore();

    /// <summary>A fresh one of the same kind.</summary>
    IInternalSender Clone();

    bool IsDone();

    /// <summary>Hands over what came, once it is done.</summary>
    void DoCallback();

    void Clear();

    long GetRequestId();

    ulong GetSenderId();

    /// <summary>Hands over what came and lets go of it. A fault of whoever takes it stops no queue.</summary>
    void Conclude()
    {
        try
        {
            DoCallback();
        }
        catch (Exception error)
        {
            Logger.LogError($"Exception on sender callback: {error}");
        }
        Clear();
    }
}
