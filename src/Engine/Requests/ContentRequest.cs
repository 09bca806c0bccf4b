namespace Noxa.Engine;

/// <summary>
/// Fetches what ships with the game, wherever that lies: in a folder (file: or a plain path) or on the web. Its address is never a
/// stranger's.
/// </summary>
public sealed class ContentRequest(string url) : WebRequest(url)
{
    private const string FileScheme = "file://";

    private static readonly SideWork Files = new();

    /// <summary>A file is read while the request is sent: for those so small that waiting a frame for them would cost far more.</summary>
    public bool ReadsAtOnce { get; init; }

    internal static void WaitForFiles() => Files.Wait(Timeout.InfiniteTimeSpan);

    private protected override void Begin()
    {
        if (FindFile() is not { } path) base.Begin();
        else if (ReadsAtOnce) _ = Run(() => Task.FromResult(Received(File.ReadAllBytes(path))));
        else Files.Add(() => Run(async () => Received(await File.ReadAllBytesAsync(path, Ending))));
    }

    /// <summary>The path that the address names, or null for one of the web. Addresses are often put together from raw paths.</summary>
    private string? FindFile()
    {
        if (Path.IsPathFullyQualified(Url)) return Url;
        if (!Url.StartsWith(FileScheme, StringComparison.OrdinalIgnoreCase)) return null;
        string path = Url[FileScheme.Length..];
        if (OperatingSystem.IsWindows()) path = path.TrimStart('/');
        return File.Exists(path) ? path : Uri.UnescapeDataString(path);
    }
}
