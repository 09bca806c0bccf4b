/*
 * Generates products relative to the generator's own place. Walk only picks one cell along a line,
 * while Sweep and GenerateAround change the board themselves and raise the events for it.
 * SetOffBonusAhead checks the cell in front of an arm and queues a bonus found there. Walk and
 * Sweep also report through flags on the generation, because a returned INVALID alone does not
 * tell an arm that arrived from one that was stopped, or a filled line from an empty one. Both
 * fall back on elementsPossibleToGenerateOn, which has to be filled beforehand.
 */
namespace Noxa.Switcher;

/// <summary>Generators that work cell by cell: along a line, over a whole line at once, or around themselves.</summary>
public sealed partial class GameBoard
{
    /// <summary>
    /// These three lists run in parallel: index i names the product, its cell and the piece it
    /// covered. Handlers of OnPillowsGenerated get these same lists, and the next sweep clears
    /// them.
    /// </summary>
    private readonly List<Element> generatedElements = [];
    private readonly List<Position> generatedElementsPositions = [];
    private readonly List<Element> coveredElements = [];

    /// <summary>An arm stays in its cells, where no match would come any more: a bonus in the next one goes off first.</summary>
    private bool SetOffBonusAhead(Element e, IToElementGenerator arm, Position origin)
    {
        var step = DirectionToPositionDirection(arm.GetDirection());
        // The arm's own parts are skipped, so the check falls on the cell beyond its tip: from x 2
        // heading right with parts at 3 and 4, next ends at 5.
        var next = origin + step;
        while (GetPillowAtPosition(next) is IRemoveWithGenerator part && part.Generator == e) next += step;
        if (GetPillowAtPosition(next)?.Type != ElementType.Pillow || GetBonusAtPosition(next) is not { Infinite: false } bonus
            || bonus.WasActivated)
            return false;
        // The result is true even if the bonus is already queued; the check only keeps two arms
        // from queuing it twice.
        if (!BonusesToAutoActivate.Contains(bonus)) BonusesToAutoActivate.Add(bonus);
        return true;
    }

    /// <summary>The next free cell on the way. Where the way ends at once, a random cell will do.</summary>
    private Position Walk(ref Generation generation, IDirectionGenerator walker)
    {
        // Null for a walker that is no arm; from here on this decides whether an obstacle is
        // passed over or ends the way.
        var toElement = walker as IToElementGenerator;
        var step = DirectionToPositionDirection(walker.GetDirection());
        for (var cell = generation.Origin + step; GetPillowAtPosition(cell) is { } element; cell += step)
        {
            if (element.Type is ElementType.Pillow or ElementType.None)
            {
                elementsPossibleToGenerateOn.Remove(element);
                walker.Generated();
                generation.HasWalked = true;
                return cell;
            }
            // A plain walker passes over whatever is not free: with two blocked cells and then a
            // free one, it takes the third.
            if (toElement is null) continue;
            if (element.Type == toElement.GetNeededElementType())
            {
                toElement.ReachedEnd();
                element.TriggeredByOther(toElement);
                generation.HasReachedEnd = true;
                return Position.INVALID;
            }
            // Parts of the arm itself are passed over, but a part bound to another generator
            // interrupts it even though the type is the same.
            bool isOfAnother = element is IRemoveWithGenerator product && product.Generator != generation.Element;
            if (element.Type == toElement.GetGeneratedElementType() && !isOfAnother) continue;
            toElement.WasInterrupted();
            return Position.INVALID;
        }
        if (toElement is not null)
        {
            // There is nothing to reach on this way, and an arm can't grow anywhere else.
            toElement.ReachedEnd();
            generation.HasReachedEnd = true;
            return Position.INVALID;
        }
        // The random cell is only for a walker that has not found a free cell before; one that has
        // walked simply stops.
        if (generation.HasWalked || elementsPossibleToGenerateOn.Count == 0) return Position.INVALID;
        walker.Generated();
        generation.IsLast = true;
        return TakeRandomCell(elementsPossibleToGenerateOn);
    }

