using System.Collections;

namespace Noxa;

/// <summary>Copies of bundles on the player's own disk.</summary>
public interface IAssetBundleCache
{
    IEnumerator CacheBundle(string url, uint crc);

    /// <summary>Where a copy with that checksum lies, or null.</summary>
    string? GetCachedUrl(string url, uint crc);

    /// <summary>Removes a copy that turned out to be bad.</summary>
    void Forget(string url);
}
