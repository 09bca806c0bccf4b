/*
 * Rearranges the movable pieces of a board into an order that has no match but offers a move.
 * GetMoves collects the cells that may take part, draws random orders of them, plays each on a
 * copy and asks both finders about it. The result is a list of swaps that reaches the accepted
 * order only when carried out in sequence. GetResult applies that list to a copy of the board, so
 * the caller's array stays as it was.
 */
namespace Noxa.Switcher;

/// <summary>Tries random orders of the movable pieces until one has no match but a move.</summary>
public sealed class BoardShuffler(IMatchFinder matchFinder, IMoveFinder moveFinder) : IShuffler
{
    /// <summary>A board that no order helps must not hold up the game; the others need a handful of tries.</summary>
    private const int MaxTries = 5000;

    public List<Move> GetMoves(Element?[,] elements, int seed, int tryCount, bool moveBlockers, bool moveCagedPillows)
    {
        var random = new Random(seed);
        var from = FindShuffled(elements, moveBlockers, moveCagedPillows);
        var to = new List<Position>(from.Count);
        // One try more than tryCount, up to the limit: 0 gives 1 try, 4999 gives 5000. Comparing
        // before adding keeps int.MaxValue, which GetResult passes, from overflowing.
        int tries = tryCount < MaxTries ? tryCount + 1 : MaxTries;
        for (int i = 0; i < tries; i++)
        {
            to.Clear();
            to.AddRange(from);
            RandomizeList(to, random);
            var trial = ApplyShuffle(from, to, elements);
            if (matchFinder.FindMatches(trial, false, -1, -1, -1, -1).Count > 0 || !moveFinder.HasMove(trial)) continue;
            var moves = new List<Move>(from.Count);
            // A cell that drew itself still yields a move with equal ends, so the list has one
            // entry for each collected cell.
            for (int k = 0; k < from.Count; k++) moves.Add(new Move(from[k], to[k]));
            return moves;
        }
        return [];
    }

    public Element?[,] GetResult(Element?[,] elements, int seed)
    {
        // The clone is shallow: cells can be exchanged freely, but the elements are the same
        // objects as on the caller's board. When no order was found, it is returned unchanged.
        var result = (Element?[,])elements.Clone();
        foreach (var move in GetMoves(elements, seed, int.MaxValue, false, false)) Swap(result, move.From, move.To);
        return result;
    }

    private static List<Position> FindShuffled(Element?[,] elements, bool moveBlockers, bool moveCagedPillows)
    {
        var positions = new List<Position>(elements.Length);
        for (int y = 0; y < elements.GetLength(1); y++)
        {
            for (int x = 0; x < elements.GetLength(0); x++)
            {
                var element = elements[x, y];
                // A cover that lets its content through is judged by that content, yet the
                // recorded cell is the cover's, and a swap exchanges whatever the array holds
                // there.
                if (element?.PassThru is { } cover && cover.IsPassThru()) element = cover.GetElementUnderneath();
                if (element.CanMove() && QualifyForShuffle(element, moveBlockers, moveCagedPillows)) positions.Add(new(x, y));
            }
        }
        return positions;
    }

    /// <summary>
    /// The type pattern spans both alternatives, so moveBlockers admits buttons and all pillows,
    /// including those with a Matchable that the first condition turns away.
    /// </summary>
    private static bool QualifyForShuffle(Element e, bool moveBlockers, bool moveCagedPillows) =>
        (e.Type == ElementType.Pillow && e.Matchable is null)
        || (moveBlockers && e.Type is ElementType.Pillow or ElementType.Button)
        || (moveCagedPillows && e.Cage is not null && Element.CanSwap(e));

    private static void RandomizeList(List<Position> input, Random random)
    {
        for (int i = 0; i < input.Count; i++)
        {
            // Drawing from i upwards, with i included, makes all orders equally likely and lets a
            // piece keep its place.
            int j = random.Next(i, input.Count);
            (input[i], input[j]) = (input[j], input[i]);
        }
    }

    /// <summary>One exchange after another, as the board will carry them out.</summary>
    private static Element?[,] ApplyShuffle(List<Position> from, List<Position> to, Element?[,] elements)
    {
        Debug.Assert(from.Count == to.Count);
        var result = (Element?[,])elements.Clone();
        // Since later swaps move earlier pieces on, to[i] need not be where a piece ends. Cells A,
        // B, C holding a, b, c with targets B, C, A become b a c, then b c a, then a c b.
        for (int i = 0; i < from.Count; i++) Swap(result, from[i], to[i]);
        return result;
    }

    private static void Swap(Element?[,] elements, Position from, Position to) =>
        (elements[from.x, from.y], elements[to.x, to.y]) = (elements[to.x, to.y], elements[from.x, from.y]);
}
