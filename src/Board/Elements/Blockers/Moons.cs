/*
 * A match beside a moon ends in Hit, and what Hit does is the difference between the two classes.
 * Moon becomes removable and stops blocking tiles; SilverMoon asks to be replaced by a Moon.
 */
namespace Noxa.Switcher;

public class Moon : Element
{
    protected bool CanRemove;

    public override bool CanBeRemoved() => CanRemove;

    public override bool CanHaveTileUnderneath() => CanRemove;

    public override bool IsBlockingTilesCreation() => !CanRemove;

    public override bool ActivatedByNeighbour() => true;

    protected override void OnNeighbourMatched(List<Element> neighbours)
    {
        if (neighbours.Count > 0) Hit();
    }

    protected virtual void Hit() => CanRemove = true;
}

/// <summary>Turns to gold first.</summary>
public sealed class SilverMoon : Moon, IReplaceable
{
    private bool Replace;

    public bool ShouldReplace() => Replace;

    public ElementType GetReplacementType() => ElementType.Moon;

    public ElementColor GetReplacementColor() => ElementColor.None;

    public void Replaced(Element element)
    {
    }

    /// <summary>
    /// Leaves CanRemove false, so a silver moon goes on blocking tiles until it is replaced.
    /// </summary>
    protected override void Hit() => Replace = true;
}
