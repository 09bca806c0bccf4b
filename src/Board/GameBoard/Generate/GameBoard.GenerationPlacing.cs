/*
 * Carries out a generation once its target cell is known. PlaceGenerated picks the way of placing
 * by the generator's interfaces, and each way makes the product through MakeProduct, writes it to
 * the board, tells it that it was created and then raises its own event. What stood in the cell is
 * read before the write, since the handlers are given it and the board no longer holds it. Gold
 * under a product is dealt with before the event as well.
 */
namespace Noxa.Switcher;

/// <summary>Puts a new element into the cell that was chosen for it.</summary>
public sealed partial class GameBoard
{
    /// <returns>False when the generation breaks here.</returns>
    private bool PlaceGenerated(Generation generation, Position target)
    {
        // The first matching case wins, so the order is part of the rules. A line generator with
        // INVALID has to be accepted before the target is checked, as Sweep has then filled the
        // line or found nothing to do.
        switch (generation.Generator)
        {
            case IInCageGenerator:
                return PlaceInOwnCage(generation, target);
            case ILineGenerator when target == Position.INVALID:
                return true;
            case var _ when !IsOnBoard(target) || gameBoard[target.x, target.y] is null:
                return false;
            case IMovableGenerator:
                PlaceByMove(generation, target);
                return true;
            case IBigElementGenerator:
                PlaceBig(generation, target);
                return true;
            // Such a generator refuses a cell that has been taken by something other than a plain
            // piece or an empty element, and the generation breaks.
            case ILineDependantGenerator careful when careful.RequiresPillowOrEmptyOnRequestedPostion()
                && GetPillowAtPosition(target)?.Type is not (ElementType.Pillow or ElementType.None):
                return false;
            default:
                PlaceOnto(generation, target);
                return true;
        }
    }

    private Element MakeProduct(Generation generation, Direction direction, Element? previousElement)
    {
        var product = GetGeneratedElementFromGenerator(generation.Generator, 0, direction, previousElement);
        // The link lets SetOffBonusAhead and Walk tell an arm's own parts from those of another,
        // so it must exist before the next step of the arm.
        if (product is IRemoveWithGenerator bound) bound.Attach(generation.Element);
        return product;
    }

    private bool PlaceInOwnCage(Generation generation, Position target)
    {
        // Without a cage there is nothing to fill; this counts as a break only for generators that
        // want to hear of one.
        if (GetPillowAtPosition(target)?.Cage is not { } cage) return generation.Generator is not INotifyAboutGenerationBroke;
        // Whatever else it sits on would be lost.
        if (cage.ElementInCage is { HasAbilities: true } and not SickPillow) return true;
        var product = MakeProduct(generation, Direction.LeftRight, null);
        var previous = cage.ElementInCage;
        cage.SetCageElement(product);
        product.CreatedFromGenerator();
        OnPillowGeneratedInCage?.Invoke(product, previous, cage, target, true);
        return true;
    }

    /// <summary>The generator jumps to the target and leaves its product in its old place.</summary>
    private void PlaceByMove(Generation generation, Position target)
    {
        var origin = generation.Origin;
        var product = MakeProduct(generation, Direction.LeftRight, null);
        var landed = gameBoard[target.x, target.y];
        // If the generator sat under a cover, the product goes into that cover. If the generator
        // is itself the cover, the product takes its cell in the grid.
        if (GetSwitcherAtPosition(origin) is { Cage: { } cover } && cover != generation.Element) cover.SetCageElement(product);
        else gameBoard[origin.x, origin.y] = product;
        // A generator that has a cage takes the piece it lands on as its new content; otherwise
        // that piece leaves the board.
        generation.Element.Cage?.SetCageElement(landed);
        gameBoard[target.x, target.y] = generation.Element;
        product.CreatedFromGenerator();
        BreakGoldUnder(product, target);
        OnPillowGeneratedByMove?.Invoke(origin, target, generation.Element, product, landed);
    }

    private void PlaceBig(Generation generation, Position target)
    {
        var product = (BigElement)MakeProduct(generation, generation.Direction, null);
        // Must come before SpawnBigElement, which puts the product into these cells.
        var landed = GetElementsInShape(target, product.GetShape());
        SpawnBigElement(product, target);
        product.CreatedFromGenerator();
        BreakGoldUnder(product, target);
        bool destroysFirst = generation.Generator is IDestoryBeforeLandingGenerator;
        OnBigElementGenerated?.Invoke(generation.Origin, target, generation.Element, product, landed, destroysFirst);
    }

    private void PlaceOnto(Generation generation, Position target)
    {
        bool isTile = generation.Generator is ITileGenerator;

        // An open switcher stays: the product takes the place of what is under it.
        var standing = gameBoard[target.x, target.y];
        // The product is made with knowledge of what it replaces, so this has to be read before
        // MakeProduct and before the cell is written.
        var previous = standing is DynamicSwitcher ? GetPillowAtPosition(target) : standing;
        var product = MakeProduct(generation, generation.Direction, previous);
        if (product.Cage is { } cage) SpawnCage(cage, target);
        else if (isTile) tiles[target.x, target.y] = product;
        else SetElement(product, target);
        product.CreatedFromGenerator();
        if (product is INotifyAboutBotttomReach falling)
        {
            // The element needs its starting cell before it joins the list of those that are told
            // about their position.
            falling.SetInitialPosition(target);
            notifyAboutCurrentPositionElements.Add(falling);
        }
        if (product is ITimedElement timed)
        {
            timed.CountDownActivated();
            timedElements.Add(timed);
        }
        BreakGoldUnder(product, target);
        if (isTile) OnTileGenerated?.Invoke(generation.Origin, target, generation.Element, product, previous, false);
        else
        {
            bool destroysFirst = generation.Generator is IDestoryBeforeLandingGenerator;
            OnPillowGenerated?.Invoke(generation.Origin, target, generation.Element, product, previous, destroysFirst);
        }
    }

    private void BreakGoldUnder(Element product, Position cell)
    {
        // The tile object stays in its cell and only its type becomes None, so the floor there
        // counts as open afterwards.
        if (product.IsDestroyingGoldTileOnGeneration() && tiles[cell.x, cell.y] is { Type: ElementType.GoldTile } gold)
            gold.Type = ElementType.None;
    }
}
