/*
 * Sends the file of a stream to the server and writes a fetched one in its place, both as
 * coroutines that wait for the request. The path comes from the current input source, so a source
 * that keeps no files ends either call before anything is sent. Disk faults and bad answers are
 * logged or reported through the callback, which is called once on each way out. LastUploadedId
 * keeps the number of the last accepted upload.
 */
using System.Collections;
using System.Globalization;
using System.Text;
using Noxa.Backend;

namespace Noxa;

/// <summary>Testers send a recording to the debug server and pass on its number; developers fetch it by that number.</summary>
public sealed partial class InputHandler
{
    private const int ExchangeTimeoutSeconds = 15;
    /// <summary>
    /// Given as the response code when the work ends before a request is made.
    /// </summary>
    private const long NoResponse = -1;

    public delegate void StreamUploadCallback(int remoteId, long responseCode, string? errorMessage);

    public delegate void StreamDownloadCallback(long responseCode, string? errorMessage);

    public IEnumerator UploadStream(string name, StreamUploadCallback callback)
    {
        if (GetStreamPath(name) is not { Length: > 0 } path)
        {
            callback(-1, NoResponse, "Data not found.");
            yield break;
        }
        // Read completely before the request is built, so a disk fault ends the upload without any
        // traffic.
        byte[] data;
        try
        {
            data = Encoding.UTF8.GetBytes(File.ReadAllText(path));
        }
        catch (Exception error) when (Attempt.IsDiskFault(error))
        {
            Logger.LogException(error);
            callback(-1, NoResponse, "Failed to read data.");
            yield break;
        }

        string address = RemoteUrl + "recorded_input/upload" + RequestUtils.CreateURLParams(new Dictionary<string, string>
        {
            ["backend_user_id"] = $"{Player.instance?.Id}", ["tracking_id"] = $"{TrackingEvents.instance?.TrackingSessionId}",
        });
        using var request = new WebRequest(address, "POST", data, "application/json") { TimeoutSeconds = ExchangeTimeoutSeconds };
        yield return request.SendExtension();
        // Stays −1 when the request is refused, as the test below then stops before TryParse,
        // which would set it to 0 on failure.
        int number = -1;
        if (IsAccepted(request) && !int.TryParse(request.Text, NumberStyles.Integer, CultureInfo.InvariantCulture, out number))
        {
            Logger.LogError($"The server's answer to a recording is no number: {request.Text}");
            callback(-1, request.ResponseCode, "Failed to parse response.");
            yield break;
        }
        // A refused upload also wipes the number of an earlier one, so an old number can't be
        // taken for this recording's.
        LastUploadedId = IsAccepted(request) ? number : -1;
        callback(LastUploadedId, request.ResponseCode, request.Error);
    }

    public IEnumerator DownloadStream(string name, int remoteId, StreamDownloadCallback callback)
    {
        if (GetStreamPath(name) is not { Length: > 0 } path)
        {
            callback(NoResponse, "No path for data.");
            yield break;
        }
        using var request = new WebRequest($"{RemoteUrl}recorded_input/download/{remoteId}/", "GET", [(byte)' '])
        {
            TimeoutSeconds = ExchangeTimeoutSeconds,
        };
        yield return request.SendExtension();
        if (IsAccepted(request))
        {
            // Parsed only as a test, before the file is touched: an answer that is no recording
            // must not overwrite the one on disk.
            if (Internal.RecordedInputStream.TryRead(request.Text) is null)
            {
                callback(request.ResponseCode, "Failed to load.");
                yield break;
            }
            try
            {
                File.WriteAllText(path, request.Text);
            }
            catch (Exception error) when (Attempt.IsDiskFault(error))
            {
                Logger.LogException(error);
                callback(request.ResponseCode, "Failed to save response.");
                yield break;
            }
        }
        // Reached after a refused request as well; the callback then carries the code and error of
        // the request. The earlier exits leave the number as it was.
        LastUploadedId = -1;
        callback(request.ResponseCode, request.Error);
    }

    /// <summary>
    /// Only 200 will do: another success code such as 204 counts as refused, and so does a 200 with
    /// an error text.
    /// </summary>
    private static bool IsAccepted(WebRequest request) => request.ResponseCode == 200 && string.IsNullOrEmpty(request.Error);
}
