/*
 * Carries out file work directly on the file system and gives each written file a time meant to be
 * later than those of its folder. Write stores the content, then SetTime asks NextTime for the
 * stamp, which is remembered by folder under a lock. Disk faults reach the caller, except those
 * from setting the time.
 */
using Microsoft.Win32.SafeHandles;

namespace Noxa;

/// <summary>The file system of the machine.</summary>
public sealed class SystemDisk : IDisk
{
    private readonly Lock gate = new();

    /// <summary>The latest time of a file in each folder that was written to.</summary>
    private readonly Dictionary<string, DateTime> latest = [];

    public bool Exists(string path) => File.Exists(path);

    public byte[] Read(string path) => File.ReadAllBytes(path);

    public long Write(string path, ReadOnlySpan<byte> content, bool toDisk)
    {
        string folder = Path.GetDirectoryName(path)!;
        Directory.CreateDirectory(folder);
        // Without a buffer the content reaches the system before the time is set; a later write
        // would change that time again.
        using (var file = new FileStream(path, FileMode.Create, FileAccess.Write, FileShare.None, bufferSize: 0))
        {
            file.Write(content);
            SetTime(file.SafeFileHandle, folder);
            file.Flush(toDisk);
        }
        return new FileInfo(path).Length;
    }

    public void Move(string path, string newPath) => File.Move(path, newPath, overwrite: true);

    public void Delete(string path) => File.Delete(path);

    /// <summary>
    /// A missing file gives a time in 1601 instead of an exception.
    /// </summary>
    public DateTime TimeOf(string path) => File.GetLastWriteTimeUtc(path);

    public IEnumerable<string> List(string folder) =>
        Directory.Exists(folder) ? Directory.GetFiles(folder).Select(file => Path.GetFileName(file)) : [];

    public void DeleteFolder(string folder)
    {
        if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
    }

    /// <summary>Some file systems keep no time, or let only a file's owner set it. Theirs has to do then.</summary>
    private void SetTime(SafeFileHandle file, string folder)
    {
        try
        {
            File.SetLastWriteTimeUtc(file, NextTime(folder));
        }
        catch (Exception error) when (Attempt.IsDiskFault(error))
        {
        }
    }

    private DateTime NextTime(string folder)
    {
        lock (gate)
        {
            // The first write to a folder scans its files, the new one included; later writes use
            // the remembered time.
            if (!latest.TryGetValue(folder, out var last))
                last = Directory.GetFiles(folder).Select(File.GetLastWriteTimeUtc).DefaultIfEmpty().Max();
            var now = Machine.Clock.UtcNow;
            // If the last stamp is 12:00:00 and the clock says 11:59:00, the result is 12:00:00
            // plus one tick of 100 nanoseconds.
            return latest[folder] = now > last ? now : last.AddTicks(1);
        }
    }
}
