namespace Noxa.StateFlow;

/// <summary>Stands for events that need no screen: it ends as soon as it has started.</summary>
public sealed class IgnoreEventAction : Action
{
    private bool isDone;

    public override bool IsDone => isDone;

    public override void Start() => isDone = true;
}
