using SkiaSharp;

namespace Noxa.Content;

/// <summary>Bakes the pictures that are shown while a screen loads.</summary>
internal sealed class LoadingScreensStep : IContentStep
{
    private const float Scale = 1.5f;

    public string Name => "LoadingScreens";

    public string CodeFolder => "Pictures";

    public IEnumerable<BakeJob> FindJobs() =>
        from file in ArtFile.Find("loading/*")
        select new BakeJob($"{Name}/LoadingScreenMobile{Path.GetFileName(file.Name)}.png",
            [.. file.Sources, ArtFile.Kit.Path], () => file.Bake(Scale).Encode(SKEncodedImageFormat.Png));

    public IEnumerable<string> Check() => [];
}
