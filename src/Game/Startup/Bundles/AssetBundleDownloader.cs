/*
 * Downloads bundles and the list of their checksums as stepped routines. DownloadCrcs should
 * finish before the first Download, which looks up the checksum by file name and asks with 0 for
 * an unknown one. Download makes up to three tries, and Watch accompanies each request that is not
 * done after a frame until it ends or is aborted. A routine run to its end calls one callback:
 * success with the bundle, or failure after the last try.
 */
using System.Collections;
using Noxa.Backend;

namespace Noxa;

/// <summary>Fetches bundles in up to three tries. A download that stands still, or takes too long, is given up and begun anew.</summary>
public sealed class AssetBundleDownloader : IAssetBundleDownloader
{
    private const int DownloadTimeoutSeconds = 90;
    private const float DownloadTimeoutSecondsMobile = 12;
    private const int DownloadRetryCount = 3;
    private const float FreezeCheckSeconds = 3;
    private const float LeastProgress = 0.1f;
    private const float KeptSeconds = 1;

    private readonly Profiler Timer = new();
    private readonly Dictionary<string, uint> BundleCRCs = [];

    /// <summary>
    /// Only the file name counts, so a copy on disk finds the same checksum as its source as long
    /// as both end in the same name.
    /// </summary>
    public uint GetCrc(string url) => BundleCRCs.GetValueOrDefault(FileNameOf(url));

    public IEnumerator DownloadCrcs(string url)
    {
        int tries = 0;
        return WebRequestExtensions.Fetch(() =>
        {
            Log($"Downloading Asset Bundle CRCs, Attempt: {tries++} URL: {url}");
            return new ContentRequest(url) { TimeoutSeconds = DownloadTimeoutSeconds, ReadsAtOnce = true };
        },
        (request, attempt) =>
        {
            // Text that is no JSON object is refused before any checksum is stored.
            if (!JsonNode.TryParse(request.Text, out var list) || !list.IsObject) return false;
            // Keeps the low 32 bits, so a checksum written as a negative number works too: -1
            // becomes 4294967295. Names that the list lacks keep their earlier value.
            foreach (var (name, crc) in list.Members) BundleCRCs[name] = unchecked((uint)crc.AsLong);
            Log($"Asset Bundle CRCs download complete. Attempt: {attempt} Bytes: {request.ReceivedBytes} URL: {url}");
            return true;
        },
        (request, attempt) => Logger.LogError($"Asset Bundle CRCs download failed. Attempt: {attempt} URL: {url} {FaultOf(request)}"));
    }

    public IEnumerator Download(
        string url, AssetBundleDownloadSuccessCallback successCallback, AssetBundleDownloadFailedCallback failureCallback)
    {
        for (int i = 0; i < DownloadRetryCount; i++)
        {
            Log($"Downloading Asset Bundle, Attempt: {i} URL: {url}");
            Timer.Start();
            // Belongs to one pass of the loop: it is disposed before the next try begins, and on
            // success only after the wait below.
            using var request = AssetBundle.Request(url, GetCrc(url));
            request.TimeoutSeconds = DownloadTimeoutSeconds;
            request.SendExtension();
            if (!request.IsDone) yield return null;
            if (!request.IsDone) yield return Watch(request, i);

            float downloadSeconds = Timer.End();
            PerformanceUtil.AddBundleDownloadTime(downloadSeconds);
            if (request.IsSuccess())
            {
                Timer.Start();
                var bundle = request.Content<AssetBundle>();
                float loadSeconds = Timer.End();
                PerformanceUtil.AddBundleLoadTime(loadSeconds);
                // A request can succeed and still yield no bundle. That counts as a failed try,
                // and the loop goes on to the next.
                if (bundle is not null)
                {
                    Log($"Asset Bundle download complete. Attempt: {i} Download time: {downloadSeconds}s Load time: {loadSeconds}s "
                        + $"Bytes: {request.ReceivedBytes} URL: {url}");
                    successCallback(bundle, request.ReceivedBytes);
                    // The callback has already run, so a caller can use the bundle while the
                    // request is kept for one more second. Who stops stepping here must see to it
                    // that the routine is finished later, or the request is not disposed at this
                    // point.
                    yield return Wait.Seconds(KeptSeconds);
                    Logger.Log("Dispose request for " + url);
                    yield break;
                }
            }
            Logger.LogError($"Asset Bundle download failed. Attempt: {i} Time: {downloadSeconds}s URL: {url} {FaultOf(request)}");
        }
        // Reached only when no try has given a bundle, since success leaves the routine above.
        failureCallback();
    }

    /// <summary>Waits for the end of a request, and ends it when it makes no progress.</summary>
    private static IEnumerator Watch(WebRequest request, int attempt)
    {
        float startProgress = request.Progress;
        // Unscaled time, so a slowed or halted game clock does not stretch the limits.
        float waited = Time.UnscaledDeltaTime;
        bool isFreezeCheckArmed = true;
        yield return null;
        while (true)
        {
            // The limit grows with each try: 12, 24 and 36 seconds for attempts 0, 1 and 2. Only
            // the first of these is sent to tracking, the later ones are just logged.
            if (waited > DownloadTimeoutSecondsMobile * (attempt + 1))
            {
                GiveUp(request, attempt, isReported: attempt == 0);
                yield break;
            }
            // Checked once, on the first pass after 3 seconds. Progress that went from 0.25 to 0.3
            // has gained less than 0.1, so the try is given up; a greater gain leaves only the
            // longer limit above.
            if (waited > FreezeCheckSeconds && isFreezeCheckArmed)
            {
                isFreezeCheckArmed = false;
                if (request.Progress - startProgress < LeastProgress)
                {
                    GiveUp(request, attempt, isReported: true);
                    yield break;
                }
            }
            if (request.IsDone) yield break;
            waited += Time.UnscaledDeltaTime;
            yield return null;
        }
    }

    private static void GiveUp(WebRequest request, int attempt, bool isReported)
    {
        string text = $"Bundle timeout!, Attempt: {attempt} URL: {request.Url}";
        if (isReported) TrackingEvents.instance?.Error(text);
        Log(text);
        // Ends only this request. Download goes on after Watch, judges the request by IsSuccess as
        // it does any other, and starts the next try if one is left.
        request.Abort();
    }

    private static string FileNameOf(string url) => url[(url.LastIndexOf('/') + 1)..];

    private static string FaultOf(WebRequest request) =>
        $"isNetworkError: {request.IsConnectionError} Code: {request.ResponseCode} Error message: {request.Error}";

    private static void Log(string text) => Logger.Log(Logger.Category.AssetBundles, text);
}
