/*
 * Runs commands from a local test driver inside the game's frame loop. Update reads lines from the
 * DriverChannel, Take parses the command and catches what goes wrong, and Answer carries it out,
 * passing commands about play on to AnswerAboutPlay. Most answers are sent at once by Take; a
 * scene change answers later, when its routine calls OnSceneChanged. An answer repeats the
 * command's name and has either data or error beside it.
 */
using System.Net.Sockets;
using Noxa.StateFlow;
using Noxa.Switcher;
using Noxa.TestTool.Helper;
using static Noxa.DebugWidgets;

namespace Noxa.TestTool;

/// <summary>
/// Lets a program on this machine look at the running game and act on it. Each line that it sends is a command such as
/// <c>{"command":"GetObjectByName","data":"Play"}</c>, and gets one line with the same command as its answer.
/// </summary>
public sealed class AppTestClient(int port) : Component
{
    /// <summary>
    /// Stays null until Awake has opened the port, and for good if that failed; hence the null
    /// checks in Port, Update and OnDestroy.
    /// </summary>
    private DriverChannel? channel;

    public int Port => channel?.Port ?? 0;

    /// <summary>
    /// The object must outlive scene changes, because the routine that waits for a new scene and
    /// then answers runs on this component.
    /// </summary>
    public static AppTestClient Open(int port)
    {
        var client = new SceneObject(nameof(AppTestClient)).Add(new AppTestClient(port));
        client.SceneObject.Enter().KeepAcrossScenes();
        return client;
    }

    protected override void Awake()
    {
        try
        {
            // With port 0 the system picks a free one, which is why the log names Port and not the
            // number passed in.
            channel = new DriverChannel(port);
            Logger.Log($"A test driver may connect to 127.0.0.1:{Port}.");
        }
        catch (SocketException error)
        {
            Logger.LogError($"No test driver can connect to port {port}: {error.Message}");
            SceneObject.Destroy();
        }
    }

    protected override void OnDestroy() => channel?.Dispose();

    protected override void Update()
    {
        // Takes all whole lines that are waiting, so several commands can run in one frame, in the
        // order they came.
        while (channel?.ReadLine() is { } line)
        {
            // A web page could send anything to a port of this machine, but never begins with an object of JSON.
            if (!JsonNode.TryParse(line, out var message) || !message.IsObject)
            {
                // Hanging up also drops the lines not yet read. The listener stays open, so a
                // driver can connect again.
                channel.HangUp();
                return;
            }
            Take(message);
        }
    }

    private void Take(JsonNode message)
    {
        string name = message["command"].AsText;
        try
        {
            // The name is kept as text outside the try, so that even an unknown command can be
            // repeated in the error.
            if (!EnumName.TryParse(name, out Commands command)) throw new DebugRefusal("There is no such command.");
            if (Answer(command, message["data"]) is { } answer) Send(command, answer);
        }
        catch (Exception error)
        {
            // A DebugRefusal is an expected no and goes only to the driver; other exceptions are
            // logged as well. Neither ends the connection.
            if (error is not DebugRefusal) Logger.Log(Logger.Category.TestTool, error);
            channel!.WriteLine(JsonNode.NewObject(("command", name), ("error", error.Message)).ToString());
        }
    }

    private void Send(Commands command, JsonNode data) =>
        channel!.WriteLine(JsonNode.NewObject(("command", $"{command}"), ("data", data)).ToString());

    /// <returns>Null when the answer comes later.</returns>
    private JsonNode? Answer(Commands command, JsonNode data)
    {
        switch (command)
        {
            // Must stand before the plain Init, which would otherwise take this case too.
            // RemoveAllSavedObjects spares the root that holds this client, so the routine lives
            // on. The answer is the name of the scene, not what Introduce gives.
            case Commands.Init when data.AsText == "fresh":
                EngineHelper.RemoveAllSavedObjects();
                StartRoutine(EngineHelper.ChangeScene(SceneNames.Startup, OnSceneChanged, command, ""));
                return null;
            case Commands.Init:
                return Introduce();
            case Commands.InitialData:
                // SerializeScene returns text; parsing it again puts it into the answer as an
                // object instead of a quoted string. A missing or unknown precision means Full.
                return JsonNode.Parse(Serializer.SerializeScene(
                    data.IsNothing || !EnumName.TryParse(data.AsText, out UpdatePrecision precision) ? UpdatePrecision.Full : precision));
            // Gets no answer: the driver only sees the connection close, after the preferences
            // were saved.
            case Commands.Reconnect:
                EngineHelper.SavePreferences();
                channel!.HangUp();
                return null;
            // Answers as soon as the start screen begins to load, unlike the case below, which
            // waits for the scene.
            case Commands.SwitchScene when data.IsNothing:
                OrvioTestTools.SwitchScene();
                return true;
            case Commands.SwitchScene:
                // A number is an index into ScenesInBuild, so 2 loads the map. One out of range
                // throws here, before the routine starts, and so reaches the driver as an error.
                StartRoutine(data.IsInteger
                    ? EngineHelper.ChangeScene(data.AsInt, OnSceneChanged, command, "")
                    : EngineHelper.ChangeScene(data.AsText, OnSceneChanged, command, ""));
                return null;
            case Commands.DisableWifi:
                EngineHelper.DisableWifi();
                return true;
            case Commands.EnableWifi:
                EngineHelper.EnableWifi();
                return true;
            case Commands.CheckNetworkConnection:
                return Reachability.instance?.InternetReachable == true;
            case Commands.FunctionCall:
                // The values arrive as text and CallFunction passes on only the first: ["3","4"]
                // looks for a method that takes one string and calls it with "3". With no values
                // it looks for one without parameters. The id must be a whole number, or parsing
                // throws.
                string function = data["function"].AsText, id = data["id"].AsText;
                return EngineHelper.CallFunction(function, id, [.. data["values"].Items.Select(value => (object)value.AsText)])
                    ? true
                    : throw new DebugRefusal($"Nothing on {id} can {function}.");
            case Commands.GetObjectByName:
                // If nothing active fits, the answer has null as its data; it is not an error.
                return Describe(EngineHelper.FindObjectWithName(data.AsText));
            case Commands.GetObjectByComponent:
                return Describe(EngineHelper.FindObjectWithComponent(data.AsText));
            case Commands.GetObjectByInstanceId:
                return Describe(EngineHelper.FindObjectWithID(data.AsInt));
            case Commands.ClickButton:
                Click(data.AsText);
                return true;
            default:
                return AnswerAboutPlay(command, data);
        }
    }

