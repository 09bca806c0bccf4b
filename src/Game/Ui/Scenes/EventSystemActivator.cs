namespace Noxa;

/// <summary>Stands beside a scene's event system and sees to it that one works at a time when scenes are stacked.</summary>
public sealed class EventSystemActivator : Component
{
    protected override void OnEnable()
    {
        if (GetComponent<EventSystem>() is not { } own) return;
        if (EventSystem.Current is NoxaEventSystem { CanBeReplaced: true } former && former != own)
        {
            former.Enabled = false;
            former.SceneObject.Destroy();
        }
        if (EventSystem.Current is not { } current || current == own) own.Enabled = true;
    }
}
