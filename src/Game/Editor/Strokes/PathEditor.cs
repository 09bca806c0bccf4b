/*
 * Lays a track cell by cell while a stroke is dragged, and bends the cells that it leaves so that
 * they join up. DragPath is called for each cell of the stroke and remembers the last two; EndPath
 * must follow, or the next stroke would count as a continuation.
 */
using Noxa.Switcher;
using static Noxa.Switcher.ChainElement;

namespace Noxa.LevelEditor;

/// <summary>Draws tracks. A track is no list: its cells hang together by their layouts alone.</summary>
public sealed class PathEditor
{
    /// <summary>
    /// INVALID in previous means that no stroke is under way. In beforePrevious it means that
    /// nothing leads into the last cell.
    /// </summary>
    private Position beforePrevious = Position.INVALID, previous = Position.INVALID;

    /// <returns>False while the stroke waits for a cell beside its last one.</returns>
    public bool DragPath(Preset levelPreset, Position p, GameBoard.CellState cellState, ChainLayout startLayout)
    {
        // A floor of another state counts as no track and is replaced.
        var track = GetTilePresetAt(levelPreset, p) is { } found && found.CellState == cellState ? found : null;
        var joined = track is null ? Position.INVALID : FindPrevious(levelPreset, p, track);
        if (previous == Position.INVALID)
        {
            // A stroke that starts on a track keeps that cell, and takes the neighbour it leads to
            // as the cell before, so the next step can bend it.
            if (track is null) SetTilePresetAt(levelPreset, p, new PresetChainTile(cellState, ChainType.Body, startLayout));
            (beforePrevious, previous) = (joined, p);
            return true;
        }
        // The last cell stays remembered, so the stroke goes on once the pointer is beside it
        // again.
        if (Position.Difference(previous, p) != 1) return false;

        if (track is null)
            SetTilePresetAt(levelPreset, p, new PresetChainTile(cellState, ChainType.Body, PathLayoutHelper.GetNext(previous, p)));
        else if (joined != Position.INVALID && joined != previous && joined != beforePrevious)
            track.Layout = PathLayoutHelper.MergeExisting(previous, p, joined);
        // From (2, 2) over (3, 2) to (3, 3), the cell (3, 2) was laid straight and now becomes the
        // bend between its left and lower neighbours.
        if (GetTilePresetAt(levelPreset, previous) is { } left)
            left.Layout = PathLayoutHelper.GetUpdatedPrevious(beforePrevious, beforePrevious != Position.INVALID, left.Layout, previous, p);
        (beforePrevious, previous) = (previous, p);
        return true;
    }

    public void EndPath() => beforePrevious = previous = Position.INVALID;

    /// <summary>Null for other floors, and beside the board.</summary>
    public static PresetChainTile? GetTilePresetAt(Preset levelPreset, Position p) =>
        GameBoard.CheckIfPositionIsOnBoard(p, levelPreset.Columns, levelPreset.Rows)
            ? levelPreset.Tiles[p.x + p.y * levelPreset.Columns] as PresetChainTile
            : null;

    /// <summary>
    /// Cells lie row by row: with 9 columns, (3, 2) is 3 + 2 * 9 = 21. The position must be on the
    /// board.
    /// </summary>
    public static void SetTilePresetAt(Preset levelPreset, Position p, PresetTile tile) =>
        levelPreset.Tiles[p.x + p.y * levelPreset.Columns] = tile;

    /// <summary>The first cell of the same track that a cell leads to.</summary>
    public static Position FindPrevious(Preset levelPreset, Position p, PresetChainTile current) =>
        PathLayoutHelper.GetJoinedSteps(current.Layout).Select(step => p + step)
            .FirstOrDefault(cell => GetTilePresetAt(levelPreset, cell)?.CellState == current.CellState, Position.INVALID);
}
