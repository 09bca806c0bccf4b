/*
 * Lists a bake job for each drawing that is neither fetched nor scenery, and leaves the search for
 * faults to DrawingCheck.
 */
using Noxa.Engine;
using SkiaSharp;
using Svg.Skia;

namespace Noxa.Content;

/// <summary>Bakes the drawings of content/art.</summary>
internal sealed class PicturesStep : IContentStep
{
    /// <summary>
    /// An assembly's full name holds its version, so this text changes with the drawing format and
    /// with either of the two rendering libraries.
    /// </summary>
    private static readonly string Settings =
        $"format {DrawingData.Version}, {typeof(SKSvg).Assembly.FullName}, {typeof(SKCanvas).Assembly.FullName}";

    public string Name => "pictures";

    public string CodeFolder => "Pictures";

    public IEnumerable<BakeJob> FindJobs() =>
        from picture in ArtFile.FindAll()
        where !picture.IsFetched && !picture.IsScenery
        select new BakeJob($"{Name}/{picture.Name}.drawing", [.. picture.Sources, ArtFile.Kit.Path], () => picture.Bake().ToBytes())
        {
            Constant = ("Pictures", picture.Name),
            Settings = Settings,
        };

    public IEnumerable<string> Check() => DrawingCheck.FindFaults();
}
