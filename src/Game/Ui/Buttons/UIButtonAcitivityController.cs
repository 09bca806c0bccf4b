namespace Noxa;

/// <summary>Switches a button of the level on and off with the board.</summary>
public sealed class UIButtonAcitivityController : Component
{
    public Button? Target;

    /// <summary>Hidden on the first levels, which have enough to teach.</summary>
    public bool DisableOnFirstLevels;

    private bool currentState;
    private MaterialSwapper? materialSwapper;

    public void ToggleInteractibility(bool state)
    {
        if (!Target.IsAlive() || state == currentState) return;
        materialSwapper ??= Target.GetComponent<MaterialSwapper>();
        currentState = state;
        Target.Interactable = state;
        if (materialSwapper.IsAlive()) materialSwapper.Swap(state);
    }

    public void ToggleVisibility(bool state)
    {
        if (Target.IsAlive()) Target.SceneObject.Active = state;
    }
}
