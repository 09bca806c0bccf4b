namespace Noxa.Switcher;

/// <summary>Comes out of its shell after three gold tiles.</summary>
public sealed class TurtleHidden() : GoldHitElement(3), IReplaceable
{
    public override bool CanBeRemoved() => false;

    public bool ShouldReplace() => TriggerCount.IsCompleted();

    public ElementType GetReplacementType() => ElementType.Turtle;

    public ElementColor GetReplacementColor() => ElementColor.None;

    public void Replaced(Element element)
    {
    }
}