    /// <summary>Other things may bear the same name, and a screen may be deaf to the player, too.</summary>
    private static void Click(string name)
    {
        var buttons = EngineHelper.GetAllSceneObjects().Where(thing => thing.Name == name)
            .Select(thing => thing.GetComponent<Engine.Button>()).OfType<Engine.Button>().ToArray();
        _ = Need(buttons.FirstOrDefault(), name);
        // Any stops at the first button that accepts, so at most one is clicked. A button with no
        // gate above it counts as open; behind a closed gate Click isn't even tried.
        if (!buttons.Any(button => button.SceneObject.GetComponentInParent<IInputGate>() is not { IsOpen: false } && button.Click()))
            throw new DebugRefusal($"{name} takes no click now.");
    }

    /// <summary>
    /// Reached from the default case of Answer. Each command here answers at once or throws.
    /// </summary>
    private static JsonNode AnswerAboutPlay(Commands command, JsonNode data)
    {
        switch (command)
        {
            case Commands.UnlockProgress:
                Need(PlayerProgress.instance).DebugResetProgressTo(ReadLevel(data), withRocket: false);
                return true;
            case Commands.NextLevel:
                // Works on a copy, so that setting the level leaves the shared template as it was.
                var start = DataAsset.Copy(ActionTemplates.StartLevel);
                start.Level = data.IsNothing ? Need(PlayerProgress.instance).CurrentLevel : ReadLevel(data);
                Need(Flow.instance).QueueAction(start);
                // Says that the action is queued, not that the level has begun.
                return true;
            case Commands.Speed:
                // Sets the speed and answers with it: 0 becomes 0.1 and 100 becomes 60. Without
                // data it just tells the present speed.
                return Time.TimeScale = data.IsNothing ? Time.TimeScale : Math.Clamp(data.AsFloat, 0.1f, 60);
            case Commands.LevelHasTutorial:
                // No tutorial controller in the scene gives false, the same as one that hasn't
                // loaded its tutorial.
                return SceneObjectUtil.FindRecursiveInSceneActive<GameBoardTutorialController>(World.Current.Scenes.Active)
                    is { HasLoadedTutorial: true };
            case Commands.ReadyToMove:
                return OrvioTestTools.CanMove();
            case Commands.MoveMade:
                return Need(GameBoardController.GameState, "level").Moves;
            case Commands.GetMovePosition:
                // Null as data means that the board is busy or has no move to suggest, so a driver
                // can ask again.
                return Describe(OrvioTestTools.MakeRandomMove());
            case Commands.GetSpecificMovePosition:
                return Describe(OrvioTestTools.TransformMoveFromGameToScreenPosition(
                    ReadCell(data["from"]), ReadCell(data["to"]), checkMatch: true));
            default:
                throw new DebugRefusal($"Nothing answers {command}.");
        }
    }

    /// <summary>Places are told in units of the stage; these numbers lead from there to the window's pixels.</summary>
    private static JsonNode Introduce() => JsonNode.NewObject(
        ("build", BuildInfo.instance?.BuildString), ("scene", World.Current.Scenes.Active.Name),
        ("pixelsPerUnit", Screen.Density), ("left", -Screen.Visible.X), ("bottom", -Screen.Visible.Y));

    private static JsonNode Describe(SceneObject? thing)
    {
        // JsonNode.Null is an answer that gets sent; a plain null would tell Take that the answer
        // comes later.
        if (thing is null) return JsonNode.Null;
        var node = Serializer.SerializeObject(thing, UpdatePrecision.Full);
        // The components' values go straight into the object's node, so a button with a text on
        // the same object shows both "interactable" and "m_Text". If two components give the same
        // key, the later one wins.
        foreach (var (key, value) in thing.Components.SelectMany(part => part.SerializeComponent())) node[key] = value;
        return node;
    }

    private static JsonNode Describe(MovePos? move) => move is null ? JsonNode.Null : JsonNode.NewObject(
        ("from", JsonNode.NewArray(move.From.X, move.From.Y)), ("to", JsonNode.NewArray(move.To.X, move.To.Y)),
        ("fromId", move.FromId), ("toId", move.ToId));

    private static Position ReadCell(JsonNode cell) => new(cell[0].AsInt, cell[1].AsInt);

    /// <summary>
    /// Refuses an invalid number before a caller changes progress or queues an action.
    /// </summary>
    private static Level ReadLevel(JsonNode number) =>
        new Level(number.AsInt) is var level && level.IsValid() ? level : throw new DebugRefusal("There is no such level.");

    /// <summary>
    /// Ignores the passed data and reads the active scene, so the driver learns where the game
    /// really is after loading.
    /// </summary>
    private void OnSceneChanged(Commands command, string data) => Send(command, World.Current.Scenes.Active.Name);
}
