using System.Collections;
using Noxa.LevelEditor;
using Noxa.Switcher;

namespace Noxa;

/// <summary>
/// Owns the level that is being edited; everything else in the editor works through it. It shows the level by setting up a real board, so
/// the designer sees what the game would make of it.
/// </summary>
public sealed partial class LevelEditorGameBoard : Component
{
    public const int Side = 9;

    private const int MaxUndoSteps = 50;
    private const KeyModifiers Command = KeyModifiers.Control | KeyModifiers.Command;
    private const string Key = "Noxa.LevelEditor.";
    private const string LastPresetKey = Key + "LastPreset", MovesKey = Key + "Moves", BotUrlKey = Key + "BotUrl", ScoreKey = Key + "Score";

    private static readonly string[] BundleWords = ["game", "base", "element", "switcher", "tile", "locker"];

    /// <summary>Whole levels, the present one last. They outlast the board, which makes way for each game that is tried.</summary>
    [PerRun]
    private static readonly List<(string Level, int Moves)> UndoStack = [];

    public GameBoardBackgroundTiles BackgroundTiles = null!;
    public GameBoardEditorGrid EditorGrid = null!;
    public LevelEditorNotice BrokenWarning = null!;

    private readonly ChainEditor chainEditor = new();
    private readonly PathEditor pathEditor = new();
    private List<GameBoardElementPreview> previews = [];
    private int[] shownTiles = [];

    /// <summary>The stroke under way has its step: what it changes further belongs to that.</summary>
    private bool isStrokeNoted;

    public event Action? OnRequirementsChanged;

    public event Action? OnDropsChanged;

    /// <summary>Another level was put in place, or another recorded game.</summary>
    public event Action? OnLevelChanged;

    public event Action? OnRefreshed;

    /// <summary>Null in the first frames of a first start.</summary>
    [NotCopied]
    public Preset? LevelPreset { get; private set; }

    [NotCopied]
    public List<Requirement> Requirements { get; private set; } = [];

    /// <summary>The last level that could be set up; null until the editor is ready.</summary>
    [NotCopied]
    public string? ShownLevel { get; private set; }

    private static IPreferences Preferences => Machine.Preferences;

    /// <summary>Shows the level, hands it to the game and stores it. A change with which it can't be set up is taken back.</summary>
    /// <returns>False when that happened, or when the editor isn't ready yet.</returns>
    public bool RefreshBoard(bool addUndoStep)
    {
        if (previews.Count == 0) return false;
        try
        {
            BrokenWarning.Hide();
            string json = ExportLevelData();
            if (json != ShownLevel) Show(json);
            HandOver(json);
            Preferences.SetString(LastPresetKey, json);
            Preferences.SetInt(MovesKey, Moves);
            Preferences.SetInt(OwnWorkKey, (json, Moves) == arrived ? 0 : 1);
            if (addUndoStep) AddUndoStep(json);
            OnRefreshed?.Invoke();
            return true;
        }
        catch (Exception fault)
        {
            // A level that is refused is the designer's matter; anything else is a fault of the game.
            if (fault is not FormatException) Logger.LogException(fault, this);
            if (ShownLevel is null) return false;
            Moves = Preferences.GetInt(MovesKey, Moves);
            PutInPlace(Read(ShownLevel));
            Show(ExportLevelData());
            BrokenWarning.Warn($"That can't be set up, so nothing has changed. {fault.Message}");
            return false;
        }
    }

    public void Undo()
    {
        if (UndoStack.Count < 2) return;
        UndoStack.RemoveAt(UndoStack.Count - 1);
        (string level, Moves) = UndoStack[^1];
        PutInPlace(Read(level));
        RefreshBoard(addUndoStep: false);
    }

    /// <summary>Shows or hides the pieces that a game would deal into the free cells.</summary>
    public void SetShowPillows(bool show)
    {
        foreach (var preview in previews) preview.ShowPillows = show;
        if (ShownLevel is not null) Show(ShownLevel);
    }

