/*
 * Builds the right panel from three pages, of which the tabs keep one awake. Each page is a column
 * of small builders that make fields and buttons, and hand them to the component or command that
 * does the work. Those components are given their editor and controls first, and are attached to a
 * node at the end.
 */
using Noxa.Assets;
using Noxa.Ui;
using static Noxa.Engine.UiBuilder;
using static Noxa.LevelEditor.EditorWidgets;

namespace Noxa;

/// <summary>The right panel, with a page for making the level and one for testing it.</summary>
public static partial class LevelEditorScene
{
    private static Image Settings(LevelEditorGameBoard editor, LevelEditorCommands commands, Button play)
    {
        // Made here because two places need it: Bot fills in its button and texts, and the panel,
        // which stays awake, carries it.
        var bot = new LevelEditorRunBotButton { Editor = editor };
        var tabs = new ToggleGroup();
        var level = Column(12, Numbers(editor), Drops(editor), Goals(editor), LevelText(commands)).FillHeight();
        // The page must be put to sleep before its tab is made, since Tab reads from the page
        // whether it starts as the chosen one.
        var tests = Column(28, Bot(bot), Replay(editor, play), LastError(commands)).FillHeight().Asleep();
        var drafts = Drafts(editor).FillHeight().Asleep();
        // The bot goes on while its page is out of sight.
        return Panel(SettingsWidth,
            Row(8, Tab("Level", level, tabs), Tab("Bot and replay", tests, tabs), Tab("Drafts", drafts, tabs)).With(tabs),
            level, tests, drafts).With(bot);
    }

    private static Toggle Tab(string title, Stack page, ToggleGroup tabs)
    {
        // A dark copy of the tab, with the same title in white, covers the light one while the tab
        // is on.
        var chosen = Plate(Palette.Ink).Containing(Write(title, Normal with { Color = Color.White }).Fill());
        var tab = Plate(Color.Parse("#E4DFF3")).Named(title).Height(ControlHeight).Containing(Write(title, Normal).Fill(), chosen)
            .SceneObject.Add<Toggle>();
        // Longer titles get more of the row: "Level", "Bot and replay" and "Drafts" take shares of
        // 5, 14 and 6.
        tab.RectTransform.Share = title.Length;
        (tab.OnLook, tab.IsOn, tab.Group) = (chosen.SceneObject, page.SceneObject.Active, tabs);
        // Added after IsOn is set, so that first value does not run the handler. The page already
        // has the matching state.
        tab.OnValueChanged += isOn => page.SceneObject.Active = isOn;
        return tab;
    }

    /// <summary>
    /// The box brings the behaviour and the field the looks: both end up on one object, beneath
    /// their label. The editor is set before the box is attached.
    /// </summary>
    private static Stack Number(string label, LevelEditorNumberBox box, LevelEditorGameBoard editor, float share = 1)
    {
        box.Editor = editor;
        var labelled = Labelled(label, Field(label).With(box));
        labelled.RectTransform.Share = share;
        return labelled;
    }

    /// <summary>
    /// Moves and colours get narrower boxes than the scores: of 4.6 shares in all, they take 0.8
    /// each.
    /// </summary>
    private static Stack Numbers(LevelEditorGameBoard editor) => Row(8,
        Number("Moves", new LevelEditorMovesBox(), editor, 0.8f),
        Number("Colours", new LevelEditorColorsBox(), editor, 0.8f),
        Number("1 star", new LevelEditorScoreBox { Stars = 1 }, editor),
        Number("2 stars", new LevelEditorScoreBox { Stars = 2 }, editor),
        Number("3 stars", new LevelEditorScoreBox { Stars = 3 }, editor));

    /// <summary>
    /// The padding of 22 at the right equals what Searchable keeps free for its track, so these
    /// columns line up with those of the goals below.
    /// </summary>
    private static Stack Drops(LevelEditorGameBoard editor) => Column(
        Heading("Drops", "one falls in among so many pieces"), Amounts("Drops", new LevelEditorDrops { Editor = editor }))
            .Padding(new(0, 0, 22, 0));

    private static Stack Goals(LevelEditorGameBoard editor)
    {
        // The grid is passed on twice: its Transform tells the filter which rows to narrow down,
        // and the grid itself is what scrolls.
        var goals = Amounts("Goals", new LevelEditorGatherers { Editor = editor });
        return Column(Heading("Goals", "so many must be collected"),
            Searchable("Goal filter", "Find a goal: pillow, grass, …", [goals.Transform], Column(goals))).FillHeight();
    }

