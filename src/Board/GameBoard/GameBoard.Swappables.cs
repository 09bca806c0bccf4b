namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    public bool UpdateSwapableElements(bool collectors, bool cartCollectors) => throw new NotImplementedException();

    public static bool CanSwapInto(Element? toSwap) => throw new NotImplementedException();

    public bool CanSwapIntoDirection(Position position, Direction direction) => throw new NotImplementedException();

    public int CalculateFieldsInDirection(
        Position position,
        Direction direction,
        bool ignoreElements) => throw new NotImplementedException();
}
