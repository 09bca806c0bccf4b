using System.Collections;

namespace Noxa;

/// <summary>Keeps no copies: every bundle comes from its own place.</summary>
public sealed class EmptyAssetBundleCache : IAssetBundleCache
{
    public IEnumerator CacheBundle(string url, uint crc)
    {
        yield break;
    }

    public string GetCachedUrl(string url, uint crc) => url;

    public void Forget(string url)
    {
    }
}
