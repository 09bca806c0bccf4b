/*
 * Follows levels through drawing, playing, exporting, drafts, imports, replays and the bot, and
 * checks that what comes out matches what went in. Most tests drive one Designer and compare the
 * board's text, the move count and the notice. Tests that need real moves call PlayAMove, which
 * waits with WaitForCalm before and after its swap; Record uses it to produce a game for the
 * replay test. Preferences, the disk and the running game are reached through static members, so a
 * test must look at them while its own run is alive.
 */
using System.Net;
using System.Net.Sockets;
using Noxa.Levels;
using Noxa.Solver;
using Noxa.StateFlow;
using Noxa.Switcher;

namespace Noxa.Tests;

/// <summary>How levels and games get into the editor and out of it.</summary>
public sealed class EditorRoadTests
{
    [Fact]
    public void ALevelIsDrawnPlayedAndExportedAsAShippedOne()
    {
        using var designer = new Designer();
        designer.Take("Blocked");
        designer.Paint((0, 8), (8, 8));
        designer.Take("Moon");
        designer.Paint((3, 4), (5, 4));
        designer.Enter("Goal filter", "moon");
        designer.Enter("Goals/Moon/Amount", "3");
        designer.Enter("Moves", "1");
        designer.Enter("Colours", "1");
        // A colour count of 1 is raised to 3, the least the field accepts here.
        Assert.Equal("3", designer.Host.Find("Colours").GetComponent<InputField>()!.Value);
        designer.Enter("Colours", "4");
        designer.Enter("1 star", "12000");
        // Star scores may not fall from one star to the next: with 12000 for the first, the second
        // stands at 12000 as well, and the third stays above them at 15000.
        Assert.Equal((12000, 12000, 15000), (Score(1), Score(2), Score(3)));
        string drawn = designer.Board.ShownLevel!;

        designer.Run.Click("Play");
        var game = designer.Host.Find<GameBoardController>();
        Assert.Equal(
            (1, ElementType.Moon), (GameBoardController.GameState!.Moves, GameBoardController.GameState.Requirements.Single().Type));
        Assert.True(Game.instance!.AutoBonusEnabled, "The bot plays with bonuses in cascades.");
        // The designer may go on beyond the last move, to the win.
        for (int i = 0; i < 200 && game.IsAlive() && GameBoardController.GameState?.IsWon() == false; i++) PlayAMove(designer.Host, game);
        designer.WaitFor(SceneNames.LevelEditor);
        designer.Take("Box");
        // Take has typed its own text into the filter, so the filter has to be set after it to be
        // the one that must survive the trip into the game.
        designer.Enter("Tool filter", "cages");
        designer.Run.Click("Play", "Back to the editor");
        Assert.Equal((SceneNames.LevelEditor, drawn), (designer.Run.Screen, designer.Board.ShownLevel));
        Assert.Equal(
            (ElementType.Box, "cages"), (designer.Board.ToolType, designer.Host.Find("Tool filter").GetComponent<InputField>()!.Value));
        Assert.All(["Cages/Box", "Cages/Bubble"], tool => Assert.True(designer.Host.Find(tool).ActiveInHierarchy));

        // Reopening comes before the export, so the exported text also proves that the level
        // outlived a restart.
        designer.Run.Reopen();
        designer.Run.Click("Export");
        // Only the board comes from the clipboard. The header written here gives 30 moves, so the
        // trial below is not held to the single move set in the editor.
        var level = LevelDrawing.Parse(61, $"title: Moons\nidea: Three in a row.\nmoves: 30\nboard: {Clipboard.Text}");
        Assert.Equal(drawn, level.Data);
        Assert.Empty(LevelCheck.Problems(level.Data));
        Assert.True(Trial.Run(new LevelFile(level.Title, 61, level.Moves, level.Data), 5, (_, _) => new GreedyPlayer(), 1).WinRate > 0);
        Assert.Empty(designer.Run.Errors);

        int Score(int stars) => designer.Board.GetScoreForStars(stars);
    }

