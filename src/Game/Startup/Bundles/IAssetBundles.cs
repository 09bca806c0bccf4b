using System.Collections;

namespace Noxa;

/// <summary>
/// Named archives of content, loaded one at a time in the order in which they were asked for. What returns an enumerator is a
/// stepped routine: run it on a routine host, or wait for it inside another one.
/// </summary>
public interface IAssetBundles
{
    /// <summary>Whether the bundles that everything needs are loaded.</summary>
    bool BaseLoaded { get; }

    IReadOnlyCollection<string> BundlesLoaded { get; }

    /// <summary>The names of all bundles that there are.</summary>
    IReadOnlyCollection<string> All { get; }

    IEnumerator LoadCrcs();

    IEnumerator LoadManifest();

    IEnumerator LoadBundlesWithPrefix(string prefix);

    IEnumerator LoadEpisode(int episodeId);

    void UnloadEpisode(int episodeId);

    bool Exists(string name);

    IEnumerator Load(string name);

    /// <summary>Loads a bundle that <see cref="Unload"/> will leave alone.</summary>
    IEnumerator LoadPersistent(string name);

    void Unload(string name);

    /// <summary>The asset of that name from the first loaded bundle that has it, or null.</summary>
    T? LoadAsset<T>(string name) where T : class;

    T? LoadAsset<T>(string assetBundle, string name) where T : class;

    IReadOnlyList<T> LoadAllFromBundle<T>(string bundle) where T : class;

    ulong GetSize(string name);

    ulong GetLoadedBundlesSize();

    bool IsSceneBundle(string bundle);

    /// <summary>Whether a change of scene may unload the bundle when the next scene does not need it.</summary>
    bool ShoudUnload(string bundleName);

    bool IsLoading(string name);
}
