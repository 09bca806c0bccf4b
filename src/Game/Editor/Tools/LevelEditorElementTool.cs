/*
 * CellState decides what a button stands for: any value but NotDefined makes it a floor button,
 * otherwise it stands for one pair of kind and colour. A click passes that choice to the editor
 * through SetTool, and Update compares the editor's choice with the button's own in every frame to
 * colour the plate.
 */
using Noxa.Switcher;

namespace Noxa;

/// <summary>A button that puts its floor or its kind into the designer's hand, and is lit while it is there.</summary>
public sealed class LevelEditorElementTool : Component
{
    private static readonly Color ActiveColor = new(0.361f, 0.8f, 0.416f), InactiveColor = new(0.867f, 0.867f, 0.867f);

    public LevelEditorGameBoard Editor = null!;
    public Image ButtonImage = null!;
    public GameBoard.CellState CellState = GameBoard.CellState.NotDefined;
    public ElementType ElementType = ElementType.None;
    public ElementColor ElementColor;

    public bool IsTile => CellState != GameBoard.CellState.NotDefined;

    /// <summary>
    /// Floor buttons are ruled out in the last case because their ElementType stays None, which
    /// would match an editor that holds no kind.
    /// </summary>
    public bool IsCurrent => Editor.Mode switch
    {
        LevelEditorMode.ViewOnly => false,
        LevelEditorMode.EditTiles => Editor.TileToolState == CellState,
        _ => !IsTile && (Editor.ToolType, Editor.ToolColor) == (ElementType, ElementColor),
    };

    public void SetTool()
    {
        if (IsTile) Editor.UseTileTool(CellState);
        else Editor.UseElementTool(ElementType, ElementColor);
    }

    protected override void Update() => ButtonImage.Color = IsCurrent ? ActiveColor : InactiveColor;
}
