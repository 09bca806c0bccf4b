using Noxa.Engine;
using SkiaSharp;
using Svg.Skia;

namespace Noxa.Content;

/// <summary>Bakes the drawings of content/art.</summary>
internal sealed class PicturesStep : IContentStep
{
    /// <summary>The stage is shown at up to 1.7 times its size on big displays, a board cell then is 128 pixels wide.</summary>
    private const float LargestStage = 1.7f;

    private static readonly string Art = Path.Combine(Place.Sources, "art");
    private static readonly Lazy<Kit> Kit = new(() => new Kit(Path.Combine(Art, "kit.xml")));

    public string Name => "pictures";

    public string CodeFolder => "Pictures";

    public IEnumerable<BakeJob> FindJobs() => Find("*").Select(name => new BakeJob($"{Name}/{name}.drawing", [FileOf(name), Kit.Value.Path], () => Bake(name).ToBytes())
    {
        Constant = ("Pictures", name),
        Settings = $"format {DrawingData.Version}, {typeof(SKSvg).Assembly.FullName}, {typeof(SKCanvas).Assembly.FullName}",
    });

    public IEnumerable<string> Check() => [];

    /// <summary>Names of drawings: one, those of a folder ("map/*"), or all ("*").</summary>
    public static IEnumerable<string> Find(string name)
    {
        var all = Directory.EnumerateFiles(Art, "*.svg", SearchOption.AllDirectories)
            .Select(file => Path.ChangeExtension(Path.GetRelativePath(Art, file), null).Replace('\\', '/')).Order(StringComparer.Ordinal).ToArray();
        if (name == "*") return all;
        if (name.EndsWith("/*")) return all.Where(known => known.StartsWith(name[..^1]));
        var plain = name.Split('#')[0];
        var found = all.FirstOrDefault(known => known == plain || known.EndsWith("/" + plain))
            ?? throw new ContentFault(Art, $"has no drawing \"{plain}\"");
        return [found + name[plain.Length..]];
    }

    public static DrawingData Bake(string name)
    {
        var source = new DrawingSource(FileOf(name));
        return new DrawingBaker(source, Kit.Value, name, ScaleOf(name, source), asPuppet: !name.StartsWith("screens/")).Bake();
    }

    private static string FileOf(string name) => Path.Combine(Art, name + ".svg");

    private static float ScaleOf(string name, DrawingSource source) => name.Split('/')[0] switch
    {
        "screens" => 1.25f,
        "elements" or "board" => 1,
        _ => source.Numbers("size") is [var size] ? size * LargestStage / source.ViewBox.Width : 1,
    };
}
