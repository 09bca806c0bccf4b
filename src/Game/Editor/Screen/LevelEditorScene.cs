/*
 * Assembles the editor's scene in code, along with a scene for element previews and the button
 * that leads back from a tried game. Build makes the camera first, then the board that needs it,
 * then the commands that need the board, and last the sheet whose controls call them. The board
 * lives in the world, while the panels lie on a canvas above it, so EditorDesk moves and zooms the
 * camera to bring the board into the gap between them.
 */
using System.Numerics;
using Noxa.Assets;
using Noxa.LevelEditor;
using Noxa.Ui;
using static Noxa.Engine.UiBuilder;
using static Noxa.LevelEditor.EditorWidgets;
using static Noxa.LevelEditorMetadata;

namespace Noxa;

/// <summary>The level editor: tools on the left, the board in the middle, the level's numbers on the right.</summary>
public static partial class LevelEditorScene
{
    /// <summary>
    /// These are lengths on the sheet, used for the panels and again as the desk's padding around
    /// the board. They put the board's middle (660 - 640) / 2 = 10 to the right of the window's and
    /// (210 - 96) / 2 = 57 above it.
    /// </summary>
    private const float ToolsWidth = 660, SettingsWidth = 640, AboveBoard = 96, BelowBoard = 210;

    private static readonly Color Green = Color.Parse("#2E9E4B");

    [Scene(SceneNames.LevelEditor)]
    public static SceneObject Build()
    {
        var camera = MakeCamera();
        var editor = MakeBoard(camera);
        var commands = new LevelEditorCommands(editor);
        // Made ahead of the panels, since the middle column shows it and the replay page holds on
        // to it.
        var play = Push("Play", 150, Pictures.Interface.Play, Green).Does(commands.Play);
        var desk = Make<EditorDesk>("Desk").Containing(
            Row(Tools(editor), Middle(editor, commands, play), Settings(editor, commands, play)).Fill());
        (desk.Camera, desk.AroundBoard) = (camera, new Padding(ToolsWidth, AboveBoard, SettingsWidth, BelowBoard));
        return Group(SceneNames.LevelEditor, camera, Widgets.Events(), editor, Sheet("Screen", desk));
    }

    /// <summary>
    /// Needs no board or panels: the generator works with the camera alone, and ends the current
    /// run, if there is one, when it is done.
    /// </summary>
    [Scene(SceneNames.ElementPreviews)]
    public static SceneObject BuildPreviews()
    {
        var camera = MakeCamera();
        return Group(SceneNames.ElementPreviews, camera, new SceneObject("Generator")
            .With<LevelEditorItemPreviewGenerator>(it => (it.PreviewCamera, it.OnDone) = (camera, () => GameRun.Current?.End())));
    }

    /// <summary>For the level's screen: one click leads from a game that is being tried back to the editor.</summary>
    public static Canvas WayBack() => Sheet("Designer", Make<EditorDesk>("Desk").Containing(
            Push("Back to the editor", 280).At(160, 48).With(new LeaveLevelButton())))
        .With(new LevelEditorVisibility { VisibleInLevelEditor = true });

    /// <summary>
    /// Both the editor's desk and the way back go through here, so they share one sorting layer.
    /// </summary>
    private static Canvas Sheet(string name, Node content)
    {
        var sheet = Canvas(name, content);
        sheet.SortingLayer = Layers.UI;
        return sheet;
    }

    private static Camera MakeCamera() => new SceneObject("Camera") { Tag = "MainCamera" }.With<AudioListener>()
        .Add<Camera>(it => it.BackgroundColor = Desk);

    /// <summary>
    /// The grid needs the editor, the camera and the pointer, so these are made before it, and it
    /// is configured as it is added.
    /// </summary>
    private static LevelEditorGameBoard MakeBoard(Camera camera)
    {
        const ElementCategory floors = ElementCategory.Tile, bonuses = ElementCategory.Bonuses;
        var editor = new SceneObject("Board").Add<LevelEditorGameBoard>();
        var pointer = EditorCell.Plate("Pointer", default, EditorCell.Size, Color.White.WithAlpha(0.2f));
        pointer.GetComponent<SpriteRenderer>()!.SortingOrder = -1;
        // FollowsGame is turned off because there is no running game here to take the cells from.
        editor.BackgroundTiles = new SceneObject("Cells").Add<GameBoardBackgroundTiles>(it => it.FollowsGame = false);
        editor.EditorGrid = new SceneObject("Grid").Containing(pointer)
            .Add<GameBoardEditorGrid>(it => (it.Editor, it.Camera, it.Pointer) = (editor, camera, pointer));
        // The categories are split without gap or overlap: Elements takes all that is neither
        // floor nor bonus, so a new category would appear there by itself. Elements are drawn at
        // 0.6, the other two layers at full scale.
        return editor.Containing(
            editor.BackgroundTiles, Layer("Floors", floors, 1), Layer("Elements", ~(floors | bonuses), 0.6f), Layer("Bonuses", bonuses, 1),
            editor.EditorGrid, Rulers());

        static SceneObject Layer(string name, ElementCategory shown, float scale) =>
            new SceneObject(name).With<GameBoardElementPreview>(it => (it.ShownCategories, it.ElementScale) = (shown, scale));
    }

