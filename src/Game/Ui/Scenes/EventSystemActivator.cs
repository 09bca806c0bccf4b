namespace Noxa;

/// <summary>Beside an event system that is switched off: wakes it when no other works, or when the other one gives way.</summary>
public sealed class EventSystemActivator : Component
{
    protected override void OnEnable()
    {
        if (GetComponent<EventSystem>() is not { } own) return;
        var current = EventSystem.Current;
        if (current is NoxaEventSystem { CanBeReplaced: true } && !ReferenceEquals(current, own))
        {
            current.Enabled = false;
            current.SceneObject.Destroy();
            current = null;
        }
        if (current is null || ReferenceEquals(current, own) || !current.Enabled) own.Enabled = true;
    }
}
