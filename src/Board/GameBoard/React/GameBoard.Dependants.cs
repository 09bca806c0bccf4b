namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    private readonly List<Element> told = new(UsualCells);
    private readonly List<Element> singleActivated = [];
    private readonly List<Element> elementOnBoardDependants = [];

    /// <summary>Tells all pieces, those in cages too, and then the floor.</summary>
    public void NotifyAllElementsAboutPlayerMove()
    {
        generatingRounds = 0;
        FindElementsWithBehaviour<Element>(true, told);
        foreach (var element in told) element.PlayerMoved();
        foreach (var tile in tiles)
            if (tile.IsPresent()) tile.PlayerMoved();
    }

    /// <summary>Hands the turn on when the active one of the elements that work one at a time has done its part.</summary>
    public void UpdateSingleActivatedElements()
    {
        if (CurrentlyActivatedSingleActivationElement is not { } active || active.IsActive()) return;
        FindElementsWithBehaviour<ISingleActivated>(true, singleActivated);
        int index = singleActivated.IndexOf((Element)active);
        if (index < 0) return;
        CurrentlyActivatedSingleActivationElement = (ISingleActivated)singleActivated[(index + 1) % singleActivated.Count];
        CurrentlyActivatedSingleActivationElement.Activate();
    }

    /// <summary>Tells the elements that depend on others whether these are still there.</summary>
    /// <param name="onCollectMatches">Those that ask with every collection step; else those that ask on a settled board.</param>
    public void UpdateActivationDependantElements(bool onCollectMatches, bool onInit)
    {
        FindElementsWithBehaviour<IElementOnBoardDependant>(true, elementOnBoardDependants);
        foreach (var element in elementOnBoardDependants)
        {
            var dependant = (IElementOnBoardDependant)element;
            if (!onInit && dependant.ShouldUpdateEveryCollectMatch() != onCollectMatches) continue;
            var type = dependant.GetDependantType();
            var found = GetFirstElementOfType(type, dependant.GetDependantColor(), dependant.ShouldLookInsideCages());
            if (dependant is IExtendedOnBoardDependant counting) counting.DependantElementsCount(LookFor(type).Count);
            dependant.ElementOnBoard(found.IsPresent());
        }
    }

    /// <summary>
    /// Tells the refill rules how many moves are left. One that asks for it gives way to a rule that delivers what is still needed.
    /// </summary>
    public void MovesLeft(int moves)
    {
        for (int i = drops.Count - 1; i >= 0; i--)
        {
            var drop = drops[i];
            drop.MovesLeft(moves);
            if (!drop.ShouldChange()) continue;
            int needed = GetAmountStillNeeded(drop.GetDropType());
            if (needed < 1)
            {
                drops.RemoveAt(i);
                continue;
            }
            drops[i] = new DropInMoves(moves, needed, drop.GetDropType(), drop.GetDropColor());
            drops[i].MovesLeft(moves);
        }
    }

    /// <summary>The cells of all elements of a kind; one of several cells gives its own cell for each of them.</summary>
    /// <param name="withBonuses">False leaves out the cells over which a bonus lies.</param>
    public List<Position> GetAllFieldsOfElementType(ElementType type, bool alsoInCages, bool withBonuses, BoardLayer layer)
    {
        var found = new List<Position>();
        var grid = GetBoardForLayer(layer);
        for (int y = 0; y < boardHeight; y++)
        {
            for (int x = 0; x < boardWidth; x++)
            {
                var element = grid[x, y];
                if (element?.Type == type) found.Add(element.HasAbilities ? GetPillowPosition(element.Id, layer) : new(x, y));
                if (!alsoInCages) continue;
                for (var cage = element?.Cage; cage?.ElementInCage is { } content && content != cage; cage = content.Cage)
                    if (content.Type == type) found.Add(GetPillowPosition(content.Id, layer));
            }
        }
        if (!withBonuses) found.RemoveAll(position => GetBonusAtPosition(position) is not null);
        return found;
    }

    private int GetAmountStillNeeded(ElementType type)
    {
        int needed = 0;
        foreach (var requirement in Requirements ?? [])
            if (requirement.Type == type && requirement.Color == ElementColor.None) needed = requirement.Amount;
        foreach (var collector in collectors)
        {
            if (collector is ICollectorWithExposedAmount { CollectorCategory: CollectorCategory.TVCollector } tvSet
                && ((Element)collector).IsPresent()
                && collector.GetCollectingType() == type && collector.GetCollectingColor() == ElementColor.None)
                needed += tvSet.GetCollectingAmountLeft();
        }
        return needed;
    }
}
