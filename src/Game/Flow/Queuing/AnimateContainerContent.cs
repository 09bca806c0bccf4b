namespace Noxa.StateFlow;

/// <summary>Lets the map show the rewards that wait in its chest, and waits until they are in their counters.</summary>
public sealed class AnimateContainerContent : Action, IOwed
{
    public bool IsOwed => MapHudGatherHelper.ContainerHasContent();

    public override bool IsDone => MapHudGatherHelper.ContainerAnimationIsDone();

    public override void Start() => MapHudGatherHelper.AnimateElementsFromContainer();
}
