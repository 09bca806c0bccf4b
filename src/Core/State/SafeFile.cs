namespace Noxa;

/// <summary>Replaces whole files so that a program killed at any moment leaves either the old content or the new one.</summary>
public static class SafeFile
{
    public const string UnfinishedEnding = ".t";
    private const int ReadTries = 8, MillisecondsBetweenTries = 100;

    /// <summary>
    /// Null when there is no such file. Virus scanners and backup programs hold a file for a moment, so a failure is tried again.
    /// </summary>
    public static byte[]? ReadIfThere(string path)
    {
        for (int tries = 1; File.Exists(path); tries++)
        {
            try
            {
                return File.ReadAllBytes(path);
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
    /// every save half as much again.
    /// </summary>
    public static byte[]? ReadNewest(string path, Func<byte[], bool> isWhole)
    {
        if (ReadIfThere(path + UnfinishedEnding) is not { } newest || !isWhole(newest)) return ReadIfThere(path);
        Attempt.Disk(() => File.Move(path + UnfinishedEnding, path, overwrite: true));
        Logger.LogWarning($"'{Path.GetFileName(path)}' was recovered from its last save.");
        return newest;
    }

    /// <summary>Writes beside the file and answers how many bytes arrived; only when that is all of them the file is replaced.</summary>
    /// <param name="toDisk">
    /// Waits until the disk has the bytes, so that not even a power cut takes them from <see cref="ReadNewest"/>. Costs milliseconds.
    /// </param>
    public static long Replace(string path, ReadOnlySpan<byte> content, bool toDisk)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        string unfinished = path + UnfinishedEnding;
        using (var file = new FileStream(unfinished, FileMode.Create, FileAccess.Write, FileShare.None, bufferSize: 0))
        {
            file.Write(content);
            file.Flush(toDisk);
        }
        long written = new FileInfo(unfinished).Length;
        if (written == content.Length) File.Move(unfinished, path, overwrite: true);
        return written;
    }
}
