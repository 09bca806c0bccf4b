/*
 * Changes the edited level one cell at a time: floors, chains, bonuses, erasing and turning.
 * OnEditorCellClicked picks the rule for a mouse event, and the rule writes straight into Edited.
 * Its answer decides whether RefreshBoard runs, so a change answered with false would be neither
 * shown nor stored at that point. Path tiles and chains go through pathEditor and chainEditor,
 * whose strokes last until EndStrokes.
 */
using Noxa.LevelEditor;
using Noxa.Switcher;
using static Noxa.LevelEditorMetadata;
using static Noxa.Switcher.BonusElement;
using static Noxa.Switcher.ChainElement;
using static Noxa.Switcher.GameBoard;

namespace Noxa;

/// <summary>Floors, chains and bonuses, erasing and turning. Each rule answers whether the level may have changed.</summary>
public sealed partial class LevelEditorGameBoard
{
    private bool DragEditTile(Position p)
    {
        if (IsPath(GetTileElementType(TileToolState))) return pathEditor.DragPath(Edited, p, TileToolState, ChainLayout.Up);
        if (GetTilePresetAt(p).CellState == TileToolState) return false;
        if (IsGap(TileToolState))
        {
            // A gap takes pieces and bonus with it, so a cell held by a chain is refused before
            // anything is removed.
            if (IsHeldByChain(p)) return false;
            RemovePresetAt(p, ElementCategory.AllEditable);
            RemoveBonusPresetAt(p);
        }
        SetTilePresetAt(p, TileToolState);
        return true;
    }

    private bool DragEditChain(Position p)
    {
        const ElementCategory inTheWay = Pieces | ElementCategory.Cage;
        if (!chainEditor.Reaches(p)) return false;
        // An empty cell passes this test too, since null differs from ToolType. A link of the
        // tool's own kind stays for chainEditor to work on.
        if (GetPresetAt(p, inTheWay)?.Type != ToolType)
        {
            if (IsHeldByChain(p)) return false;
            RemovePresetAt(p, inTheWay);
        }
        if (!chainEditor.DragChain(Edited, p, ToolType)) return false;
        OpenCell(p);
        return true;
    }

    private bool EditBonuses(Position p)
    {
        if (GetBonusPreset(p) is { } bonus && bonus.BonusType == ToolType)
        {
            // Repeated clicks go from Horizontal to Vertical to Full and back to Horizontal.
            bonus.Axis = bonus.Axis switch
            {
                BonusFullAxis.Horizontal => BonusFullAxis.Vertical,
                BonusFullAxis.Full => BonusFullAxis.Horizontal,
                _ => BonusFullAxis.Full,
            };
            return true;
        }
        RemoveBonusPresetAt(p);
        OpenCell(p);
        Edited.Bonuses.Add(new PresetBonus(p, ToolType, BonusFullAxis.Horizontal, Direction.None));
        return true;
    }

    /// <summary>With the tool for plain cells in hand it cuts holes; with any other it leaves plain cells and holes as they are.</summary>
    private bool Erase(Position p)
    {
        bool keepsLink = IsHeldByChain(p);
        // This has to be asked before the removal below. In a cell held by a chain, a switcher or
        // a cage counts as a change, the link doesn't.
        bool hasChanged = IsElementPreset(p, keepsLink ? ElementCategory.Switcher | ElementCategory.Cage : ElementCategory.AllEditable);
        hasChanged |= RemoveBonusPresetAt(p);
        RemovePresetAt(p, ElementCategory.AllEditable);
        var floor = GetTilePresetAt(p).CellState;
        bool cutsHoles = (Mode, TileToolState) == (LevelEditorMode.EditTiles, CellState.Available) && !keepsLink;
        // A hole stays a hole; another floor, such as rails, becomes a plain cell unless holes are
        // being cut. Erasing an empty plain cell with an element tool therefore answers false.
        var left = cutsHoles || floor == CellState.Blocked ? CellState.Blocked : CellState.Available;
        SetTilePresetAt(p, left);
        return hasChanged || left != floor;
    }

    private bool Rotate(PresetElement? entry)
    {
        if (entry is null || entry.Type != ToolType) return false;
        // Chains come first because they turn by layout: a new locomotive goes from RightLeft to
        // Down, then UpDown, Right and RightLeft again.
        if (entry is PresetChain link) link.Layout = RotateLayout(link.Layout);
        else if (EditorKinds.Turned(entry.Type, entry.Direction) is { } turned) entry.Direction = turned;
        else return false;
        return true;
    }

    /// <summary>A train keeps its direction in the place of its layout. A wagon is stored without one: it heads right.</summary>
    private static ChainLayout RotateLayout(ChainLayout currentLayout) => currentLayout switch
    {
        ChainLayout.Down => ChainLayout.UpDown,
        ChainLayout.UpDown => ChainLayout.Right,
        ChainLayout.Right => ChainLayout.RightLeft,
        _ => ChainLayout.Down,
    };
}
