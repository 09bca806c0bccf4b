namespace Noxa.Engine;

/// <summary>Fades everything below it, or takes the pointer from it.</summary>
public sealed class CanvasGroup : Component
{
    public float Alpha = 1;

    /// <summary>Off: the controls below stay visible but do nothing.</summary>
    public bool Interactable = true;

    /// <summary>Off: the pointer passes through everything below.</summary>
    public bool BlocksRaycasts = true;

    /// <summary>Groups further up don't count.</summary>
    public bool IgnoreParentGroups;

    protected override void OnEnable() => UiChanges.NoteTree();

    protected override void OnDisable() => UiChanges.NoteTree();
}
