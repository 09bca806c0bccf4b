/*
 * Compares the board's tool with the last one drawn in each Update, and sets picture and name anew
 * when they differ.
 */
using Noxa.LevelEditor;
using Noxa.Switcher;

namespace Noxa;

/// <summary>Shows the tool in hand, whose button may be far down its list or filtered away.</summary>
public sealed class LevelEditorHand : Component
{
    public LevelEditorGameBoard Editor = null!;
    public Image Icon = null!;
    public Text Label = null!;

    private (LevelEditorMode, GameBoard.CellState, ElementType, ElementColor) shown;

    protected override void Update()
    {
        var tool = (Editor.Mode, Editor.TileToolState, Editor.ToolType, Editor.ToolColor);
        Icon.Enabled = tool.Mode != LevelEditorMode.ViewOnly;
        // While only viewing, the icon is off and shown keeps the last drawn tool, so a return to
        // that same tool needs no new picture.
        if (tool == shown || !Icon.Enabled) return;
        shown = tool;
        bool isTile = tool.Mode == LevelEditorMode.EditTiles;
        Icon.Sprite = isTile ? GameBoardTileSpriteMap.Get(tool.TileToolState) : LevelEditorIcons.GetSprite(tool.ToolType, tool.ToolColor);
        RequirementContainer.Enlarge(Icon);
        Label.Value = EditorWidgets.InWords(isTile ? $"{tool.TileToolState}" : $"{tool.ToolType}");
    }
}
