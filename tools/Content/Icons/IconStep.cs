using Noxa.Engine;

namespace Noxa.Content;

/// <summary>Bakes the program's icon as Windows wants it: one file with a picture for each size at which it is shown.</summary>
internal sealed class IconStep : IContentStep
{
    private const string Drawing = "interface/app-icon";

    /// <summary>Title bar, lists, taskbar and desktop, on plain and on fine displays.</summary>
    private static readonly int[] Sizes = [16, 20, 24, 32, 40, 48, 64, 96, 256];

    public string Name => "icons";

    public string CodeFolder => "Icons";

    public IEnumerable<BakeJob> FindJobs()
    {
        var file = ArtFile.Find(Drawing).Single();
        yield return new BakeJob(
            $"{Name}/app.ico", [.. file.Sources, ArtFile.Kit.Path], () => IconFile.Write(Sizes.Select(size => Draw(file, size))));
    }

    public IEnumerable<string> Check() => [];

    private static Bitmap Draw(ArtFile file, int size)
    {
        var image = file.Bake(size / 256f).Whole.Image();
        return new Bitmap(image.Width, image.Height, image.Unpack());
    }
}
