namespace Noxa;

/// <summary>Ticks all that a list shows, or nothing.</summary>
public sealed class SelectAllController : Component
{
    public SceneObject? ListContents;

    public void SelectAll(bool selected)
    {
        foreach (var toggle in ListContents?.GetComponentsInChildren<Toggle>() ?? []) toggle.IsOn = selected;
    }
}
