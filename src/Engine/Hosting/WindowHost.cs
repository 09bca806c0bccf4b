/*
 * Drives a game run from a window and shows what it draws. Each pass of the loop pumps events,
 * passes on changes in hiding and focus, then steps the world and draws if needed. While the
 * window is hidden the world isn't stepped. The host owns the window, even one handed in, and
 * disposes it last.
 */
namespace Noxa.Engine;

/// <summary>Runs the world in a window: frame after frame until the player closes it.</summary>
public sealed class WindowHost : IDisposable
{
    private static readonly TimeSpan HiddenSleep = TimeSpan.FromSeconds(0.5);
    private readonly FramePacer pacer = new();
    private readonly GameRun run;
    private bool paused;

    public WindowHost(string title, (int Width, int Height)? size = null) : this(new Window(title, size))
    {
    }

    public WindowHost(Window window)
    {
        Window = window;
        try
        {
            Device = new GraphicsDevice(Window.FindFunction);
        }
        catch
        {
            // The caller gets no host to dispose when this fails, so the window must go here.
            window.Dispose();
            throw;
        }
        run = new GameRun(window.Input, AudioOutput.OpenDefault()) { Window = window };
        window.Held += () =>
        {
            if (!paused && IsRunning) Advance();
        };
    }

    public Window Window { get; }

    public GraphicsDevice Device { get; }

    public World World => run.World;

    public string? Failure => run.Failure;

    private SceneRenderer Scene => run.Scene;

    private bool IsRunning => !Window.IsClosing && !run.IsOver;

    public void Run()
    {
        while (IsRunning) RunFrame();
    }

    public void RunFrame()
    {
        Window.Pump();
        TellAboutWindow();
        if (!paused)
        {
            Advance();
            return;
        }
        // Otherwise called in a step's input phase, which a paused run doesn't reach.
        World.Watch();
        Window.WaitForEvent(HiddenSleep);
    }

    public void Dispose()
    {
        Window.LetSave();
        run.Dispose();
        Device.Dispose();
        Window.Dispose();
    }

    private void Advance()
    {
        // A covered window still gets here: the game goes on, only drawing is skipped.
        World.Step(pacer.Next(Window.RefreshRate, waits: !run.IsStarting));
        Window.TakesText = EventSystem.Current?.WantsText == true;

        // A picture like the last one is still there: the graphics card may rest.
        if (Window.IsCovered || !Scene.HasChanged && !Device.HasNewPixels && !Window.NeedsPicture) return;
        Device.Draw(Scene.List, Scene.BackgroundColor);
        Window.Present();
    }

    private void TellAboutWindow()
    {
        // Acts only on a change, so a run is paused once per hiding, not in each pass.
        if (paused != Window.IsHidden)
        {
            paused = !paused;
            run.Pause(paused);
            pacer.Restart();
        }
        if (World.HasFocus != Window.HasFocus) World.Focus(Window.HasFocus);
    }
}
