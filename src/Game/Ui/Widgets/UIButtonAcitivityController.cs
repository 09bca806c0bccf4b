namespace Noxa;

/// <summary>A button of the level screen that sleeps while the board is busy.</summary>
public sealed class UIButtonAcitivityController : Component
{
    public Button? TargetButton;

    /// <summary>Newcomers don't see it.</summary>
    public bool DisableOnFirstLevels;

    public void ToggleInteractibility(bool state)
    {
        if (TargetButton.IsAlive()) TargetButton.Interactable = state;
    }

    public void ToggleVisibility(bool state)
    {
        if (TargetButton.IsAlive()) TargetButton.SceneObject.Active = state;
    }
}
