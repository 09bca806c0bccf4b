/*
 * Turns the command line into typed properties for Program, Film, Sheet and Speeches. The
 * constructor only sorts the arguments: those with an equals sign become options, the first two
 * others the level and the picture. The properties parse their text when they are read, so a
 * malformed value throws at that point and not at the start. Several modes are told apart by the
 * prefix of the level alone; their properties are null when the prefix does not fit, and Program
 * picks its mode by that.
 */
using System.Globalization;
using Noxa.Engine;
using Noxa.Levels;
using Noxa.Solver.Stress;
using Noxa.Switcher;
using Noxa.Tests;

namespace Noxa.LevelFilm;

/// <summary>What the command line asks for.</summary>
internal sealed class Wishes
{
    public const string Usage = """
        usage: dotnet run --project tests/LevelFilm -- LEVEL [OUT.png] [option=value]…
          LEVEL            a number of content/levels, or a file, also a drawing (07.level)
                           "mix:7" is a random level of any kinds, "mix:1-99" plays so many of them
                           "meet:1-460" plays those meetings of kinds that the solver tries out
                           "kinds:Cloud,Wall" or "kinds:A-F" shows kinds as they stand and after each of count-1 hits,
                           a picture for each in the folder OUT
                           "lives:Hen,Frog" or "lives:A-F" plays kinds to their end in every way and lists what goes wrong;
                           with OUT it films one life of each into that folder: a row of pictures for each of count blows
                           "whole:61-80" plays shipped levels to their end, count times each,
                           and tells what goes wrong and how long moves take; moves=5 leaves them after so many
          "speeches:61-200" shows everything that the owl says in those levels, count to a sheet, in the folder OUT
          acts=1           films only what those kinds do, count pictures of it;
                           acts=Hedgehog with a level films what they do there while it is played well
          goal=1           they are what the level asks for, and fly there when they go
          way=Wand         how that life goes: Match, Gold, Wand, Cage or Collector
          details="3 right"    what a level's drawing would say of these kinds
          seed=1           the level's random seed
          moves=1          how many moves to make; or given ones, as 3,4-3,5 (column,row) separated by ';'
          low=1            makes the lowest moves, so that much falls
          from=0           seconds after the last move's beginning at which the film begins; negative: before it
          every=2          frames (of 60 a second) between two pictures
          count=12         pictures in all
          columns=6        of the sheet
          part=board       or "all" for the whole screen, or x,y,width,height in stage units from the upper left corner
          tiles=0 elements=0   leaves out the floor, or what stands on it
          scale=0.5        pixels for a stage unit
          size=1280x720    a window of that shape, seen whole
          lang=de          the language
          number=4         the level's number: the first three keep their colours and hide some buttons
          stars=900,1800,3000  scores for one, two and three stars
          tutorial=1           begins with the level's tutorial
          booster=Wand:4,4     films how a booster of the drawer strikes a cell, instead of a move
          strikes="1,1;2,1"    films a row of pictures for each of these blows of the wand
          end=won              films the end of the level instead of a move: "won" with its best score, or "lost"
          tap=4,4          films a tap on a cell instead of a move; with kinds, tap=1,1 films their tips
          nightmare=1          plays it as a nightmare
          coins=Clover items=Cake   events that run
          buy=52           films what extra moves of that product bring, instead of a move
          follow=2,0       tells in each frame where the piece from that cell is
          boosters=BombBooster,WandBooster   enter the board with the first move
          log=1            shows the log
          events=1         lists what the board tells its views
          jerks=1          with "whole" or "lives", lists what leaps, snaps round, stops in mid-air or is hidden
          rate=30          with "whole", frames a second; 12 is as a cascade in a hurry
          holds=1          tells whenever something else holds the board
        Without OUT.png it only plays and tells how long frames took.
        """;

    private const string Mixed = "mix:";

    private readonly Dictionary<string, string> values;

    public Wishes(string[] args)
    {
        // Only the first equals sign splits, so a value may contain more of them. An option given
        // twice throws, as the dictionary takes a key once.
        values = args.Where(arg => arg.Contains('=')).Select(arg => arg.Split('=', 2)).ToDictionary(pair => pair[0], pair => pair[1]);
        var names = args.Where(arg => !arg.Contains('=')).ToArray();
        // An empty level makes Program print the usage and return 2.
        Level = names.Length > 0 ? names[0] : "";
        Picture = names.Length > 1 ? names[1] : null;
    }

    public string Level { get; }

    public string? Picture { get; }

    /// <summary>Only played: any problems are listed.</summary>
    public (int First, int Last)? MixedGames =>
        IsMixed && Level[Mixed.Length..].Split('-') is [var first, var last] ? (int.Parse(first), int.Parse(last)) : null;

    public (int First, int Last)? Meetings => Levels("meet");

    public (int First, int Last)? WholeLevels => Levels("whole");

