namespace Noxa.Engine;

/// <summary>The game's places among the player's own files, as each system wants them.</summary>
/// <param name="product">Names the folders.</param>
/// <param name="dataFolder">Holds everything of the run, in place of the system's folders.</param>
public sealed class DesktopFolders(string product, string? dataFolder = null) : IFolders
{
    /// <summary>Where programs of this user keep what they can make again.</summary>
    public static string UserCache => true switch
    {
        _ when OperatingSystem.IsWindows() => Special(Environment.SpecialFolder.LocalApplicationData),
        _ when OperatingSystem.IsMacOS() => Path.Combine(Special(Environment.SpecialFolder.UserProfile), "Library", "Caches"),
        _ when Environment.GetEnvironmentVariable("XDG_CACHE_HOME") is { Length: > 0 } named => named,
        _ => Path.Combine(Special(Environment.SpecialFolder.UserProfile), ".cache"),
    };

    public string PersistentData { get; } = dataFolder ?? Path.Combine(Special(Environment.SpecialFolder.LocalApplicationData), product);

    public string TemporaryCache { get; } = Path.Combine(dataFolder ?? Path.Combine(UserCache, product), "Cache");

    /// <summary>Addresses begin with it, so it is written like one.</summary>
    public string StreamingAssets => ContentFolder.Root.Replace(Path.DirectorySeparatorChar, '/');

    /// <summary>A user without a home, such as a service, still gets a place.</summary>
    private static string Special(Environment.SpecialFolder folder) =>
        Environment.GetFolderPath(folder, Environment.SpecialFolderOption.DoNotVerify) is { Length: > 0 } path ? path : Path.GetTempPath();
}
