namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    public ElementColor GetRandomColor() => throw new NotImplementedException();

    public void UpdateColorChangingElement(Element? element, bool beforeGenerators) => throw new NotImplementedException();

    public void RequestColorsChange(ElementColor color) => throw new NotImplementedException();
}
