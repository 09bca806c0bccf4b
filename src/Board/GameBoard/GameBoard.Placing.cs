/*
 * Declares the calls that place new elements on the board and sets up the grid of weights. The
 * Spawn calls differ in what they take: cages and big elements go by the Pillows layer unless told
 * otherwise, while collectors and switchers must be given a layer.
 */
namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    public Element MakeRandomPillow() => throw new NotImplementedException();

    public void SpawnElement(Element element, Position position) => throw new NotImplementedException();

    public void SpawnTile(Element element, Position position) => throw new NotImplementedException();

    public void SpawnChainTile(
        Element element,
        Position pos,
        ChainElement.ChainType chainType,
        ChainElement.ChainLayout layout) => throw new NotImplementedException();

    /// <summary>
    /// Layout comes before type here, the other way round from SpawnChainTile; the two have
    /// different types, so a mix-up does not compile. rootChain may be null.
    /// </summary>
    public void SpawnChain(
        ChainElement chain,
        Position position,
        ChainElement.ChainLayout layout,
        ChainElement.ChainType type,
        ChainRoot? rootChain) => throw new NotImplementedException();

    public void SpawnCage(CageElement cage, Position pos, BoardLayer layer = BoardLayer.Pillows) => throw new NotImplementedException();

    public void SpawnCollector(
        ElementType type,
        Position pos,
        ElementColor color,
        int amount,
        int currentSeed,
        BoardLayer layer) => throw new NotImplementedException();

    public void SpawnSwitcher(DynamicSwitcher switcher, Position pos, BoardLayer layer, int id) => throw new NotImplementedException();

    public void SpawnBigElement(
        Element element,
        Position position,
        BoardLayer layer = BoardLayer.Pillows) => throw new NotImplementedException();

    /// <summary>
    /// Needs boardWidth and boardHeight to be set already, since the grid's size and both loops
    /// come from them. A repeated call puts a new grid in place, so the weights held until then are
    /// lost.
    /// </summary>
    private void InitWeights()
    {
        weights = new sbyte[boardWidth, boardHeight];
        // A new sbyte array starts out as zeros, so each cell has to be written to hold -1; a
        // board of 8 by 9 takes 72 writes.
        for (int x = 0; x < boardWidth; x++)
            for (int y = 0; y < boardHeight; y++) weights[x, y] = -1;
    }
}
