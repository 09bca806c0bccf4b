/*
 * Plays out the end of a won level in a single step. Moves left over are first turned into gold
 * tiles under random pieces, then the board is scanned row by row, from right to left, and
 * whatever stands on gold is collected or reported. All of it goes into the shared StepData, which
 * is reset at the start and returned at the end, so gilding must come before the scan.
 */
using static Noxa.Switcher.GameBoardStepData;

namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    /// <summary>The end of a won level: every move that is left gilds a piece, then everything on gold is collected at once.</summary>
    public GameBoardStepData ResolveWin(int movesLeft)
    {
        StepData.Reset();
        GildForMovesLeft(movesLeft);
        for (int y = 0; y < boardHeight; y++)
            for (int x = boardWidth - 1; x >= 0; x--)
                if (gameBoard[x, y] is { } element && tiles[x, y] is { Type: ElementType.GoldTile } tile)
                    CollectAtEnd(element, tile, new(x, y));
        state = BoardState.Moving;
        // Set last; from here on TellOfGold stays silent.
        GameEnded = true;
        return StepData;
    }

    /// <summary>Pieces of the level's first goal come first.</summary>
    private void GildForMovesLeft(int movesLeft)
    {
        List<Position> preferred = [];
        List<Position> others = [];
        // The list pattern also copes with null or empty Requirements: goal is then null and all
        // pieces land in others.
        var goal = Requirements is [var first, ..] ? first : null;
        for (int y = 0; y < boardHeight; y++)
        {
            for (int x = boardWidth - 1; x >= 0; x--)
            {
                if (gameBoard[x, y] is not { Type: ElementType.Pillow } piece || !IsFloorEmpty(new(x, y))) continue;
                (goal?.Type == piece.Type && goal.Color == piece.Color ? preferred : others).Add(new(x, y));
            }
        }
        // Each move gilds one cell. With 5 moves, 2 preferred and 2 other cells, both preferred go
        // first, then the others, and the fifth move finds none and returns.
        for (; movesLeft > 0; movesLeft--)
        {
            var candidates = preferred.Count > 0 ? preferred : others;
            if (candidates.Count == 0) return;
            int index = random.Next(0, candidates.Count);
            var position = candidates[index];
            // Removing the cell keeps a later move from gilding it again.
            candidates.RemoveAt(index);
            LayGoldTile(position);
            StepData.CreatedGoldTilesByMatches.Add(new(tiles[position.x, position.y]!, position));
        }
    }

    /// <summary>
    /// Pieces and climbers lose the gold beneath them; any other element keeps it, and is reported
    /// with -1 as its id.
    /// </summary>
    private void CollectAtEnd(Element element, Element tile, Position position)
    {
        if (element.Type == ElementType.Pillow)
        {
            tile.Type = ElementType.None;
            CollectNow(new(element, position));
        }
        else if (element is DynamicSwitcher { Type: ElementType.Climber } climber)
        {
            tile.Type = ElementType.None;
            // The held piece is read before its climber is removed. An inactive climber stays, yet
            // its piece is still collected.
            ElementData? piece = climber.ElementInCage.IsPresent() ? new ElementData(climber.ElementInCage, position) : null;
            if (climber.IsActive) CollectNow(new(climber, position));
            if (piece is { } data) CollectNow(data);
        }
        else if (element.Type != ElementType.None)
        {
            // Shown as hit, but it stays.
            StepData.Add(new(element.Type, element.Color, -1, position, false, false), CollectionType.Other);
        }
    }

    private void CollectNow(ElementData data)
    {
        // The step records the element before it is taken off the Pillows layer by its id.
        StepData.Add(data, CollectionType.Other);
        RemoveElement(data.Position, data.Id, BoardLayer.Pillows);
    }
}
