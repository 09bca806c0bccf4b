/*
 * Builds its buttons once, in Start, from the enum values that fit Categories and PillowsTool.
 * Both Add methods prepare a LevelEditorElementTool and a name, and the shared Add puts that tool
 * on a plate with icon and label, wires the click to it and hangs the button under this transform.
 * Editor, Categories and PillowsTool therefore have to be set before Start runs.
 */
using Noxa.Assets;
using Noxa.LevelEditor;
using Noxa.Switcher;
using static Noxa.Engine.UiBuilder;
using static Noxa.LevelEditor.EditorWidgets;
using static Noxa.LevelEditorMetadata;
using static Noxa.Switcher.GameBoard;

namespace Noxa;

/// <summary>Fills itself with a button for each floor, kind and colour of its categories.</summary>
public sealed class LevelEditorElementToolBox : Component
{
    private const float ButtonHeight = 148, IconSize = 78;
    /// <summary>
    /// Counts the letters of the kind alone: a kind of 12 letters keeps its colour line, one of 13
    /// loses it.
    /// </summary>
    private const int LongestWithColor = 12;

    public LevelEditorGameBoard Editor = null!;
    public ElementCategory Categories;

    /// <summary>It offers the plain pieces and nothing else; other boxes never offer them.</summary>
    public bool PillowsTool;

    protected override void Start()
    {
        if (Categories.HasFlag(ElementCategory.Tile))
            foreach (var state in Enum.GetValues<CellState>().Where(state => state != CellState.NotDefined)) AddTileButton(state);
        foreach (var type in Enum.GetValues<ElementType>())
        {
            // The Tile flag is masked out because floors have had their buttons already. The
            // second test reads as (type == Pillow) != PillowsTool, so a pillow box skips all but
            // pillows and the others skip just them.
            if ((GetElementCategory(type) & Categories & ~ElementCategory.Tile) == 0 || type == ElementType.Pillow != PillowsTool) continue;
            foreach (var color in LevelEditorIcons.ColorsOf(type)) AddButton(type, color);
        }
    }

    private void AddTileButton(CellState state) => Add(new() { CellState = state }, $"{state}", GameBoardTileSpriteMap.Get(state));

    private void AddButton(ElementType type, ElementColor color) => Add(
        new() { ElementType = type, ElementColor = color },
        HasColors(type) ? $"{type}\n{color}" : $"{type}",
        LevelEditorIcons.GetSprite(type, color));

    private void Add(LevelEditorElementTool tool, string name, Sprite? picture)
    {
        var icon = picture is null ? null : Picture(picture, IconSize).Named("Icon").At(Corner.Top, 0, 8 + IconSize / 2);
        if (icon is not null) RequirementContainer.Enlarge(icon);
        // A kind that has colours but is offered with None gets the random mark.
        bool isRandom = HasColors(tool.ElementType) && tool.ElementColor == ElementColor.None;
        // Two lines are all the room there is; the picture tells the colour as well.
        string kind = name.Split('\n')[0], label = kind.Length > LongestWithColor ? kind : name;
        (tool.Editor, tool.ButtonImage) = (Editor, Plate(Color.White).Height(ButtonHeight));
        // The object keeps the full name even where the label drops the colour, so
        // LevelEditorToolFilter still finds the button by its colour.
        var button = tool.ButtonImage.Named(name).With(tool).Containing(
            icon,
            Write(InWords(label), Small).Wrap().Fill(new Padding(3, icon is null ? 4 : IconSize + 6, 3, 2)),
            isRandom ? Picture(Pictures.Editor.Random, 36).Named("RandomIndicator").At(Corner.TopRight, -24, 24) : null);
        button.SceneObject.Add<Engine.Button>().Does(tool.SetTool);
        button.Transform.SetParent(Transform, keepWorldPlace: false);
    }
}
