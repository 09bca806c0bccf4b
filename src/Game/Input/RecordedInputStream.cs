/*
 * Holds one recording in memory and turns it into JSON and back. Begin opens a stream with the
 * seed, level data and start bonus, Add appends frames while it runs, and the setters fill in what
 * becomes known later. Complete must run before ToJson, as it fills in the app, device, platform
 * and screen values. Read builds a stream from such text, and TryRead first checks whether the
 * text is a recording at all.
 */
using System.Numerics;
using System.Reflection;
using System.Runtime.InteropServices;

namespace Noxa.Internal;

/// <summary>A recording of the player's input, with what is needed to play the same level again.</summary>
public sealed class RecordedInputStream
{
    /// <summary>
    /// Written under the key "type" and compared by TryRead, so a changed value would make it turn
    /// down recordings that were saved before.
    /// </summary>
    private const string Type = "recorded_input";
    private const int FRAMES_CAPACITY = 18000;
    private const int DefaultSeed = 12345;

    /// <summary>The level that is being played; filled by the level session.</summary>
    [PerRun] public static IRecordedLevel? PlayedLevel;

    public string Platform { get; private set; } = "";

    public Vector2 ScreenResolution { get; private set; }

    public long UtcTimestamp { get; init; }

    public int RandomSeed { get; private init; } = DefaultSeed;

    public int Level { get; private init; }

    public float TimeScale { get; init; } = 1;

    public string LevelData { get; private init; } = "";

    public int LevelMoves { get; private init; }

    public List<InputFrame> Frames { get; private init; } = new(FRAMES_CAPACITY);

    public List<string> Tutorials { get; private set; } = [];

    /// <summary>Of the booster machine: their kinds by number, and how many of each.</summary>
    public List<(int Type, int Amount)> SpecialBoosters { get; private set; } = [];

    public string CoinType { get; set; } = "";

    public string SpecialItemType { get; set; } = "";

    public bool Nightmare { get; set; }

    /// <summary>A bonus that was chosen before the level lay on the board at its start.</summary>
    public bool StellarField { get; private init; }

    /// <summary>
    /// This and the four strings below are written by ToJson but not restored by Read.
    /// </summary>
    private string AppName { get; set; } = "";

    private string AppVersion { get; set; } = "";

    private string EngineVersion { get; set; } = "";

    private string DeviceName { get; set; } = "";

    private string DeviceModel { get; set; } = "";

    /// <summary>
    /// The name alone decides the file, so a later recording under the same name lands on the same
    /// path.
    /// </summary>
    public static string PathOf(string name) => Path.Combine(Machine.Folders.PersistentData, $"input-{name}.json");

    public static RecordedInputStream Begin(string name)
    {
        // Other streams don't belong to a level: they, and a level stream without a PlayedLevel,
        // get seed 12345, level 0, 0 moves, empty level data and no stellar field.
        var level = name == InputHandler.LevelStream ? PlayedLevel : null;
        return new RecordedInputStream
        {
            UtcTimestamp = TimeUtil.UnixTimestamp,
            TimeScale = Time.TimeScale,
            RandomSeed = level?.RandomSeed ?? DefaultSeed,
            Level = level?.Number ?? 0,
            LevelData = level?.Data ?? "",
            LevelMoves = level?.Moves ?? 0,
            StellarField = level?.HasStellarField == true,
        };
    }

    public void Add(InputFrame frame)
    {
        // Grows by a fixed step where the list would double: the 18,001st frame of a new stream
        // raises the room from 18,000 to 36,000, and the 36,001st to 54,000 rather than 72,000.
        if (Frames.Count == Frames.Capacity) Frames.Capacity += FRAMES_CAPACITY;
        Frames.Add(frame);
    }

    /// <summary>
    /// Copies the names, so later changes to the caller's collection don't reach the recording.
    /// </summary>
    public void SetTutorials(IEnumerable<string> names) => Tutorials = [.. names];

    public void SetSpecialBoosters(IEnumerable<(int Type, int Amount)> boosters) => SpecialBoosters = [.. boosters];

