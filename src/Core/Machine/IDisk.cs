namespace Noxa;

/// <summary>
/// Where saved files lie. Whatever it refuses it throws, see <see cref="Attempt.IsDiskFault"/>. A test host has one that fails on purpose.
/// </summary>
public interface IDisk
{
    /// <summary>Of files, not of folders.</summary>
    bool Exists(string path);

    byte[] Read(string path);

    /// <summary>
    /// Writes a whole file, and makes its folder. The file's time is later than that of all others there, whatever the clock does.
    /// </summary>
    /// <param name="toDisk">Waits until a power cut can't take the content. The name may still go back to what it was.</param>
    /// <returns>How many bytes arrived.</returns>
    long Write(string path, ReadOnlySpan<byte> content, bool toDisk);

    /// <summary>Replaces what has the new name.</summary>
    void Move(string path, string newPath);

    void Delete(string path);

    /// <summary>When the file was written, in UTC. A missing one is older than any.</summary>
    DateTime TimeOf(string path);

    /// <summary>The names of the folder's files, or none when there is no such folder.</summary>
    IEnumerable<string> List(string folder);

    /// <summary>With all that is in it.</summary>
    void DeleteFolder(string folder);
}
