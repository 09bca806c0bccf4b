namespace Noxa.Content;

/// <summary>Baked files by fingerprint, shared by all working copies of a user.</summary>
internal static class BakeCache
{
    private static readonly TimeSpan KeptUnused = TimeSpan.FromDays(30);

    public static byte[]? Find(string key)
    {
        var path = PathOf(key);
        try
        {
            var bytes = File.ReadAllBytes(path);
            File.SetLastWriteTimeUtc(path, DateTime.UtcNow);
            return bytes;
        }
        catch (IOException) { return null; }
    }

    public static void Store(string key, byte[] bytes) => Replace(PathOf(key), bytes);

    /// <summary>Writes beside the file and moves: another process never reads a half-written one.</summary>
    public static void Replace(string path, byte[] bytes)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        var draft = $"{path}.{Guid.NewGuid():N}";
        File.WriteAllBytes(draft, bytes);
        File.Move(draft, path, overwrite: true);
    }

    public static void DropUnused()
    {
        var oldest = DateTime.UtcNow - KeptUnused;
        foreach (var file in new DirectoryInfo(Place.Cache).EnumerateFiles("*", SearchOption.AllDirectories))
            if (file.LastWriteTimeUtc < oldest) file.Delete();
    }

    private static string PathOf(string key) => Path.Combine(Place.Cache, key[..2], key);
}
