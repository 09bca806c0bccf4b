namespace Noxa.Backend.Internal;

/// <summary>Reports how calls went.</summary>
public interface IRequestTracker
{
    /// <summary>Reports only these, named by the last part of their path.</summary>
    void AllowOnly(params string[] allowed);

    /// <summary>A try has ended; what the answer says has not been taken over yet.</summary>
    void TrackCallStatusPreFinished(string requestUrl, string? requestHash, SendResult sendResult, Result result);

    void TrackCallStatusPostFinished(string requestUrl, string? requestHash, SendResult sendResult, Result result);
}
