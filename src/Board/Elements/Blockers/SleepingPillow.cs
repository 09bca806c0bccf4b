/*
 * A match beside it sets a flag that nothing here lowers, and ShouldReplace passes it on. Waking
 * is a replacement by a Pillow of the same Color, never a removal.
 */
namespace Noxa.Switcher;

/// <summary>Wakes up as a plain piece of its colour.</summary>
public sealed class SleepingPillow : Element, IReplaceable
{
    private bool shouldReplace;

    public override bool CanBeRemoved() => false;

    public override bool ActivatedByNeighbour() => true;

    public bool ShouldReplace() => shouldReplace;

    public ElementType GetReplacementType() => ElementType.Pillow;

    public ElementColor GetReplacementColor() => Color;

    public void Replaced(Element element)
    {
    }

    protected override void OnNeighbourMatched(List<Element> neighbours) => shouldReplace = true;
}
