/*
 * Gives each derived test surroundings it controls: the constructor empties RunState and then puts
 * the test object itself behind Machine as folders, texts and clock. Tests steer the code through
 * Resources, UtcNow and RealtimeSinceStartup, and find what was logged in Logged. Dispose clears
 * RunState before it deletes the folder.
 */
namespace Noxa.Tests;

/// <summary>A machine of its own for each test: a fresh folder, a clock that stands still, and a log to look into.</summary>
public abstract class TestRun : IDisposable, IFolders, ITextResources, IClock
{
    protected TestRun()
    {
        RunState.Clear();
        Machine.Folders = this;
        Machine.Texts = this;
        Machine.Clock = this;
        Logger.Sink = (level, text, _) => Logged.Add((level, text));
    }

    public string PersistentData { get; } = Directory.CreateTempSubdirectory("quillmere-").FullName;

    public string TemporaryCache => Path.Combine(PersistentData, "cache");

    public string StreamingAssets => Path.Combine(PersistentData, "assets");

    public double RealtimeSinceStartup { get; set; }

    public DateTime UtcNow { get; set; } = new(2025, 6, 1, 12, 0, 0, DateTimeKind.Utc);

    protected Dictionary<string, string> Resources { get; } = [];

    protected List<(Logger.Level Level, string Text)> Logged { get; } = [];

    /// <summary>
    /// A name missing from Resources gives null, which is how a test plays a language without
    /// texts.
    /// </summary>
    public string? Read(string name) => Resources.GetValueOrDefault(name);

    public void Dispose()
    {
        RunState.Clear();
        Directory.Delete(PersistentData, recursive: true);
        GC.SuppressFinalize(this);
    }
}
