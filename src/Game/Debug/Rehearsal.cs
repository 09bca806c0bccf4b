using Noxa.StateFlow;

namespace Noxa;

/// <summary>
/// The whole game without a display, from its first frame, played by a test: a new player, unless the setup names a data folder.
/// </summary>
public sealed class Rehearsal : IDisposable
{
    private const double Patience = 30;

    /// <summary>No player is faster than a popup's entrance.</summary>
    private const double EntranceSeconds = 0.6;

    private readonly Action<Logger.Level, string, object?> formerSink = Logger.Sink;
    private readonly RunSetup setup;
    private readonly IFolders folders;
    private readonly IPreferences preferences;
    private readonly bool draws;
    private readonly (int Width, int Height)? pixels;

    /// <param name="draws">Makes pictures possible.</param>
    /// <param name="pixels">Size of the pictures when they shall show more than the stage.</param>
    /// <param name="setup">Holds for each start.</param>
    public Rehearsal(bool draws = false, (int Width, int Height)? pixels = null, RunSetup? setup = null)
    {
        (this.draws, this.pixels, this.setup) = (draws, pixels, setup ?? new RunSetup());
        folders = setup?.DataFolder is null ? new TestFolders() : new DesktopFolders(Launcher.Title, setup.DataFolder);
        preferences = setup?.DataFolder is null ? new MemoryPreferences() : PreferencesFile.In(folders);
        Host = Open();
    }

    public TestHost Host { get; private set; }

    /// <summary>Everything that went wrong so far.</summary>
    public List<string> Errors { get; } = [];

    public string Screen => Host.World.Scenes.Active.Name;

    /// <summary>
    /// Waits until the player can do something: a screen, a popup or a service's sheet stands, and nothing else is under way.
    /// The terms are accepted on the way; they don't lead on from the start screen here, so that a test can prepare there what it needs.
    /// </summary>
    /// <exception cref="TimeoutException">That never came.</exception>
    public void WaitForRest()
    {
        Rest();
        for (int clicks = 0; Flow.instance!.CurrentAction is InteractivePopup { SceneName: Ui.NoticePopups.Terms }; clicks++)
        {
            if (clicks * EntranceSeconds > Patience) throw new TimeoutException("Something covers the terms.");
            Flow.instance.RemoveActionsOfType(typeof(MobileStart));
            Host.Click("Panel/Accept");
            Rest();
        }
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

    /// <summary>Gives up the level's tutorial with the back key, but not the level.</summary>
    public void SkipTutorial()
    {
        var tutorial = Host.Find<GameBoardTutorialController>();
        Host.WaitUntil(() => tutorial.CanCurrentTutorialBeSkipped || !tutorial.HasLoadedTutorial);
        Host.PressKey(KeyCode.Escape);
        Host.WaitUntil(() => !tutorial.HasLoadedTutorial);
        Click("Stay");
    }

    /// <summary>Closes the game and starts it again, later and with all that it had saved.</summary>
    public void Reopen()
    {
        var now = Host.Clock.UtcNow;
        Host.Dispose();
        Host = Open();
        Host.Clock.UtcNow = now;
    }

    public void Dispose()
    {
        Host.Dispose();
        (folders as IDisposable)?.Dispose();
        Logger.Sink = formerSink;
    }

    private void Rest()
    {
        Host.WaitUntil(IsStill, Patience);
        Host.Wait(EntranceSeconds);
        // Another popup may be on its way by now.
        Host.WaitUntil(() => IsStill() && Flow.instance!.CurrentAction is not InteractivePopup { Stands: false }, Patience);
    }

    /// <summary>What waits for an answer may also lie over a loading screen.</summary>
    private bool IsStill() => Flow.instance is { AwaitsPlayer: true } flow
        && (flow.IsBusy || Screen is not (SceneNames.Startup or SceneNames.Loading or SceneNames.InGameLoading));

    private TestHost Open()
    {
        var host = new TestHost(draws, pixels: pixels) { WebPatience = setup.WebPatience };
        Machine.Folders = folders;
        Machine.Preferences = preferences;
        Machine.Texts = new TextFolder(Path.Combine(ContentFolder.Root, "texts"));
        Logger.Sink = (level, text, about) =>
        {
            if (level >= Logger.Level.Error) Errors.Add(text);
            formerSink(level, text, about);
        };
        Launcher.Begin(setup);
        return host;
    }
}
