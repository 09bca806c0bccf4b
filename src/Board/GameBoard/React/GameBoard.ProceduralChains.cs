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

    /// <summary>Collects a head of a chain; one that faces a partner also its parts, and the partner.</summary>
    public void RemoveProceduralChain(IProceduralChain chain, Position position, GameBoardStepData stepData, bool searchReverse)
    {
        var head = (Element)chain;
        stepData.Add(new ElementData(head, position), GameBoardStepData.CollectionType.Other);
        if (!searchReverse || !chain.ExpectReverseDirection()) return;

        var step = DirectionToPositionDirection(chain.GetDirection());
        var cell = position + step;
        for (int i = 0; i < chain.GetChainLength(); i++, cell += step)
            if (!RemoveChainPart(chain, cell, stepData)) break;
        for (; GetPillowAtPosition(cell) is { } element; cell += step)
        {
            if (element.Type != head.Type || element.Color != head.Color) continue;
            if (element is IProceduralChain partner && partner.GetDirection() == GetReverseDirection(chain.GetDirection()))
                RemoveProceduralChain(partner, cell, stepData, false);
            return;
        }
    }

    /// <summary>Whoever the chain leads to can't take part yet: it would be left alone for good.</summary>
    private bool IsEndCovered(IProceduralChain chain, Position position)
    {
        var end = chain.GetEndElementType();
        if (end == ElementType.None) return false;
        var step = DirectionToPositionDirection(chain.GetDirection());
        for (var cell = position + step; ElementOnLine(cell) is { } element; cell += step)
        {
            if (element.Type == end) return GetPillowAtPosition(cell) != element;
            // Its cover opens in this very step: it can take part in the next.
            foreach (var released in StepData.ToUncage)
                if (released.Position == cell && released.Element.Type == end) return true;
        }
        return false;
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
                    return !head.ExpectReverseDirection()
                        || (element is IProceduralChain partner && partner.GetDirection() == GetReverseDirection(direction));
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

    /// <returns>
    /// The part as it stands on the board: itself, or the cover that took it in. Null where a part stood without a cover.
    /// </returns>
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

    /// <returns>False where the chain ends.</returns>
    private bool RemoveChainPart(IProceduralChain chain, Position cell, GameBoardStepData stepData)
    {
        var part = GetSwitcherAtPosition(cell) ?? GetPillowAtPosition(cell);
        if (!part.IsPresent() || (part.PassThru is null && !chain.IsPartOfTheChain(part))) return false;
        proceduralChainsIds.Remove(part.Id);

        // Another chain still runs through the cell.
        if (proceduralChainsIds.Contains(part.Id)) return true;
        if (part.Cage is { } cage) HandleElementInCage(cage, cell, BoardLayer.Pillows, stepData);
        stepData.Add(new ElementData(part, cell), GameBoardStepData.CollectionType.Other);
        return true;
    }

    /// <summary>A cage counts as what it holds.</summary>
    private Element? ElementOnLine(Position cell)
    {
        var element = GetPillowAtPosition(cell);
        return element?.Cage?.ElementInCage ?? element;
    }
}
