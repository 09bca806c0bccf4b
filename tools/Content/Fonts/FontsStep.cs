/*
 * Makes a job for each embedded resource below "fonts/" and leaves the work to FontBaker.
 * LabelFace gives one of these fonts as a typeface, loaded once for the whole process.
 */
using System.Security.Cryptography;
using Noxa.Engine;
using SkiaSharp;

namespace Noxa.Content;

/// <summary>Bakes the fonts that the project embeds from their packages.</summary>
internal sealed class FontsStep : IContentStep
{
    private const string Prefix = "fonts/";

    public static SKTypeface LabelFace { get; } = SKTypeface.FromStream(Open("OpenSans-SemiBold"));

    public string Name => "fonts";

    public string CodeFolder => "Fonts";

    public IEnumerable<BakeJob> FindJobs() =>
        from resource in typeof(FontsStep).Assembly.GetManifestResourceNames()
        where resource.StartsWith(Prefix)
        let name = resource[Prefix.Length..]
        select new BakeJob($"{Name}/{name}.font", [], () => new FontBaker(name, Open(name)).Bake().ToBytes())
        {
            // An embedded font is no source file, so Inputs is empty; without the hash of its
            // bytes in Settings, a changed font would keep its old key and not be baked.
            Constant = ("Fonts", name),
            Settings = $"format {FontData.Version} {Convert.ToHexString(SHA256.HashData(Open(name)))}",
        };

    public IEnumerable<string> Check() => [];

    private static Stream Open(string name) => typeof(FontsStep).Assembly.GetManifestResourceStream(Prefix + name)!;
}