    /// <summary>Notes the machine that it was recorded on.</summary>
    public void Complete()
    {
        var game = typeof(RecordedInputStream).Assembly;
        AppName = game.GetCustomAttribute<AssemblyProductAttribute>()?.Product ?? "";
        AppVersion = BuildInfo.instance.IsAlive() ? BuildInfo.instance.BuildString : "";
        EngineVersion = typeof(World).Assembly.GetName().Version?.ToString() ?? "";
        // The namespace is needed, as Platform alone means the string property here. Lower case is
        // made without regard to the user's culture, so the text is the same under different
        // language settings.
        Platform = Noxa.Platform.Name.ToLowerInvariant();
        ScreenResolution = new Vector2(Screen.Width, Screen.Height);
        DeviceName = Environment.MachineName is { Length: > 0 } name and not "<unknown>" ? name : "n/a";
        DeviceModel = RuntimeInformation.OSDescription;
    }

    public string ToJson()
    {
        // Read looks values up by these same keys, so a key has to be changed in both places, and
        // recordings saved earlier still carry the old one.
        var node = JsonNode.NewObject();
        node.Add("app_name", AppName);
        node.Add("app_version", AppVersion);
        node.Add("engine_version", EngineVersion);
        node.Add("type", Type);
        node.Add("platform", Platform);
        node.Add("screen_resolution", ScreenResolution.ToJson());
        node.Add("utc_timestamp", UtcTimestamp);
        node.Add("random_seed", RandomSeed);
        node.Add("level", Level);
        node.Add("time_scale", TimeScale);
        node.Add("device_name", DeviceName);
        node.Add("device_model", DeviceModel);
        node.Add("level_data", LevelData);
        node.Add("level_moves", LevelMoves);
        node.Add("frames", JsonNode.NewArray(Frames.Select(frame => frame.ToJson())));
        node.Add("special_boosters", JsonNode.NewArray(SpecialBoosters.Select(BoosterToJson)));
        node.Add("tutorials", JsonNode.NewArray(Tutorials.Select(name => (JsonNode)name)));
        node.Add("coin_type", CoinType);
        node.Add("special_item_type", SpecialItemType);
        node.Add("nightmare", Nightmare);
        node.Add("stellar_field", StellarField);
        return node.ToString();
    }

    /// <returns>None unless the text is a recording with a frame in it.</returns>
    public static RecordedInputStream? TryRead(string text) =>
        JsonNode.TryParse(text, out var node) && node["type"].AsText == Type && node["frames"].Items.Count > 0 ? Read(text) : null;

    /// <summary>
    /// Doesn't check the type marker or that there are frames. TryRead does, which parses the text
    /// once for its check and then again here.
    /// </summary>
    public static RecordedInputStream Read(string text)
    {
        var node = JsonNode.Parse(text);
        return new RecordedInputStream
        {
            Platform = node["platform"].AsText,
            ScreenResolution = node["screen_resolution"].AsVector(),
            UtcTimestamp = node["utc_timestamp"].AsLong,
            RandomSeed = node["random_seed"].AsInt,
            Level = node["level"].AsInt,
            TimeScale = node["time_scale"].AsFloat,
            LevelData = node["level_data"].AsText,
            LevelMoves = node["level_moves"].AsInt,
            Frames = [.. node["frames"].Select(InputFrame.Read)],
            SpecialBoosters = [.. node["special_boosters"].Select(booster => (booster["Type"].AsInt, booster["Amount"].AsInt))],
            Tutorials = [.. node["tutorials"].Select(name => name.AsText)],
            CoinType = node["coin_type"].AsText,
            SpecialItemType = node["special_item_type"].AsText,
            Nightmare = node["nightmare"].AsBool,
            StellarField = node["stellar_field"].AsBool,
        };
    }

    private static JsonNode BoosterToJson((int Type, int Amount) booster)
    {
        var node = JsonNode.NewObject();
        node.Add("Type", booster.Type);
        node.Add("Amount", booster.Amount);
        return node;
    }
}
