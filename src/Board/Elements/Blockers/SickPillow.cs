/*
 * Counts player moves and, when enough have passed, asks to be replaced by a Pillow of the colour
 * it was built with. Until then it answers None as its colour and refuses to be matched, though it
 * can be swapped.
 */
namespace Noxa.Switcher;

/// <summary>Can be swapped but never matches; heals into a plain piece after some moves. The burned and the inked ones are alike.</summary>
public sealed class SickPillow(ElementColor color) : Element, IMatchable, IReplaceable, ILateUpdate
{
    private const int MovesToHeal = 2;

    private bool canBeRemoved;

    public int PlayerMoves { get; private set; }

    public ElementColor SickColor { get; } = color;

    public override bool CanBeRemoved() => canBeRemoved;

    public void Matched()
    {
    }

    public bool CanBeMatched() => false;

    public bool CanBeSwaped() => true;

    public bool ShouldNotifyNeighboursOnMatch() => false;

    public ElementColor GetElementColor() => ElementColor.None;

    public ElementType GetElementType() => ElementType.Pillow;

    public bool ShouldBlockTileOnMatch() => false;

    public bool CanEatOtherPillows() => false;

    public bool ShouldReplace() => canBeRemoved;

    public ElementType GetReplacementType() => ElementType.Pillow;

    public ElementColor GetReplacementColor() => SickColor;

    public void Replaced(Element element)
    {
    }

    /// <summary>
    /// Moves are only counted in OnPlayerMoved and judged here. With MovesToHeal at 2, counts 1 and
    /// 2 change nothing and the third move heals it, since 3 &gt; 2.
    /// </summary>
    public void ElementLateUpdate() => canBeRemoved |= PlayerMoves > MovesToHeal;

    protected override void OnPlayerMoved() => PlayerMoves++;
}
