namespace Noxa;

/// <summary>Replaces whole files so that a program killed at any moment leaves either the old content or the new one.</summary>
public static class SafeFile
{
    public const string UnfinishedEnding = ".t";
    private const int ReadTries = 8, MillisecondsBetweenTries = 100;

    /// <summary>
    /// Null when there is no such file. Virus scanners and backup programs hold a file for a moment, so a failure is tried again.
    /// </summary>
    public static byte[]? ReadIfThere(this IDisk disk, string path)
    {
        for (int tries = 1; disk.Exists(path); tries++)
        {
            try
            {
                return disk.Read(path);
            }
            catch (Exception error) when (tries < ReadTries && Attempt.IsDiskFault(error))
            {
                Thread.Sleep(MillisecondsBetweenTries);
            }
        }
        return null;
    }

    /// <summary>
    /// Like <see cref="ReadIfThere"/>, but a whole copy beside the file counts instead of it, and takes its place. A program that was
    /// killed leaves one, and so does a power cut: the disk had the bytes, but not yet their new name. To wait for that too would cost
    /// every save half as much again. Some disks even bring back the copy of an earlier save, which the files' times tell.
    /// </summary>
    /// <param name="saved">When the content was written.</param>
    public static byte[]? ReadNewest(this IDisk disk, string path, Func<byte[], bool> isWhole, out DateTime saved)
    {
        string unfinished = path + UnfinishedEnding;
        saved = disk.TimeOf(path);
        var copied = disk.TimeOf(unfinished);
        if (disk.ReadIfThere(unfinished) is not { } copy) return disk.ReadIfThere(path);
        if (!isWhole(copy) || (copied < saved && disk.ReadIfThere(path) is { } placed && isWhole(placed)))
        {
            Attempt.Disk(() => disk.Delete(unfinished));
            return disk.ReadIfThere(path);
        }
        saved = copied;
        Attempt.Disk(() => disk.Move(unfinished, path));
        Logger.LogWarning($"'{Path.GetFileName(path)}' was recovered from its last save.");
        return copy;
    }

    /// <summary>Writes beside the file and answers how many bytes arrived; only when that is all of them the file is replaced.</summary>
    /// <param name="toDisk">
    /// Waits until the disk has the bytes, so that not even a power cut takes them from <see cref="ReadNewest"/>. Costs milliseconds.
    /// </param>
    public static long Replace(this IDisk disk, string path, ReadOnlySpan<byte> content, bool toDisk)
    {
        string unfinished = path + UnfinishedEnding;
        // A copy that was refused its place may be all that is left of the last save, so that is replaced as a whole, too.
        bool hasCopy = disk.Exists(unfinished);
        string fresh = hasCopy ? unfinished + UnfinishedEnding : unfinished;
        long written = disk.Write(fresh, content, toDisk);
        if (written != content.Length) return written;
        if (hasCopy) disk.Move(fresh, unfinished);
        disk.Move(unfinished, path);
        return written;
    }
}
