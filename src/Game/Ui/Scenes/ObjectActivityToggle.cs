namespace Noxa;

/// <summary>Lets a button show and hide something.</summary>
public sealed class ObjectActivityToggle : Component
{
    public SceneObject? Target;

    public void ToggleActive()
    {
        if (Target.IsAlive()) Target.Active = !Target.Active;
    }
}
