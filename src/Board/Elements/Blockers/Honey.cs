namespace Noxa.Switcher;

/// <summary>Falls into the honey pot.</summary>
public sealed class Honey : Element, ICustomTipSupporter
{
    private bool canBeRemoved;

    public override bool CanBeRemoved() => canBeRemoved;

    public bool ShouldUseFallingTip() => true;

    /// <summary>The pot has swallowed it.</summary>
    public void HoneyCollected() => (Type, canBeRemoved) = (ElementType.None, true);
}
