/*
 * Declares the calls of the collection step. CollectMatches returns an int, and MatchExists and
 * NotifyFallingSwappablesAboutReachingEdge a bool; the other calls return nothing for the caller
 * to branch on.
 */
namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    public int CollectMatches() => throw new NotImplementedException();

    public void NewCollectionStep(List<Element> elements) => throw new NotImplementedException();

    public void GoldTilesCreationFinished(List<Element> elements) => throw new NotImplementedException();

    public void HandleNeighbours(GameBoardStepData stepData) => throw new NotImplementedException();

    public bool MatchExists(int startX, int endX, int startY, int endY) => throw new NotImplementedException();

    public bool NotifyFallingSwappablesAboutReachingEdge() => throw new NotImplementedException();
}
