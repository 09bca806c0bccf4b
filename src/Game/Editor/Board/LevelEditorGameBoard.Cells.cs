/*
 * Looks up, removes and makes room for the elements, bonuses and tiles of the level being edited.
 * Categories choose the lists to search; GetLists yields them from the outside in, and chains are
 * added apart. An element is listed only at its own position, so the other cells of a big one are
 * found through its shape. All access goes through Edited, which throws while there is no level.
 */
using Noxa.LevelEditor;
using Noxa.Switcher;
using static Noxa.LevelEditorMetadata;
using static Noxa.Switcher.GameBoard;

namespace Noxa;

/// <summary>Finds and removes what the level has in a cell.</summary>
public sealed partial class LevelEditorGameBoard
{
    private Preset Edited => LevelPreset ?? throw new InvalidOperationException("The editor has no level yet.");

    /// <summary>The outermost element of these categories in a cell.</summary>
    public PresetElement? GetPresetAt(Position p, ElementCategory categories, bool searchBigElements = true) =>
        GetPresetsAt(p, categories).FirstOrDefault() ?? (searchBigElements ? GetBigElementPresetOverlapping(p, categories) : null);

    /// <summary>All that is listed for the cell, from the outside in.</summary>
    public IEnumerable<PresetElement> GetPresetsAt(Position p, ElementCategory categories)
    {
        // The lists are read lazily, so a caller must not change them while it goes through the
        // result.
        var lists = GetLists(categories);
        if (categories.HasFlag(ElementCategory.Chain)) lists = lists.Concat(Edited.Chains);
        return lists.SelectMany(list => list).Where(entry => entry.Position == p);
    }

    /// <summary>
    /// Also true for a cell that a big element merely covers.
    /// </summary>
    public bool IsElementPreset(Position p, ElementCategory categories) => GetPresetAt(p, categories) is not null;

    /// <summary>
    /// Tiles are stored row by row: with 9 columns, (2, 1) is tile 11. The position must be on the
    /// board, as an x equal to Columns would give the first tile of the next row.
    /// </summary>
    public PresetTile GetTilePresetAt(Position p) => Edited.Tiles[p.x + p.y * Edited.Columns];

    public PresetBonus? GetBonusPreset(Position p) => Edited.Bonuses.Find(bonus => bonus.Position == p);

    /// <summary>
    /// Big elements are looked for in Elements alone, so without that category nothing is found.
    /// </summary>
    private PresetElement? GetBigElementPresetOverlapping(Position p, ElementCategory categories) =>
        categories.HasFlag(ElementCategory.Element) ? Edited.Elements.Find(entry => Covers(entry, p)) : null;

    /// <summary>
    /// The shape is laid from the entry's position towards higher x and y. For an entry at (3, 2),
    /// the cell (4, 2) is shape[1, 0]. The bounds are tested before the shape is read. A kind of
    /// one cell has no shape and gives false even for its own cell; GetPresetsAt finds it by
    /// position.
    /// </summary>
    private static bool Covers(PresetElement entry, Position p)
    {
        var (x, y) = (p.x - entry.Position.x, p.y - entry.Position.y);
        return x >= 0 && y >= 0 && ShapeOf(entry.Type) is { } shape && x < shape.GetLength(0) && y < shape.GetLength(1) && shape[x, y];
    }

    /// <summary>Null for a kind of one cell.</summary>
    private static bool[,]? ShapeOf(ElementType type) =>
        type != ElementType.Pillow && ElementCatalog.Knows(type)
            ? (Element.Create(type, ElementColor.None) as BigElement)?.GetShape()
            : null;

    /// <summary>
    /// The order matters: GetPresetAt takes the first match as the outermost element.
    /// </summary>
    private IEnumerable<List<PresetElement>> GetLists(ElementCategory categories)
    {
        if (categories.HasFlag(ElementCategory.Switcher)) yield return Edited.Switchers;
        if (categories.HasFlag(ElementCategory.Cage)) yield return Edited.Cages;
        if (categories.HasFlag(ElementCategory.Experiment)) yield return Edited.Experiments;
        if (categories.HasFlag(ElementCategory.Collector)) yield return Edited.Collectors;
        if (categories.HasFlag(ElementCategory.Milk)) yield return Edited.Milks;
        if (categories.HasFlag(ElementCategory.Element)) yield return Edited.Elements;
    }

    /// <summary>A big element goes whole, and so does what lies over its first cell.</summary>
    private void RemovePresetAt(Position p, ElementCategory categories)
    {
        foreach (var list in GetLists(categories)) list.RemoveAll(entry => entry.Position == p);
        // GetLists leaves chains out; their links are cut by ChainEditor, not simply dropped from
        // a list.
        if (categories.HasFlag(ElementCategory.Chain)) ChainEditor.TruncateChain(Edited, p);
        // Elements listed at p are gone by now, so one found here starts in another cell. The call
        // for that cell removes it from the list, so the recursion comes to an end.
        if (GetBigElementPresetOverlapping(p, categories) is { } big) RemovePresetAt(big.Position, categories);
    }

    /// <summary>
    /// Tells whether there was a bonus to remove.
    /// </summary>
    private bool RemoveBonusPresetAt(Position p) => Edited.Bonuses.RemoveAll(bonus => bonus.Position == p) > 0;

    private void SetTilePresetAt(Position p, CellState state) => PathEditor.SetTilePresetAt(Edited, p, new PresetTile(state));

    private static bool IsGap(CellState state) => state is CellState.Passable or CellState.Blocked;

    /// <summary>Whatever is put down needs a cell to stand on.</summary>
    private void OpenCell(Position p)
    {
        // A cell that is no gap keeps its state.
        if (IsGap(GetTilePresetAt(p).CellState)) SetTilePresetAt(p, CellState.Available);
    }

    /// <summary>A middle link can't make room: the designer is told why nothing happens.</summary>
    private bool IsHeldByChain(Position p)
    {
        // The ends of a chain don't hold the cell, only the links between them.
        if (!ChainEditor.IsMiddleLink(Edited, p)) return false;
        BrokenWarning.Tell("A chain is in the way. Erase it from one of its ends.");
        return true;
    }
}
