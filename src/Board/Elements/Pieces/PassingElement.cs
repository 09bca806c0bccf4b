namespace Noxa.Switcher;

/// <summary>Fills the cells through which pieces only fall.</summary>
public sealed class PassingElement : Element
{
    public override bool CanBeRemoved() => false;
}