    [Fact]
    public void ALevelThatMakesWayForAnotherBecomesADraftIfSomebodyHasDrawnIt()
    {
        using var designer = new Designer();
        string empty = designer.Board.ShownLevel!;
        designer.Take("Moon");
        designer.Paint((4, 4));
        designer.Enter("Moves", "17");
        string drawn = designer.Board.ShownLevel!;
        designer.Load(20);
        // Level 20 was only loaded and not drawn on, so giving way to 21 must not turn it into a
        // second draft; Assert.Single below depends on that.
        designer.Load(21);
        designer.Run.Reopen();
        designer.Run.WaitForRest();
        designer.Host.WaitUntil(() => designer.Board.ShownLevel is not null);
        string loaded = designer.Board.ShownLevel!;
        designer.Run.Click("Clear", "Drafts");
        Assert.Equal(empty, designer.Board.ShownLevel);
        var draft = Assert.Single(designer.Host.Find<LevelEditor.LevelEditorDraftList>().GetComponentsInChildren<Engine.Button>());
        designer.Host.Click(draft.SceneObject);
        Assert.Equal((drawn, 17), (designer.Board.ShownLevel, designer.Board.Moves));
        // The first undo takes back the opening of the draft and the second takes back Clear,
        // which leads to the level that was loaded before.
        designer.Host.Click("Undo");
        designer.Host.Click("Undo");
        Assert.Equal(loaded, designer.Board.ShownLevel);
        Assert.Empty(designer.Run.Errors);
    }

    /// <summary>The editor may have become stricter since.</summary>
    [Fact]
    public void TheLastRunsLevelBecomesADraftWhenItIsRefused()
    {
        using var designer = new Designer();
        string empty = designer.Board.ShownLevel!;
        designer.Enter("Moves", "17");
        // Putting an entry into the empty "gatherers" list gives a level that can be stored as
        // text but that the editor refuses to set up.
        string refused = empty.Replace("\"gatherers\":[]", "\"gatherers\":[[7,1,0,7,20]]");
        // The text goes straight into the stored preset, past the editor's own checks, and is read
        // when the run reopens.
        Machine.Preferences.SetString("Noxa.LevelEditor.LastPreset", refused);
        designer.Run.Reopen();
        designer.Run.WaitForRest();
        designer.Host.WaitUntil(() => designer.Board.ShownLevel is not null);
        Assert.Contains("waits under 'Drafts'", designer.Notice);
        designer.Run.Click("Drafts");
        // Opening the draft is refused for the same reason as at the start, and the board must
        // keep the empty level it already shows.
        designer.Host.Click(designer.Host.Find<LevelEditor.LevelEditorDraftList>().GetComponentInChildren<Engine.Button>()!.SceneObject);
        Assert.Contains("nothing has changed", designer.Notice);
        string draft = File.ReadAllText(Assert.Single(Directory.GetFiles(Path.Combine(Machine.Folders.PersistentData, "Drafts"))));
        // The draft file keeps the refused text letter for letter under "data", together with the
        // move count of 17 that was entered before.
        Assert.Equal(
            (empty, refused, 17), (designer.Board.ShownLevel, JsonNode.Parse(draft)["data"].AsText, JsonNode.Parse(draft)["moves"].AsInt));
    }

    [Fact]
    public void AFullDiskLeavesTheLevelOnTheBoardAndNoRemainsOfDrafts()
    {
        using var designer = new Designer();
        designer.Take("Moon");
        designer.Paint((4, 4));
        string drawn = designer.Board.ShownLevel!;
        var disk = Machine.Disk;
        // The real disk stays in a local variable, because it does the work inside the FullDisk
        // and is put back for the second half of the test.
        Machine.Disk = new FullDisk(disk);
        designer.Run.Click("Clear");
        Assert.Contains("stays here", designer.Notice);
        Assert.Equal(drawn, designer.Board.ShownLevel);
        // FullDisk leaves an empty file behind before it throws, so an empty folder shows that the
        // failed draft was cleaned up.
        Assert.Empty(Directory.GetFiles(Path.Combine(Machine.Folders.PersistentData, "Drafts")));
        Machine.Disk = disk;
        // With room on the disk the same click goes through and leaves exactly one draft, so the
        // earlier failure has not spoilt the level for saving.
        designer.Run.Click("Clear");
        Assert.Single(Directory.GetFiles(Path.Combine(Machine.Folders.PersistentData, "Drafts")));
    }

