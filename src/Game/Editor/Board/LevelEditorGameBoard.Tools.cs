/*
 * Remembers the chosen tool and sends each mouse event on a cell to the rule for it. The tool is
 * one static tuple, hand, from which Mode, TileToolState, ToolType and ToolColor are read.
 * UseTileTool and UseElementTool replace it, also when a tool is picked from the board. A rule
 * that answers true leads to RefreshBoard, and EndStrokes closes the stroke when the button is
 * released or another level is put in place.
 */
using Noxa.Switcher;
using static Noxa.LevelEditorMetadata;
using static Noxa.Switcher.GameBoard;

namespace Noxa;

/// <summary>The tool in the designer's hand, and which rule a click goes to.</summary>
public sealed partial class LevelEditorGameBoard
{
    /// <summary>It stays in the hand while a game is tried.</summary>
    [PerRun]
    private static (LevelEditorMode Mode, CellState State, ElementType Type, ElementColor Color)? hand;

    public LevelEditorMode Mode => hand?.Mode ?? LevelEditorMode.ViewOnly;

    public CellState TileToolState => hand?.State ?? CellState.Available;

    public ElementType ToolType => hand?.Type ?? ElementType.None;

    public ElementColor ToolColor => hand?.Color ?? ElementColor.None;

    /// <summary>
    /// The element stays in the tuple, as UseElementTool keeps the floor: Erase and the rules for
    /// marks read parts of it together with Mode.
    /// </summary>
    public void UseTileTool(CellState state) => hand = (LevelEditorMode.EditTiles, state, ToolType, ToolColor);

    /// <exception cref="ArgumentException">The kind only comes up in play, or is a floor.</exception>
    public void UseElementTool(ElementType type, ElementColor color) =>
        hand = (ModeFor(type) ?? throw new ArgumentException("Unsupported element category"), TileToolState, type, color);

    /// <param name="p">The cell.</param>
    /// <param name="mouseButton">0 uses the tool, 1 erases, 2 picks.</param>
    /// <param name="isDown">False as the button goes up.</param>
    public void OnEditorCellClicked(Position p, int mouseButton, bool isDown)
    {
        // Picking changes the tool and not the level, so the switch below answers false for button
        // 2 and nothing is refreshed.
        if (mouseButton == 2 && !isDown) PickModeFromElement(p);
        // Erasing comes first and works in every mode, even with no tool chosen. Releasing the
        // left button matters just for simple blockers and cages, where it turns the piece if its
        // type is the tool's.
        bool hasChanged = (mouseButton, isDown, Mode) switch
        {
            (1, true, _) => Erase(p),
            (0, true, LevelEditorMode.ViewOnly) => AskForTool(),
            (0, true, LevelEditorMode.EditTiles) => DragEditTile(p),
            (0, true, LevelEditorMode.EditPillows) => EditPillow(p),
            (0, true, LevelEditorMode.EditSimpleBlockers) => EditSimpleBlocker(p),
            (0, true, LevelEditorMode.EditCages) => EditCage(p),
            (0, true, LevelEditorMode.EditChains) => DragEditChain(p),
            (0, true, LevelEditorMode.EditExperiments) => EditExperiment(p),
            (0, true, LevelEditorMode.EditSwitchers) => EditSwitcher(p),
            (0, true, LevelEditorMode.Bonuses) => EditBonuses(p),
            (0, false, LevelEditorMode.EditSimpleBlockers) => Rotate(GetPresetAt(p, Pieces)),
            (0, false, LevelEditorMode.EditCages) => Rotate(GetPresetAt(p, ElementCategory.Cage)),
            _ => false,
        };
        // Without this test, dragging over cells that stay the same would hand the level over and
        // store it again each time.
        if (hasChanged) RefreshBoard(addUndoStep: true);
    }

    /// <summary>
    /// Order matters: Pillow is caught before its category is looked at, and boosters that are
    /// cages before the other boosters. For null, UseElementTool throws, so PickModeFromElement
    /// asks here first.
    /// </summary>
    private static LevelEditorMode? ModeFor(ElementType type) => GetElementCategory(type) switch
    {
        _ when type == ElementType.Pillow => LevelEditorMode.EditPillows,
        ElementCategory.Cage => LevelEditorMode.EditCages,
        ElementCategory.Booster when Element.Create(type, ElementColor.None) is CageElement => LevelEditorMode.EditCages,
        ElementCategory.Element or ElementCategory.Collector or ElementCategory.Milk or ElementCategory.Booster =>
            LevelEditorMode.EditSimpleBlockers,
        ElementCategory.Switcher => LevelEditorMode.EditSwitchers,
        ElementCategory.Experiment => LevelEditorMode.EditExperiments,
        ElementCategory.Chain => LevelEditorMode.EditChains,
        ElementCategory.Bonuses => LevelEditorMode.Bonuses,
        _ => null,
    };

    private void PickModeFromElement(Position p)
    {
        // A cell without a piece gives its floor as the tool, so holes and rails can be picked
        // too.
        if (GetPresetAt(p, ElementCategory.AllEditable) is not { } found) UseTileTool(GetTilePresetAt(p).CellState);
        else if (ModeFor(found.Type) is not null) UseElementTool(found.Type, found.Color);
        else BrokenWarning.Warn($"Unsupported element category: there is no tool for {found.Type}.");
    }

    /// <summary>
    /// Answers false because nothing was changed, which lets it stand as an arm of the switch.
    /// </summary>
    private bool AskForTool()
    {
        BrokenWarning.Tell("Choose a tool on the left first.");
        return false;
    }

    /// <summary>
    /// While isStrokeNoted is true, AddUndoStep replaces the last step. Resetting it gives the next
    /// change a step of its own, so one Undo takes back one stroke.
    /// </summary>
    private void EndStrokes()
    {
        isStrokeNoted = false;
        chainEditor.EndChain();
        pathEditor.EndPath();
    }
}
