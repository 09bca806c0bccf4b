/*
 * Copies type, colour and id out of an element, so later changes to it don't reach the copy.
 */
namespace Noxa.Switcher;

/// <summary>What an element was at one moment; outlives the element.</summary>
public readonly record struct ElementData(
    ElementType Type,
    ElementColor Color,
    int Id,
    Position Position,
    bool CanHaveTileUnderneath,
    bool AllwaysInformAboutGoldTileCreated)
{
    public static readonly ElementData INVALID = new(ElementType.None, ElementColor.None, -1, Position.INVALID, false, false);

    /// <summary>
    /// Both flags become false whatever the element would answer; the full constructor sets them.
    /// </summary>
    public ElementData(Element element, Position position) : this(element.Type, element.Color, element.Id, position, false, false)
    {
    }
}
