using System.Diagnostics.CodeAnalysis;

namespace Noxa.Engine;

/// <summary>
/// Brings calls from other threads into the game: they run at the start of the next frame, in the order in which they came, those that
/// come meanwhile included. One lives for the whole run.
/// </summary>
public sealed class MainThreadDispatcher : Component
{
    private static MainThreadDispatcher? instance;

    private readonly Queue<Action> waiting = new();

    public static MainThreadDispatcher Instance =>
        instance.IsAlive() ? instance : throw new InvalidOperationException("No scene has brought the main thread dispatcher.");

    /// <summary>From any thread.</summary>
    public void Enqueue(Action action)
    {
        lock (waiting) waiting.Enqueue(action);
    }

    protected override void Awake()
    {
        if (instance.IsAlive())
        {
            SceneObject.Destroy();
            return;
        }
        instance = this;
        SceneObject.KeepAcrossScenes();
        World.Current.OnPhase(FramePhase.Input, RunAll);
    }

    private void RunAll()
    {
        if (!IsRunning) return;
        while (TryTake(out var action))
        {
            try
            {
                action();
            }
            catch (Exception error)
            {
                Logger.LogException(error);
            }
        }
    }

    /// <summary>Actions run outside the lock: one that waits for another thread must not keep that thread from queueing.</summary>
    private bool TryTake([NotNullWhen(true)] out Action? action)
    {
        lock (waiting) return waiting.TryDequeue(out action);
    }
}
