namespace Noxa.Switcher;

/// <summary>Strings and beams, which are laid along a line when the board is set up.</summary>
public sealed partial class GameBoard
{
    private enum ChainEnd
    {
        Missing,
        Ahead,
        Behind,
    }

    private void InitProceduralChain(Element element, Position startPosition)
    {
        if (element.Innermost() is not IProceduralChain head) return;
        var direction = head.GetDirection();
        var step = DirectionToPositionDirection(direction);
        switch (FindChainEnd(head, startPosition, direction, step))
        {
            case ChainEnd.Missing:
                return;
            case ChainEnd.Behind:
                step = default(Position) - step;
                break;
        }
        LayChain(head, startPosition, direction, step);
    }

    /// <summary>Finds where the chain leads to, and settles a direction that leaves two ways open.</summary>
    private ChainEnd FindChainEnd(IProceduralChain head, Position start, Direction direction, Position step)
    {
        if (head.GetEndElementType() == ElementType.None || LeadsToEnd(step))
        {
            if (direction == Direction.UpDown) head.SetDirection(Direction.Down);
            if (direction == Direction.LeftRight) head.SetDirection(Direction.Right);
            return ChainEnd.Ahead;
        }
        if (!head.GetBeRedirected() || !LeadsToEnd(default(Position) - step)) return ChainEnd.Missing;
        if (direction == Direction.UpDown) head.SetDirection(Direction.Up);
        if (direction == Direction.LeftRight) head.SetDirection(Direction.Left);
        return ChainEnd.Behind;

        bool LeadsToEnd(Position way)
        {
            for (var cell = start + way; ElementOnLine(cell) is { } element; cell += way)
            {
                if (element.Type == head.GetEndElementType())
                    return !head.ExpectReverseDirection() || (element is IProceduralChain partner && partner.GetDirection() == GetReverseDirection(direction));
                if (element.Type == ((Element)head).Type) return false;
            }
            return false;
        }
    }

    private void LayChain(IProceduralChain head, Position start, Direction direction, Position step)
    {
        var end = head.GetEndElementType();

        // Chains that run to the right or down may share cells with others; the ids tell how many use one.
        bool sharesCells = (end != ElementType.None || head.EndsOnEdge()) && direction is Direction.Right or Direction.Down;
        var parts = new List<Element>();
        for (var cell = start + step; ElementOnLine(cell) is { } element; cell += step)
        {
            if (element.Type == end && !head.EndsOnEdge())
            {
                if (element is IProceduralChainEater eater) eater.SetChainToEat(((Element)head).Id);
                break;
            }
            if (LayChainPart(head.GetChainElement(), element, cell) is not { } part) continue;
            parts.Add(part);
            if (sharesCells) proceduralChainsIds.Add(part.Id);
        }
        foreach (var part in parts) head.AddChainElement(part);
    }

    /// <returns>The part as it stands on the board: itself, or the cover that took it in. Null where a part stood without a cover.</returns>
    private Element? LayChainPart(Element part, Element element, Position cell)
    {
        var cover = GetSwitcherAtPosition(cell);
        if (element.Type == part.Type || cover?.Type == part.Type) return cover;
        if (part.Cage is { } partCage)
        {
            partCage.SetCageElement(gameBoard[cell.x, cell.y]);
        }
        else if ((cover ?? GetPillowAtPosition(cell))?.Cage is { } cage)
        {
            cage.SetCageElement(part);
            part = cage;
        }
        gameBoard[cell.x, cell.y] = part;
        return part;
    }

    /// <summary>A cage counts as what it holds.</summary>
    private Element? ElementOnLine(Position cell)
    {
        var element = GetPillowAtPosition(cell);
        return element?.Cage?.ElementInCage ?? element;
    }
}