    public (int First, int Last)? Speeches => Levels("speeches");

    /// <summary>
    /// "A-F" splits into two ends and asks the Showroom for what lies between; "Cloud,Wall" has no
    /// dash and is parsed name by name, with upper and lower case as in the enum. Null for any
    /// other prefix.
    /// </summary>
    public ElementType[]? Kinds => Level.Split(':') is not ["kinds" or "lives", var names] ? null
        : names.Split('-') is [var first, var last]
            ? [.. Showroom.Between(first, last)]
            : [.. names.Split(',').Select(Enum.Parse<ElementType>)];

    public bool ShowsLives => Level.StartsWith("lives:", StringComparison.Ordinal);

    /// <summary>
    /// Giving the option is what counts here; its value matters only to Actor.
    /// </summary>
    public bool ShowsActs => values.ContainsKey("acts");

    /// <summary>
    /// With "lives:" the kinds come from the level and acts is a mere switch. Otherwise its value
    /// names the kind to watch, as in acts=Hedgehog.
    /// </summary>
    public ElementType? Actor => !ShowsLives && ShowsActs ? Enum.Parse<ElementType>(values["acts"]) : null;

    public bool IsGoal => Get("goal", 0) != 0;

    public KindLife.Way Way => Enum.Parse<KindLife.Way>(values.GetValueOrDefault("way", "Wand"), ignoreCase: true);

    public string Details => values.GetValueOrDefault("details", "3 right");

    /// <summary>
    /// Finds the level's text in one of three ways: mixed from the number after "mix:", converted
    /// from a drawing, or read from a file. Only a single number works after "mix:"; Program has
    /// dealt with a range such as "mix:1-99" before it reads this.
    /// </summary>
    public string LevelText
    {
        get
        {
            // The doubled dollar sign makes single braces plain JSON and double ones the inserted
            // value.
            if (IsMixed) return $$"""{ "moves": 20, "data": {{LevelMixer.Mix(int.Parse(Level[Mixed.Length..])).Data}} }""";
            if (Level.EndsWith(LevelDrawing.Extension, StringComparison.Ordinal))
            {
                var drawing = LevelDrawing.Read(Level);
                return JsonNode.NewObject(("moves", drawing.Moves), ("data", drawing.Data)).ToString();
            }
            // An existing path wins; only otherwise is "12" looked up as Level12.json in the
            // content folder.
            return File.ReadAllText(File.Exists(Level) ? Level : Path.Combine(Engine.ContentFolder.Root, "Levels", $"Level{Level}.json"));
        }
    }

    private bool IsMixed => Level.StartsWith(Mixed, StringComparison.Ordinal);

    /// <summary>
    /// The level "12" is number 12 unless the option says otherwise; a path or "mix:7" falls back
    /// to 4.
    /// </summary>
    public int Number => (int)Get("number", int.TryParse(Level, out int number) ? number : 4);

    /// <summary>
    /// "mix:7" also plays with seed 7. A range must be ruled out first, because the default is
    /// worked out even when a seed is given, and "1-99" would not parse as a number.
    /// </summary>
    public int Seed => (int)Get("seed", IsMixed && MixedGames is null ? int.Parse(Level[Mixed.Length..]) : 1);

    /// <summary>
    /// Kept after the first reading, as Program takes the level's number from it and then adds the
    /// same object to the scene.
    /// </summary>
    public GameBoardPreview Preview => field ??=
        new() { TestLevel = new Level(Number), GenerateTiles = Get("tiles", 1) != 0, GenerateElements = Get("elements", 1) != 0 };

    /// <summary>
    /// Film treats a negative value as zero; it is Program that then films so many seconds before
    /// the last move.
    /// </summary>
    public float From => Get("from", 0);

    public int Every => (int)Get("every", ShowsLives ? 8 : 2);

    /// <summary>
    /// For lives filmed blow by blow this counts blows, not pictures. The defaults then give 4 rows
    /// of 12 pictures: one before the blow, ten at intervals of 8 frames, and one at rest.
    /// </summary>
    public int Count => (int)Get("count", ShowsLives ? 4 : 12);

    public int Columns => (int)Get("columns", ShowsLives ? 12 : 6);

    public float Scale => Get("scale", 0.5f);

    public Position? Follow => values.TryGetValue("follow", out string? cell) ? Cell(cell) : null;

    /// <summary>
    /// Looks up the tutorial by Number, so number=2 brings that level's tutorial to a different
    /// board.
    /// </summary>
    public string? Tutorial => Get("tutorial", 0) == 0 ? null : TutorialOf(Number);

    /// <summary>
    /// "Wand:4,4" becomes the name and the cell. A value without exactly one colon counts as no
    /// booster at all.
    /// </summary>
    public (string Name, Position Cell)? Booster =>
        values.TryGetValue("booster", out string? booster) && booster.Split(':') is [var name, var cell] ? (name, Cell(cell)) : null;

