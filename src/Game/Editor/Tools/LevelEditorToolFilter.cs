using System.Collections;

namespace Noxa;

/// <summary>
/// Leaves the entries of some lists whose names, or whose list's name, hold what is typed into its field. Filter and place outlast the
/// screen, which makes way for each game that is tried.
/// </summary>
public sealed class LevelEditorToolFilter : Component
{
    [PerRun]
    private static readonly Dictionary<string, (string Text, float Place)> Left = [];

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
            bool isGroupWanted = IsWanted(root.Name, wanted);
            foreach (var entry in root.Children) entry.SceneObject.Active = isGroupWanted || IsWanted(entry.Name.Replace("\n", ""), wanted);
            root.Parent!.SceneObject.Active = root.Children.Any(entry => entry.SceneObject.Active);
        }
        ClearButton.Active = !string.IsNullOrEmpty(name);
        Scroll.StopMovement();
        Scroll.VerticalNormalizedPosition = 1;
        Left[Name] = (name ?? "", 1);
    }

    public void Clear() => GetComponent<InputField>()!.Value = "";

    protected override void Awake() => GetComponent<InputField>()!.OnValueChanged += Filter;

    protected override void Start() => StartRoutine(TakeUp());

    private static bool IsWanted(string name, string wanted) => name.Contains(wanted, StringComparison.OrdinalIgnoreCase);

    private IEnumerator TakeUp()
    {
        // The lists fill themselves in the first frame, and are laid out after it.
        yield return null;
        if (Left.TryGetValue(Name, out var left))
        {
            GetComponent<InputField>()!.Value = left.Text;
            yield return null;
            Scroll.VerticalNormalizedPosition = left.Place;
        }
        Scroll.OnValueChanged += at => Left[Name] = (GetComponent<InputField>()!.Value, at.Y);
    }
}
