namespace Noxa;

/// <summary>The whole log of a run on disk. It never takes more than two files: the newest entries, and those before them.</summary>
public sealed class LogFile : IDisposable
{
    public const string Name = "game.log", OlderName = "game.old.log";

    private readonly Lock gate = new();
    private readonly string folder;
    private readonly long mostBytes;
    private StreamWriter? writer;

    public LogFile(string folder, long mostBytes = 1 << 20)
    {
        (this.folder, this.mostBytes) = (folder, mostBytes);
        Quietly(BeginAnew);
    }

    public void Write(Logger.Level level, string text, object? context) => Quietly(() =>
    {
        if (writer is null) return;
        writer.WriteLine(ConsoleLog.Format(level, text.Length > mostBytes ? text[..(int)mostBytes] : text, context));
        if (writer.BaseStream.Position >= mostBytes) BeginAnew();
    });

    public void Dispose() => Quietly(Close);

    private void BeginAnew()
    {
        Close();
        Directory.CreateDirectory(folder);
        string path = Path.Combine(folder, Name);
        if (File.Exists(path)) File.Move(path, Path.Combine(folder, OlderName), overwrite: true);
        writer = new StreamWriter(path) { AutoFlush = true };
    }

    private void Close()
    {
        var closing = writer;
        writer = null;
        closing?.Dispose();
    }

    /// <summary>A log that can't be written has nowhere to say so; the game goes on without it.</summary>
    private void Quietly(Action work)
    {
        lock (gate)
        {
            try
            {
                work();
            }
            catch (Exception error) when (Attempt.IsDiskFault(error))
            {
                writer = null;
            }
        }
    }
}