    public Position[]? Strikes => values.TryGetValue("strikes", out string? cells) ? [.. cells.Split(';').Select(Cell)] : null;

    public string Language => values.GetValueOrDefault("lang", "en");

    /// <summary>
    /// "1280x720" gives (1280, 720). Once this is set, Sheet keeps pictures whole and Part has no
    /// effect.
    /// </summary>
    public (int, int)? Window =>
        values.GetValueOrDefault("size")?.Split('x') is [var width, var height] ? (int.Parse(width), int.Parse(height)) : null;

    public bool IsNightmare => Get("nightmare", 0) != 0;

    public Coins.CoinIcon? CoinsOfEvent => values.TryGetValue("coins", out string? icon) ? Enum.Parse<Coins.CoinIcon>(icon) : null;

    public SpecialItems.ItemIcon? ItemsOfEvent =>
        values.TryGetValue("items", out string? icon) ? Enum.Parse<SpecialItems.ItemIcon>(icon) : null;

    public ProductId? Purchase => values.TryGetValue("buy", out string? id) ? new ProductId(int.Parse(id)) : null;

    public string End => values.GetValueOrDefault("end", "");

    public Position? Tap => values.TryGetValue("tap", out string? cell) ? Cell(cell) : null;

    public int[]? Stars => values.TryGetValue("stars", out string? scores) ? [.. scores.Split(',').Select(int.Parse)] : null;

    public int MostMoves => (int)Get("moves", int.MaxValue);

    public double Rate => Get("rate", 60);

    public bool MovesLow => Get("low", 0) != 0;

    public bool ShowsLog => Get("log", 0) != 0;

    /// <summary>
    /// Empty entries are dropped, so without the option this is an empty array and not null.
    /// </summary>
    public PresetBooster[] Boosters =>
        [.. values.GetValueOrDefault("boosters", "").Split(',', StringSplitOptions.RemoveEmptyEntries)
            .Select(name => new PresetBooster(Enum.Parse<ElementType>(name), 1, false))];

    public bool ShowsEvents => Get("events", 0) != 0;

    public bool ShowsJerks => Get("jerks", 0) != 0;

    public bool ShowsHolds => Get("holds", 0) != 0;

    /// <summary>
    /// Acts is tested first because "lives:" with acts sets Kinds as well, and would otherwise get
    /// the fixed corner and not the cut that follows the actor.
    /// </summary>
    public string Part => values.GetValueOrDefault("part", ShowsActs ? "actor" : Kinds is not null ? "corner" : Speeches is not null ? "all" : "board");

    /// <summary>Null for moves that the board proposes.</summary>
    public List<(Position From, Position To)?> Moves
    {
        get
        {
            string moves = values.GetValueOrDefault("moves", "1");
            // "3" gives three nulls, each of them filled in when its turn comes. "0" gives an
            // empty list, and with a picture the untouched board is filmed.
            if (int.TryParse(moves, out int count)) return [.. Enumerable.Repeat<(Position, Position)?>(null, count)];
            // "3,4-3,5;1,1-2,1" gives two moves, the first from column 3, row 4 to column 3, row
            // 5.
            return [.. moves.Split(';').Select(move => move.Split('-'))
                .Select(cells => ((Position, Position)?)(Cell(cells[0]), Cell(cells[1])))];
        }
    }

    /// <summary>
    /// Reads the bundle from disk at each call. Null means that the level has no tutorial, and
    /// Speeches then skips it.
    /// </summary>
    public static string? TutorialOf(int level) =>
        AssetBundle.Read("tutorials", File.ReadAllBytes(Path.Combine(ContentFolder.Root, "AssetBundles", "game-tutorial-data")))
            .Load<string>($"Tutorial{level}");

    /// <summary>
    /// Splitting at both signs turns "whole:61-80" into exactly three parts. "whole:61" has only
    /// two and gives null, so a single level is written "whole:61-61".
    /// </summary>
    private (int First, int Last)? Levels(string task) =>
        Level.Split(':', '-') is [var name, var first, var last] && name == task ? (int.Parse(first), int.Parse(last)) : null;

    /// <summary>
    /// The column comes first. Anything but two parts throws with the text itself as the message;
    /// Program's catch does not cover that exception, so it ends the run.
    /// </summary>
    private static Position Cell(string text) =>
        text.Split(',') is [var x, var y] ? new Position(int.Parse(x), int.Parse(y)) : throw new FormatException(text);

    /// <summary>
    /// The invariant culture makes scale=0.5 mean the same on machines that write decimals with a
    /// comma. Switches go through here as well, with any number but zero as yes, so a word such as
    /// "true" throws.
    /// </summary>
    private float Get(string name, float otherwise) =>
        values.TryGetValue(name, out string? value) ? float.Parse(value, CultureInfo.InvariantCulture) : otherwise;
}
