/*
 * Copies bundles into a folder of the temporary cache and gives out file URLs for copies whose
 * stamp fits the build version and the checksum. CacheBundle leaves a valid copy alone, and
 * otherwise reads the source and writes the copy and its stamp. It reports no result: the caller
 * asks GetCachedUrl afterwards, where null means that there is still no usable copy.
 */
using System.Collections;

namespace Noxa;

/// <summary>Copies each bundle once per build and checksum. A stamp beside the copy tells what it was made from.</summary>
public sealed class AndroidAssetBundleCache : IAssetBundleCache
{
    private const string StampEnding = ".version";

    private readonly string CachePath = Path.GetFullPath(Machine.Folders.TemporaryCache + "/AssetBundles/");
    private readonly string BuildVersion;

    public AndroidAssetBundleCache(string buildVersion)
    {
        BuildVersion = buildVersion;
        Log("Asset Bundle cache path: " + CachePath);
        Attempt.Disk(() => Directory.CreateDirectory(CachePath));
    }

    /// <summary>
    /// Takes what follows the last slash: a URL ending in "/AssetBundles/map-root" gives CachePath
    /// plus "map-root". Bundles with the same file name therefore share one copy, whatever their
    /// folders.
    /// </summary>
    public string GetCachedPath(string url) => CachePath + url[(url.LastIndexOf('/') + 1)..];

    public bool IsCacheValid(string cachedPath, uint crc)
    {
        // Starts as false, so a check that ends before the assignment counts as no valid copy.
        bool isValid = false;
        Attempt.Disk(() =>
        {
            isValid = File.Exists(cachedPath) && File.Exists(cachedPath + StampEnding)
                && File.ReadAllText(cachedPath + StampEnding) == StampOf(crc);
        });
        return isValid;
    }

    public string? GetCachedUrl(string url, uint crc) =>
        GetCachedPath(url) is var path && IsCacheValid(path, crc) ? "file://" + path : null;

    public void Forget(string url) => Attempt.Disk(() =>
    {
        // Without its stamp the copy counts no more, even if it stays.
        File.Delete(GetCachedPath(url) + StampEnding);
        File.Delete(GetCachedPath(url));
    });

    public IEnumerator CacheBundle(string url, uint crc)
    {
        string destination = GetCachedPath(url);
        if (IsCacheValid(destination, crc))
        {
            Log($"Skipping extracting Asset Bundle from {url} to {destination}. Already exists and looks valid.");
            yield break;
        }
        var timer = new Profiler();
        timer.Start();
        Log($"Extracting Asset Bundle from {url} to {destination}");
        using (var request = new ContentRequest(url) { ReadsAtOnce = true })
        {
            yield return request.SendExtension();
            // An answer without bytes counts as a failure, so no empty copy gets a stamp.
            if (string.IsNullOrEmpty(request.Error) && request.ReceivedBytes > 0) Write(destination, request.Data, crc);
            else Logger.LogError($"Failed to extract bundle {url}, error: {request.Error}");
        }
        PerformanceUtil.AddBundleCacheTime(timer.End(Logger.Category.AssetBundles, "Caching " + url));
    }

    private void Write(string destination, byte[] data, uint crc) => Attempt.Disk(() =>
    {
        Directory.CreateDirectory(CachePath);
        // A copy must never stand beside the stamp of another one, not even when the game is killed here.
        File.Delete(destination + StampEnding);
        File.WriteAllBytes(destination, data);
        // Comes last because the stamp vouches for the copy: it may exist only once all bytes are
        // written.
        File.WriteAllText(destination + StampEnding, StampOf(crc));
    });

    /// <summary>
    /// Version "abc" and checksum 42 give "abc42", which the stamp's text must match exactly.
    /// </summary>
    private string StampOf(uint crc) => BuildVersion + crc;

    private static void Log(string text) => Logger.Log(Logger.Category.AssetBundles, text);
}
