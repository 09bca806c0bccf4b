/*
 * Declares the late update for the whole board and, as a static call, for one element that may be
 * null.
 */
namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    public void LateUpdateBoard() => throw new NotImplementedException();

    public static void LateUpdateElement(Element? e) => throw new NotImplementedException();

    public bool CreateMove() => throw new NotImplementedException();
}
