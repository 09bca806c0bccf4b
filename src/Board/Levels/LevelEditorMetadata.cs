/*
 * Answers questions about a kind from the tables of this class and from LevelNumbers.Floors, which
 * ties cell states to floor elements. GetElementCategory searches the category lists, and IsBonus
 * builds on it. GetSpriteName puts a name together from the kind and its colour or layout, and
 * relies on GetChainLayouts for the layouts a part of a chain may take. Nothing here changes any
 * state.
 */
using Noxa.Switcher;
using static Noxa.Switcher.ChainElement;
using static Noxa.Switcher.GameBoard;

namespace Noxa;

/// <summary>How a designer may place each kind: in which colours, as a chain or a track, and with which group of tools.</summary>
public static partial class LevelEditorMetadata
{
    /// <summary>
    /// Each value is a bit of its own, so categories can be joined into a mask; GetElementCategory
    /// gives back one bit to test against it. AllEditable leaves out Rotatable, Bonuses and
    /// NotEditable.
    /// </summary>
    [Flags]
    public enum ElementCategory
    {
        Element = 1,
        Collector = 2,
        Cage = 4,
        Milk = 8,
        Switcher = 16,
        Experiment = 32,
        Chain = 64,
        Tile = 128,
        Rotatable = 256,
        Bonuses = 512,
        NotEditable = 1024,
        Booster = 2048,
        AllEditable = Element | Collector | Cage | Milk | Switcher | Experiment | Chain | Tile | Booster,
    }

    /// <summary>
    /// Answers for kinds without colour too, with the standard set; ask HasColors first.
    /// </summary>
    public static ElementColor[] GetColors(ElementType type) => ElementColorSet.GetValueOrDefault(type, StandardElementColors);

    public static IEnumerable<ChainLayout> GetPathLayouts() => Enum.GetValues<ChainLayout>();

    public static IEnumerable<ChainType> GetChainTypes() => [ChainType.Head, ChainType.Body, ChainType.Tail];

    /// <summary>
    /// A body takes each layout, while a head or tail takes all but UpDown and RightLeft.
    /// </summary>
    public static IEnumerable<ChainLayout> GetChainLayouts(ChainType chainType) =>
        GetPathLayouts().Where(layout => chainType == ChainType.Body || layout is not (ChainLayout.UpDown or ChainLayout.RightLeft));

    public static CellState[] GetNonElementTiles() => NonElementTiles;

    public static ElementType GetTileElementType(CellState cellState) => LevelNumbers.Floors.GetValueOrDefault(cellState, ElementType.None);

    /// <summary>
    /// The way back through the same table; NotDefined is passed for kinds that are no floor.
    /// </summary>
    public static CellState GetTileCellState(ElementType elementType) => LevelNumbers.Floors.NumberOf(elementType, CellState.NotDefined);

    /// <exception cref="KeyNotFoundException">The number is no kind.</exception>
    public static ElementCategory GetElementCategory(ElementType t)
    {
        // The first list with the kind decides, so a kind should stand in one list.
        foreach (var (category, kinds) in Categories)
            if (Array.IndexOf(kinds, t) >= 0) return category;
        // A defined kind that no list names, ElementType.None included, counts as a plain element;
        // a number outside the enum throws.
        return Enum.IsDefined(t) ? ElementCategory.Element : throw new KeyNotFoundException($"No category defined for {t}");
    }

    public static bool IsBonus(ElementType type) => GetElementCategory(type) == ElementCategory.Bonuses;

    public static bool IsPath(ElementType type) => type is ElementType.Rail or ElementType.Road or ElementType.MarsRoad;

    public static bool IsChain(ElementType type) => Chains.Contains(type);

    public static bool HasColors(ElementType type) => ElementsWithColor.Contains(type);

    /// <summary>It is placed with a colour that each game draws anew.</summary>
    public static bool HasRandomColor(ElementType type) => type == ElementType.SockDirty;

    /// <summary>A cage that keeps its direction where others keep their parameter.</summary>
    public static bool HasDirection(ElementType type) => type == ElementType.DuckBouy;

    public static bool IsDirectionIgnored(ElementType type) => type is ElementType.Locomotive or ElementType.LocomotiveWagon;

    public static bool IsChainLayoutIgnored(ElementType type) => type == ElementType.LocomotiveWagon;

    public static bool IsNonElementTile(ElementType type, CellState cellState) =>
        type == ElementType.None && NonElementTiles.Contains(cellState);

    /// <summary>Null for an end of a chain in a layout that ends never take.</summary>
    public static string? GetSpriteName(ElementType type, ElementColor color, ChainLayout layout, ChainType chainType)
    {
        // Tracks go by layout alone, such as Rail_UpDown, and plain kinds by colour, such as
        // Pillow_Blue. A Dragon's body gives Dragon_Body_UpDown, but its head gives null for that
        // layout.
        if (IsPath(type)) return $"{type}_{layout}";
        if (!IsChain(type)) return $"{type}_{color}";
        return GetChainLayouts(chainType).Contains(layout) ? $"{type}_{chainType}_{layout}" : null;
    }

    public static string? GetSpriteName(CellState cellState) => NonElementTiles.Contains(cellState) ? $"tile_{cellState}" : null;
}