    [Fact]
    public void EveryShippedLevelComesOutAsItWentIn()
    {
        using var designer = new Designer();
        foreach (string file in Directory.GetFiles(GameResources.GetUrlFor(""), "Level*.json"))
        {
            var level = LevelFile.Read(file);
            designer.Load(level.Number);
            Assert.Equal(level.Moves, designer.Board.Moves);
            // Levels with more than five colours raise a notice when loaded by number. For these
            // the whole file is pasted and imported as well, and the export must match after that.
            if (JsonNode.Parse(level.Data)["colors"].AsInt > 5)
            {
                Assert.Contains("has 6 colours", designer.Notice);
                designer.Enter("Level data", File.ReadAllText(file));
                designer.Host.Click("Import");
            }
            Assert.Equal(Normal(level.Data), designer.Board.ExportLevelData());
        }
        Assert.Empty(designer.Run.Errors);

        // The file's text is parsed and dumped again, so the comparison rests on what the parsers
        // read and not on how the file happens to be written.
        static string Normal(string data) =>
            PresetParser.DumpToJson(PresetParser.Parse(data, 0, false), RequirementsParser.Parse(data, 0, false));
    }

    [Fact]
    public void EveryGoalAndDropOnOfferSurvivesTheLevelsText()
    {
        using var designer = new Designer();
        var rows = designer.Host.Find("Desk").GetComponentsInChildren<LevelEditorAmounts.Row>();
        // The handler is called directly, which spares finding and typing into each field on the
        // desk.
        foreach (var row in rows) row.GetComponentInChildren<InputField>()!.OnEndEdit!("7");
        Assert.True(designer.Board.ImportLevelData(designer.Board.ExportLevelData()));
        // The name stands on both sides of the comparison only so that a failure tells which row
        // lost its amount.
        Assert.All(rows, row => Assert.Equal((row.Name, 7), (row.Name, row.Amount)));
        // This keeps the test from passing on a list that lacks the goals made from cells, such as
        // Grass.
        Assert.Contains(rows, row => row.ElementType == ElementType.Grass);
    }

    [Fact]
    public void BadTextsAreNamedAndChangeNothing()
    {
        using var designer = new Designer();
        designer.Load(20);
        string level = designer.Board.ShownLevel!;
        int moves = designer.Board.Moves;
        (string Field, string Text, string? Button)[] faults =
        [
            ("Moves", "many", null), ("Moves", "0", null), ("Drops/Nut/Amount", "-1", null), ("Level number", "x", "Load"),
            ("Level number", "9000", "Load"), ("Level data", "{", "Import"), ("Level data", "[1]", "Import"),
            ("Level data", level.Replace("gatherers", "goals"), "Import"),
            ("Level data", level.Replace("\"cols\":9", "\"cols\":8"), "Import"),
            ("Level data", level.Replace("\"entities\":[", "\"entities\":[[20,0,1,1],").Replace(",]", "]"), "Import"),
            ("Moves replay", "swap", null), ("Replay data", "[]", "Replay"), ("Replay data", "{'seed':5,'coinType':'Pearl'}", "Replay"),
            ("Replay data", "{'seed':5,'unlockedSpecialBoosters':[4]}", "Replay"),
        ];
        // Entries without a button are judged when Return ends the edit, the others when their
        // button is clicked. The edited level texts stay valid JSON, so the content itself must be
        // refused: the replacement of ",]" removes the comma left over when the entity list was
        // empty.
        foreach (var (field, text, button) in faults)
        {
            // The replay fields sit behind this button. It is clicked for a single entry, and the
            // replay entries after it find the fields already open.
            if (field == "Moves replay") designer.Host.Click("Bot and replay");
            // Hiding the last warning empties Notice, so the wait below can only end with the one
            // that belongs to this text.
            designer.Board.BrokenWarning.Hide();
            designer.Enter(field, text);
            if (button is not null) designer.Host.Click(button);
            designer.Host.WaitUntil(() => designer.Notice != "");
            if (text == "9000") Assert.Equal("There is no level 9000: the last one is 200.", designer.Notice);
            // A seed of 0 and no replay show that a bad replay text was not taken over in part.
            Assert.Equal((level, moves, 0), (designer.Board.ExportLevelData(), designer.Board.Moves, LevelEditorGameBoard.Seed));
            Assert.False(LevelEditorGameBoard.IsReplaying);
        }
    }

