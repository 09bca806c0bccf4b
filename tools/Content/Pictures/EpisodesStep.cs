using System.Globalization;
using System.Text;
using Noxa.Engine;
using SkiaSharp;
using Svg.Skia;

namespace Noxa.Content;

/// <summary>
/// Bakes the drawings of the episodes: the picture of each land on the map, the background of its levels, and the layout that places
/// pins, gate, clouds and inhabitants where the drawing marks them.
/// </summary>
internal sealed class EpisodesStep : IContentStep
{
    /// <summary>A map picture is this much finer than the 100 pixels of a world unit; its layout scales it back.</summary>
    /// <remarks>Pictures unpack by eighths: five of them just fill the stage.</remarks>
    private const float MapScale = 1.625f;

    /// <summary>Of a land's height, what the list of episodes can show.</summary>
    private const float StripShare = 0.25f;

    private const float LevelScale = 1.6f;
    private const float PixelsPerUnit = 100;
    private const int LevelsInEpisode = 20;
    private const string CloudSprite = "map/cloud-bank";

    private static readonly CultureInfo CommaDecimals = new("") { NumberFormat = { NumberDecimalSeparator = "," } };

    private static readonly string Settings = $"{typeof(SKSvg).Assembly.FullName}, {typeof(SKCanvas).Assembly.FullName}";

    public string Name => "Episodes";

    public string CodeFolder => "Pictures";

    public IEnumerable<BakeJob> FindJobs()
    {
        var strips = new List<BakeJob>();
        foreach (var file in ArtFile.Find("episodes/*"))
        {
            var (kind, number) = Split(file);
            string[] inputs = [.. file.Sources, ArtFile.Kit.Path];
            if (kind == "level")
                yield return Picture($"gameBackground{number}", inputs, () => file.Bake(LevelScale).Encode(SKEncodedImageFormat.Jpeg));
            else
            {
                var land = new Lazy<DrawingData>(() => file.Bake(MapScale));
                yield return Picture($"worldLand{number}", inputs, () => land.Value.Encode(SKEncodedImageFormat.Jpeg));
                strips.Add(Picture($"landStrip{number}", inputs, () => land.Value.Encode(SKEncodedImageFormat.Jpeg, StripShare)));
                yield return LayoutJob(file, number, inputs);
            }
        }
        // Last, so that no core waits for a land that another one draws.
        foreach (var strip in strips) yield return strip;
    }

    public IEnumerable<string> Check()
    {
        foreach (var file in ArtFile.Find("episodes/land-*"))
        {
            int pins = new DrawingSource(file.File).Parts.Count(part => part.Id.StartsWith("pin-"));
            if (pins != LevelsInEpisode)
                yield return $"{Place.Shown(file.File)}: marks {pins} pins; an episode has {LevelsInEpisode} levels";
        }
        int episodes = LevelCatalogue.Sources.Chunk(LevelsInEpisode).Count();
        var drawn = ArtFile.Find("episodes/*").Select(Split).ToHashSet();
        // The map also shows the land beyond the last level.
        foreach (var (kind, count) in new[] { ("land", episodes + 1), ("level", episodes) })
            foreach (int number in Enumerable.Range(1, count).Where(number => !drawn.Contains((kind, number))))
                yield return $"content/art/episodes: {episodes} episodes need {kind}-{number}.svg; draw it";
    }

    private BakeJob Picture(string name, string[] inputs, Func<byte[]> bake) =>
        new($"{Name}/{name}.jpg", inputs, bake) { Settings = Settings };

    /// <summary>A layout from the episode editor takes the place of the drawing's marks.</summary>
    private BakeJob LayoutJob(ArtFile land, int episode, string[] inputs)
    {
        string name = $"Episode{episode}.json", byHand = Path.Combine(Place.Sources, "episodes", name);
        return File.Exists(byHand)
            ? new BakeJob($"{Name}/{name}", [byHand], () => File.ReadAllBytes(byHand))
            : new BakeJob($"{Name}/{name}", inputs, () => Encoding.UTF8.GetBytes(Lay(new DrawingSource(land.File), episode).ToString()));
    }

    private static (string Kind, int Number) Split(ArtFile file) =>
        Path.GetFileName(file.Name).Split('-') is ["land" or "level", var number] && int.TryParse(number, out int episode)
            ? (Path.GetFileName(file.Name).Split('-')[0], episode)
            : throw new ContentFault(file.File, "must be named land-NUMBER or level-NUMBER");

    /// <summary>Places are in world units from the picture's middle, y up; decimals are texts with a comma.</summary>
    private static JsonNode Lay(DrawingSource source, int episode)
    {
        var marks = source.Parts.Where(part => part.IsMark).ToArray();
        var gate = marks.FirstOrDefault(mark => mark.Id == "gate")
            ?? throw new ContentFault(source.Path, "marks no gate; add a hidden circle with that id");
        (string, JsonNode)[] Spot(DrawnPart mark, string x = "x", string y = "y") =>
        [
            (x, Decimal((source.Number(mark.Element, "cx") - source.ViewBox.Width / 2) / PixelsPerUnit)),
            (y, Decimal((source.ViewBox.Height / 2 - source.Number(mark.Element, "cy")) / PixelsPerUnit)),
        ];
        (string, JsonNode)[] Size(DrawnPart mark, string drawing)
        {
            var scale = Decimal(source.Number(mark.Element, "r") * 2 / new DrawingSource(ArtFile.Find(drawing).First().File).ViewBox.Width);
            return [("scaleX", scale), ("scaleY", scale), ("rotationZ", Decimal(0)), ("sprite", drawing)];
        }
        IEnumerable<DrawnPart> Marked(string prefix) => marks.Where(mark => mark.Id.StartsWith(prefix));

        return Members(
            ("background", Members(
                ("x", Decimal(0)), ("y", Decimal(0)), ("z", Decimal(1)), ("scaleX", Decimal(1 / MapScale)),
                ("scaleY", Decimal(1 / MapScale)), ("eId", episode))),
            ("levels", Members(
                ("z", Decimal(0)), ("startingLevel", (episode - 1) * LevelsInEpisode + 1),
                ("pins", JsonNode.NewArray(Marked("pin-").Select(mark => Members(Spot(mark))))))),
            ("clouds", Members(
                ("z", Decimal(-.5f)),
                ("clouds", JsonNode.NewArray(Marked("cloud-").Select(mark => Members([.. Spot(mark), .. Size(mark, CloudSprite)])))))),
            ("gate", Members([("gateLevel", episode * LevelsInEpisode), .. Spot(gate, "gateX", "gateY"), ("gateZ", Decimal(0))])),
            ("inhabitants", JsonNode.NewArray(marks.Where(mark => mark.Id.Contains('/'))
                .Select(mark => Members([.. Spot(mark), .. Size(mark, mark.Id)])))));
    }

    private static JsonNode Members(params (string Key, JsonNode Value)[] members)
    {
        var node = JsonNode.NewObject();
        foreach (var (key, value) in members) node.Add(key, value);
        return node;
    }

    private static string Decimal(float number) => number.ToString("0.000000", CommaDecimals);
}
