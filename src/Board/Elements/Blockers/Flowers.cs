/*
 * Goes through a cycle: Activate chooses the bush, ElementOnBoard(true) lets it grow, and a match
 * beside it picks it, which asks for one clone. Picking clears the choice and disables the bush,
 * so it needs both calls again before another match counts.
 */
namespace Noxa.Switcher;

/// <summary>One of them at a time grows and can be picked, as long as a goat is there to eat it. The bush itself stays.</summary>
public sealed class Flowers : Element, IElementOnBoardDependant, ISingleActivated, IClonable
{
    private bool isEnabled = true;
    private bool shouldActivate;
    private bool shouldClone;

    public bool IsGrown { get; private set; }

    public bool IsCloned { get; private set; }

    public override bool CanBeRemoved() => false;

    public override bool ActivatedByNeighbour() => IsGrown && isEnabled && shouldActivate;

    public ElementType GetDependantType() => ElementType.Goat;

    public ElementColor GetDependantColor() => ElementColor.None;

    public bool ShouldUpdateEveryCollectMatch() => false;

    public bool ShouldLookInsideCages() => true;

    public void ElementOnBoard(bool value)
    {
        isEnabled = value;
        // A clone that has not been made by now is dropped.
        shouldClone = false;
        // With no goat the grown state is kept, but isEnabled blocks picking.
        if (value) IsGrown = shouldActivate;
    }

    public void Activate() => shouldActivate = true;

    public bool IsActive() => IsGrown;

    public bool ShouldClone() => shouldClone;

    public int GetCloneCount() => 1;

    public void Cloned(Element clon)
    {
        shouldClone = false;
        ((Flowers)clon).IsCloned = true;
    }

    protected override void OnNeighbouringCombinationsMatched(int combinationsCount, int triggeredNeighbours)
    {
        // Picking clears both flags, so a second call before it has grown again does nothing.
        if (!IsGrown || !isEnabled) return;
        (isEnabled, shouldActivate, IsGrown, shouldClone) = (false, false, false, true);
    }
}
