namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    /// <summary>Exchanges what two cells show. Covers stay and exchange their contents.</summary>
    /// <param name="clearTile">The target, when the gold tile under it is to be blanked.</param>
    public void SwapPillows(Position from, Position to, bool shouldNotifySwap, Position? clearTile = null)
    {
        var atTarget = GetPillowAtPositionForFallingInto(to);
        var atSource = GetPillowAtPositionForFallingInto(from);
        var targetCage = Place(atSource, to);
        var sourceCage = Place(atTarget, from);
        if (clearTile == to && tiles[to.x, to.y] is { Type: ElementType.GoldTile } gold) gold.Type = ElementType.None;
        if (!isStable || !shouldNotifySwap) return;
        OnPillowSwapped?.Invoke(from, to, atSource, atTarget, targetCage, clearTile, true);
        OnPillowSwapped?.Invoke(to, from, atTarget, atSource, sourceCage, clearTile, false);
    }

    /// <summary>The cell in which an element stands, however deep in cages.</summary>
    public Position GetPillowPositionForSpawn(int id, BoardLayer layer = BoardLayer.Pillows)
    {
        var grid = GetBoardForLayer(layer);
        for (int y = 0; y < boardHeight; y++)
        {
            for (int x = 0; x < boardWidth; x++)
            {
                for (var element = grid[x, y]; element is not null; element = element.Cage?.ElementInCage)
                {
                    if (element.Id == id) return new(x, y);
                    if (element.Cage?.ElementInCage == element) break;
                }
            }
        }
        return Position.INVALID;
    }

    /// <returns>The cover that took the element in, if one stands there.</returns>
    private CageElement? Place(Element? element, Position position)
    {
        if (CoverAt(position) is { } cover)
        {
            cover.UnCageElement();
            cover.SetCageElement(element);
            return cover;
        }
        gameBoard[position.x, position.y] = element;
        return null;
    }
}
