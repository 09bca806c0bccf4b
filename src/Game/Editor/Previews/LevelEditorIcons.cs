using Noxa.Assets;
using Noxa.Switcher;
using Noxa.Ui;
using static Noxa.LevelEditorMetadata;
using static Noxa.Switcher.ChainElement;
using static Noxa.Switcher.GameBoard;

namespace Noxa.LevelEditor;

/// <summary>All that can be placed, in each of its colours and layouts, with the game's own drawings for pictures.</summary>
public static class LevelEditorIcons
{
    /// <summary>A floor without an element, or else an element.</summary>
    public sealed record ElementIcon(
        ElementType Element,
        ElementColor Color = ElementColor.None,
        ChainLayout Layout = ChainLayout.Down,
        ChainType ChainType = ChainType.Body,
        CellState CellState = CellState.NotDefined)
    {
        public bool IsFloor => IsNonElementTile(Element, CellState);

        public Sprite? Icon => IsFloor ? GameBoardTileSpriteMap.Get(CellState) : GetSprite(Element, Color);

        public string? Name => IsFloor ? GetSpriteName(CellState) : GetSpriteName(Element, Color, Layout, ChainType);
    }

    public static IEnumerable<ElementIcon> Icons =>
        GetNonElementTiles().Select(state => new ElementIcon(ElementType.None, CellState: state)).Concat(Enum.GetValues<ElementType>()
            .Where(type => type != ElementType.None && GetElementCategory(type) != ElementCategory.NotEditable)
            .SelectMany(IconsOf));

    /// <summary>Null for what isn't seen.</summary>
    public static Sprite? GetSprite(ElementType type, ElementColor color) => type switch
    {
        ElementType.None => Art.Find(Pictures.Editor.Blocked),
        // Only the piece that sleeps tells its colour.
        ElementType.SleepingPillow when color > ElementColor.None => GetSprite(ElementType.Pillow, color),
        _ => RequirementContainer.Find(new Requirement(type, color, 1)),
    };

    /// <summary>For what a level names: that may be nothing, or no kind at all.</summary>
    public static Sprite? FindAny(ElementKey key) => key.Type is 0 or ElementType.None ? null : GetSprite(key.Type, key.Color);

    /// <summary>One tool stands for each of these.</summary>
    public static ElementColor[] ColorsOf(ElementType type) =>
        HasColors(type) ? GetColors(type) : [HasRandomColor(type) ? ElementColor.Randomized : ElementColor.None];

    private static IEnumerable<ElementIcon> IconsOf(ElementType type)
    {
        if (IsPath(type)) return GetPathLayouts().Select(layout => new ElementIcon(type, Layout: layout));
        if (!IsChain(type)) return ColorsOf(type).Select(color => new ElementIcon(type, color));
        return GetChainTypes()
            .SelectMany(part => GetChainLayouts(part).Select(layout => new ElementIcon(type, Layout: layout, ChainType: part)));
    }
}
