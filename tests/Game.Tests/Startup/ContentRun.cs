/*
 * Gives each test a temporary content folder, a host and a routine host to run game routines on.
 * Tests write files first, then start work with Begin or see it through with Run.
 */
using System.Collections;

namespace Noxa.Tests.Startup;

/// <summary>Base of tests with content of their own on disk.</summary>
public abstract class ContentRun : IDisposable
{
    private readonly TestFolders folders;
    /// <summary>
    /// Initializers run before the constructor's body, so this is the sink from before the test. It
    /// is static and must be put back in Dispose.
    /// </summary>
    private readonly Action<Logger.Level, string, object?> formerSink = Logger.Sink;

    protected ContentRun()
    {
        Content = Directory.CreateTempSubdirectory("content-");
        folders = new TestFolders { StreamingAssets = Content.FullName };
        Machine.Folders = folders;
        Logger.Sink = (_, text, _) => Log.Add(text);
        new SceneObject("Services").With<RoutineHost>().Enter();
    }

    protected TestHost Host { get; } = new();

    protected DirectoryInfo Content { get; }

    protected List<string> Log { get; } = [];

    public virtual void Dispose()
    {
        Host.Dispose();
        folders.Dispose();
        Content.Delete(recursive: true);
        Logger.Sink = formerSink;
    }

    protected static Routine Begin(IEnumerator work) => RoutineHost.instance!.HostRoutine(work);

    protected void Run(IEnumerator work)
    {
        var routine = Begin(work);
        Host.WaitUntil(() => routine.IsDone);
        // WaitUntil only looks at IsDone, so a routine's fault has to be asserted separately.
        Assert.Null(routine.Fault);
    }

    protected void Write(string path, byte[] data)
    {
        path = Path.Combine(Content.FullName, path);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllBytes(path, data);
    }

    protected void Write(string path, string text) => Write(path, System.Text.Encoding.UTF8.GetBytes(text));
}
