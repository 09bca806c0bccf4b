using System.Globalization;
using System.Numerics;

namespace Noxa;

/// <summary>The layout of one episode on the map, as its document "Episode{0}.json" tells it.</summary>
public struct EpisodeData
{
    internal static readonly NumberFormatInfo CommaDecimals = new() { NumberDecimalSeparator = "," };

    public int Id;
    public Vector3 BackgroundPosition;
    public Vector3 BackgroundScale;
    public Vector3 PinsRootPosition;

    /// <summary>In the order of the levels; none when the document names no first level.</summary>
    public List<Vector3>? PinsPositions;

    public Vector3 CloudsRootPosition;
    public List<CloudData> Clouds;
    public Level StartingLevel;
    public Vector3 GatePosition;
    public Level GateLevel;

    /// <summary>Creatures that breathe and blink beside the road.</summary>
    public List<CloudData> Inhabitants;

    /// <exception cref="FormatException">The text is no layout: a number is missing, or written with a point.</exception>
    public static EpisodeData Deserialize(string text)
    {
        var document = JsonNode.Parse(text);
        var (background, levels, clouds, gate) = (document["background"], document["levels"], document["clouds"], document["gate"]);
        var data = new EpisodeData
        {
            Id = background["eId"].AsInt,
            BackgroundPosition = new Vector3(Decimal(background, "x"), Decimal(background, "y"), Decimal(background, "z")),
            BackgroundScale = ScaleOf(background),
            CloudsRootPosition = new Vector3(0, 0, Decimal(clouds, "z")),
            Clouds = [.. clouds["clouds"].Select(ReadPicture)],
            GateLevel = new Level(gate["gateLevel"].AsInt),
            GatePosition = new Vector3(Decimal(gate, "gateX"), Decimal(gate, "gateY"), Decimal(gate, "gateZ")),
            Inhabitants = [.. document["inhabitants"].Select(ReadPicture)],
        };
        if (!levels.Has("startingLevel")) return data;
        data.StartingLevel = new Level(levels["startingLevel"].AsInt);
        data.PinsRootPosition = new Vector3(0, 0, Decimal(levels, "z"));
        data.PinsPositions = [.. levels["pins"].Select(PlaceOf)];
        return data;
    }

    private static CloudData ReadPicture(JsonNode node) =>
        new(node["sprite"].AsText, PlaceOf(node), ScaleOf(node), new Vector3(0, 0, Decimal(node, "rotationZ")));

    private static Vector3 PlaceOf(JsonNode node) => new(Decimal(node, "x"), Decimal(node, "y"), 0);

    private static Vector3 ScaleOf(JsonNode node) => new(Decimal(node, "scaleX"), Decimal(node, "scaleY"), 0);

    private static float Decimal(JsonNode node, string key) => float.Parse(node[key].AsText, NumberStyles.Float, CommaDecimals);
}
