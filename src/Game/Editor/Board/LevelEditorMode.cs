namespace Noxa;

/// <summary>What the left button does on the editor's board.</summary>
public enum LevelEditorMode
{
    ViewOnly,
    EditTiles,
    EditPillows,
    EditSimpleBlockers,
    EditCages,
    EditChains,
    EditExperiments,
    EditSwitchers,
    Bonuses,
}
