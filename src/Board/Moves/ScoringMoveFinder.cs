/*
 * Values a swap by how many goal elements lie in line with the resulting matches and next to them.
 * MoveFinder performs the swap, calls EstimateBoardValue on the changed board and stores the
 * result in the move; GetBestMove then picks the highest. HoldsGoal is the common test for lines
 * and neighbours, and it reads the requirements from the game state afresh each time.
 */
namespace Noxa.Switcher;

/// <summary>Prefers the swaps whose lines lie among elements that the goals ask for.</summary>
public sealed class ScoringMoveFinder(IMatchFinder matchFinder, IGameState gameState) : MoveFinder(matchFinder)
{
    private const int AheadValue = 8;
    private const int BehindValue = 4;
    private const int BesideValue = 2;

    private static readonly Position[] Around = [new(0, 1), new(0, -1), new(1, 0), new(-1, 0)];

    protected override int EstimateBoardValue(Element?[,] elements)
    {
        int value = 0;
        foreach (var match in MatchFinder.FindMatches(elements, true, -1, -1, -1, -1))
        {
            // Ahead is left of a row's right end or below a column's top, behind is the opposite
            // way. Two goals ahead and one behind add 2 * 8 + 4 = 20.
            value += AheadValue * CountOnLine(elements, match.Position, match.Direction);
            value += BehindValue * CountOnLine(elements, match.Position, default(Position) - match.Direction);
            for (int i = 0; i < match.Length; i++)
                foreach (var offset in Around)
                    if (HoldsGoal(elements, match[i] + offset, alsoPieces: true)) value += BesideValue;
        }
        return value;
    }

    protected override Move? GetBestMove(List<Move> moves, List<Move> purpleMoves)
    {
        Move? best = null;
        // The purple list is ignored. Of equal values the first found stays, and null comes back
        // only for an empty list.
        foreach (var move in moves)
            if (best is null || move.Value > best.Value) best = move;
        return best;
    }

    /// <summary>The top row and the left column have never counted.</summary>
    private static bool Counts(Element?[,] elements, Position cell) =>
        cell.x >= 1 && cell.y >= 1 && cell.x < elements.GetLength(0) && cell.y < elements.GetLength(1);

    private int CountOnLine(Element?[,] elements, Position start, Position step)
    {
        int count = 0;
        // Starts one step past the given cell and runs to the limit set by Counts. Empty cells and
        // obstacles don't stop it, and matched cells on the way are visited too.
        for (var cell = start + step; Counts(elements, cell); cell += step)
            if (HoldsGoal(elements, cell, alsoPieces: false)) count++;
        return count;
    }

    private bool HoldsGoal(Element?[,] elements, Position cell, bool alsoPieces)
    {
        if (!Counts(elements, cell) || elements[cell.x, cell.y] is not { } element) return false;
        // On lines, pillows and empty types are left out even if a goal asks for them; beside a
        // match they may count.
        if (!alsoPieces && element.Type is ElementType.Pillow or ElementType.None) return false;
        // Leaves at the first fitting requirement, so an element that serves two goals still
        // counts once per visit.
        foreach (var requirement in gameState.Requirements)
            if (Requirement.IsElementARequirement(element, requirement)) return true;
        return false;
    }
}
