using System.Security.Cryptography;
using System.Text;

namespace Noxa;

/// <summary>Keeps what was fetched from the network, one file for each address.</summary>
public static class DownloadCache
{
    /// <summary>Of a picture from the web, in pixels: none is shown larger.</summary>
    public const int LongestSide = 2048;

    private const int BrokenPictureBytes = 192;

    private static readonly TimeSpan Lifetime = TimeSpan.FromDays(14);

    private static string CachePath => Path.GetFullPath(Machine.Folders.PersistentData + "/DownloadCache/");

    public static string GetCachedPathForUrl(string url) => CachePath + Base64.EncodeStripped(SHA1.HashData(Encoding.UTF8.GetBytes(url)));

    public static byte[]? LoadData(string url) => Attempt.Disk(() =>
    {
        string path = GetCachedPathForUrl(url);
        return File.Exists(path) ? File.ReadAllBytes(path) : null;
    });

    public static void Save(string url, byte[] data) => Attempt.Disk(() =>
    {
        Directory.CreateDirectory(CachePath);
        File.WriteAllBytes(GetCachedPathForUrl(url), data);
    });

    public static bool IsValid(string url)
    {
        string path = GetCachedPathForUrl(url);
        return File.Exists(path) && Machine.Clock.UtcNow - File.GetLastWriteTimeUtc(path) < Lifetime;
    }

    /// <summary>The picture of an address, or null. The tiny picture that stands for a broken one is thrown away.</summary>
    public static Picture? LoadTexture(string url)
    {
        var picture = LoadData(url) is { } data ? Picture.Decode(data, LongestSide) : null;
        if (picture?.Pixels.Length != BrokenPictureBytes) return picture;
        Remove(url);
        return null;
    }

    public static void Remove(string url) => Attempt.Disk(() =>
    {
        Directory.CreateDirectory(CachePath);
        File.Delete(GetCachedPathForUrl(url));
    });

    public static void ClearAll() => Attempt.Disk(() =>
    {
        if (Directory.Exists(CachePath)) Directory.Delete(CachePath, recursive: true);
    });
}
