using Noxa.StateFlow;

namespace Noxa.Tests;

/// <summary>Base of tests that need the game's ground: a clean run with a routine host and a flow that is updated every frame.</summary>
public abstract class GameTest : WorldTest
{
    protected GameTest()
    {
        new SceneObject("Services").With<RoutineHost>().Enter();
        StateFlow.Flow.instance = Flow = new Flow(RoutineHost.instance!);
        World.OnPhase(FramePhase.Input, () => Flow.Update());
    }

    protected Flow Flow { get; }
}
