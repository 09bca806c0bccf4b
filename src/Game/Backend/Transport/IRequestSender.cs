using System.Collections;

namespace Noxa.Backend.Internal;

/// <param name="id">The call.</param>
/// <param name="result">Finished or Failed.</param>
/// <param name="data">The body that was sent.</param>
/// <param name="responseCode">The HTTP status; 0 when there was no answer.</param>
/// <param name="response">The answer; only for a finished call.</param>
/// <param name="responseHeaders">Only for a finished call.</param>
public delegate void ResponseCallback(
    long id, Result result, byte[]? data, long responseCode, string? response, IReadOnlyDictionary<string, string>? responseHeaders);

/// <summary>Brings calls to the server, one after the other.</summary>
public interface IRequestSender
{
    /// <param name="id">Comes back with the answer.</param>
    /// <param name="url">The path behind the server's address.</param>
    /// <param name="hash">Names the call in reports.</param>
    /// <param name="data">The form.</param>
    /// <param name="blocking">Calls behind this one wait until it is done.</param>
    /// <param name="immediately">Goes before all that wait.</param>
    /// <param name="callback">Told once, on the main thread.</param>
    void Send(long id, string url, string? hash, byte[]? data, bool blocking, bool immediately, ResponseCallback? callback);

    /// <summary>Ends a call at once, as if nobody had answered. It may have arrived all the same.</summary>
    void GiveUp(long id);

    /// <summary>The work of each frame, for as long as the game runs.</summary>
    IEnumerator ProcessQueue();

    /// <summary>Tries calls of this path so often, and waits so many seconds for each try.</summary>
    void SetOverride(string url, int timeout, int retries);

    void ClearOverride(string url);
}
