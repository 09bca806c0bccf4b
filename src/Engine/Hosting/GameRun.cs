namespace Noxa.Engine;

/// <summary>
/// One run of the game, from a clean start to a clean end: the world with all of the engine's systems in its frames. Hosts feed it with
/// input and time and show what it draws.
/// </summary>
public sealed class GameRun : IDisposable
{
    private const double SaveEvery = 10;

    /// <summary>A start that takes longer waits for something, and should leave the processor alone meanwhile.</summary>
    private const double LongestStart = 3;

    private readonly AudioMixer sound;
    private double nextSave = SaveEvery;
    private bool isScreenSetUp;

    /// <param name="input">What the player does.</param>
    /// <param name="ears">What the player hears.</param>
    public GameRun(InputQueue input, AudioOutput ears)
    {
        World = new World();
        var devices = new InputState();
        devices.MakeCurrent();
        World.OnPhase(FramePhase.Input, () => devices.Advance(input));
        World.OnPhase(FramePhase.Input, World.Watch);
        _ = new UiSystem(World);
        Scene = new SceneRenderer(World);
        sound = new AudioMixer(World, ears);
        World.OnPhase(FramePhase.Layout, SaveNowAndThen);
        Current = this;
    }

    [field: PerRun]
    public static GameRun? Current { get; private set; }

    public World World { get; }

    public SceneRenderer Scene { get; }

    /// <summary>Where the player sees it; none in tests.</summary>
    public Window? Window { get; internal init; }

    /// <summary>Until the game has set the screen up nothing moves that needs an even beat: frames follow each other at once.</summary>
    public bool IsStarting => !isScreenSetUp && Time.UnscaledNow < LongestStart;

    /// <summary>The game itself asked for its end.</summary>
    public bool IsOver { get; private set; }

    /// <summary>Why the game could not go on, in words for the player; none when all went well.</summary>
    public string? Failure { get; private set; }

    internal void SetUpScreen() => isScreenSetUp = true;

    public void End() => IsOver = true;

    public void Fail(string reason) => (IsOver, Failure) = (true, Failure ?? reason);

    /// <summary>The player looks elsewhere, and may not come back: sounds hold their breath, and settings go to disk.</summary>
    public void Pause(bool paused)
    {
        World.Pause(paused);
        sound.Pause(paused);
        if (paused) Machine.Preferences.Save();
    }

    public void Dispose()
    {
        World.Dispose();
        Machine.Preferences.Save();
        sound.Dispose();
        RunState.Clear();
    }

    private void SaveNowAndThen()
    {
        if (Time.UnscaledNow < nextSave) return;
        nextSave = Time.UnscaledNow + SaveEvery;
        Machine.Preferences.Save();
    }
}
