namespace Noxa.StateFlow;

/// <summary>Clears the flow before a level begins anew on the same board.</summary>
public sealed class ReloadGame : Action
{
    public override bool IsDone => true;

    public override bool TriggersStateReset => true;

    public override string Description => "Reset flow queue state before starting new game";

    public override void Start()
    {
    }
}
