using Noxa.Switcher;

namespace Noxa;

/// <summary>Pictures of the kinds of floor, for wherever one is named and not played on.</summary>
public static class GameBoardTileSpriteMap
{
    /// <summary>Null for a cell that has nothing on it, or that is no part of the board.</summary>
    public static Sprite? Get(GameBoard.CellState state) => GameBoard.CellStateToElementTypeMapping.TryGetValue(state, out var floor)
        ? RequirementContainer.Find(new Requirement(floor, ElementColor.None, 1))
        : null;
}
