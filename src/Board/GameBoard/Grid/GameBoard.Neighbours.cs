namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    /// <summary>The steps to the cells beside a cell. Never diagonal.</summary>
    private static readonly Position[] Directions = [new(-1, 0), new(1, 0), new(0, -1), new(0, 1)];

    private readonly List<Position> neighboursPositions = new(UsualCells);
    private readonly List<Position> fields = [];

    /// <summary>The matched cells beside the element that was hit last.</summary>
    private readonly List<Position> neighbours = [];

    // What this step has gathered so far: the matched pieces beside all elements that were hit, and the big elements among these.
    private readonly List<Element> neighbouringElements = [];
    private readonly List<int> notifiedBigElements = [];

    /// <summary>The cells beside the given ones, for each of them anew: an element between two matched cells comes twice.</summary>
    public List<Position> GetNeighbours(List<Position> elementPositions)
    {
        neighboursPositions.Clear();
        foreach (var position in elementPositions)
        {
            var element = GetPillowAtPosition(position);
            if (element is null || (element.Type != ElementType.Pillow && element.Matchable?.ShouldNotifyNeighboursOnMatch() != true))
                continue;
            foreach (var direction in Directions)
            {
                var neighbour = position + direction;
                if (IsOnBoard(neighbour) && gameBoard[neighbour.x, neighbour.y] is not null) neighboursPositions.Add(neighbour);
            }
        }
        return neighboursPositions;
    }

    /// <summary>Hits the element of a cell with the matches beside it, or with the sweep of a bonus.</summary>
    public void HandleNeighbourActivation(GameBoardStepData stepData, Position position, bool byBonus)
    {
        var element = GetElementHitByNeighbours(position);
        if (!element.IsPresent() || !element.HasAbilities) return;
        var chain = element as IChainAsBigElement;
        if (chain is not null || element is BigElement)
        {
            if ((chain is null ? element : chain.GetElementToNotify()) is not { } whole || notifiedBigElements.Contains(whole.Id)) return;
            notifiedBigElements.Add(whole.Id);
        }
        if (element.CanBeRemoved()) return;
        if (chain is not null) element = chain.GetElementToNotify()!;

        if (byBonus) HitByBonus(stepData, element);
        else HitByMatches(stepData, element, position);
    }

    /// <summary>How many of the combinations have a part in the matches?</summary>
    public static int GetNeighbouringCombinationsCount(List<Match> neighbouringMatches, List<Combination> combinations)
    {
        int count = 0;
        foreach (var combination in combinations)
        {
            foreach (var match in neighbouringMatches)
            {
                if (!combination.Matches.Contains(match)) continue;
                count++;
                break;
            }
        }
        return count;
    }

    /// <summary>Every cell that the element of a cell covers, with its whole chain when it is hit as one.</summary>
    public List<Position> GetAllFieldsForElement(Position elementPosition)
    {
        fields.Clear();
        switch (GetPillowAtPosition(elementPosition))
        {
            case BigElement big:
                var start = GetPillowPosition(big.Id);
                bool[,] shape = big.GetShape();
                for (int i = 0; i < shape.GetLength(0); i++)
                    for (int j = 0; j < shape.GetLength(1); j++)
                        if (shape[i, j]) fields.Add(start + new Position(i, j));
                break;

            case IChainAsBigElement chain:
                var head = chain.GetChainHead() as ChainElement;
                for (var part = head; part is not null; part = part.ChainRoot?.GetNext(part))
                {
                    fields.Add(GetPillowPosition(part.Id));
                    if (part.ChainRoot?.GetNext(part) == head) break;
                }
                break;

            default:
                fields.Add(elementPosition);
                break;
        }
        return fields;
    }

    private static bool AreNeighbours(Position a, Position b) => Position.Difference(a, b) == 1;

    /// <summary>One match beside it, of a plain piece that stands on no board.</summary>
    private static void HitAsByNeighbour(Element element) =>
        element.NeighbourMatched([Element.Create(ElementType.Pillow, ElementColor.Green)]);

    /// <summary>Covers take the hit themselves unless they pass it on.</summary>
    private Element? GetElementHitByNeighbours(Position position)
    {
        var element = GetPillowAtPosition(position);
        if (element is { HasAbilities: false } && gameBoard[position.x, position.y] == element) return element;
        if (GetSwitcherAtPosition(position) is { } cover && !cover.PassThru!.IsPassingNeighboursMatches()) element = cover;
        return element is { PassThru: IPassThruWithForcedGoldTilesBlocking closed, Cage.ElementInCage: { } content }
            && closed.IsPassingNeighboursMatches()
            ? content
            : element;
    }

    private static void HitByBonus(GameBoardStepData stepData, Element element)
    {
        if (!element.ActivatedByNeighbour()) return;
        if (!stepData.ElementsNotifiedAboutCombinationsMatchedByBonus.Contains(element))
        {
            element.NeighbouringCombinationsMatched(1, 1);
            stepData.ElementsNotifiedAboutCombinationsMatchedByBonus.Add(element);
        }
        if (element.ActivatedByNeighbour()) HitAsByNeighbour(element);
    }

    private void HitByMatches(GameBoardStepData stepData, Element element, Position position)
    {
        GetElementNeighbours(stepData.MatchedPosition, position, neighbours);
        foreach (var neighbour in neighbours)
            if (GetPillowAtPosition(neighbour) is { } matched) neighbouringElements.Add(matched);
        if (!element.ActivatedByNeighbour()) return;
        if (!stepData.ElementsNotifiedAboutCombinationsMatched.Contains(element))
        {
            var matches = matchFinder.GetMatchesContainingAnyOfElements(stepData.Matches, neighbours);
            int triggeredNeighbours = matchFinder.GetAmountOfNeighboursTriggeredByDifferentMatches(matches, neighbours);
            element.NeighbouringCombinationsMatched(GetNeighbouringCombinationsCount(matches, stepData.Combinations), triggeredNeighbours);
            stepData.ElementsNotifiedAboutCombinationsMatched.Add(element);
        }
        if (element.ActivatedByNeighbour()) element.NeighbourMatched(neighbouringElements);
    }

    /// <summary>Those of the given cells that touch the element.</summary>
    private void GetElementNeighbours(List<Position> elementPositions, Position elementPosition, List<Position> result)
    {
        result.Clear();
        foreach (var field in GetAllFieldsForElement(elementPosition))
            foreach (var position in elementPositions)
                if (AreNeighbours(field, position) && gameBoard[position.x, position.y] is not null && !result.Contains(position))
                    result.Add(position);
    }
}
