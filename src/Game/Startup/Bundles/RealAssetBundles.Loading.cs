using System.Collections;

namespace Noxa;

public sealed partial class RealAssetBundles
{
    public IEnumerator LoadCrcs() => downloader.DownloadCrcs(GetUrlFor(CrcName));

    public IEnumerator LoadManifest()
    {
        if (Manifest is not null) yield break;
        AssetBundle? found = null;
        yield return Download(GetUrlFor(ManifestName), (bundle, _) => found = bundle);
        Manifest = found?.Load<BundleManifest>(ManifestAsset);
        if (Manifest is null) fatalErrorHandler.ShowFatalError("Failed to load Asset Bundle Manifest.");
    }

    public IEnumerator LoadBundlesWithPrefix(string prefix)
    {
        foreach (string name in All)
        {
            if (!name.StartsWith(prefix + "-", StringComparison.Ordinal)) continue;
            yield return Load(name);
            BaseLoaded |= name.StartsWith(BasePrefix, StringComparison.Ordinal) && LoadedBundles.ContainsKey(name);
        }
    }

    public IEnumerator LoadEpisode(int episodeId) => Load(EpisodePrefix + episodeId);

    public IEnumerator LoadPersistent(string name)
    {
        yield return Load(name);
        if (PersistentBundles.Add(name)) Log($"Marking Asset Bundle '{name}' as Persistent.");
    }

    public IEnumerator Load(string name)
    {
        if (LoadedBundles.ContainsKey(name)) yield break;
        var place = AssetBundlesToLoad.AddLast(name);
        try
        {
            while (AssetBundlesToLoad.First != place) yield return null;
            // Somebody else may have asked for it first.
            if (LoadedBundles.ContainsKey(name)) yield break;
            yield return Fetch(name);
        }
        finally
        {
            // Also after a failure, or when the one who asked is gone: others wait behind.
            AssetBundlesToLoad.Remove(place);
        }
        if (!LoadedBundles.ContainsKey(name)) fatalErrorHandler.ShowFatalError($"Failed to load Asset Bundle '{name}'.");
        Logger.Log(name + " loading process completed!");
    }

    /// <summary>
    /// Takes the copy on the player's disk, which is made first if need be. A copy that cannot be read is replaced by the source.
    /// </summary>
    private IEnumerator Fetch(string name)
    {
        string url = GetUrlFor(name);
        uint crc = downloader.GetCrc(url);
        string? copy = cache.GetCachedUrl(url, crc);
        if (copy is null)
        {
            yield return cache.CacheBundle(url, crc);
            copy = cache.GetCachedUrl(url, crc);
        }
        if (copy is not null)
        {
            yield return Download(copy, Keep);
            if (LoadedBundles.ContainsKey(name) || copy == url) yield break;
            cache.Forget(url);
        }
        yield return Download(url, Keep);

        void Keep(AssetBundle bundle, ulong size) => (LoadedBundles[name], BundleSizes[name]) = (bundle, size);
    }

    /// <summary>Ends as soon as the outcome is known; the download tidies up after itself.</summary>
    private IEnumerator Download(string url, AssetBundleDownloadSuccessCallback take)
    {
        bool isThere = false;
        var steps = downloader.Download(url, (bundle, size) =>
        {
            take(bundle, size);
            isThere = true;
        }, () => { });
        // Waiting for a routine of its own would cost a frame for each bundle.
        while (steps.MoveNext())
        {
            if (isThere)
            {
                routineHost.HostRoutine(TidyUp());
                yield break;
            }
            yield return steps.Current;
        }

        IEnumerator TidyUp()
        {
            yield return steps.Current;
            yield return steps;
        }
    }
}
