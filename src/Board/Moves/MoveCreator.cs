namespace Noxa.Switcher;

public sealed class MoveCreator : IMoveCreator
{
    public ElementData CreateMove(GameBoard board) => throw new NotImplementedException();
}
