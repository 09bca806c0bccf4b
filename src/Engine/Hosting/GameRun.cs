namespace Noxa.Engine;

/// <summary>
/// One run of the game, from a clean start to a clean end: the world with all of the engine's systems in its frames. Hosts feed it with
/// input and time and show what it draws.
/// </summary>
public sealed class GameRun : IDisposable
{
    private readonly AudioMixer sound;

    /// <param name="input">What the player does.</param>
    /// <param name="ears">What the player hears.</param>
    public GameRun(InputQueue input, AudioOutput ears)
    {
        World = new World();
        var devices = new InputState();
        devices.MakeCurrent();
        World.OnPhase(FramePhase.Input, () => devices.Advance(input));
        _ = new UiSystem(World);
        Scene = new SceneRenderer(World);
        sound = new AudioMixer(World, ears);
        Current = this;
    }

    [field: PerRun]
    public static GameRun? Current { get; private set; }

    public World World { get; }

    public SceneRenderer Scene { get; }

    /// <summary>The game itself asked for its end.</summary>
    public bool IsOver { get; private set; }

    public void End() => IsOver = true;

    /// <summary>The player looks elsewhere: everything that sounds holds its breath, too.</summary>
    public void Pause(bool paused)
    {
        World.Pause(paused);
        sound.Pause(paused);
    }

    public void Dispose()
    {
        World.Dispose();
        sound.Dispose();
        RunState.Clear();
    }
}
