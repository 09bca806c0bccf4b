/*
 * Holds the loaded bundles and their sizes, and answers questions about them and about the names
 * in the manifest. The loading routines fill the shared collections, and Unload takes entries out
 * again. LoadManifest must have succeeded before All and Exists know any name. LoadCrcs belongs
 * before the first Load, because copies and downloads are asked for with those checksums.
 */
using System.Collections.Frozen;

namespace Noxa;

/// <summary>Loads bundles one at a time in the order in which they were asked for, and finds assets in those that are loaded.</summary>
public sealed partial class RealAssetBundles(
    string assetBundlePath, IAssetBundleDownloader downloader, IFatalError fatalErrorHandler, IAssetBundleCache cache,
    IRoutineHost routineHost) : IAssetBundles
{
    private const string ManifestName = "AssetBundles";
    private const string ManifestAsset = "assetbundlemanifest";
    private const string CrcName = "AssetBundles.json";
    private const string BasePrefix = "base-";
    private const string EpisodePrefix = "episode";

    /// <summary>
    /// Keeps the order of loading, which decides the bundle LoadAsset takes when several hold an
    /// asset of the same name.
    /// </summary>
    private readonly OrderedDictionary<string, AssetBundle> LoadedBundles = [];
    private readonly Dictionary<string, ulong> BundleSizes = [];
    private readonly HashSet<string> PersistentBundles = [];

    /// <summary>The first is being loaded.</summary>
    private readonly LinkedList<string> AssetBundlesToLoad = [];

    /// <summary>Used by so many screens that changes of screen leave them loaded.</summary>
    private readonly FrozenSet<string> BundleToPreserve = FrozenSet.ToFrozenSet(
    [
        "game-essentials", "game-essentials-extra", "gamelockers", "gameswitchers", "map-root", "map-common", "game-scene",
        "base-tutorials-data",
    ]);

    private BundleManifest? Manifest;

    public bool BaseLoaded { get; private set; }

    /// <summary>
    /// A new list at each call, so a caller can unload bundles while walking through it.
    /// </summary>
    public IReadOnlyCollection<string> BundlesLoaded => [.. LoadedBundles.Keys];

    /// <summary>
    /// Empty until the manifest is there, and LoadBundlesWithPrefix then finds nothing to load.
    /// </summary>
    public IReadOnlyCollection<string> All => Manifest?.Names ?? [];

    public AssetBundle? this[string name] => LoadedBundles.GetValueOrDefault(name);

    /// <summary>
    /// The path brings its own closing slash: "AssetBundles/" and "map-root" end in
    /// "/AssetBundles/map-root".
    /// </summary>
    public string GetUrlFor(string name) => $"{Machine.Folders.StreamingAssets}/{assetBundlePath}{name}";

    /// <summary>Without a manifest nobody knows of any bundle.</summary>
    public bool Exists(string name) => Manifest?.HashOf(name) is not null;

    public void UnloadEpisode(int episodeId) => Unload(EpisodePrefix + episodeId);

    /// <summary>
    /// Leaves alone what is not loaded or is marked persistent. A bundle that still waits in
    /// AssetBundlesToLoad keeps its place and is loaded later all the same. Bundle and size go
    /// together, so that GetLoadedBundlesSize counts loaded bundles only.
    /// </summary>
    public void Unload(string name)
    {
        if (!LoadedBundles.TryGetValue(name, out var bundle)) return;
        if (PersistentBundles.Contains(name))
        {
            Log($"Not unloading Persistent Asset Bundle '{name}'");
            return;
        }
        Log($"Unloading Asset Bundle '{name}'");
        bundle.Unload();
        LoadedBundles.Remove(name);
        BundleSizes.Remove(name);
    }

    public T? LoadAsset<T>(string name) where T : class
    {
        foreach (var bundle in LoadedBundles.Values)
            if (bundle.Contains(name)) return bundle.Load<T>(name);
        return null;
    }

    public T? LoadAsset<T>(string assetBundle, string name) where T : class => this[assetBundle]?.Load<T>(name);

    /// <summary>
    /// Needs a loaded bundle: the indexer of the dictionary throws for an unknown name, where
    /// LoadAsset returns null.
    /// </summary>
    public IReadOnlyList<T> LoadAllFromBundle<T>(string bundle) where T : class => LoadedBundles[bundle].LoadAll<T>();

    public ulong GetSize(string name) => BundleSizes.GetValueOrDefault(name);

    public ulong GetLoadedBundlesSize() => BundleSizes.Values.Aggregate(0UL, (sum, size) => sum + size);

    public bool IsSceneBundle(string bundle) => this[bundle]?.HoldsScenes == true;

    /// <summary>
    /// Looks only at the fixed list. Bundles marked by LoadPersistent get true here as well, and
    /// are held back by Unload itself.
    /// </summary>
    public bool ShoudUnload(string bundleName) => !BundleToPreserve.Contains(bundleName);

    /// <summary>
    /// True also for a bundle that still waits for its turn, not just for the first in line.
    /// </summary>
    public bool IsLoading(string name) => AssetBundlesToLoad.Contains(name);

    private static void Log(string text) => Logger.Log(Logger.Category.AssetBundles, text);
}
