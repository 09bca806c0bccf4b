namespace Noxa;

/// <summary>Leaves the entries of some lists whose names hold what is typed into its field.</summary>
public sealed class LevelEditorToolFilter : Component
{
    /// <summary>Their children are the entries. A list that has none left goes with its parent, which holds its heading.</summary>
    public Transform[] ToolRoots = [];

    public SceneObject ClearButton = null!;
    public ScrollArea Scroll = null!;

    public void Filter(string? name)
    {
        // Labels have blanks between their words, and names don't.
        string wanted = (name ?? "").Replace(" ", "");
        foreach (var root in ToolRoots)
        {
            foreach (var entry in root.Children)
                entry.SceneObject.Active = entry.Name.Replace("\n", "").Contains(wanted, StringComparison.OrdinalIgnoreCase);
            root.Parent!.SceneObject.Active = root.Children.Any(entry => entry.SceneObject.Active);
        }
        ClearButton.Active = !string.IsNullOrEmpty(name);
        Scroll.StopMovement();
        Scroll.VerticalNormalizedPosition = 1;
    }

    public void Clear() => GetComponent<InputField>()!.Value = "";

    protected override void Awake() => GetComponent<InputField>()!.OnValueChanged += Filter;
}
