using System.Numerics;
using Noxa.Backend;
using Noxa.Engine;
using Noxa.GoldMineFeature;
using Noxa.Levels;
using Noxa.StateFlow;
using Noxa.Switcher;

namespace Noxa.Tests;

/// <summary>A level on screen, played by a hand on the stage. It needs no session, flow or map; errors are kept.</summary>
internal sealed class LevelStage : IDisposable
{
    private const double SwapSeconds = 0.1;

    /// <summary>Nothing but pieces, and a goal that takes long.</summary>
    public static readonly string PlainLevel = $$"""
        { "moves": 18, "data": { "colors": 5, "cols": 9, "rows": 9, "tiles": [{{string.Join(',', new int[81])}}],
          "gatherers": [[7, 1, 2, 0, 60]] } }
        """;

    private readonly TestFolders folders = new();
    private readonly Action<Logger.Level, string, object?> formerSink = Logger.Sink;

    /// <param name="file">A level file's text.</param>
    /// <param name="number">The level that it plays; the first ones keep their colours.</param>
    /// <param name="draws">Makes pictures possible.</param>
    /// <param name="stars">Scores for one, two and three stars; without them the level has none.</param>
    /// <param name="tutorial">The script that the level teaches by.</param>
    /// <param name="amuletMoves">So many of the moves come from an amulet.</param>
    /// <param name="coins">An event of these runs.</param>
    /// <param name="items">An event of these runs.</param>
    public LevelStage(
        string file, int seed = 1, int number = 4, bool draws = false, float pixelsPerUnit = 1,
        int[]? stars = null, string? tutorial = null, int amuletMoves = 0,
        bool isNightmare = false, Coins.CoinIcon? coins = null, SpecialItems.ItemIcon? items = null,
        string language = "en", (int, int)? window = null)
    {
        Host = new TestHost(draws, pixelsPerUnit, pixels: window);
        Logger.Sink = (level, text, about) =>
        {
            if (level >= Logger.Level.Error) Errors.Add(text);
            if (Echoes) ConsoleLog.Write(level, text, about);
        };
        Builders.Register(typeof(LevelScene).Assembly);
        var preferences = new PlayerPrefsWrapper();
        Machine.Folders = folders;
        Machine.Texts = new TextFolder(Path.Combine(ContentFolder.Root, "texts"));
        Language.instance = new Language(preferences) { CurrentLang = language };
        Texts.instance = new Texts();
        Options.instance = new Options(preferences);
        EpisodeTextures.instance = new EpisodeTextures();
        SoundController.Build().Enter();
        new SceneObject("Services").With<RoutineHost>().Enter();
        Flow.instance = new Flow(RoutineHost.instance!);

        PlayerInventory.instance = new PlayerInventory(Recorder.Of<ISession>(), Recorder.Of<IPlayerInventoryState>(answer: 9));
        Universe.instance = new Universe(new InMemoryStatePersistence());
        if (stars is not null) Universe.instance.SetLevel(new Level(number), type: 0, timeLock: 0, stars, saveImmediately: false);

        var level = JsonNode.Parse(file);
        string data = level["data"].IsObject ? level["data"].ToString() : level["data"].AsText;
        Game.instance = new Game(
            Recorder.Of<ISession>(), Recorder.Of<ITrackingEvents>(Reports), new StageScripts(tutorial), RunningEvent.Of<ICoins>(coins),
            RunningEvent.Of<ISpecialItems>(items), Recorder.Of<ILastPlayedLevel>(),
            Recorder.Of<IAmuletBoosterManager>(), Recorder.Of<ISpecialBoostersState>(),
            Recorder.Of<ITutorialsState>(), Recorder.Of<IGoldMine>(), Recorder.Of<IGameTracker>(), Recorder.Of<IOrvioTeamManager>(),
            Recorder.Of<ITryAgainSettings>());
        Game.instance.SetLevel(new Level(number), new Game.GameData(level["moves"].AsInt, data), seed);
        Game.instance.SetupAmulet(amuletMoves);
        Game.instance.IsNightmare = isNightmare;
        Host.World.Scenes.Load(isNightmare ? SceneNames.InGameNightmare : SceneNames.InGame, SceneLoadMode.Additive);
        Host.WaitUntil(() => GameBoardController.BoardInitialized);
        Controller = Host.Find<GameBoardController>();
    }

    public TestHost Host { get; }

    public GameBoardController Controller { get; private set; }

    public List<string> Errors { get; } = [];

    /// <summary>What comes after the level, the next first. Nothing of it ever runs.</summary>
    public IEnumerable<IAction> Queued => Flow.instance!.QueuedActions.Reverse();

    /// <summary>What the level has told about itself.</summary>
    public List<string> Reports { get; } = [];

