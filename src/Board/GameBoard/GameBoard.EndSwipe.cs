/*
 * Declares the end swipe's entry point, with its kind, an element type and an amount.
 */
namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    public void EndSwipe(EndSwipeType endSwipeType, ElementType spawnElement, int amount) => throw new NotImplementedException();
}
