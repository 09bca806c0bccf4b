using Noxa.LevelEditor;
using Noxa.Switcher;
using static Noxa.LevelEditorMetadata;

namespace Noxa;

/// <summary>What the marks on a cell tell and change: its number, the kind that it waits for, a colour left to chance.</summary>
public sealed partial class LevelEditorGameBoard
{
    private const int LargestCounter = 99;

    public bool HasElementCounter(Position p) => GetMarked(p) is { } entry && EditorKinds.ElementsWithCounters.Contains(entry.Type);

    public int GetElementCounter(Position p) => HasElementCounter(p) ? GetMarked(p)!.AdditionalParam : 1;

    public void AddToElementCounter(Position p, int amount)
    {
        if (!HasElementCounter(p)) return;
        var entry = GetMarked(p)!;
        // Levels from elsewhere may count further: they go down step by step.
        entry.AdditionalParam = Math.Clamp(entry.AdditionalParam + amount, 1, Math.Max(LargestCounter, entry.AdditionalParam));
        RefreshBoard(addUndoStep: true);
    }

    public bool HasElementDynamicElement(Position p) =>
        GetMarked(p) is { } entry && EditorKinds.ElementsWithDynamicElements.Contains(entry.Type);

    public ElementKey GetElementDynamicElement(Position p) => GetMarked(p) is { } entry
        ? new ElementKey(entry.DynamicElementType, entry.DynamicElementColor)
        : new ElementKey(ElementType.None, ElementColor.None);

    public bool HasElementRandomColor(Position p) => GetMarked(p) is { Color: <= ElementColor.None } entry && HasColors(entry.Type);

    public bool IsPositionBlocked(Position p) => GetPresetAt(p, ElementCategory.Element)?.Type == ElementType.None;

    private void OnEditorDynamicElementClicked(Position p)
    {
        if (GetMarked(p) is not { } entry) return;
        if (Mode is LevelEditorMode.ViewOnly or LevelEditorMode.EditTiles)
        {
            BrokenWarning.Tell($"Take the tool of the kind that the {entry.Type} shall wait for, then click its mark.");
            return;
        }
        (entry.DynamicElementType, entry.DynamicElementColor) = (ToolType, ToolColor);
        (entry.IsCageInDynamic, entry.IsSwitcherInDynamic) = (Mode == LevelEditorMode.EditCages, Mode == LevelEditorMode.EditSwitchers);
        RefreshBoard(addUndoStep: true);
    }

    /// <summary>A chain bears its marks on its head, a big element on its first cell.</summary>
    private PresetElement? GetMarked(Position p) => GetPresetAt(p, ElementCategory.AllEditable, searchBigElements: false) switch
    {
        PresetChain { Chain: not ChainElement.ChainType.Head } => null,
        var entry => entry,
    };
}
