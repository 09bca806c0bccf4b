/*
 * Defines the floor kinds a level can name and the element that each of them sets up. NotDefined,
 * Available and Blocked have no entry in the mapping, so a lookup must allow for a missing key, as
 * the indexer would throw.
 */
namespace Noxa.Switcher;

public sealed partial class GameBoard
{
    /// <summary>The kinds of floor that make an element when the board is set up.</summary>
    public static readonly IReadOnlyDictionary<CellState, ElementType> CellStateToElementTypeMapping =
        new Dictionary<CellState, ElementType>
        {
            [CellState.GoldTile] = ElementType.GoldTile,
            [CellState.Rail] = ElementType.Rail,
            [CellState.Road] = ElementType.Road,
            [CellState.Grass] = ElementType.Grass,
            [CellState.FrozenGrass] = ElementType.FrozenGrass,
            [CellState.Grain] = ElementType.GrainTile,
            [CellState.ChocolateTile] = ElementType.ChocolateTile,
            [CellState.InfiniteGold] = ElementType.InfiniteGoldTile,
            [CellState.Passable] = ElementType.PassingTile,
            [CellState.DirtTile] = ElementType.DirtTile,
            [CellState.SnowTile] = ElementType.SnowTile,
            [CellState.PaintTile] = ElementType.PaintTile,
            [CellState.SnotTile] = ElementType.SnotTile,
            [CellState.WoodenTile] = ElementType.WoodenTile,
            [CellState.ChemicalTile] = ElementType.ChemicalTile,
            [CellState.RubyTile] = ElementType.RubyTile,
            [CellState.MarsRoad] = ElementType.MarsRoad,
            [CellState.MaroccanTile] = ElementType.MaroccanTile,
            [CellState.GlitterTile] = ElementType.GlitterTile,
            [CellState.PaperTile] = ElementType.PaperTile,
        };

    /// <summary>The kinds of floor in level files.</summary>
    public enum CellState
    {
        /// <summary>
        /// Below zero, so it can't be mixed up with the default value of the enum, which is
        /// Available.
        /// </summary>
        NotDefined = -1,
        Available = 0,

        /// <summary>Pieces only fall through.</summary>
        Passable = 1,

        /// <summary>No part of the board.</summary>
        Blocked = 2,
        /// <summary>
        /// The numbers are what level files hold, so changing one changes the meaning of existing
        /// levels. They have gaps, and a new kind should get its own explicit number.
        /// </summary>
        GoldTile = 7,
        InfiniteGold = 8,
        Grass = 10,
        FrozenGrass = 11,
        PaintTile = 12,
        ChemicalTile = 13,
        Grain = 15,
        ChocolateTile = 16,
        SnowTile = 17,
        DirtTile = 18,
        SnotTile = 19,
        WoodenTile = 20,
        RubyTile = 21,
        MaroccanTile = 22,
        GlitterTile = 23,
        PaperTile = 25,
        /// <summary>
        /// A member added after Road without a number would silently become 102, the same value as
        /// MarsRoad.
        /// </summary>
        Rail = 100,
        Road = 101,
        MarsRoad = 102,
    }
}
