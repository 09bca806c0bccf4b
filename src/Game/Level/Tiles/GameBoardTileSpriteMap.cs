using Noxa.Assets;
using Noxa.Switcher;
using Noxa.Ui;

namespace Noxa;

/// <summary>Pictures of the kinds of floor, for wherever one is named and not played on.</summary>
public static class GameBoardTileSpriteMap
{
    public static Sprite? Get(GameBoard.CellState state) => state switch
    {
        GameBoard.CellState.Available => Art.Find(Pictures.Board.TileCell),
        GameBoard.CellState.Passable => Art.Find(Pictures.Board.TilePassing),
        GameBoard.CellState.Blocked => Art.Find(Pictures.Editor.Hole),
        _ when LevelNumbers.Floors.TryGetValue(state, out var floor) => RequirementContainer.Find(new(floor, ElementColor.None, 1)),
        _ => null,
    };
}
