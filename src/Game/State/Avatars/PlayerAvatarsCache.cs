using System.Security.Cryptography;
using System.Text;

namespace Noxa;

/// <summary>
/// Keeps downloaded pictures on the disk for a week, one file each. A disk that fails costs only the next run's download.
/// </summary>
public sealed partial class PlayerAvatarsCache
{
    /// <summary>In pixels, of the largest place where a kept picture is shown. A small file may hold a picture of many megabytes.</summary>
    public const int ShownSide = 167;

    private const string TokenParameter = "access_token=";

    /// <summary>Disks take 255 bytes for a name, and some systems not much more for the whole path.</summary>
    private const int LongestName = 160;

    public static PlayerAvatarsCache? instance;

    private readonly Dictionary<string, Picture> Held = [];

    public static string TextureCachePath => Path.GetFullPath(Machine.Folders.PersistentData + "/DownloadedTextures/");

    /// <summary>The address without the token that it may carry.</summary>
    public static string StripURL(string url)
    {
        int start = url.IndexOf(TokenParameter, StringComparison.Ordinal);
        if (start < 0) return url;
        int end = url.IndexOf('&', start);
        return end < 0 ? url[..start] : url.Remove(start, end + 1 - start);
    }

    public Picture? Get(string url, bool forceNewInstance = false)
    {
        if (url == "") return null;
        if (!forceNewInstance && Held.TryGetValue(url, out var held)) return held;
        string path = PathOf(url);
        if (Attempt.Disk(() => File.Exists(path) ? File.ReadAllBytes(path) : null) is not { } bytes) return null;
        var picture = Decode(bytes);
        if (picture is null || !Index.TryGetValue(url, out var entry)) Remove(url);
        else (Held[url], Index[url]) = (picture, entry with { LastAccess = Now });
        return picture;
    }

    /// <summary>Without a checksum, any picture will do.</summary>
    public bool IsValid(string url, string crc) => crc == "" || Index.GetValueOrDefault(url)?.Crc == crc;

    public void Add(string url, string crc, Picture picture)
    {
        if (url == "") return;
        Created.TryAdd(url, Now);
        (Held[url], Index[url]) = (picture, new Entry(crc, Now));
        if (!Platform.IsWeb && !SavedData.IsGivenUp)
        {
            Attempt.Disk(() =>
            {
                Directory.CreateDirectory(TextureCachePath);
                picture.SavePng(PathOf(url));
            });
        }
        Save(clearTextures: false);
    }

    public void Remove(string url)
    {
        Index.Remove(url);
        Held.Remove(url);
        DeleteFile(url);
        Save(clearTextures: false);
    }

    public void DebugClear()
    {
        Index.Clear();
        Save(clearTextures: true);
        DeleteFiles();
    }

    public static void DeleteFiles()
    {
        if (Directory.Exists(TextureCachePath)) Attempt.Disk(() => Directory.Delete(TextureCachePath, recursive: true));
    }

    public static Picture? Decode(byte[] file) => Decode(file, ShownSide);

    internal static Picture? Decode(byte[] file, int shownSide) => Picture.Decode(file, DownloadCache.LongestSide)?.ShrinkTo(shownSide);

    private static string PathOf(string url)
    {
        byte[] address = Encoding.UTF8.GetBytes(StripURL(url));
        string name = Base64.EncodeStripped(address);
        return TextureCachePath + (name.Length <= LongestName ? name : Convert.ToHexStringLower(SHA256.HashData(address)));
    }

    private static void DeleteFile(string url)
    {
        if (File.Exists(PathOf(url))) Attempt.Disk(() => File.Delete(PathOf(url)));
    }
}