    /// <summary>Replaces every plain piece of the line.</summary>
    private Position Sweep(ref Generation generation, ILineGenerator generator)
    {
        generatedElements.Clear();
        generatedElementsPositions.Clear();
        coveredElements.Clear();
        var origin = generation.Origin;
        switch (generator.GetDirection())
        {
            case Direction.LeftRight:
                for (int x = 0; x < boardWidth; x++) SweepCell(generation, new(x, origin.y));
                break;
            case Direction.UpDown:
                for (int y = 0; y < boardHeight; y++) SweepCell(generation, new(origin.x, y));
                break;
            case var direction:
                var way = direction is Direction.Left or Direction.Right or Direction.Up ? direction : Direction.Down;
                var cell = origin;
                // The count leaves out the origin: at x 3 on a board 9 wide, Right gives 5 cells,
                // 4 to 8. The cell advances before each call, so the origin is not swept here.
                for (int left = CalculateAllFieldsInDirection(origin, way); left > 0; left--)
                    SweepCell(generation, cell += DirectionToPositionDirection(way));
                break;
        }
        if (generatedElements.Count > 0)
        {
            OnPillowsGenerated?.Invoke(origin, generatedElementsPositions, generatedElements, coveredElements, generation.Element);
            // The flag and INVALID belong together: the cells are already filled, and
            // PlaceGenerated takes INVALID from a line generator as success.
            generation.HasFilledLine = true;
            return Position.INVALID;
        }
        if (!generator.ShouldFallbackToRandomSpawn() || elementsPossibleToGenerateOn.Count == 0) return Position.INVALID;
        var target = TakeRandomCell(elementsPossibleToGenerateOn);
        generator.NotifyFallbackOccurred();
        return target;
    }

    private void SweepCell(Generation generation, Position cell)
    {
        // The comparison with the generator matters for LeftRight and UpDown, whose loops also
        // pass through the origin.
        if (gameBoard[cell.x, cell.y] is not { Type: ElementType.Pillow } piece || piece == generation.Element) return;
        var generated = MakeProduct(generation, Direction.LeftRight, null);
        coveredElements.Add(piece);
        generatedElementsPositions.Add(cell);
        pillowsOnBoard.Remove(piece);
        if (generated.Cage is { } cage)
        {
            SpawnCage(cage, cell, generation.Generator is ITileGenerator ? BoardLayer.Tiles : BoardLayer.Pillows);
        }
        else
        {
            // A product that is itself a piece takes over the colour of the one it replaces, so
            // the colours on the board stay as they were.
            if (generated.Type is ElementType.SleepingPillow or ElementType.Pillow) generated.Color = piece.Color;
            gameBoard[cell.x, cell.y] = generated;
        }
        generated.CreatedFromGenerator();
        BreakGoldUnder(generated, cell);
        generatedElements.Add(generated);
    }

    /// <summary>Fills the cells to the left, to the right and below, each tried once.</summary>
    private bool GenerateAround(Element e, IAroundGenerator generator, Position origin)
    {
        bool generated = false;
        var side = generator.GetStartDirection();
        int amount = generator.GetGeneratedAmount();
        // A blocked side uses up a try but not the amount: starting Down with amount 2 and the
        // cell below blocked, the products go Left and Right.
        for (int tried = 0; tried < 3 && amount > 0; tried++, side = NextSide(side))
        {
            var cell = origin + DirectionToPositionDirection(side);
            if (GetPillowAtPosition(cell) is not { Type: ElementType.Pillow } piece) continue;
            generator.GeneratedOn(piece, side);
            var product = GetGeneratedElementFromGenerator(generator, 0, Direction.LeftRight, null);
            SetElement(product, cell);
            BreakGoldUnder(product, cell);
            generator.Generated();
            OnPillowGenerated?.Invoke(cell, cell, e, product, piece, false);
            pillowsOnBoard.Remove(piece);
            generated = true;
            amount--;
        }
        return generated;

        static Direction NextSide(Direction side) => side switch
        {
            Direction.Down => Direction.Left,
            Direction.Right => Direction.Down,
            _ => Direction.Right,
        };
    }
}