    protected override void Awake()
    {
        ReadSettings();
        if (Preferences.GetString(LastPresetKey) is not { Length: > 0 } stored) return;
        try
        {
            (LevelPreset, Requirements) = Read(stored);
            AddUndoStep(stored);
            if (Preferences.GetInt(OwnWorkKey, 1) == 0) arrived = (stored, Moves);
        }
        catch (FormatException)
        {
            // It becomes a draft, and an empty level takes its place.
        }
    }

    protected override void Start() => StartRoutine(InitWhenReady());

    protected override void Update()
    {
        if (EditorGrid.IsPressed || EventSystem.Current is { WantsText: true }) return;
        var typed = InputState.Current.Typed;
        for (int i = 0; i < typed.Count; i++)
            if (typed[i] is { Kind: InputKind.KeyPressed, Key: KeyCode.Z } press && (press.Modifiers & Command) != 0) Undo();
    }

    private IEnumerator InitWhenReady()
    {
        while (Game.instance is null || Options.instance is null) yield return null;
        yield return LoadAllBundles();
        var options = Options.instance;
        (options.IgnoreFatalErrors, options.MusicEnabled, options.SoundEnabled) = (true, false, false);
        previews = SceneObject.GetComponentsInChildren<GameBoardElementPreview>();
        foreach (var preview in previews) preview.Editor = this;
        EditorGrid.OnCellClicked += OnEditorCellClicked;
        EditorGrid.OnDynamicElementClicked += OnEditorDynamicElementClicked;
        EditorGrid.OnReleased += EndStrokes;
        if (LevelPreset is not null) RefreshBoard(addUndoStep: true);
        if (ShownLevel is not null) yield break;

        bool isRefused = Preferences.HasKey(LastPresetKey);
        arrived = null;
        while (!PutAside()) yield return null;
        ClearPreset();
        Arrive();
        if (isRefused)
            BrokenWarning.Warn($"Your last level can't be set up any more. It waits under 'Drafts', and as a file in {LevelDrafts.Folder}");
    }

    private static IEnumerator LoadAllBundles()
    {
        if (AssetBundles.instance is not { } bundles) yield break;
        foreach (string name in bundles.All.Except(bundles.BundlesLoaded).ToArray())
            if (!name.Contains("tutorial") && BundleWords.Any(name.Contains)) yield return bundles.Load(name);
    }

    private void AddUndoStep(string json)
    {
        if (isStrokeNoted) UndoStack.RemoveAt(UndoStack.Count - 1);
        if (UndoStack.LastOrDefault() == (json, Moves))
        {
            isStrokeNoted = false;
            return;
        }
        if (UndoStack.Count == MaxUndoSteps) UndoStack.RemoveAt(0);
        UndoStack.Add((json, Moves));
        isStrokeNoted = EditorGrid.IsPressed;
    }

    /// <summary>The board is made of the text, as the game's will be, and anew each time: a used one would keep its drops.</summary>
    private void Show(string json)
    {
        var preset = Read(json, Noxa.Seed.Instance?.GetNextSeed() ?? 0).Preset;
        var matchFinder = new MatchFinder();
        var moveFinder = new MoveFinder(matchFinder);
        var gameBoard = new GameBoard(matchFinder, moveFinder, new BoardShuffler(matchFinder, moveFinder), new MoveCreator());
        foreach (var preview in previews) preview.Watch(gameBoard);
        gameBoard.InitWithPreset(preset, editor: true);
        foreach (var preview in previews) preview.Finish();

        int[] tiles = LevelTileParser.ParseTiles(json);
        if (!tiles.SequenceEqual(shownTiles))
        {
            BackgroundTiles.Clear();
            BackgroundTiles.Generate(preset.Columns, preset.Rows, shownTiles = tiles);
        }
        EditorGrid.Generate(preset.Columns, preset.Rows);
        ShownLevel = json;
    }
}
