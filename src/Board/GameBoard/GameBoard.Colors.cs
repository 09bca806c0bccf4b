/*
 * Declares two ways into colour changes: one for a single, possibly null element, one for an
 * ElementColor.
 */
namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    public void UpdateColorChangingElement(Element? element, bool beforeGenerators) => throw new NotImplementedException();

    public void RequestColorsChange(ElementColor color) => throw new NotImplementedException();
}
