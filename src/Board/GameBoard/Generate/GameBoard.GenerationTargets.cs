/*
 * Decides where a generator's next product goes. UpdateAvailablePillows gathers the plain pieces
 * into pillowsOnBoard, FindCandidates sorts them by how well they suit the product, and
 * ChooseTarget then picks a cell in the way the generator's interfaces ask for. The calls must
 * come in this order, since each works on the lists left by the one before. A chosen piece is
 * taken out of the shared lists, so that several products of one round do not land on the same
 * piece.
 */
namespace Noxa.Switcher;

/// <summary>Where generators may put their products.</summary>
public sealed partial class GameBoard
{
    private static readonly Direction[] Sides = [Direction.Up, Direction.Down, Direction.Left, Direction.Right];

    /// <summary>
    /// Pieces where the shape fits but no side lets a piece move; used only when the two better
    /// groups are empty.
    /// </summary>
    private readonly List<Element> lastResortFallback = [];

    /// <summary>One element of each generated kind, only to be asked about itself.</summary>
    private readonly Dictionary<ElementType, Element> probes = [];

    /// <summary>
    /// An index into the list of matching tile cells, not a position; -1 means that the search
    /// starts with the first. It is shared by the generators that use tiles.
    /// </summary>
    private int lastSpawnedOnTile = -1;

    /// <summary>Sorts the pieces into those that suit the new element and those that will do when there are no others.</summary>
    public void GetElementsPossibleToGenerateOn(
        IGenerator generator,
        List<Element> allPillowsOnBoard,
        List<Element> allowedElements,
        List<Element> fallbackElements)
    {
        lastResortFallback.Clear();
        allowedElements.Clear();
        fallbackElements.Clear();

        var type = generator.GetGeneratedElementType();
        // A probe is created once for each type and then kept, so it must not be placed on the
        // board or changed.
        if (!probes.TryGetValue(type, out var probe)) probes[type] = probe = Element.Create(type, ElementColor.None);
        bool[,]? shape = (probe as BigElement)?.GetShape();
        bool restrictsColors = generator is IColorRestrictionGenerator;
        foreach (var piece in allPillowsOnBoard)
        {
            if (CanGenerateOnElement(generator, probe, shape, restrictsColors, piece))
            {
                allowedElements.Add(piece);
                continue;
            }
            var position = GetPillowPosition(piece.Id);
            // A piece that fails even this is dropped, so allowedElements ends up empty only when
            // the shape fits nowhere.
            if (!Constraints.CanGenerateOnField(shape, position)) continue;
            (Constraints.CountCanMoveOnSides(null, position) > 0 ? fallbackElements : lastResortFallback).Add(piece);
        }
        // The groups are not mixed: with nothing allowed, 3 fallback pieces and 5 of last resort,
        // the caller gets just the 3.
        if (allowedElements.Count == 0) allowedElements.AddRange(fallbackElements.Count > 0 ? fallbackElements : lastResortFallback);
    }

    /// <summary>Could the new element be reached there, and would it leave others their way?</summary>
    public bool CanGenerateOnElement(
        IGenerator generator, Element generatedElement, bool[,]? generatedShape, bool colorRestrictionGenerator, Element e)
    {
        // The flag must have been worked out from this same generator, otherwise the cast throws.
        if (colorRestrictionGenerator && ((IColorRestrictionGenerator)generator).GetRestrictedColor() == e.Color) return false;
        var position = GetPillowPosition(e.Id);
        if (!Constraints.CanGenerateOnField(generatedShape, position)) return false;
        // An element that can't move would stay on a collector for good, and it needs at least one
        // side from which pieces can still be moved.
        if (!generatedElement.CanMove()
            && (Constraints.CollectorUnder(generatedShape, position) || Constraints.CountCanMoveOnSides(generatedShape, position) == 0))
            return false;
        if (generatedElement.ActivatedByGoldTile() && !Constraints.CanCreateGoldTileByMatch(generatedShape, position)) return false;
        if (generatedElement.ActivatedByNeighbour() && !Constraints.CanBeActivatedByNeighbour(generatedShape, position)) return false;
        // In the top row the product could close the last way in for new pieces, so another column
        // must still be open there.
        if (position.y == 0 && !IsTopRowOpenBeside(position.x)) return false;
        if (generatedElement.Matchable?.CanBeMatched() == true && !Constraints.CanCreateMatch(generatedShape, position)) return false;
        // A generator that moves lands on this cell itself, so the cell must suit it too. It is
        // tested as a single cell, hence the null shape.
        return generator is not IMovableGenerator
            || (!Constraints.CollectorUnder(null, position)
                && (!((Element)generator).ActivatedByGoldTile() || Constraints.CanCreateGoldTileByMatch(null, position)));
    }

