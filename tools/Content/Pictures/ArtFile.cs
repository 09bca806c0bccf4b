using System.Text.RegularExpressions;
using Noxa.Engine;

namespace Noxa.Content;

/// <summary>A drawing to bake: an SVG file, or its large version for places where it is shown bigger than on the board.</summary>
internal sealed partial record ArtFile(string Name, string File, bool IsLarge)
{
    /// <summary>The stage is shown at up to 1.7 times its size on big displays; a board cell is 128 pixels wide then.</summary>
    private const float LargestStage = 1.7f;

    /// <summary>Backdrops are soft, and large.</summary>
    private const float BackdropScale = 1.25f;

    private const float IconSize = 96;
    private const string LargeEnding = "-large";

    private static readonly string Art = Path.Combine(Place.Sources, "art");
    private static readonly Lazy<Kit> SharedKit = new(() => new Kit(Path.Combine(Art, "kit.xml")));
    private static readonly Lazy<string> Sights = new(() => System.IO.File.ReadAllText(Path.Combine(Place.Sources, "data", "sights.json")));
    private static readonly Lazy<ArtFile[]> All = new(() => [.. ReadFolder()]);

    public static Kit Kit => SharedKit.Value;

    /// <summary>The SVG file and those of the drawings that it shows.</summary>
    public string[] Sources =>
        [File, .. PlacedNames().Matches(System.IO.File.ReadAllText(File)).Select(match => match.Groups[1].Value)
            .Distinct().Select(name => Find(name).First()).Where(other => other.File != File).SelectMany(other => other.Sources)];

    /// <summary>Baked as an image file by a step of its own: <see cref="EpisodesStep"/>, <see cref="LoadingScreensStep"/>.</summary>
    public bool IsFetched => Name.StartsWith("episodes/") || Name.StartsWith("loading/");

    /// <summary>Only ever seen as a part of other drawings, and not beside a level.</summary>
    public bool IsScenery => Name.StartsWith("scenery/") && !Sights.Value.Contains($"\"{Name}\"");

    private bool IsBackdrop => Name.StartsWith("screens/") || IsFetched;

    public static IEnumerable<ArtFile> FindAll() => All.Value;

    /// <summary>The picture of that name, with or without its folder, or all that begin alike ("map/*").</summary>
    public static IEnumerable<ArtFile> Find(string name)
    {
        var all = FindAll();
        if (name.EndsWith('*')) return all.Where(picture => picture.Name.StartsWith(name[..^1]));
        return [all.FirstOrDefault(picture => picture.Name == name || picture.Name.EndsWith("/" + name))
            ?? throw new ContentFault(Art, $"has no drawing \"{name}\"")];
    }

    /// <param name="pixelsPerUnit">None: as fine as the stage needs it.</param>
    public DrawingData Bake(float? pixelsPerUnit = null)
    {
        var source = new DrawingSource(File);
        var name = IsLarge ? Name[..^LargeEnding.Length] : Name;
        return new DrawingBaker(source, Kit, name, pixelsPerUnit ?? PixelsPerUnit(source), asPuppet: !IsBackdrop).Bake();
    }

    private static IEnumerable<ArtFile> ReadFolder()
    {
        foreach (var file in Directory.EnumerateFiles(Art, "*.svg", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
        {
            var name = Path.ChangeExtension(Path.GetRelativePath(Art, file), null).Replace('\\', '/');
            yield return new ArtFile(name, file, false);
            if (System.IO.File.ReadAllText(file).Contains("data-large=")) yield return new ArtFile(name + LargeEnding, file, true);
        }
    }

    /// <summary>"data-size" and "data-large" are the width on the stage at which a drawing is shown at its largest.</summary>
    private float PixelsPerUnit(DrawingSource source)
    {
        if (source.Numbers(IsLarge ? "large" : "size") is [var size]) return size * LargestStage / source.ViewBox.Width;
        if (IsBackdrop) return BackdropScale;
        return Name.StartsWith("elements/") || Name.StartsWith("board/") ? 1 : IconSize * LargestStage / source.ViewBox.Width;
    }

    [GeneratedRegex("<use href=\"([^#\"]+)")]
    private static partial Regex PlacedNames();
}