    /// <summary>
    /// Drops and goals share this two-column grid; the component given as rows makes the difference
    /// between them.
    /// </summary>
    private static Grid Amounts(string name, LevelEditorAmounts rows)
    {
        var list = List(2, name).With(rows);
        list.Gap = new(20, 2);
        return list;
    }

    private static Stack LevelText(LevelEditorCommands commands)
    {
        // Both buttons pass on the field itself, not its text, so a command works with what stands
        // there at the moment of the click.
        var text = Field("Level data", "Paste a level here");
        return Column(Heading("Level text"), Row(8,
            text,
            Push("Import", 120).Does(() => commands.ImportLevelData(text)),
            Push("Export", 120).Does(() => commands.ExportLevelData(text))));
    }

    private static Stack Bot(LevelEditorRunBotButton bot)
    {
        var address = Field("Bot address", LevelEditorRunBotButton.LocalBot);
        // The address is kept in a static member of the board, not in this field: it is read once
        // here, and written back, without outer spaces, when editing ends.
        address.Value = LevelEditorGameBoard.BotUrl;
        address.OnEndEdit += url => LevelEditorGameBoard.BotUrl = url.Trim();
        var final = Tick("Final run: longer and surer");
        final.OnValueChanged += isOn => bot.RunAsFinal = isOn;
        bot.Button = Push("Run bot", 160).Does(bot.RunBot);
        bot.ResultText = Write("", Normal).Named("Bot result").Left().FillWidth().Height(40);
        // One text for each attempt key, in the order of the keys. The row below shows them in
        // that same order.
        bot.AttemptsDetails = [.. LevelEditorRunBotButton.AttemptKeys.Select(_ => Write("", Normal).FillWidth().Height(76))];
        bot.ScoresDetails = Write("", Normal).Left().FillWidth();
        bot.DetailsRoot = Column(8,
            Write("Moves added, and the tries that a win then takes", Remark).Left().FillWidth(),
            Row(8, [.. bot.AttemptsDetails.Select(text => (Node)text)]),
            bot.ScoresDetails).Asleep().SceneObject;
        // The details sleep at first, and the fixed height holds their room, so the sections below
        // do not jump when they appear.
        return Column(8, Heading("Bot", "'Solver serve' starts one"), Row(8, address, bot.Button), final, bot.ResultText,
            Column(bot.DetailsRoot).Height(160));
    }

    private static Stack Replay(LevelEditorGameBoard editor, Button play)
    {
        // There are two ways to a replay: a whole report, read on the click of its button, or
        // moves typed in below, with seed, level and switches set by hand. The first also gets the
        // Play button.
        var import =
            new LevelEditorReplayImportButton { Editor = editor, Play = play, ReplayData = Field("Replay data", "Paste its report here") };
        var moves = new LevelEditorMovesReplay
        {
            Editor = editor,
            Text = Field("Moves replay", "From the log: 'Level … ended with data'"),
            NightmareState = Tick("Nightmare"),
            CoinsState = Tick("Coins"),
            CloverState = Tick("Clovers"),
            SpecialItemsState = Tick("Special items"),
            StellarField = Tick("Stellar field"),
        };
        // Both components are attached to the column only here, once their fields and ticks have
        // been made and placed.
        return Column(10,
            Heading("Replay", "watch a player's game"),
            Row(8, import.ReplayData, Push("Replay", 160, Pictures.Interface.Play).Does(import.ImportReplayData)),
            Labelled("Or enter its moves, and press Play", moves.Text),
            Row(8, Number("Seed", new LevelEditorSeed(), editor), Number("Played as level", new LevelEditorReplayLevel(), editor)),
            List(3, "Switches")
                .Containing(moves.NightmareState, moves.StellarField, moves.SpecialItemsState, moves.CoinsState, moves.CloverState),
            Row(Space(), Push("End replay", 200).Does(editor.EndReplay)).Height(ControlHeight)).With(import).With(moves);
    }

    private static Stack Drafts(LevelEditorGameBoard editor)
    {
        // The remark is made first because the draft list takes its object as Empty; it stands
        // above the scrolled list, not in it.
        var none = Write("None yet. Load another level, and yours comes here.", Remark).Left().Wrap().FillWidth();
        var list = Column(8).FillWidth().With(new LevelEditor.LevelEditorDraftList { Editor = editor, Empty = none.SceneObject });
        return Column(Heading("Drafts", "what made way for another level"), none, Scroll(8, list).FillHeight());
    }

    /// <summary>
    /// The field starts empty, without a hint, and is handed to the command on each click.
    /// </summary>
    private static Stack LastError(LevelEditorCommands commands)
    {
        var report = Field("Error data");
        return Column(Heading("Last error"), Row(8, report, Push("Fetch", 160).Does(() => commands.GetLastErrorData(report))));
    }
}
