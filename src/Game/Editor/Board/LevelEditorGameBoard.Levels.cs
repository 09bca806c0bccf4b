using Noxa.Switcher;

namespace Noxa;

/// <summary>Whole levels come and go.</summary>
public sealed partial class LevelEditorGameBoard
{
    public string ExportLevelData() => LevelPreset is null ? "" : PresetParser.DumpToJson(LevelPreset, Requirements);

    public void StartAnew()
    {
        if (!PutAside()) return;
        ClearPreset();
        Arrive();
    }

    /// <summary>An empty level; it is shown with the next refresh.</summary>
    private void ClearPreset()
    {
        var preset = new Preset { Colors = MostColors, Columns = Side, Rows = Side };
        for (int i = 0; i < Side * Side; i++) preset.Tiles.Add(new PresetTile(GameBoard.CellState.Available));
        PutInPlace((preset, []));
    }

    /// <returns>False when the text is no level; then nothing has changed.</returns>
    public bool ImportLevelData(string levelData) => Replace(levelData, Moves, "importing", limitsColors: false);

    /// <param name="level">One that ships with the game.</param>
    /// <param name="callback">Hears of the end, also of a bad one.</param>
    /// <param name="limitsColors">False for a replay, which needs the level as it was played.</param>
    public void LoadLevel(Level level, Action? callback = null, bool limitsColors = true) =>
        Game.instance!.Resources.Loadlevel(level, abTest: false, (moves, text) =>
        {
            if (!this.IsAlive()) return;
            if (string.IsNullOrEmpty(text))
            {
                Logger.LogError($"Failed to load level {level}", this);
                BrokenWarning.Warn(PlayerProgress.instance?.LastLevel is { } last && level > last
                    ? $"There is no level {level}: the last one is {last}."
                    : $"The file of level {level} is missing or broken. Build the game anew.");
            }
            else if (Replace(text, moves, "loading", limitsColors))
            {
                ReplayLevel = level.ToInt();
                OnLevelChanged?.Invoke();
                int colors = JsonNode.Parse(text)["colors"].AsInt;
                string file = Path.GetRelativePath(".", Path.Combine(ContentFolder.Root, "Levels", $"Level{level}.json"));
                if (colors == GetNumColors()) BrokenWarning.Tell($"Level {level} is loaded. {DescribeStars(level)}");
                else
                {
                    BrokenWarning.Warn(
                        $"Level {level} has {colors} colours; here it has {GetNumColors()}. To keep them, import the text of {file}");
                }
            }
            callback?.Invoke();
        });

    /// <summary>For a web page around the editor; a window has none.</summary>
    public static string FetchLevelDataFromWebForm() => "";

    /// <inheritdoc cref="FetchLevelDataFromWebForm"/>
    public static void ExportLevelDataToWebForm(string data)
    {
    }

    /// <exception cref="FormatException">The text is no level that the game can set up.</exception>
    private static (Preset Preset, List<Requirement> Goals) Read(string text, int seed = 0, bool limitsColors = false)
    {
        var preset = PresetParser.Parse(text, seed, randomizeColors: false);
        if (preset is not { Columns: Side, Rows: Side }) throw new FormatException($"It has no board of {Side} × {Side} cells.");
        if (limitsColors) preset.Colors = Math.Clamp(preset.Colors, LeastColors, MostColors);
        LevelCheck.Require(preset);
        return (preset, [.. RequirementsParser.Parse(text, seed, false) ?? throw new FormatException("It has no list of \"gatherers\".")]);
    }

    private bool Replace(string text, int moves, string doing, bool limitsColors)
    {
        try
        {
            var level = Read(text, 0, limitsColors);
            if (!PutAside()) return false;
            Moves = moves;
            PutInPlace(level);
        }
        catch (FormatException fault)
        {
            Logger.LogError($"{fault}\n\nWhile {doing} level data: '{text}'\n", this);
            BrokenWarning.Warn($"That is no level, so nothing has changed. {fault.Message}");
            return false;
        }
        return Arrive();
    }

    /// <summary>The level that has just been put in place is shown, and counts as unchanged.</summary>
    private bool Arrive()
    {
        arrived = (ExportLevelData(), Moves);
        return RefreshBoard(addUndoStep: true);
    }

    /// <summary>They stay with the designer from level to level, so those of a shipped level are only told.</summary>
    private static string DescribeStars(Level level) => Universe.instance?.GetLevel(level) is { } shipped
        ? $"Its stars come at {string.Join(", ", Enumerable.Range(1, 3).Select(shipped.GetScoreForStars))}; the star fields keep theirs."
        : "";

    private void PutInPlace((Preset, List<Requirement>) level)
    {
        EndStrokes();
        (LevelPreset, Requirements) = level;
        OnRequirementsChanged?.Invoke();
        OnDropsChanged?.Invoke();
        OnLevelChanged?.Invoke();
    }
}
