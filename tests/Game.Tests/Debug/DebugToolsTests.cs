/*
 * Drives the debug tools inside a running game and checks what they change there. A test starts a
 * game through Begin or a SandboxGame, works the panels with a DebugTour, and reads the outcome
 * from the game's static instances, so a game must be running before those are touched. Use opens
 * a panel and presses its buttons by label, and BoardAtRest turns a settled board into text that
 * two runs can be compared by. The last tests leave the panels aside and steer the game as an
 * outside driver would, by serialized scenes and by JSON commands over a socket.
 */
using System.Net.Sockets;
using Noxa.Internal;
using Noxa.Server;
using Noxa.StateFlow;
using Noxa.Tests.Online;
using Noxa.TestTool;
using Noxa.TestTool.Helper;

namespace Noxa.Tests.Debug;

public sealed class DebugToolsTests
{
    /// <summary>
    /// The level that Begin and the sandboxes start from. It must differ from the 3 that the web
    /// page tries to unlock, or a command that got through would go unnoticed.
    /// </summary>
    private const int PlainLevel = 30;

    private static readonly RunSetup WithTools = new() { HasDebugTools = true };

    /// <summary>
    /// The local recording, which one test overwrites to prove where a playback gets its input.
    /// </summary>
    private static string RecordingFile => RecordedInputStream.PathOf(InputHandler.LevelStream);

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void EveryPanelOpensAndEveryHarmlessButtonWorks(bool inSandbox)
    {
        // Just one of the two games is created, since using accepts null and a null sandbox means
        // that the plain game runs.
        using var sandbox = inSandbox ? new SandboxGame(Scenario.Shipped, PlainLevel, WithTools) : null;
        using var plain = inSandbox ? null : Begin(WithTools);
        var game = plain ?? sandbox!.Game;
        // Twenty frames make a second of game time, which keeps a tour through the panels short.
        game.Host.FrameTime = 1 / 20.0;

        // The comparison is strict: a result that only equals the number of panels fails.
        Assert.True(new DebugTour(game).Run() > DebugPanels.All.Count);

        // The errors go into the message without repeats, so a failure says what went wrong and
        // not just how often.
        Assert.True(game.Errors.Count == 0, string.Join('\n', game.Errors.Distinct()));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void KeysAndStoredSeedsCountOnlyWithTheTools(bool hasTools)
    {
        using var game = Begin(new RunSetup { HasDebugTools = hasTools });
        // The seeds are stored before Reopen, so the reopened game already finds them when it
        // starts.
        Machine.Preferences.SetInt(Seed.SwitchKey, 1);
        Machine.Preferences.SetString(Seed.SeedsKey, "7;8");
        game.Reopen();
        game.WaitForRest();

        game.Host.PressKey(KeyCode.F1);
        game.WaitForRest();

        Assert.Equal(hasTools, Flow.instance!.CurrentAction is DebugPopup);
        Assert.Equal(hasTools, EngineHelper.FindObjectWithComponent(typeof(DebugViewRoot).FullName!) is not null);
        // The calls run from left to right, so with the tools the stored "7;8" must come out as 7
        // and then 8. Without them the pair must be a different one.
        Assert.Equal(hasTools, (Seed.Instance!.GetNextSeed(), Seed.Instance.GetNextSeed()) == (7, 8));
    }

    [Fact]
    public void TheConsoleCountsErrorsAndTakesCommandsWithoutStartingALevel()
    {
        using var game = Begin(WithTools);
        game.Click("Play");
        new DebugTour(game).Settle();
        var console = DebugViewRoot.instance!.Console;
        // Switching the console off and on must not make it listen twice. The three errors below
        // would then be counted more than three times.
        console.Enabled = false;
        console.Enabled = true;
        for (int i = 0; i < 3; i++) Logger.LogError("Ouch");
        Logger.LogWarning("Not shown");

        game.Host.PressKey(KeyCode.F2);
        foreach (string line in (string[])["echo  two", "Help", "benchmark 0.02", "benchmark 0"])
        {
            game.Host.Type(line);
            game.Host.PressKey(KeyCode.Return);
            game.Host.Step(2);
        }

        // Reversed, the lines run from oldest to newest, and Collection wants exactly one line for
        // each expected start, so a shown warning would fail here. Both benchmarks announce
        // themselves, yet "(2) Starting benchmark..." stands before the first one's results: a
        // repeated text raises the count of its old line. The first space after echo ends the
        // command and the second belongs to the text, hence "(1)  two".
        Assert.Collection(console.Lines.Reverse(), [.. ((string[])
        [
            "(3) Ouch", "(1)  two", "(1) Unknown command 'Help'", "(2) Starting benchmark...", "(1) Average FPS:", "(1) Median FPS:",
            "(1) ArgumentOutOfRangeException",
        ]).Select(start => (Action<string>)(line => Assert.StartsWith(start, line)))]);
        // The command that threw is still in the input field, and none of the commands has left
        // the flow with work to do.
        Assert.Equal("benchmark 0", console.InputField.Value);
        Assert.False(Flow.instance!.IsBusy);
    }

    /// <summary>The board also holds what comes from before the level: the machine's boosters, or a bonus that was chosen.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ARecordedLevelGoesOverTheServerAndPlaysBackToTheSameBoard(bool hasMachine)
    {
        using var sandbox = new SandboxGame(Scenario.Quiet, PlainLevel, WithTools);
        var (host, tour) = (sandbox.Host, new DebugTour(sandbox.Game));
        sandbox.Game.Click("Play");
        if (hasMachine) Use(tour, "Booster machine", "Set it up", "Run it for the minutes");
        else PlayerInventory.instance!.AddItem(Products.instance!.Get(ProductId.StellarField)!, 1);
        // The lessons are marked as done before recording starts, so they are not pending when the
        // level is played.
        foreach (string name in (string[])["InGameSpecialBoosters", "InGameSpecialBoostersMove", "boosterStellarField"])
            Tutorials.instance!.SetDone(name);
        // The bonus is chosen only when there is no machine, so each case tests one source of
        // extra pieces.
        Options.instance!.UseStellarFieldBooster = !hasMachine;
        // Recording has to be on before the level starts, because the board depends on what was
        // brought into it.
        Use(tour, "Input", "Record");
        Use(tour, "Levels", "Play it");
        sandbox.Game.Click("Panel/Play");
        for (int moves = 0; moves < 4; moves++)
        {
            host.WaitUntil(() => OrvioTestTools.MakeRandomMove() is not null, 60);
            // The first answer only shows that the board has a move. This second one is the move
            // that is dragged.
            var move = OrvioTestTools.MakeRandomMove()!;
            host.Drag(move.From, move.To);
        }
        string played = BoardAtRest(host);
        // Proves that the two cases really differ, as otherwise the comparison below could pass
        // without any booster in play.
        Assert.Equal(hasMachine, Game.instance!.UnlockedBoosters.Any());

        Use(tour, "Input", "Stop and upload");
        Assert.Equal("Uploaded with ID: 1", host.Find("Status").GetComponent<Text>()!.Value);
        // Spoils the local recording. The failure to load shows that playback reads this file, so
        // the later success has to come from the download.
        File.WriteAllText(RecordingFile, """{ "level": 3 }""");
        tour.Press("Play back");
        Assert.Equal("Failed to load.", DebugViewRoot.instance!.LastReport);
        host.Find("Remote id").GetComponent<InputField>()!.Value = "1";
        tour.Press("Stop and download");
        // What the level was started with is taken away again, so the boosters or the bonus can
        // return only through the recording.
        SpecialBoosters.instance!.Clear();
        Options.instance.UseStellarFieldBooster = false;
        tour.Press("Play back");
        // The wanted resolution is set only while a playback runs. Waiting for its start first
        // matters, since the second condition is already true before the playback begins.
        host.WaitUntil(() => InputHandler.instance!.Wrapper.WantedResolution != default, 30);
        host.WaitUntil(() => InputHandler.instance!.Wrapper.WantedResolution == default, 120);

        Assert.Equal(played, BoardAtRest(host));
        // After the playback two seeds in a row must differ, so the source is not stuck on one
        // value.
        Assert.NotEqual(Seed.Instance!.GetNextSeed(), Seed.Instance.GetNextSeed());
        Assert.Empty(sandbox.Game.Errors);
    }

    [Fact]
    public void ALevelThatIsPlayedBackInItsMidstGivesItsLessonAgain()
    {
        using var game = Begin(WithTools);
        var tour = new DebugTour(game);
        game.Click("Play");
        Use(tour, "Input", "Record");
        Use(tour, "Levels", "Play it");
        game.Click("Panel/Play");
        BoardAtRest(game.Host);
        // The lesson is marked after recording began, and the playback has to take the mark back
        // so that the level runs as it did the first time.
        Tutorials.instance!.SetDone("lesson");
        Use(tour, "Input", "Play back");
        Assert.False(Tutorials.instance.IsDone("lesson"));
    }

    [Fact]
    public void TheCheatsChangeAndWinALevel()
    {
        using var game = Begin(WithTools);
        var tour = new DebugTour(game);
        // The cheat is tried without a level first and must answer with a report.
        Use(tour, DebugPanels.Cheats, "No match");
        Assert.Equal("No level is being played.", DebugViewRoot.instance!.LastReport);
        var console = DebugViewRoot.instance.Console;
        foreach (string _ in (string[])["once", "again"]) console.SubmitCommand("echo counted");
        Assert.Equal("(2) counted", console.Lines.First());
        Use(tour, "Levels", "Play it");
        game.Click("Panel/Play");
        BoardAtRest(game.Host);
        // The same line stood at (2) before the level, so the count is not a total for the whole
        // session.
        Assert.Equal("(1) counted", console.Lines.First());
        Assert.True(game.Host.Find("Cheats").ActiveInHierarchy);

        Use(tour, DebugPanels.Cheats, "10 coins", "Set the moves");
        Assert.Equal((10, 1), (GameBoardController.GameState!.Coins, GameBoardController.GameState.Moves));
        Use(tour, DebugPanels.Cheats, "Win, 2 of 3 stars");
        // The stars are read only when the level's popup is open, because the win takes some
        // frames to get that far.
        game.Host.WaitUntil(() => Flow.instance!.CurrentAction is LevelPopup { IsOpen: true }, 60);

        Assert.Equal(2, PlayerProgress.instance!.GetStarsForLevel(new Level(PlainLevel)));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void ThePretendedProposalHasAPictureWithoutAnyNetwork()
    {
        using var game = Begin(WithTools);
        game.Click("Play");
        Use(new DebugTour(game), "Events", "Content Suggest");
        game.Host.WaitUntil(() => Flow.instance!.CurrentAction is ContentSuggestPopup { IsOpen: true });
        game.Host.Wait(1);
        Assert.True(game.Host.Find<ContentSuggestionPopupConfigurator>().ImageHolder!.SceneObject.Active);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void TheInspectorFollowsABusyFlow()
    {
        using var game = Begin(WithTools);
        // A copy is queued, so the running action is not the shared template itself. The debug
        // popup asked for by F1 then has to wait behind the settings, which makes two rows.
        Flow.instance!.QueueAction(DataAsset.Copy(ActionTemplates.ShowSettings));
        game.WaitForRest();
        game.Host.PressKey(KeyCode.F1);
        game.Host.PressKey(KeyCode.F4);
        Assert.Equal(2, Rows());

        game.Click("Panel/Close");

        Assert.IsType<DebugPopup>(Flow.instance.CurrentAction);
        Assert.Equal(1, Rows());

        // Gives the inspector a second to catch up with the flow before its rows are counted
        // afresh.
        int Rows()
        {
            game.Host.Wait(1);
            return DebugViewRoot.instance!.Inspector.GetComponentsInChildren<DebugActionInspectorController>().Count;
        }
    }

    [Fact]
    public void ThePreviewLetsThePlayerClimbWithoutTouchingTheGamesStores()
    {
        using var game = Begin(WithTools);
        var before = (Player.instance!.Id, Player.instance.Gold, PlayerProfiles.instance!.AllProfiles.Count);
        new DebugTour(game).Open("Toplist preview");
        var preview = game.Host.Find<DevToplistAnimationConfigurator>();
        // Player 1 starts in the last place and must reach index 0, so the climb covers the whole
        // list.
        Assert.Equal(new PlayerId(1), preview.Toplist[^1]);

        game.Host.WaitUntil(() => preview.Toplist[0] == new PlayerId(1), 60);

        Assert.Equal(before, (Player.instance.Id, Player.instance.Gold, PlayerProfiles.instance.AllProfiles.Count));
    }

    [Theory]
    [InlineData("Remove the device")]
    [InlineData("Delete all and quit")]
    public void ADrasticDeedWantsASecondClickAndDeletedDataStaysDeleted(string deed)
    {
        using var sandbox = new SandboxGame(Scenario.Quiet, PlainLevel, WithTools);
        var (tour, player) = (new DebugTour(sandbox.Game), Player.instance!.Id);
        // The monkey is pressed twice as well, and any key press then hands control back.
        Use(tour, "Input", "Clicking monkey", "Clicking monkey");
        Assert.Equal(InputHandler.RecorderMode.Monkey, InputHandler.instance!.Mode);
        sandbox.Host.PressKey(KeyCode.A);
        Assert.Equal(InputHandler.RecorderMode.Passthru, InputHandler.instance.Mode);

        // This is the first click only. The game must still be running two seconds later, and the
        // second press below ends it.
        Use(tour, "Device", deed);
        sandbox.Host.Wait(2);
        Assert.False(sandbox.Host.IsOver);
        tour.Press(deed);
        sandbox.Host.WaitUntil(() => sandbox.Host.IsOver);
        sandbox.Open();

        // Another player at the lowest level shows a fresh start. PlainLevel here would mean that
        // the old progress had come back.
        Assert.NotEqual(player, Player.instance.Id);
        Assert.Equal(Level.Min, PlayerProgress.instance!.CurrentLevel);
    }

    /// <summary>
    /// The shown text is as long as the token. Eight characters are hidden completely, while ten
    /// keep their last four, which gives six stars and 6789.
    /// </summary>
    [Theory]
    [InlineData("", "")]
    [InlineData("12345678", "********")]
    [InlineData("0123456789", "******6789")]
    public void TokensAreMasked(string token, string shown) => Assert.Equal(shown, DebugInfoPopupConfigurator.Masked(token));

    [Fact]
    public void ADriverReadsTheSceneAndCallsAButton()
    {
        using var game = Begin(WithTools);
        var play = EngineHelper.FindObjectWithName("Play")!;

        var scene = JsonNode.Parse(Serializer.SerializeScene(UpdatePrecision.NoChildAndComponent));
        Assert.Equal((SceneNames.StartScreen, "720"), (scene["sceneName"].AsText, scene["deviceWidth"].AsText));
        // At this precision a root's components and children are each written as a list with one
        // empty object, not as an empty list.
        Assert.All(scene["objects"], root => Assert.Equal("[{}][{}]", $"{root["components"]}{root["children"]}"));
        Assert.Contains("\"Noxa.Engine.Text\":\"Play\"", Serializer.SerializeObject(play, UpdatePrecision.Full).ToString());
        Assert.DoesNotContain("\"Noxa.Engine.Text\":", Serializer.SerializeObject(play, UpdatePrecision.Component).ToString());

        EngineHelper.CallFunction(nameof(Button.Click), $"{play.InstanceId}");
        game.Host.WaitUntil(() => game.Screen == SceneNames.Map);
    }

    [Fact]
    public void ADriverPlaysOverItsChannelAndAWebPageDoesNot()
    {
        using var game = Begin(WithTools);
        // Port 0 lets the system pick a free port, which client.Port then tells.
        var client = AppTestClient.Open(port: 0);
        using (var page = new TcpClient("127.0.0.1", client.Port))
        {
            // The body is a well-formed command on a line of its own, so a reader that merely
            // skipped the HTTP lines would obey it.
            page.GetStream().Write("POST / HTTP/1.1\r\n\r\n{\"command\":\"UnlockProgress\",\"data\":3}\n"u8);
            // Poll turns true when data arrives or the connection is closed, so either reaction
            // ends the wait.
            game.Host.WaitUntil(() => page.Client.Poll(0, SelectMode.SelectRead));
        }
        Assert.Equal(PlainLevel, PlayerProgress.instance!.CurrentLevel.ToInt());

        using var driver = new TcpClient("127.0.0.1", client.Port);
        using var answers = new StreamReader(driver.GetStream());
        Assert.Equal(SceneNames.StartScreen, Ask("Init")["data"]["scene"].AsText);
        Assert.Equal("There is no such command.", Ask("Dance")["error"].AsText);
        Assert.Equal("True", Ask("GetObjectByName", "\"Play\"")["data"]["interactable"].AsText);
        var play = EngineHelper.FindObjectWithName("Play")!.GetComponent<Button>()!;
        play.Interactable = false;
        Assert.Equal("Play takes no click now.", Ask("ClickButton", "\"Play\"")["error"].AsText);
        Assert.Equal("Nothing on 0 can Dance.", Ask("FunctionCall", """{"function":"Dance","id":"0"}""")["error"].AsText);
        // The button was disabled only to provoke the refusal.
        play.Interactable = true;
        Ask("UnlockProgress", "9");
        Ask("SwitchScene", "2");
        // The next one has no lesson, and must not keep this one's.
        Ask("NextLevel", "4");
        game.Host.WaitUntil(() => Ask("LevelHasTutorial")["data"].AsBool, 60);
        game.WaitForRest();
        Ask("NextLevel");
        game.Host.WaitUntil(() => Ask("ReadyToMove")["data"].AsBool && !Ask("GetMovePosition")["data"].IsNothing, 60);
        // The counter is read before the drag, because MoveMade must answer one less after it.
        var (move, before) = (Ask("GetMovePosition")["data"], Ask("MoveMade")["data"].AsInt);
        game.Host.Drag(new(move["from"][0].AsFloat, move["from"][1].AsFloat), new(move["to"][0].AsFloat, move["to"][1].AsFloat));
        game.Host.WaitUntil(() => Ask("MoveMade")["data"].AsInt == before - 1);

        Ask("Init", "\"fresh\"");
        game.WaitForRest();
        Assert.Equal(SceneNames.StartScreen, game.Screen);
        Assert.Empty(game.Errors);

        // Sends one JSON object as a line and reads one line back, so each question is paired with
        // its answer. The data is inserted as raw JSON, which is why strings bring their own
        // quotes. Frames must run before an answer can come, so ReadLine, which would block them,
        // waits until bytes are available.
        JsonNode Ask(string command, string data = "null")
        {
            driver.GetStream().Write(System.Text.Encoding.UTF8.GetBytes($$"""{"command":"{{command}}","data":{{data}}}""" + "\n"));
            game.Host.WaitUntil(() => driver.Available > 0, 30);
            return JsonNode.Parse(answers.ReadLine()!);
        }
    }

    /// <summary>
    /// Waits for the start to settle before it sets the progress. The caller owns the game and must
    /// dispose it.
    /// </summary>
    private static Rehearsal Begin(RunSetup setup)
    {
        var game = new Rehearsal(setup: setup);
        game.WaitForRest();
        PlayerProgress.instance!.DebugResetProgressTo(new Level(PlainLevel), withRocket: false);
        return game;
    }

    /// <summary>
    /// Leaves the panel open, so a test can go on with tour.Press.
    /// </summary>
    private static void Use(DebugTour tour, string panel, params string[] buttons)
    {
        tour.Open(panel);
        Array.ForEach(buttons, tour.Press);
    }

    private static string BoardAtRest(TestHost host)
    {
        // The pause lets the last move take effect first, since a board that has not yet reacted
        // could still offer a move.
        host.Wait(1);
        host.WaitUntil(() => OrvioTestTools.MakeRandomMove() is not null, 60);
        var (board, state) = (CheatRootController.Board.GameBoard, GameBoardController.GameState!);
        // Cells are counted row by row: on a board 8 wide, cell 19 is column 3 of row 2.
        var pieces = Enumerable.Range(0, board.BoardWidth * board.BoardHeight)
            .Select(cell => board.GetPillowAtPosition(new Switcher.Position(cell % board.BoardWidth, cell / board.BoardWidth)));
        // A missing piece adds an empty text but keeps its separator, so gaps count in the
        // comparison too.
        return $"{state.Score} points, {state.Moves} moves: {string.Join(' ', pieces.Select(piece => $"{piece?.Type}{piece?.Color}"))}";
    }
}
