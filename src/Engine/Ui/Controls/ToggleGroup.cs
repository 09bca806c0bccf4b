namespace Noxa.Engine;

/// <summary>Stands above toggles of which one is on.</summary>
public sealed class ToggleGroup : Component
{
    internal void SwitchOffOthers(Toggle chosen)
    {
        foreach (var toggle in GetComponentsInChildren<Toggle>(includeInactive: true))
            if (toggle != chosen && ReferenceEquals(toggle.Group, this)) toggle.IsOn = false;
    }
}
