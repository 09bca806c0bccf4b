/*
 * Each match makes the generator ready and allows one change of colour. SetColor ends that
 * permission, and Generation.Ready has to be cleared elsewhere before the chest matches again.
 */
namespace Noxa.Switcher;

/// <summary>Lets an octopus out at every match, and takes another colour.</summary>
public sealed class OctopusChest : Element, IFixedMatchable, IGeneratorWithColorChange, IStateGenerator
{
    private bool canChangeColor;

    public GenerationState Generation { get; } = new(ElementType.Octopus);

    /// <summary>Matches so far.</summary>
    public int ActivationsCount { get; private set; }

    /// <summary>
    /// It never leaves the board, however many matches it has had.
    /// </summary>
    public override bool CanBeRemoved() => false;

    public void Matched()
    {
        canChangeColor = true;
        Generation.Ready = true;
        ActivationsCount++;
    }

    /// <summary>
    /// Refuses a match while an octopus is still due, so that two matches cannot merge into one.
    /// </summary>
    public bool CanBeMatched() => !Generation.Ready;

    public bool ShouldNotifyNeighboursOnMatch() => false;

    public ElementColor GetElementColor() => Color;

    public bool ShouldBlockTileOnMatch() => false;

    public void SetColor(ElementColor color)
    {
        Color = color;
        canChangeColor = false;
    }

    public ElementColor GetCurrentColor() => Color;

    public bool CanChangeColor() => canChangeColor;

    public bool ShouldBeUniqueOnBoard() => false;
}
