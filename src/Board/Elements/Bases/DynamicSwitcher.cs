namespace Noxa.Switcher;

/// <summary>A cage of a numbered group. The groups are switched on in turn, one after each move of the player.</summary>
public abstract class DynamicSwitcher : CageElement
{
    public bool IsActive { get; private set; }

    public int SwitcherId { get; private set; }

    /// <summary>Do its answers depend on <see cref="IsActive"/>?</summary>
    public virtual bool IsSwitchingState() => false;

    public override bool ShouldUncage() => true;

    public void SetElementActivationOnInitialization(bool active) => IsActive = active;

    public void SetElementId(int id) => SwitcherId = id;

    public void SetActive(bool v) => IsActive = v;
}
