namespace Noxa.Engine;

/// <summary>Keeps a second game out of a data folder. The system holds the lock, so it goes with the process, however that ends.</summary>
public sealed class FolderLock : IDisposable
{
    /// <summary>What lies in a data folder opens the player's account.</summary>
    public const UnixFileMode OwnerOnly = UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute;

    private const string Name = "lock";

    private readonly FileStream? held;

    public FolderLock(string folder)
    {
        string path = Path.Combine(folder, Name);
        try
        {
            if (OperatingSystem.IsWindows()) Directory.CreateDirectory(folder);
            else Directory.CreateDirectory(folder, OwnerOnly);
            held = new FileStream(path, FileMode.OpenOrCreate, FileAccess.Read, FileShare.None);
            // Somebody may have deleted the folder, and the lock with it, beneath a game that runs on.
            IsTaken = LinkPipe.IsHeard(folder);
        }
        catch (Exception error) when (Attempt.IsDiskFault(error))
        {
            // Where not even the lock can be made, no game can overwrite another; the player hears of it with the first save.
            IsTaken = error is IOException && File.Exists(path);
        }
    }

    /// <summary>Another game runs on this folder.</summary>
    public bool IsTaken { get; }

    public static void CloseToOthers(string folder)
    {
        if (!OperatingSystem.IsWindows()) File.SetUnixFileMode(folder, OwnerOnly);
    }

    public void Dispose() => held?.Dispose();
}
