using Noxa.Engine;

[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Noxa.Tests;

/// <summary>Base of tests that need a running world; collects what went wrong inside the components' calls.</summary>
public abstract class WorldTest : IDisposable
{
    protected WorldTest()
    {
        RunState.Clear();
        Logger.Sink = (level, text, _) =>
        {
            if (level >= Logger.Level.Error) Errors.Add(text);
        };
        World = new World();
    }

    protected World World { get; }

    protected List<string> Errors { get; } = [];

    public virtual void Dispose()
    {
        World.Dispose();
        RunState.Clear();
        GC.SuppressFinalize(this);
    }

    protected void Frames(int count = 1, double seconds = 1 / 60.0)
    {
        for (int i = 0; i < count; i++) World.Step(seconds);
    }
}
