using System.Text.RegularExpressions;
using Noxa.Tracking;

namespace Noxa;

/// <summary>
/// Writes each fault, with the keys and the last lines of the log, into a file of the player's own; the newest few stay. Where reports have
/// an address, a copy goes there: at once, or in the next run when the fault has ended this one.
/// </summary>
public sealed partial class CrashReports(ReportOutbox outbox)
{
    public const string Service = "crashlytics";
    public const int MostFiles = 5;
    private const int MostLines = 64, LongestLine = 400;
    private const string Unsent = ".new.json", Sent = ".json";

    private readonly OrderedDictionary<string, string> keys = [];
    private readonly Queue<string> lines = new();
    private readonly Lock gate = new();

    public static string Folder => Path.Combine(Machine.Folders.PersistentData, "Crashes");

    public string? UserId { get; set; }

    /// <summary>Null when nothing has gone wrong lately.</summary>
    public static string? ReadNewest() => Attempt.Disk(() =>
        Directory.Exists(Folder) && Directory.GetFiles(Folder).Max(StringComparer.Ordinal) is { } path ? File.ReadAllText(path) : null);

    public void SetKey(string key, string value)
    {
        lock (gate) keys[key] = value;
    }

    public void Log(string line)
    {
        lock (gate)
        {
            if (lines.Count == MostLines) lines.Dequeue();
            lines.Enqueue(line.Length > LongestLine ? line[..LongestLine] : line);
        }
    }

    public void Record(string error)
    {
        Write(error);
        SendNew();
    }

    /// <summary>All that a dying program has time for. May be called from any thread.</summary>
    public void Write(string error) => Attempt.Disk(() =>
    {
        lock (gate)
        {
            var report = JsonNode.NewObject(
                ("error", Masked(error)), ("user", UserId), ("log", JsonNode.NewArray(lines.Select(line => (JsonNode)Masked(line)))));
            foreach (var (key, value) in keys) report[key] = Masked(value);
            Directory.CreateDirectory(Folder);
            string name = $"{Machine.Clock.UtcNow:yyyyMMdd-HHmmss-fff}-{Guid.NewGuid().ToString("N")[..4]}{Unsent}";
            File.WriteAllText(Path.Combine(Folder, name), report.ToString(indented: true));
            foreach (string old in Directory.GetFiles(Folder).OrderDescending(StringComparer.Ordinal).Skip(MostFiles)) File.Delete(old);
        }
    });

    /// <summary>Players often name their machines after themselves, so that name stays at home.</summary>
    public void SendNew() => Attempt.Disk(() =>
    {
        if (!outbox.IsOpen || !Directory.Exists(Folder)) return;
        foreach (string path in Directory.GetFiles(Folder, "*" + Unsent))
        {
            if (JsonNode.TryParse(File.ReadAllText(path), out var report))
            {
                var values = report.Members.Where(member => member.Key != MobileCrashlytics.DeviceNameKey);
                outbox.Add(Service, "exception", report["error"].AsText, [.. values.Select(member => (member.Key, (object?)member.Value))]);
            }
            File.Move(path, path[..^Unsent.Length] + Sent, overwrite: true);
        }
    });

    private static string Masked(string text) => Secret().Replace(text, "$1***");

    /// <summary>In a form, an address or JSON.</summary>
    [GeneratedRegex("""((?:token|_code|sessionid)\\?"?\s*[=:]\s*\\?"?)[^&;"\\\s]+""", RegexOptions.IgnoreCase)]
    private static partial Regex Secret();
}
