using System.Collections;
using System.Text;

namespace Noxa;

/// <summary>Fetches an address, and holds what it gave last time until something better has come.</summary>
public sealed class CachedWebRequest(string url, string? cachedUrl = null)
{
    private readonly string CacheUrl = cachedUrl ?? url;

    public byte[]? Data { get; private set; } = DownloadCache.LoadData(cachedUrl ?? url);

    public string? Text => Data is null ? null : Encoding.UTF8.GetString(Data);

    public bool IsBrokenTexture { get; set; }

    /// <summary>What picture services send in place of a picture that is gone.</summary>
    private static ReadOnlySpan<byte> BrokenPicture => "GIF89a2"u8;

    public IEnumerator Send()
    {
        using var request = new WebRequest(url);
        yield return request.SendExtension();
        // The page that tells of an error is no picture either.
        if (!request.IsSuccess() || request.Data.Length == 0)
        {
            Logger.LogWarning($"CachedWebRequest for {url} failed. Error: {request.Error} Response Code: {request.ResponseCode}");
            yield break;
        }
        Data = request.Data;
        IsBrokenTexture |= BrokenPicture.SequenceEqual(Data);
        if (!IsBrokenTexture) DownloadCache.Save(CacheUrl, Data);
    }
}
