using Noxa.StateFlow;

namespace Noxa;

/// <summary>The whole game without a display, from its first frame, played by a test: a new player with nothing saved.</summary>
public sealed class Rehearsal : IDisposable
{
    private const double Patience = 30;

    /// <summary>No player is faster than a popup's entrance.</summary>
    private const double EntranceSeconds = 0.6;

    private readonly Action<Logger.Level, string, object?> formerSink = Logger.Sink;
    private readonly TestFolders folders = new();

    /// <param name="draws">Makes pictures possible.</param>
    public Rehearsal(bool draws = false)
    {
        Host = new TestHost(draws);
        Machine.Folders = folders;
        Machine.Texts = new TextFolder(Path.Combine(ContentFolder.Root, "texts"));
        Logger.Sink = (level, text, about) =>
        {
            if (level >= Logger.Level.Error) Errors.Add(text);
            formerSink(level, text, about);
        };
        Launcher.Begin();
    }

    public TestHost Host { get; }

    /// <summary>Everything that went wrong so far.</summary>
    public List<string> Errors { get; } = [];

    public string Screen => Host.World.Scenes.Active.Name;

    /// <summary>Waits until the player can do something: a screen or a popup stands, and nothing else is under way.</summary>
    /// <exception cref="TimeoutException">That never came.</exception>
    public void WaitForRest()
    {
        Host.WaitUntil(() => Screen != SceneNames.Startup
            && Flow.instance is { IsBusy: false } or { CurrentAction: InteractivePopup { IsOpen: true } }, Patience);
        Host.Wait(EntranceSeconds);
    }

    /// <summary>Clicks things one after the other, each when the game is at rest.</summary>
    public void Click(params ReadOnlySpan<string> names)
    {
        foreach (string name in names)
        {
            WaitForRest();
            Host.Click(name);
        }
        WaitForRest();
    }

    public void Dispose()
    {
        Host.Dispose();
        folders.Dispose();
        Logger.Sink = formerSink;
    }
}