    /// <summary>Writes the log to the console, too.</summary>
    public bool Echoes { get; set; }

    public GameBoard Board => Controller.GameBoard;

    /// <summary>Nothing moves, and the player could make a move.</summary>
    public bool IsAtRest => !Controller.IsBusy && Controller.DescribeWhatHoldsTheBoard() == $"state {ControllerState.WaitingForInput}";

    /// <summary>A level whose board has come to rest.</summary>
    public static LevelStage Settled(string file, int number = 4)
    {
        var stage = new LevelStage(file, number: number);
        stage.Settle();
        return stage;
    }

    /// <summary>The level file for a board that is drawn in letters.</summary>
    public static string Drawn(string board, string goals = "99 purple")
    {
        var drawing = LevelDrawing.Parse(1, $"title: Test\nidea: Test.\nmoves: 20\ncolors: 5\ngoals: {goals}\n\n{board}\n");
        return JsonNode.NewObject(("moves", drawing.Moves), ("data", drawing.Data)).ToString();
    }

    /// <summary>Where a cell's middle is on the stage.</summary>
    public Vector2 PlaceOf(Position cell) => Controller.GetScreenPoint(cell);

    public void Swap(Position from, Position to) => Host.Drag(PlaceOf(from), PlaceOf(to), SwapSeconds);

    /// <summary>No hand draws a straight line, or just as far as it means, and some come back before they let go.</summary>
    public void DragRoughly(Position from, Position to, System.Random whim)
    {
        // Whoever leaves the window goes on along its edge, whatever the slant.
        float slant = Board.GetPillowAtPosition(to) is null ? 0 : whim.Next(-1, 2) * MathF.PI / 6, length = 0.7f + whim.NextSingle();
        var (start, way) = (PlaceOf(from), PlaceOf(to) - PlaceOf(from));
        Host.MoveTo(start);
        Host.Press();
        Host.Step();
        for (int frame = 1, frames = 1 << whim.Next(7); frame <= frames; frame++)
        {
            Host.MoveTo(start + Vector2.Transform(way * length * frame / frames, Matrix3x2.CreateRotation(slant)));
            Host.Step();
        }
        if (whim.Next(3) == 0) Host.MoveTo(start);
        Host.Release();
        Host.Step();
    }

    /// <summary>Makes the move that the board would propose, and returns it.</summary>
    public Move? PlayOn()
    {
        if (Board.GetSuggestedMove() is not { } move) return null;
        Swap(move.From, move.To);
        return move;
    }

    /// <summary>Presses a booster of the drawer; one that needs no target fires.</summary>
    public void Arm(BoosterType booster) =>
        Controller.ActivateBooster(Host.Find($"Tray/{booster}").GetComponent<InGameBoosterButton>()!.Booster);

    public void Aim(BoosterType booster, Position cell)
    {
        Arm(booster);
        Host.Click(PlaceOf(cell));
    }

    /// <summary>Takes a booster of the drawer to a cell, and lets it work.</summary>
    public void Fire(BoosterType booster, Position cell)
    {
        Aim(booster, cell);
        Settle();
    }

    /// <summary>Strikes a cell with the wand; where the wand can't do anything, a move is made instead.</summary>
    public void Strike(Position cell)
    {
        var element = Board.GetBoardForLayer(GameBoard.BoardLayer.Pillows)[cell.x, cell.y];
        if (Element.WandActivable(element)) Fire(BoosterType.Wand, cell);
        else PlayOn();
    }

    /// <summary>Lets the board come to rest.</summary>
    /// <exception cref="TimeoutException">Names what holds it.</exception>
    public void Settle(double atMostSeconds = 30)
    {
        const int calmFrames = 5;
        int calm = 0;
        try
        {
            Host.WaitUntil(() => (calm = IsAtRest ? calm + 1 : 0) == calmFrames || Controller.IsGameEnding, atMostSeconds);
        }
        catch (TimeoutException)
        {
            throw new TimeoutException($"The board doesn't come to rest: {Controller.DescribeWhatHoldsTheBoard()}");
        }
    }

    /// <summary>Begins the level anew.</summary>
    public void Replace()
    {
        GameBoardController.BoardInitialized = false;
        Controller = Controller.ReplaceWithClone();
        GameCameraProjectionController.instance!.SetGameController(Controller);
        Host.WaitUntil(() => GameBoardController.BoardInitialized);
    }

    public void Dispose()
    {
        Host.Dispose();
        folders.Dispose();
        Logger.Sink = formerSink;
    }

    private sealed class StageScripts(string? tutorial) : IGameResources
    {
        public void Loadlevel(Level level, bool abTest, LevelLoaded callback) => callback(0, null);

        public string? LoadTutorial(Level level) => tutorial;

        public string? LoadTutorial(string specialName) => null;
    }
}