    /// <summary>These levels shuffle their colours and leave bonuses in cascades; the second has six colours.</summary>
    [Theory]
    [InlineData(19)]
    [InlineData(33)]
    public void ARealGameIsPlayedAgainMoveByMove(int level)
    {
        // The game is recorded in a run of its own, which is disposed before the Designer opens
        // the editor.
        var (report, board, score) = Record(level);
        using var designer = new Designer();
        designer.Host.Click("Bot and replay");
        designer.Enter("Replay data", report);
        designer.Host.Click("Replay");
        // The first round starts from the Replay button and the second from Play, which must
        // repeat the same game because the replay is still set.
        for (int time = 0; time < 2; time++)
        {
            designer.WaitFor(SceneNames.InGame);
            var game = designer.Host.Find<GameBoardController>();
            WaitForCalm(designer.Host, game);
            Assert.Equal((board, score), (game.GameBoard.ToString(), GameBoardController.GameState!.Score));
            designer.Run.Click("Back to the editor", "Bot and replay");
            if (time == 0) designer.Host.Click("Play");
        }
        // The recorded report lists "menu" among its finished tutorials, so replaying must have
        // marked it as done.
        Assert.True(Tutorials.instance!.IsDone("menu"));

        // An empty move list field ends the replay. The next game is then a plain one: no score
        // yet, no shuffled colours and no boosters.
        designer.Enter("Moves replay", "");
        designer.Run.Click("Play");
        WaitForCalm(designer.Host, designer.Host.Find<GameBoardController>());
        Assert.Equal(
            (0, false, false), (GameBoardController.GameState!.Score, Game.instance!.RandomizeColors, Game.instance.HasSpecialBoosters()));
        Assert.Empty(designer.Run.Errors);
    }

    [Fact]
    public void ALostReplayLeadsBackToTheEditor()
    {
        using var designer = new Designer();
        designer.Load(20);
        designer.Enter("Moves", "1");
        designer.Host.Click("Bot and replay");
        // An empty list still counts as a replay, but makes no moves itself, so the one move of
        // this level is played by hand and loses the game.
        designer.Enter("Moves replay", "[]");
        designer.Run.Click("Play");
        PlayAMove(designer.Host, designer.Host.Find<GameBoardController>());
        designer.Host.WaitUntil(() => Flow.instance!.CurrentAction is InteractivePopup { IsOpen: true }, 30);
        // Leaving may take several popups, and each Escape closes at most what is open at that
        // time. The limit of five keeps a popup that will not close from looping forever; WaitFor
        // then fails instead.
        for (int i = 0; i < 5 && designer.Run.Screen == SceneNames.InGame; i++)
        {
            designer.Run.WaitForRest();
            designer.Host.PressKey(KeyCode.Escape);
            designer.Host.Wait(2);
        }
        designer.WaitFor(SceneNames.LevelEditor);
        Assert.Empty(designer.Run.Errors);
    }

    [Fact]
    public void TheBotPlaysTheLevelAsItIsNowAndTheButtonAlwaysComesBack()
    {
        // Declared before the Designer, the server is disposed after it and so outlives any
        // request the editor still makes.
        using var server = new BotServer(FreePort(), threads: 1);
        using var designer = new Designer();
        designer.Enter("Goals/PillowBlue/Amount", "3");
        designer.Enter("Moves", "6");
        designer.Host.Click("Bot and replay");
        var bot = designer.Host.Find<LevelEditorRunBotButton>();
        // The bot shares the machine with the other tests.
        bot.Seconds = 60;
        // A local folder gives no HTTP answer, hence code 0, while the server answers an unknown
        // path with 404.
        Assert.Equal("Bot Failed. Code: 0", Ask(GameResources.GetUrlFor("")));
        Assert.Equal("Bot Failed. Code: 404", Ask(server.Url + "elsewhere"));
        // The address works with and without its closing slash. Result numbers start at 1 here, so
        // the two failed requests did not use one up.
        Assert.Equal("Result ID: 1 Wins: 100 / 100", Ask(server.Url.TrimEnd('/')));
        Assert.Equal("0\n1.00", bot.AttemptsDetails[2].Value);
        Assert.Matches(@"^Scores: 0: [1-9]\d+ 1: [1-9]\d+ 2: [1-9]\d+$", bot.ScoresDetails.Value);

        designer.Board.SetRequirementAmount(ElementType.Pillow, ElementColor.Blue, 900);
        // The goal was just raised to 900 without reloading, so losing all 100 games with 6 moves
        // shows that the bot gets the level as it stands now.
        Assert.Equal("Result ID: 2 Wins: 0 / 100", Ask(server.Url));

        string Ask(string address)
        {
            designer.Enter("Bot address", address);
            designer.Host.Click("Run bot");
            // The wait is for the end of the run, whether it succeeded or failed; were the flag
            // left set after an error, the test would stop here.
            designer.Host.WaitUntil(() => !bot.IsBotRunning);
            return bot.ResultText.Value;
        }
    }

