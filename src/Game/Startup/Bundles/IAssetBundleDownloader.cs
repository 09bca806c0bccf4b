using System.Collections;

namespace Noxa;

public delegate void AssetBundleDownloadSuccessCallback(AssetBundle bundle, ulong size);

public delegate void AssetBundleDownloadFailedCallback();

/// <summary>Fetches single bundles and knows what their checksums must be.</summary>
public interface IAssetBundleDownloader
{
    /// <summary>A stepped routine that ends with one of the callbacks, or some time after it.</summary>
    IEnumerator Download(string url, AssetBundleDownloadSuccessCallback successCallback, AssetBundleDownloadFailedCallback failureCallback);

    IEnumerator DownloadCrcs(string url);

    /// <summary>0 for a bundle of which nothing is known.</summary>
    uint GetCrc(string url);
}
