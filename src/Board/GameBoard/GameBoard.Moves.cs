/*
 * Declares the player's side of the board: making a swap, asking about it beforehand, and listing
 * moves and matches. CanSwap and SwapWouldCauseMatch take the same two positions as MakeMove and
 * return a bool, so the question can be put before the move, which itself returns nothing.
 */
namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    public void MakeMove(Position from, Position to) => throw new NotImplementedException();

    public bool CanSwap(Position from, Position to) => throw new NotImplementedException();

    public bool SwapWouldCauseMatch(Position from, Position to) => throw new NotImplementedException();

    public bool HasMoves() => throw new NotImplementedException();

    /// <summary>
    /// The result is nullable and must be checked before use, whereas GetMoves returns a list that
    /// is not typed as nullable.
    /// </summary>
    public Move? GetSuggestedMove() => throw new NotImplementedException();

    public List<int> GetSuggestion() => throw new NotImplementedException();

    public List<Move> GetMoves() => throw new NotImplementedException();

    public List<Match> GetMatches() => throw new NotImplementedException();

    public bool HasCollectorRequirement(ElementData element) => throw new NotImplementedException();

    /// <summary>
    /// Null is a possible result, and the layer is Pillows unless the caller names another.
    /// </summary>
    public Element? GetElementInCageAtPosition(
        Position position,
        BoardLayer layer = BoardLayer.Pillows) => throw new NotImplementedException();

    public bool CheckElement(ElementType eType, Position pos) => throw new NotImplementedException();

    public void SetAutoBonuses(bool generate) => throw new NotImplementedException();

    public bool ActivateDoubleStellarFieldBonuses() => throw new NotImplementedException();

    public void ResetBooster(BoosterType boosterType) => throw new NotImplementedException();

    public Position FindShootingPillow(Match match, List<Position> clearedGoldTiles) => throw new NotImplementedException();
}
