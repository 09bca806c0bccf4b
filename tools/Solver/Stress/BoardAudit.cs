/*
 * Walks both layers of a game board and throws InvalidDataException at the first cell, floor or
 * element that breaks a rule. The constructor notes which cells have no piece, makes one walk and
 * builds a SightLedger from it; Check repeats the walk and lets the ledger compare. The walk
 * refills two shared collections: found maps an element to the cell where it was first met, and
 * standing lists those met from the pillow layer. An audit belongs to one board, whose holes are
 * fixed when it is created.
 */
using Noxa.Switcher;

namespace Noxa.Solver.Stress;

/// <summary>Checks that a board has neither lost nor doubled an element, and has told of all that came and went.</summary>
public sealed class BoardAudit
{
    private readonly GameBoard board;
    private readonly bool[,] isHole;
    private readonly Dictionary<Element, Position> found = [];
    private readonly List<Element> standing = [];
    private readonly SightLedger ledger;

    public BoardAudit(GameBoard board)
    {
        this.board = board;
        var pieces = board.GetBoardForLayer(GameBoard.BoardLayer.Pillows);
        isHole = new bool[pieces.GetLength(0), pieces.GetLength(1)];
        for (int x = 0; x < pieces.GetLength(0); x++)
            for (int y = 0; y < pieces.GetLength(1); y++) isHole[x, y] = pieces[x, y] is null;
        // Needs isHole filled, and fills standing, from which the ledger is built next.
        CheckPlaces();
        ledger = new SightLedger(board, standing);
    }

    /// <exception cref="InvalidDataException">An element is missing, stands in two places, or came or went without a word.</exception>
    public void Check()
    {
        CheckPlaces();
        ledger.Compare(standing);
    }

    /// <summary>
    /// Null ends the walk in CheckElement. A cage that names its own element as content counts as
    /// empty, or the walk would stay on the spot.
    /// </summary>
    private static Element? ContentOf(Element element) => element.Cage?.ElementInCage is { } content && content != element ? content : null;

    private void CheckPlaces()
    {
        found.Clear();
        standing.Clear();
        var pieces = board.GetBoardForLayer(GameBoard.BoardLayer.Pillows);
        var floor = board.GetBoardForLayer(GameBoard.BoardLayer.Tiles);
        for (int x = 0; x < board.BoardWidth; x++)
        {
            for (int y = 0; y < board.BoardHeight; y++)
            {
                // A hole is null, while a cell whose piece has left still holds an element of type
                // None, so null may neither appear nor vanish.
                if (pieces[x, y] is null != isHole[x, y])
                    throw new InvalidDataException($"A cell {(isHole[x, y] ? "came" : "went")}: {x}, {y}");
                if (floor[x, y] is null) throw new InvalidDataException($"No floor: {x}, {y}");
                CheckElement(pieces[x, y], new(x, y));
            }
        }
        // Taken before the floor is walked, so the ledger doesn't see floor elements. They still
        // go into found.
        standing.AddRange(found.Keys);
        for (int x = 0; x < board.BoardWidth; x++)
            for (int y = 0; y < board.BoardHeight; y++) CheckElement(floor[x, y], new(x, y));
    }

    private void CheckElement(Element? element, Position position)
    {
        for (int depth = 0; element is not null; depth++)
        {
            // A ring of ordinary elements is caught by found below. This bound stops rings of big
            // elements or of type None, which get past it.
            if (depth > isHole.Length) throw new InvalidDataException($"Cages without end: {element.Type}");
            if (element.Type == ElementType.None)
            {
                // What has left keeps its place until something falls into it.
            }
            else if (element is BigElement big)
            {
                // A big element is met once in each cell it fills, so meeting it again is no
                // error. With its start at (2, 3), the cell (3, 3) has the offset (1, 0), and
                // shape[1, 0] must be true.
                var offset = position - big.GetStartPosition();
                bool[,] shape = big.GetShape();
                if (offset.x < 0 || offset.y < 0 || offset.x >= shape.GetLength(0) || offset.y >= shape.GetLength(1)
                    || !shape[offset.x, offset.y])
                    throw new InvalidDataException($"Outside its shape: {element.Type} at {position}");
                found.TryAdd(element, position);
            }
            else if (!found.TryAdd(element, position))
            {
                throw new InvalidDataException($"In two places: {element.Type} at {position} and {found[element]}");
            }

            // A broken egg has taken its piece out of the cage, but still shows it.
            element = element is ColorEgg { IsBroken: true, Type: not ElementType.None } egg
                ? egg.GetCollectedElement()
                : ContentOf(element);
        }
    }
}