    /// <summary>Prefers pieces without a bonus.</summary>
    public void GetElementsPossibleToGenerateBonusOn(
        IBonusGenerator generator,
        List<Element> allPillowsOnBoard,
        List<Element> allowedElements,
        List<Element> fallbackElements)
    {
        allowedElements.Clear();
        fallbackElements.Clear();
        foreach (var element in allPillowsOnBoard)
            (GetBonusAtPosition(GetPillowPosition(element.Id)) is null ? allowedElements : fallbackElements).Add(element);
        // The bonus cells are offered only when no piece is without one.
        if (allowedElements.Count == 0) allowedElements.AddRange(fallbackElements);
    }

    /// <summary>One of the nearer ends of the board.</summary>
    public Direction GetShortestRandomDirection(Position position)
    {
        var sides = new List<(Direction Side, int Fields)>(Sides.Length);
        foreach (var side in Sides) sides.Add((side, CalculateFieldsInDirection(position, side, false)));
        // Going backwards keeps the remaining indices valid while removing. One side is always
        // left: if none has any fields, that is Up, the first in Sides.
        for (int i = sides.Count - 1; i >= 0 && sides.Count > 1; i--)
            if (sides[i].Fields <= 0) sides.RemoveAt(i);
        int farthest = sides.Max(side => side.Fields);
        // Only the farthest sides are dropped, so the result need not be the nearest. With Up 2,
        // Down 6, Left 0 and Right 4, Left goes first, then Down, and chance decides between Up
        // and Right. If all are equal, all stay.
        if (sides.Exists(side => side.Fields != farthest)) sides.RemoveAll(side => side.Fields == farthest);
        // The clamp keeps the index inside the list even if Range returns its upper bound.
        return sides[Math.Min((int)random.Range(0, sides.Count), sides.Count - 1)].Side;
    }

    /// <summary>The cells up to the edge of the board, whatever they hold.</summary>
    public int CalculateAllFieldsInDirection(Position position, Direction direction)
    {
        var step = DirectionToPositionDirection(direction);
        int count = 0;
        // The start is not counted: from y 2 on a board 9 high, Down gives 6 and Up gives 2.
        for (var cell = position + step; IsOnBoard(cell); cell += step) count++;
        return count;
    }

    /// <summary>
    /// The position is the top left corner of the shape, whose first index runs along x and second
    /// along y. Cells off the board are skipped, and an element standing in several cells is listed
    /// once for each.
    /// </summary>
    public List<Element> GetElementsInShape(Position pos, bool[,] shape)
    {
        var elements = new List<Element>();
        for (int i = 0; i < shape.GetLength(0); i++)
            for (int j = 0; j < shape.GetLength(1); j++)
                if (shape[i, j] && IsOnBoard(new(pos.x + i, pos.y + j)) && gameBoard[pos.x + i, pos.y + j] is { } element
                    && element.IsPresent())
                    elements.Add(element);
        return elements;
    }

    public bool CheckLineForElements(Position from, Position direction, ElementType type)
    {
        // Without a step the loop below would look at the same cell forever.
        if (direction == default) return false;
        for (var cell = from + direction; GetPillowAtPosition(cell) is { } element; cell += direction)
            if (element.Type == type) return true;
        return false;
    }

    public void NotifyGeneratorIfLineIsEmptyInDirection(ILineDependantGenerator f, Position from)
    {
        var direction = f.GetSpawnDirection();
        // Sign cuts an offset down to a step of one cell, so (0, 3) becomes (0, 1) and no cell on
        // the way is jumped over.
        if (!CheckLineForElements(from, new(Math.Sign(direction.x), Math.Sign(direction.y)), f.GetGeneratedElementType()))
            f.NotifyAboutEmptyLine();
    }

    /// <summary>Gathers the plain pieces to choose from, column by column.</summary>
    /// <param name="movable">Leaves only the cells to which it may move.</param>
    /// <param name="countMatched">False leaves out what the current step collects.</param>
    public void UpdateAvailablePillows(IMovable? movable, bool countMatched)
    {
        pillowsOnBoard.Clear();
        if (movable is not null)
        {
            // Here pieces under a cover are found as well, whereas the loop over the whole board
            // sees only what stands in the grid itself.
            foreach (var position in GetPositionsAllowedToMoveTo(movable)) AddIfAvailable(GetPillowAtPosition(position));
            return;
        }
        // The order of the loops fixes the order of the list, and with it the piece that a random
        // index picks.
        for (int x = 0; x < boardWidth; x++)
            for (int y = 0; y < boardHeight; y++) AddIfAvailable(gameBoard[x, y]);

        void AddIfAvailable(Element? element)
        {
            if (element?.Type == ElementType.Pillow && (countMatched || (!IsMatched(element) && !IsCollectedByGoldTile(element))))
                pillowsOnBoard.Add(element);
        }
    }

