namespace Noxa.StateFlow;

/// <summary>An action that does its work as it starts and posts a story to the player's social network.</summary>
public abstract class OGAction : Action
{
    public override bool IsDone => true;
}
