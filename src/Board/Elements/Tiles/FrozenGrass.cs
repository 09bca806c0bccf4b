/*
 * Asks for replacement at any time, by Grass without a colour, and keeps no state that Replaced
 * would have to update.
 */
namespace Noxa.Switcher;

/// <summary>Thaws with the first match.</summary>
public sealed class FrozenGrass() : FloorTile(leavesByItself: true), IReplaceable
{
    public bool ShouldReplace() => true;

    public ElementType GetReplacementType() => ElementType.Grass;

    public ElementColor GetReplacementColor() => ElementColor.None;

    public void Replaced(Element element)
    {
    }
}
