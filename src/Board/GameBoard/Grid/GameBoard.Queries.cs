using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    private readonly List<Element> searchResult = [];

    public Element?[,] GetBoardForLayer(BoardLayer layer) => layer switch
    {
        BoardLayer.Tiles => tiles,
        BoardLayer.Pillows => gameBoard,
        _ => throw new NotImplementedException($"Layer: {layer} do not exists!"),
    };

    /// <summary>What a cell shows: the element under an open cover, else the element itself. Null off the board.</summary>
    public Element? GetPillowAtPosition(Position position, BoardLayer layer = BoardLayer.Pillows)
    {
        if (!IsOnBoard(position)) return null;
        var element = GetBoardForLayer(layer)[position.x, position.y];
        return element?.PassThru is { } cover && cover.IsPassThru() ? cover.GetElementUnderneath() : element;
    }

    /// <summary>The same for those who visit every cell and look for somebody who can act: plain pieces count for nothing.</summary>
    private Element? FindActor(int x, int y)
    {
        var element = gameBoard[x, y];
        if (element is not { HasAbilities: true }) return null;
        if (element.PassThru is { } cover && cover.IsPassThru()) element = cover.GetElementUnderneath();
        return element is { HasAbilities: true } ? element : null;
    }

    /// <summary>The cover of a cell, open or not; null when there is none.</summary>
    public Element? GetSwitcherAtPosition(Position position, BoardLayer layer = BoardLayer.Pillows) =>
        IsOnBoard(position) && GetBoardForLayer(layer)[position.x, position.y] is { PassThru: not null } cover ? cover : null;

    public BonusElement? GetBonusAtPosition(Position position)
    {
        foreach (var bonus in BonusElementsOnBoard)
            if (bonus.BoardPosition == position) return bonus;
        return null;
    }

    /// <summary>The first cell, row by row, that holds or shows the element.</summary>
    public Position GetPillowPosition(int id, BoardLayer layer = BoardLayer.Pillows)
    {
        var cells = CellsOf(GetBoardForLayer(layer), out int column);
        for (int y = 0; y < boardHeight; y++)
        {
            for (int x = 0; x < boardWidth; x++)
            {
                if (cells[x * column + y] is not { } element) continue;
                if (element.Id == id) return new(x, y);
                if (element.PassThru is { } cover && cover.IsPassThru() && cover.GetElementUnderneath()?.Id == id) return new(x, y);
            }
        }
        return Position.INVALID;
    }

    /// <summary>All elements of a kind, row by row, each big one once.</summary>
    /// <param name="alsoWithBonuses">False leaves out the cells over which a bonus lies.</param>
    public List<Element> GetAllElementsOfType(ElementType type, bool alsoInCages, bool alsoWithBonuses, bool withTiles) =>
        [.. LookFor(type, alsoInCages, alsoWithBonuses, withTiles)];

    /// <summary>The same in a list that the next search fills anew.</summary>
    private List<Element> LookFor(ElementType type, bool alsoInCages = true, bool alsoWithBonuses = true, bool withTiles = true)
    {
        var found = searchResult;
        found.Clear();
        for (int y = 0; y < boardHeight; y++)
        {
            for (int x = 0; x < boardWidth; x++)
            {
                if (!alsoWithBonuses && GetBonusAtPosition(new(x, y)) is not null) continue;
                CheckElementForTypeSearch(gameBoard[x, y], found, type, alsoInCages);
                if (withTiles) CheckElementForTypeSearch(tiles[x, y], found, type, alsoInCages);
            }
        }
        return found;
    }

    /// <summary>Adds the element when it is of the type, and what its cages hold of it.</summary>
    public static void CheckElementForTypeSearch(Element? e, List<Element> list, ElementType type, bool alsoInCages)
    {
        if (e is null) return;

        // Only elements of several cells are met again.
        if (e.Type == type && (!e.HasAbilities || !list.Contains(e))) list.Add(e);
        if (!alsoInCages) return;
        for (var cage = e.Cage; cage?.ElementInCage is { } content && content != cage; cage = content.Cage)
            if (content.Type == type) list.Add(content);
    }

    /// <summary>
    /// All pieces of a class or with an ability, row by row, each big one once. Plain pieces only when <typeparamref name="T"/> is Element.
    /// </summary>
    public List<Element> GetAllElementsWithBehaviour<T>(bool alsoInCages)
    {
        var found = new List<Element>();
        FindElementsWithBehaviour<T>(alsoInCages, found);
        return found;
    }

    /// <summary>The same without making a list: empties and fills the given one.</summary>
    public void FindElementsWithBehaviour<T>(bool alsoInCages, List<Element> result)
    {
        result.Clear();
        bool anyElement = typeof(T) == typeof(Element);
        bool throughSwitchers = typeof(T) != typeof(DynamicSwitcher);
        var wanted = new ElementsThatAre<T>();
        var cells = CellsOf(gameBoard, out int column);
        for (int y = 0; y < boardHeight; y++)
        {
            for (int x = 0; x < boardWidth; x++)
            {
                var element = cells[x * column + y];
                if (element is null || element.Type == ElementType.None) continue;
                if (!element.HasAbilities)
                {
                    if (anyElement) result.Add(element);
                    continue;
                }
                if (element.Cage is null && !wanted.Contain(element)) continue;
                if (element is BigElement big && big.GetStartPosition() != new Position(x, y)) continue;
                if (throughSwitchers && element.Cage is DynamicSwitcher) element = GetPillowAtPosition(new(x, y));
                if (element is not null && wanted.Contain(element)) result.Add(element);
                if (!alsoInCages) continue;
                for (var cage = element?.Cage;
                    cage.IsPresent() && cage.ElementInCage is { } content && content != cage;
                    cage = content.Cage)
                    if (wanted.Contain(content)) result.Add(content);
            }
        }
    }

    /// <summary>The first element of a kind that is not about to leave; colour None takes every colour.</summary>
    /// <param name="alsoInCages">False finds only what can be seen; an open cover lets it be seen.</param>
    public Element? GetFirstElementOfType(ElementType type, ElementColor color, bool alsoInCages)
    {
        for (int y = 0; y < boardHeight; y++)
        {
            for (int x = 0; x < boardWidth; x++)
            {
                for (var element = gameBoard[x, y]; element is not null; element = element.Cage!.ElementInCage)
                {
                    if (element.Type == type && (color == ElementColor.None || element.Color == color) && !element.CanBeRemoved()
                        && !(element is IProceduralChain chain && chain.GetDirection() is Direction.Up or Direction.Left))
                        return element;
                    if (element.Cage is not { } cage || cage.ElementInCage == cage) break;
                    if (!alsoInCages && element.PassThru?.IsPassThru() != true) break;
                }
            }
        }
        return null;
    }

    /// <summary>
    /// A grid's cells, column after column. Searches that read it whole save half of their time, which the checks of a grid's own
    /// indexer take.
    /// </summary>
    private static ReadOnlySpan<Element?> CellsOf(Element?[,] grid, out int column)
    {
        column = grid.GetLength(1);
        return MemoryMarshal.CreateReadOnlySpan(
            ref Unsafe.As<byte, Element?>(ref MemoryMarshal.GetArrayDataReference(grid)), grid.Length);
    }

    private Position[] CalculateCenter()
    {
        int minX = int.MaxValue, minY = int.MaxValue, maxX = 0, maxY = 0;
        for (int x = 0; x < boardWidth; x++)
        {
            for (int y = 0; y < boardHeight; y++)
            {
                if (gameBoard[x, y] is null) continue;
                minX = Math.Min(minX, x);
                maxX = Math.Max(maxX, x);
                minY = Math.Min(minY, y);
                maxY = Math.Max(maxY, y);
            }
        }
        int[] columns = Middle(minX + maxX);
        int[] rows = Middle(minY + maxY);
        return [.. from column in columns from row in rows select new Position(column, row)];

        static int[] Middle(int sum) => sum % 2 == 0 ? [sum / 2] : [sum / 2, sum / 2 + 1];
    }
}
