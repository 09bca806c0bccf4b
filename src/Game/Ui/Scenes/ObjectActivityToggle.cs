namespace Noxa;

public sealed class ObjectActivityToggle : Component
{
    public SceneObject? Target;

    public void ToggleActive()
    {
        if (Target.IsAlive()) Target.Active = !Target.Active;
    }
}
