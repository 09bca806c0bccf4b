namespace Noxa.Tests;

/// <summary>
/// A disk whose game can be killed at any write: from then on nothing is written. Somebody else may hold its files, and a power cut mixes
/// up their names.
/// </summary>
internal sealed class MortalDisk
{
    /// <summary>So long it may keep new names to itself.</summary>
    private const double SecondsUntilSettled = 30;

    private const string Killed = "The game is dead.";

    private readonly Dictionary<string, Content> files = [];

    /// <summary>What was written of each document and waited for, oldest first.</summary>
    private readonly Dictionary<string, List<Content>> awaited = [];
    private readonly HashSet<string> deleted = [];
    private int writesLeft = int.MaxValue;
    private long lastTime;
    private Run? run;

    public bool IsDead => writesLeft < 1;

    /// <summary>Files that somebody else holds. They can be read, and nothing else.</summary>
    public HashSet<string> Held { get; } = [];

    /// <param name="writes">So many still succeed.</param>
    public void DieAfter(int writes) => writesLeft = writes + 1;

    /// <summary>
    /// It takes back what nobody has waited for. All else is there, but perhaps only as the copy that a save makes first, and beside it may
    /// lie what was there before. Even a deleted file can come back.
    /// </summary>
    public void CutPower(Random random)
    {
        files.Clear();
        foreach (var (name, contents) in awaited)
        {
            if (deleted.Contains(name) && random.Next(2) == 0) contents.Clear();
            if (contents is not [.. var former, var newest]) continue;
            var (place, other) = (name, name + SafeFile.UnfinishedEnding);
            if (random.Next(2) == 0) (place, other) = (other, place);
            contents.Clear();
            if (former.Count > 0 && random.Next(2) == 0) contents.Add(files[other] = former[random.Next(former.Count)]);
            contents.Add(files[place] = newest);
        }
    }

    /// <summary>The run before it is over, and writes nothing more.</summary>
    public ProtectedApplicationDataCache Start()
    {
        writesLeft = int.MaxValue;
        Machine.Disk = run = new Run(this);
        return new ProtectedApplicationDataCache();
    }

    public IEnumerable<string> List() => [.. files.Keys];

    private void Put(string name, Content content)
    {
        files[name] = content;
        // Until it has become the copy, nothing hangs on it.
        if (name.EndsWith(SafeFile.UnfinishedEnding + SafeFile.UnfinishedEnding)) return;
        var contents = ContentsOf(name);
        if (content.IsAwaited)
        {
            if (contents.LastOrDefault() != content) contents.Add(content);
            deleted.Remove(DocumentOf(name));
        }
        // What it has just replaced goes along with it.
        else if (awaited.ContainsKey(name) && contents is [.., var last] && content.Seconds - last.Seconds < SecondsUntilSettled)
            contents.Remove(last);
    }

    private List<Content> ContentsOf(string name) =>
        awaited.TryGetValue(DocumentOf(name), out var contents) ? contents : awaited[DocumentOf(name)] = [];

    private static string DocumentOf(string name) =>
        name.EndsWith(SafeFile.UnfinishedEnding) ? DocumentOf(name[..^SafeFile.UnfinishedEnding.Length]) : name;

    private sealed record Content(byte[] Bytes, bool IsAwaited, DateTime Time, double Seconds);

    private sealed class Run(MortalDisk disk) : IDisk
    {
        public bool Exists(string path) => disk.files.ContainsKey(Path.GetFileName(path));

        public byte[] Read(string path) => disk.files[Path.GetFileName(path)].Bytes;

        public long Write(string path, ReadOnlySpan<byte> content, bool toDisk)
        {
            string name = Path.GetFileName(path);
            bool isCut = IsKilledAt(name);
            // What had this name is written over, and can't come back.
            if (disk.files.TryGetValue(name, out var former)) disk.ContentsOf(name).Remove(former);
            byte[] written = content[..(isCut ? content.Length / 2 : content.Length)].ToArray();
            disk.Put(name, new Content(written, toDisk && !isCut, new DateTime(++disk.lastTime), Machine.Clock.RealtimeSinceStartup));
            return isCut ? throw new IOException(Killed) : content.Length;
        }

        public void Move(string path, string newPath)
        {
            if (IsKilledAt(Path.GetFileName(path), Path.GetFileName(newPath))) throw new IOException(Killed);
            disk.files.Remove(Path.GetFileName(path), out var content);
            disk.Put(Path.GetFileName(newPath), content!);
        }

        public void Delete(string path)
        {
            string name = Path.GetFileName(path);
            if (!Exists(path)) return;
            if (IsKilledAt(name)) throw new IOException(Killed);
            disk.files.Remove(name);
            disk.deleted.Add(name);
        }

        public DateTime TimeOf(string path) => disk.files.TryGetValue(Path.GetFileName(path), out var file) ? file.Time : default;

        public IEnumerable<string> List(string folder) => disk.List();

        public void DeleteFolder(string folder)
        {
            foreach (string name in disk.List()) Delete(name);
        }

        private bool IsKilledAt(params ReadOnlySpan<string> names)
        {
            if (this != disk.run) throw new IOException("This run is over.");
            if (disk.IsDead) throw new IOException(Killed);
            foreach (string name in names)
                if (disk.Held.Contains(name)) throw new IOException("Somebody else holds it.");
            if (disk.writesLeft != int.MaxValue) disk.writesLeft--;
            return disk.IsDead;
        }
    }
}