    /// <summary>Rows and columns are counted as the level's check names them.</summary>
    private static SceneObject Rulers()
    {
        const int side = LevelEditorGameBoard.Side;
        var rulers = new SceneObject("Rulers");
        for (int i = 0; i < side; i++)
        {
            // One number serves a column and a row. For i = 3, a 4 goes above the top cell of the
            // fourth column and to the left of the first cell of the fourth row.
            Vector3 top = BoardSpace.ToPoint(new(i, 0), side, side), left = BoardSpace.ToPoint(new(0, i), side, side);
            rulers.Transform.Containing(
                EditorCell.Number($"{i + 1}", new Vector2(top.X, top.Y + 0.56f), Faint),
                EditorCell.Number($"{i + 1}", new Vector2(left.X - 0.58f, left.Y), Faint));
        }
        return rulers;
    }

    private static Image Tools(LevelEditorGameBoard editor)
    {
        (string Title, string Remark, ElementCategory Categories)[] groups =
        [
            ("Pieces", "free cells get random ones", ElementCategory.Element),
            ("Floors", "'Blocked' cuts holes; drag to lay a track", ElementCategory.Tile),
            ("Elements", "a further click turns what can turn", ElementCategory.Element | ElementCategory.Collector | ElementCategory.Milk),
            ("Cages", "hold what stands in their cell", ElementCategory.Cage),
            ("Switchers", "cover their cell", ElementCategory.Switcher),
            ("Chains", "drag from the head to the tail", ElementCategory.Chain),
            ("Experiments", "", ElementCategory.Experiment),
            ("Bonuses", "a further click turns them", ElementCategory.Bonuses),
            ("Boosters", "", ElementCategory.Booster),
        ];
        // The array matters: boxes is read twice below, and a lazy query would build a second set,
        // leaving the filter with lists that are not on the screen. Only the first group gets the
        // pillows tool, so its place in the table counts.
        var boxes = groups.Select((group, i) => List(4, group.Title)
            .With(new LevelEditorElementToolBox { Editor = editor, Categories = group.Categories, PillowsTool = i == 0 })).ToArray();
        // The filter is given the grids alone, while the column shows each grid under its heading.
        // Zip pairs them by position.
        return Panel(ToolsWidth, Searchable("Tool filter", "Find a tool by its name", [.. boxes.Select(box => box.Transform)],
            [.. groups.Zip(boxes, (group, box) => (Node)Column(4, Heading(group.Title, group.Remark), box))]));
    }

    /// <summary>
    /// A last row that is not full begins at the start of the grid, under the first column.
    /// </summary>
    private static Grid List(int columns, string name, float gap = 8)
    {
        var list = Grid(columns, gap).Named(name);
        list.LastRow = Align.Start;
        return list;
    }

    private static Stack Middle(LevelEditorGameBoard editor, LevelEditorCommands commands, Button play)
    {
        var number = Field("Level number", "Level").Width(110);
        // Enter passes on the submitted text, and the Load button below reads the field when
        // clicked; both end in the same command.
        number.OnSubmitted += commands.LoadLevel;
        var hand = new LevelEditorHand { Editor = editor, Icon = Picture(null, 52), Label = Write("", OnDesk).Left().Wrap().Fill() };
        var advice = Write("", Small with { Color = Palette.Gold }).Named("Advice").Wrap().Fill();
        // The advice must sit on the text's own object, where it looks for the Text that it writes
        // to.
        advice.With(new LevelEditorAdvice { Editor = editor });
        var showPillows = Tick("Show dealt pieces", OnDesk).Width(260);
        showPillows.OnValueChanged += editor.SetShowPillows;
        // The board gets the notice too, so that it can raise warnings itself. It sleeps until
        // something is shown.
        var notice = editor.BrokenWarning = new LevelEditorNotice { Text = Write("", Small with { Color = Color.White }).Wrap() };
        notice.Plate = Plate(Palette.Alarm).Named("BrokenWarning").Containing(notice.Text.Fill((16, 4))).With(notice).Asleep();
        // The free space in the middle pushes the last rows to the bottom and leaves the board in
        // view. The top row ends at 20 + 56 = 76, within the 96 kept above the board. The notice
        // comes after the advice in their layer, and so covers it.
        return Column(8,
            Row(12,
                play,
                Push("Undo", 116).Does(editor.Undo),
                Push("Clear", 116).Does(editor.StartAnew),
                Row(8, hand.Icon, hand.Label).Named("In hand").Height(ControlHeight).With(hand),
                number,
                Push("Load", 116).Does(() => commands.LoadLevel(number.Value))).Height(ControlHeight),
            Space(),
            Layers(advice, notice).Height(92),
            Write("Left button: paint    Right: erase    Middle or Ctrl + click: pick    Ctrl + Z: undo", OnDesk),
            Row(showPillows, Write($"Build: {BuildInfo.instance?.BuildString}", OnDesk).Right().FillWidth())).Fill().Padding(20);
    }
}
