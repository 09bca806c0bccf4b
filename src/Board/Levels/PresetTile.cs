/*
 * Holds the state of one floor cell; a track cell adds chain type and layout, and its class
 * decides which form the writer uses.
 */
namespace Noxa.Switcher;

public class PresetTile(GameBoard.CellState cellState)
{
    public GameBoard.CellState CellState { get; set; } = cellState;
}

/// <summary>A cell of a track.</summary>
public sealed class PresetChainTile(GameBoard.CellState cellState, ChainElement.ChainType chainType, ChainElement.ChainLayout layout)
    : PresetTile(cellState)
{
    public ChainElement.ChainType ChainType { get; set; } = chainType;

    public ChainElement.ChainLayout Layout { get; set; } = layout;
}
