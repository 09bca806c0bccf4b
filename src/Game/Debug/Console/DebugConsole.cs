/*
 * Shows a list of log lines above which commands can be typed. Logged errors and the answers of
 * commands meet in Output, which merges equal lines and keeps the counter and the indicator's
 * colour in step. A typed line goes through SubmitCommand to the command registered under its
 * first word. Build must run before Toggle and Update, as both use the Root it sets. The list of
 * logs is static, while the lines on screen belong to the instance, so Clear empties both.
 */
using Noxa.ConsoleCommands;
using Noxa.StateFlow;
using Noxa.Ui;
using static Noxa.DebugWidgets;
using static Noxa.Engine.UiBuilder;

namespace Noxa;

/// <summary>Collects the log's errors, also while it is hidden, and takes typed commands.</summary>
public sealed class DebugConsole : Component
{
    private static readonly Color Red = new(1, 0, 0), Yellow = new(1, 235 / 255f, 4 / 255f), Slate = Color.Parse("#14121FF2");

    /// <summary>Oldest first.</summary>
    [PerRun]
    private static readonly List<Log> Logs = [];

    /// <summary>
    /// Ordered, because the help lists the commands as they were added. Each function takes the
    /// text after the name and makes an action that is ready to start.
    /// </summary>
    private readonly OrderedDictionary<string, Func<string, IAction>> Commands = [];
    private readonly Stack Content = Column(4);
    private readonly Text TotalErrorCounter = Write("0", Lettering.Plain with { Size = 24 });
    private readonly Image indicator = Plate(Slate);
    private SceneObject Root = null!;
    /// <summary>
    /// Null until the first Update, which lets CountAnew tell the first scene from a change of
    /// scene.
    /// </summary>
    private Scene? countedIn;

    public InputField InputField { get; } = Entry();

    /// <summary>
    /// Stays set until Clear, so a warning that follows an error leaves the indicator red.
    /// </summary>
    public bool HasError { get; private set; }

    /// <summary>As they are shown: the newest first.</summary>
    public IEnumerable<string> Lines => Content.GetComponentsInChildren<Text>(includeInactive: true).Select(line => line.Value);

    public static void CopyToClipboard(string s) => Clipboard.Text = s;

    /// <summary>
    /// Counts the different lines of every type, not their repeats: one error logged three times
    /// adds 1, and so does the answer of a command.
    /// </summary>
    public static int GetTotalErrorCount() => Logs.Count;

    public Button BuildIndicator() =>
        indicator.Named("Errors").Containing(TotalErrorCounter.At(Corner.Middle)).SceneObject.Add<Button>().Does(Toggle);

    public Image Build()
    {
        InputField.OnSubmitted = line =>
        {
            Try(() => SubmitCommand(line));
            // In any case, or the screen below would take the Enter for its own.
            Focus();
        };
        var controls = Row(8, InputField.FillWidth(), Deed("Copy", Copy).Width(100), Deed("Clear", Clear).Width(100));
        var panel = Plate(Slate).Named("Console").Size(712, 520).At(Corner.Top, 0, 304)
            .Containing(Column(8, controls, Scroll(0, Content)).Fill(12));
        panel.RaycastTarget = true;
        Root = panel.SceneObject;
        return panel.Asleep();
    }

    public void Toggle()
    {
        Root.Active = !Root.Active;
        if (Root.Active) Focus();
    }

    /// <summary>
    /// A second command of the same name replaces the first and keeps its place in the help.
    /// </summary>
    public void AddCommand<T>(CommandAction<T> command) where T : CommandAction<T>, new() =>
        Commands[command.Name] = arguments => command.CreateWithArguments(arguments, Output);

    /// <summary>A line that is there already is only counted.</summary>
    public void Output(string output, LogType type)
    {
        // Type and text must both match: the same message with and without a stack trace makes two
        // lines.
        if (Logs.Find(known => known.Type == type && known.RawText == output) is not { } log)
        {
            bool isError = type is LogType.Error or LogType.Exception;
            var line = Note().Color(isError ? Red : type == LogType.Warning ? Yellow : Color.White);
            Content.Containing(line);
            // The screen has the newest on top, while Logs grows at its end.
            line.Transform.SetAsFirstSibling();
            Logs.Add(log = new Log(type, output, line));
            TotalErrorCounter.Value = $"{Logs.Count}";
            HasError |= isError;
            if (HasError || type == LogType.Warning) indicator.Color = HasError ? Red : Palette.Score;
        }
        // A new entry has a Count of 0 and so shows (1); its first repeat shows (2).
        log.Show(log.Count + 1);
    }

    public void SubmitCommand(string? command)
    {
        if (string.IsNullOrEmpty(command)) return;
        // Cuts at the first space only: "echo a b" gives "echo" and "a b". A line without a space
        // has no second part, and the command gets an empty text.
        string[] parts = command.Split(' ', 2);
        if (Commands.TryGetValue(parts[0], out var create)) create(parts.ElementAtOrDefault(1) ?? "").Start();
        else if (parts[0] != "help") Output($"Unknown command '{parts[0]}'", LogType.Log);
        else foreach (var (name, sample) in Commands) Output($"{name} - {sample("").Description}", LogType.Log);
        // Not reached when the command throws, so the failed line stays there to be corrected.
        InputField.Value = "";
    }

    public void Clear()
    {
        Content.Refill([]);
        // Has to go along with the lines, or Output would find the old entry and count on a line
        // that is no longer shown.
        Logs.Clear();
        (HasError, indicator.Color, TotalErrorCounter.Value) = (false, Slate, "0");
    }

    public void Copy()
    {
        string all = string.Concat(Logs.Select(log => log.RawText + "\n"));
        // The input field gets everything on one line, while the clipboard keeps the line breaks.
        InputField.Value = all.ReplaceLineEndings(" ");
        CopyToClipboard(all);
        Logger.Log(all);
    }

    protected override void Awake()
    {
        // The help ends with the last of them, and the last line stands on top.
        AddCommand(new ShopLayout());
        AddCommand(new TutorialLayout());
        AddCommand(new ConsoleCommands.BuildInfo());
        AddCommand(new Id());
        AddCommand(new Echo());
        AddCommand(new Benchmark());
    }

    protected override void OnEnable() => Logger.OnLogged += OnLog;

    protected override void OnDisable() => Logger.OnLogged -= OnLog;

    protected override void Update()
    {
        if (countedIn != World.Current.Scenes.Active) CountAnew();
        if (Root.Active && Input.GetMouseButtonDown(0) && !DebugViewRoot.IsUnderPointer) Root.Active = false;
    }

    private void OnLog(LogEntry entry)
    {
        // An entry counts as an exception when it brings a stack trace. Logged warnings don't come
        // through here.
        if (entry.Level >= Logger.Level.Error) Output(entry.Message, entry.StackTrace is null ? LogType.Error : LogType.Exception);
    }

    /// <summary>Each screen counts its own repeats.</summary>
    private void CountAnew()
    {
        // On the first Update the counts from before it are kept. Later changes of scene set each
        // to 1, so the next repeat shows (2).
        if (countedIn is not null)
            foreach (var log in Logs) log.Show(count: 1);
        countedIn = World.Current.Scenes.Active;
    }

    private void Focus() => EventSystem.Current?.Select(InputField.SceneObject);

    private sealed record Log(LogType Type, string RawText, Text Text)
    {
        public int Count { get; private set; }

        public void Show(int count) => Text.Value = $"({Count = count}) {RawText}";
    }
}
