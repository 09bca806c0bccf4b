namespace Noxa;

/// <summary>Ticks all friends of a list, or none.</summary>
public sealed class SelectAllController : Component
{
    public SceneObject? ListContents;

    public void SelectAll(bool selected)
    {
        // It may know more of them than it shows.
        ListContents?.GetComponent<SearchableFriendsList>()?.SelectAll(selected);
        foreach (var toggle in ListContents?.GetComponentsInChildren<Toggle>() ?? []) toggle.IsOn = selected;
    }
}
