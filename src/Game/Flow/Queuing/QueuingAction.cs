namespace Noxa.StateFlow;

/// <summary>Decides which action comes next, and is done at once.</summary>
public abstract class QueuingAction : Action
{
    public override bool IsDone => true;

    /// <summary>Lets a copy of the template run next.</summary>
    protected void Queue(Action? template)
    {
        if (template is not null) Flow.QueueAction(Copy(template));
    }
}
