namespace Noxa.Engine;

/// <summary>
/// One run of the game, from a clean start to a clean end: the world with all of the engine's systems in its frames. Hosts feed it with
/// input and time and show what it draws.
/// </summary>
public sealed class GameRun : IDisposable
{
    /// <param name="input">What the player does.</param>
    public GameRun(InputQueue input)
    {
        World = new World();
        var devices = new InputState();
        devices.MakeCurrent();
        World.OnPhase(FramePhase.Input, () => devices.Advance(input));
        _ = new UiSystem(World);
        Scene = new SceneRenderer(World);
        Current = this;
    }

    [field: PerRun]
    public static GameRun? Current { get; private set; }

    public World World { get; }

    public SceneRenderer Scene { get; }

    /// <summary>The game itself asked for its end.</summary>
    public bool IsOver { get; private set; }

    public void End() => IsOver = true;

    public void Dispose()
    {
        World.Dispose();
        RunState.Clear();
    }
}