    /// <summary>May pieces still come in from above somewhere else?</summary>
    private bool IsTopRowOpenBeside(int column)
    {
        for (int x = 0; x < boardWidth; x++)
            if (x != column && GetPillowAtPosition(new(x, 0))?.Type is ElementType.Pillow or ElementType.None) return true;
        return false;
    }

    private void FindCandidates(IGenerator generator) =>
        GetElementsPossibleToGenerateOn(generator, pillowsOnBoard, elementsPossibleToGenerateOn, fallbackElementsPossibleToGenerateOn);

    /// <summary>A plain piece on the cell is no longer free for others.</summary>
    private void TakePiece(Position cell)
    {
        if (GetPillowAtPosition(cell) is not { Type: ElementType.Pillow } piece) return;
        pillowsOnBoard.Remove(piece);
        elementsPossibleToGenerateOn.Remove(piece);
    }

    private Position TakeRandomCell(List<Element> candidates)
    {
        if (candidates.Count == 0) return Position.INVALID;
        // The piece is read before the removals, because candidates is often the very list that is
        // being shortened.
        var piece = candidates[(int)random.Range(0, candidates.Count - 1)];
        elementsPossibleToGenerateOn.Remove(piece);
        pillowsOnBoard.Remove(piece);
        return GetPillowPosition(piece.Id);
    }

    private Position ChooseTarget(ref Generation generation)
    {
        // For a generator with several of these interfaces the first match counts, so moving a
        // case changes its behaviour.
        switch (generation.Generator)
        {
            case IFixedPositionGenerator fixedPosition:
                var target = generation.Origin + fixedPosition.GetPositionOffset();
                // The product then appears where it is instead of travelling, as origin and target
                // are the same in the event.
                if (fixedPosition is INoMovementFixedPositionGenerator) generation.Origin = target;
                TakePiece(target);
                return target;
            case IMovableGenerator:
                return TakeRandomCell(elementsPossibleToGenerateOn);
            case IInCageGenerator:
                return GetPillowPosition(generation.Element.Id);
            case IOnTileGenerator onTile:
                return TakeNextTile(ref generation, onTile);
            case IDirectionGenerator walker:
                return Walk(ref generation, walker);
            case ITileGenerator:
                // A tile needs free floor below the piece, so the candidates are narrowed down
                // once more.
                return TakeRandomCell(FindOnOpenFloor(elementsPossibleToGenerateOn));
            case ILineGenerator line:
                return Sweep(ref generation, line);
            default:
                return TakeRandomCell(elementsPossibleToGenerateOn);
        }
    }

    private List<Element> FindOnOpenFloor(List<Element> pieces)
    {
        // The result is a shared buffer and holds only until the next search that uses it.
        searchResult.Clear();
        foreach (var piece in pieces)
            if (GetPillowAtPosition(GetPillowPosition(piece.Id), BoardLayer.Tiles)?.Type is ElementType.None or ElementType.GoldTile)
                searchResult.Add(piece);
        return searchResult;
    }

    /// <summary>Goes on from the tile that was used last, and once more from the first.</summary>
    private Position TakeNextTile(ref Generation generation, IOnTileGenerator generator)
    {
        var cells = GetAllFieldsOfElementType(generator.GetTileType(), true, true, BoardLayer.Tiles);
        // With 5 cells and 2 used last, this tries 3 and 4, and the next line starts again from 0.
        // After 4 there is nothing left to try, so the index is reset and the second search begins
        // at once.
        var target = Find(lastSpawnedOnTile + 1);
        if (target == Position.INVALID) target = Find(0);
        if (target == Position.INVALID)
        {
            generator.NoAvailableTile();
            return target;
        }
        TakePiece(target);
        generation.Direction = GetShortestRandomDirection(target);
        return target;

        Position Find(int first)
        {
            if (first >= cells.Count) lastSpawnedOnTile = -1;
            for (int i = first; i < cells.Count; i++)
            {
                // Noted for each cell that is tried, so on success it points to the cell that is
                // returned.
                lastSpawnedOnTile = i;
                if (GetPillowAtPosition(cells[i])?.Type is ElementType.Pillow or ElementType.None) return cells[i];
            }
            return Position.INVALID;
        }
    }
}