    [Fact]
    public void AReplaysBoostersReachTheBoardAndTheTestersListButAreStoredOnlyOnRequest()
    {
        using var designer = new Designer();
        designer.Host.Click("Bot and replay");
        designer.Enter("Replay data", "{'amuletMoves': 3, 'unlockedSpecialBoosters': [[4, 2], [8, 1]]}");
        designer.Run.Click("Replay");
        SpecialBoosterDefinition[] boosters = [new(SpecialBoosterType.StarBall, 2), new(SpecialBoosterType.Dynamite, 1)];
        // The pairs [4, 2] and [8, 1] arrive as StarBall with 2 and Dynamite with 1.
        Assert.Equal(boosters, Game.instance!.UnlockedBoosters);
        Assert.Equal(33, Game.instance.Data!.Moves);
        // Playing the replay must not store its boosters. Only the explicit Save below writes
        // them, and Load finds them after the restart.
        Assert.False(Machine.Preferences.HasKey("SPECIAL_BOOSTERS_DEBUG_LIST"));
        DebugSpecialBoostersGameSpawner.Save();
        designer.Run.Reopen();
        Assert.Equal(boosters, DebugSpecialBoostersGameSpawner.Load());
        Assert.Empty(designer.Run.Errors);
    }

    private static int FreePort()
    {
        // Port 0 lets the system choose a free port. The probe is closed on return, so that the
        // server can listen there.
        using var probe = new TcpListener(IPAddress.Loopback, 0);
        probe.Start();
        return ((IPEndPoint)probe.LocalEndpoint).Port;
    }

    private static (string Report, string Board, int Score) Record(int level)
    {
        const int seed = 2, moves = 8;
        using var run = new Rehearsal();
        run.WaitForRest();
        // Progress is set one level further, so the level to record is already behind the player
        // and can be entered.
        PlayerProgress.instance!.DebugResetProgressTo(new Level(level + 1), withRocket: false);
        var game = run.EnterLevel(level, seed);
        for (int i = 0; i < moves; i++) PlayAMove(run.Host, game);
        // The report is written with single quotes and u prefixes, not as strict JSON, so the
        // Replay data field has to understand that form too.
        return (
            $"{{u'level': {level}, u'seed': {seed}, u'activity': {game.PlayerActivity}, u'tutorialsDone': [u'menu']}}",
            game.GameBoard.ToString(),
            GameBoardController.GameState!.Score);
    }

    private static void PlayAMove(TestHost host, GameBoardController game)
    {
        WaitForCalm(host, game);
        // Cells are searched from row 8 down to row 0 and from left to right, each with its right
        // and upper neighbour, which covers every adjacent pair once. Taking the first swap that
        // matches makes the choice depend on the board alone. First throws if no such swap exists.
        var move = (
            from y in Enumerable.Range(0, 9).Reverse()
            from x in Enumerable.Range(0, 9)
            from to in new Position[] { new(x + 1, y), new(x, y + 1) }
            where to.x < 9 && to.y < 9 && game.GameBoard.SwapWouldCauseMatch(new(x, y), to)
            select new Move(new(x, y), to)).First();
        host.Drag(game.GetScreenPoint(move.From), game.GetScreenPoint(move.To), 0.1);
        WaitForCalm(host, game);
    }

    private static void WaitForCalm(TestHost host, GameBoardController game)
    {
        int calm = 0;
        // Calm means more than 60 checks in a row without a busy board; one busy check sets the
        // count back to 0, so a short pause between cascades does not end the wait. It also ends
        // at once when the game is gone or the flow is busy, as after the last move.
        host.WaitUntil(() => !game.IsAlive() || Flow.instance!.IsBusy || (calm = game.IsBusy ? 0 : calm + 1) > 60, 300);
    }

    /// <summary>Takes names, but no content.</summary>
    private sealed class FullDisk(IDisk disk) : IDisk
    {
        public bool Exists(string path) => disk.Exists(path);

        public byte[] Read(string path) => disk.Read(path);

        public long Write(string path, ReadOnlySpan<byte> content, bool toDisk)
        {
            // The empty file is really created before the exception, as on a disk that has room
            // for a name only. Delete is passed on, so the caller can remove it.
            disk.Write(path, [], toDisk);
            throw new IOException("No space left on device");
        }

        public void Move(string path, string newPath) => disk.Move(path, newPath);

        public void Delete(string path) => disk.Delete(path);

        public DateTime TimeOf(string path) => disk.TimeOf(path);

        public IEnumerable<string> List(string folder) => disk.List(folder);

        public void DeleteFolder(string folder) => disk.DeleteFolder(folder);
    }
}
