using Noxa.Engine;

namespace Noxa.Content;

/// <summary>The folders that the tool works in.</summary>
public static class Place
{
    /// <summary>Names another cache folder, for example one that several working copies share.</summary>
    private const string CacheVariable = "QUILLMERE_CONTENT_CACHE";

    public static string Repository { get; } = FindRepository();

    public static string Sources { get; } = Path.Combine(Repository, "content");

    public static string Output { get; } = Path.Combine(Repository, "artifacts", "content");

    public static string Cache { get; } = Environment.GetEnvironmentVariable(CacheVariable) is { Length: > 0 } named
        ? named
        : Path.Combine(DesktopFolders.UserCache, "quillmere", "content");

    /// <summary>A path as a developer would type it: from the repository's root.</summary>
    public static string Shown(string path) => Path.GetRelativePath(Repository, path).Replace('\\', '/');

    private static string FindRepository()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
            if (File.Exists(Path.Combine(folder.FullName, "Quillmere.slnx"))) return folder.FullName;
        throw new DirectoryNotFoundException($"no Quillmere.slnx above {AppContext.BaseDirectory}");
    }
}
