/*
 * Puts the tool's element into the list of the edited level that fits its category. Each Edit
 * method first calls a MakeRoom, which refuses the click or clears the cell and opens it, and then
 * adds a preset with its starting number and direction. Refusals come before the first removal, so
 * a false answer leaves the level as it was. OnEditorCellClicked refreshes the board after a true
 * one.
 */
using Noxa.LevelEditor;
using Noxa.Switcher;
using static Noxa.LevelEditorMetadata;
using static Noxa.Switcher.ChainElement;
using static Noxa.Switcher.GameBoard;

namespace Noxa;

/// <summary>What the tools for elements put down, and what makes room for it. Each rule answers whether the level has changed.</summary>
public sealed partial class LevelEditorGameBoard
{
    /// <summary>What can't share a cell with another of them.</summary>
    public const ElementCategory Pieces = ElementCategory.Element | ElementCategory.Collector | Uncageable;

    /// <summary>
    /// EditCage clears these, while a plain element may stay under the cage.
    /// </summary>
    private const ElementCategory Uncageable = ElementCategory.Milk | ElementCategory.Experiment | ElementCategory.Chain;

    private bool EditPillow(Position p)
    {
        if (!MakeRoom(p, Pieces, Pieces)) return false;
        // Without a colour the tool just empties the cell. The answer is still true, and
        // AddUndoStep drops a step that equals the last one.
        if (ToolColor != ElementColor.None) Edited.Elements.Add(new PresetElement(p, ElementType.Pillow, ToolColor));
        return true;
    }

    private bool EditExperiment(Position p)
    {
        if (!MakeRoom(p, ElementCategory.AllEditable, ElementCategory.AllEditable)) return false;
        Edited.Experiments.Add(new PresetElement(p, ToolType, ToolColor, 5));
        return true;
    }

    private bool EditCage(Position p)
    {
        // ElementCategory.Element isn't cleared, so the caged piece survives. Uncageable includes
        // Chain, so CanClear refuses a cell held by a chain.
        if (!MakeRoom(p, ElementCategory.Cage | ElementCategory.Experiment, ElementCategory.Cage | Uncageable)) return false;
        var direction = HasDirection(ToolType) ? Direction.Right : Direction.NotDefined;
        Edited.Cages.Add(new PresetElement(p, ToolType, ElementColor.None, ToolType == ElementType.Ladybug ? 4 : 0, direction));
        return true;
    }

    private bool EditSwitcher(Position p)
    {
        // Just another switcher gives way. Without Chain among the cleared categories, CanClear
        // lets a switcher go into a chain's cell.
        if (!MakeRoom(p, ElementCategory.Switcher, ElementCategory.Switcher)) return false;
        int parameter = ToolType switch { ElementType.RubyBox => 5, ElementType.TNTBarrel => 20, _ => 1 };
        Edited.Switchers.Add(new PresetElement(p, ToolType, ToolColor, parameter));
        return true;
    }

    private bool EditSimpleBlocker(Position p)
    {
        // The overload for big elements may move p, and the track and the preset below must use
        // the moved cell.
        if (ShapeOf(ToolType) is { } shape ? !MakeRoom(ref p, shape) : !MakeRoom(p, Pieces, Pieces)) return false;
        var track = ToolType switch
        {
            ElementType.Locomotive or ElementType.LocomotiveWagon => CellState.Rail,
            ElementType.Car => CellState.Road,
            ElementType.SpaceRover => CellState.MarsRoad,
            _ => CellState.NotDefined,
        };
        // A vehicle needs its own kind of track under it. Track that is there already is kept,
        // along with its layout.
        if (track != CellState.NotDefined && GetTilePresetAt(p).CellState != track)
            PathEditor.SetTilePresetAt(Edited, p, new PresetChainTile(track, ChainType.Body, ChainLayout.UpDown));
        var list = GetElementCategory(ToolType) switch
        {
            ElementCategory.Milk => Edited.Milks,
            ElementCategory.Collector => Edited.Collectors,
            _ => Edited.Elements,
        };
        // Rail vehicles are stored as chain heads, so Rotate turns their layout instead of a
        // direction.
        list.Add(track == CellState.Rail
            ? new PresetChain(ChainLayout.RightLeft, ChainType.Head, p, ToolType, ElementColor.None, 0)
            : new PresetElement(p, ToolType, ToolColor, EditorKinds.FirstParameter(ToolType), EditorKinds.FirstDirection(ToolType)));
        return true;
    }

    /// <param name="p">The cell.</param>
    /// <param name="compared">Where the tool's element may be already.</param>
    /// <param name="cleared">What has to go.</param>
    private bool MakeRoom(Position p, ElementCategory compared, ElementCategory cleared)
    {
        // HoldsTool keeps a repeated press from adding the same element twice.
        if (HoldsTool(p, compared) || !CanClear(p, cleared)) return false;
        RemovePresetAt(p, cleared);
        OpenCell(p);
        return true;
    }

    /// <summary>Moves a big element in from the edges, and clears all of its cells or none.</summary>
    private bool MakeRoom(ref Position p, bool[,] shape)
    {
        if (HoldsTool(p, Pieces)) return false;
        int width = shape.GetLength(0), height = shape.GetLength(1);
        // On 9 × 9 cells, a 2 × 2 element clicked at (8, 8) moves to (7, 7), as 9 - 2 = 7.
        var corner = p = new Position(Math.Min(p.x, Edited.Columns - width), Math.Min(p.y, Edited.Rows - height));
        var cells = Enumerable.Range(0, width * height).Select(i => corner + new Position(i % width, i / width)).ToList();
        // The whole rectangle is checked before the first removal; one refusing cell stops the
        // placement, even where the shape is empty.
        if (!cells.TrueForAll(cell => CanClear(cell, Pieces))) return false;
        foreach (var cell in cells)
        {
            // Pieces in the empty corners of the shape stay, but their cells are opened too.
            if (shape[cell.x - corner.x, cell.y - corner.y]) RemovePresetAt(cell, Pieces);
            OpenCell(cell);
        }
        return true;
    }

    private bool HoldsTool(Position p, ElementCategory categories) =>
        GetPresetAt(p, categories) is { } there && (there.Type, there.Color) == (ToolType, ToolColor);

    /// <summary>Who waits for a kind is told of it with that kind's tool in hand: a click beside its mark must not replace it.</summary>
    private bool CanClear(Position p, ElementCategory cleared)
    {
        // An element that can wait for a kind blocks the tool whatever is to be cleared, even for
        // a switcher. Otherwise a chain matters only if chains are to be cleared.
        if (GetPresetAt(p, ElementCategory.Element) is not { } there || !EditorKinds.ElementsWithDynamicElements.Contains(there.Type))
            return !cleared.HasFlag(ElementCategory.Chain) || !IsHeldByChain(p);
        BrokenWarning.Tell($"Click the mark on the {there.Type} to make it wait for this kind, or erase it first.");
        return false;
    }
}
