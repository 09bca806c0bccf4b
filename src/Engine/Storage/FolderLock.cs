namespace Noxa.Engine;

/// <summary>Keeps a second game out of a data folder. The system holds the lock, so it goes with the process, however that ends.</summary>
public sealed class FolderLock : IDisposable
{
    private const string Name = "lock";

    private readonly FileStream? held;

    public FolderLock(string folder)
    {
        string path = Path.Combine(folder, Name);
        try
        {
            Directory.CreateDirectory(folder);
            held = new FileStream(path, FileMode.OpenOrCreate, FileAccess.Read, FileShare.None);
        }
        catch (Exception error) when (Attempt.IsDiskFault(error))
        {
            // Where not even the lock can be made, no game can overwrite another; the player hears of it with the first save.
            IsTaken = error is IOException && File.Exists(path);
        }
    }

    /// <summary>Another game runs on this folder.</summary>
    public bool IsTaken { get; }

    public void Dispose() => held?.Dispose();
}
