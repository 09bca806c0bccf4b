/*
 * Fills the board by writing straight into its grids: pieces go to gameBoard, floor to tiles, and
 * a layer argument picks between the two. None of these methods raises a board event itself. Cages
 * and switchers wrap whatever already stands in the cell, so the content has to be placed before
 * them. A big element works the other way round: it enters cages that are already there, so it
 * comes after them.
 */
namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    /// <summary>
    /// Next leaves out its upper bound, so with maxColors 4 the index runs from 1 to 4 and entry 0
    /// is not drawn.
    /// </summary>
    public ElementColor GetRandomColor() => ColorMapping[random.Next(1, maxColors + 1)];

    public Element MakeRandomPillow() => Element.Create(ElementType.Pillow, GetRandomColor(), currentSeed);

    public void SpawnElement(Element element, Position position) => gameBoard[position.x, position.y] = element;

    public void SpawnTile(Element element, Position position)
    {
        if (element.Type == ElementType.InfiniteGoldTile) infiniteGoldTilesPositions.Add(position);
        tiles[position.x, position.y] = element;
    }

    /// <summary>Lays a piece of track; anything else leaves the floor bare.</summary>
    public void SpawnChainTile(Element element, Position pos, ChainElement.ChainType chainType, ChainElement.ChainLayout layout)
    {
        if (element is PathTile path)
        {
            path.Layout = layout;
            path.TypeOfChain = chainType;
        }
        tiles[pos.x, pos.y] = element as PathTile;
    }

    public void SpawnChain(
        ChainElement chain,
        Position position,
        ChainElement.ChainLayout layout,
        ChainElement.ChainType type,
        ChainRoot? rootChain)
    {
        chain.Layout = layout;
        chain.TypeOfChain = type;
        gameBoard[position.x, position.y] = chain;
        if (rootChain is null) return;
        chain.ChainRoot = rootChain;
        rootChain.Add(chain);
    }

    /// <summary>Puts a cage over a cell; what stood there becomes its content.</summary>
    public void SpawnCage(CageElement cage, Position pos, BoardLayer layer = BoardLayer.Pillows)
    {
        var grid = GetBoardForLayer(layer);
        var intake = cage.GetIntakeType();
        var content = grid[pos.x, pos.y];
        // Intake None means the cage starts with any content, so an empty cell gets a random
        // piece. A cage with a set intake type stays empty here.
        if (content is null && intake == ElementType.None) content = MakeRandomPillow();
        if (content is not null)
        {
            cage.SetCageElement(content);
            if (cage is ICageAcceptingJumpers && intake == content.Type && content is ICageJumping jumper) jumper.AddedToCage(cage);
            // Content of the wrong type is not taken out: the cage keeps the object, but its type
            // and colour become None.
            if (intake != ElementType.None && intake != content.Type) Blank(cage.ElementInCage);
        }
        grid[pos.x, pos.y] = cage;
    }

    public void SpawnCollector(ElementType type, Position pos, ElementColor color, int amount, int currentSeed, BoardLayer layer) =>
        GetBoardForLayer(layer)[pos.x, pos.y] = Element.Create(type, color, currentSeed, amount);

    public void SpawnSwitcher(DynamicSwitcher switcher, Position pos, BoardLayer layer, int id)
    {
        var grid = GetBoardForLayer(layer);
        // The cell must be filled already, because the switcher takes its element as content; the
        // check runs only in debug builds.
        Debug.Assert(grid[pos.x, pos.y] is not null);
        switcher.SetElementId(id);
        switcher.SetActive(false);
        switcher.SetCageElement(grid[pos.x, pos.y]);
        grid[pos.x, pos.y] = switcher;
        // Other switchers do not count towards the highest id or the search for id 1.
        if (!switcher.IsSwitchingState()) return;
        maxSwitcherId = Math.Max(maxSwitcherId, switcher.SwitcherId);
        hadFirstId |= switcher.SwitcherId == 1;
    }

    /// <summary>Spreads a big element over the cells of its shape, once; into the cages that stand there.</summary>
    public void SpawnBigElement(Element element, Position position, BoardLayer layer = BoardLayer.Pillows)
    {
        if (element.Cage is { } outer) element = outer.ElementInCage!;
        // Repeated calls for the same big element stop here, so its start position stays that of
        // the first call.
        if (element is not BigElement big || big.WasSpawned()) return;
        big.SetStartPosition(position);
        var grid = GetBoardForLayer(layer);
        bool[,] shape = big.GetShape();
        for (int i = 0; i < shape.GetLength(0); i++)
        {
            for (int j = 0; j < shape.GetLength(1); j++)
            {
                if (!shape[i, j]) continue;
                // All cells share one instance. With position (2, 3), shape[1, 0] lands on (3, 3);
                // the shape must fit on the grid, or the index throws.
                ref var cell = ref grid[position.x + i, position.y + j];
                if (cell?.Cage is { } cage) cage.SetCageElement(big);
                else cell = big;
            }
        }
    }

    /// <summary>Empties the cell that an element stands in.</summary>
    private static void Blank(Element? element)
    {
        if (element is null) return;
        element.Type = ElementType.None;
        element.Color = ElementColor.None;
    }

    private void InitWeights()
    {
        weights = new sbyte[boardWidth, boardHeight];
        for (int x = 0; x < boardWidth; x++)
            for (int y = 0; y < boardHeight; y++) weights[x, y] = -1;
    }
}
