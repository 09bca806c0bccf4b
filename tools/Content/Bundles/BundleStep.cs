/*
 * Builds asset bundles in memory while the jobs are being found, so that each job only hands over
 * finished bytes. The outputs of the other steps are the stock from which Find picks names for the
 * lines that Read takes from the list files; ElementFamilies adds its own bundles. The order in
 * FindJobs matters: the manifest covers the bundles, the checksums cover bundles and manifest, and
 * the element map comes last.
 */
using System.Text;
using Noxa.Engine;

namespace Noxa.Content;

/// <summary>
/// Packs the lists of content/bundles: each file is a bundle, each of its lines a kind of asset and a name, or a pattern with '*' for
/// many. Adds the bundles of the elements with their map, the manifest, a bundle by itself, and the list of checksums.
/// </summary>
internal sealed class BundleStep(IContentStep[] others) : IContentStep
{
    private const string ManifestName = "AssetBundles";
    private const string ManifestAsset = "assetbundlemanifest";
    private const string Tutorials = "tutorials";
    private const string ChecksumFile = "AssetBundles.json";
    private const string ElementMapFile = "BundleToElement.json";

    private static readonly string Folder = Path.Combine(Place.Sources, "bundles");

    /// <summary>Where the baked files of a kind lie, and how they end. Other kinds are written in code and known by name only.</summary>
    private static readonly Dictionary<string, (string Folder, string Ending)> BakedKinds = new()
    {
        ["drawing"] = ("pictures/", ".drawing"),
        ["puppet"] = ("pictures/", ".drawing"),
        ["sound"] = ("sounds/", ".sound"),
    };

    public string Name => "AssetBundles";

    public string CodeFolder => "Bundles";

    public IEnumerable<BakeJob> FindJobs()
    {
        // The other steps must not include this one, or FindJobs would call itself without end.
        // Only the output paths are needed here; nothing is baked yet.
        string[] outputs = [.. others.SelectMany(step => step.FindJobs()).Select(job => job.Output).Order(StringComparer.Ordinal)];
        // Find strips folder and ending, which gives names such as "elements/…", the form that
        // ElementFamilies looks up.
        var families = new ElementFamilies(Find("drawing", "*", outputs).Select(drawing => drawing.Name).ToHashSet());
        var bundles = Directory.GetFiles(Folder, "*.txt").Order(StringComparer.Ordinal)
            .Select(file => (Name: Path.GetFileNameWithoutExtension(file), Bundle: new AssetBundle(Read(file, outputs))))
            .Concat(families.Bundles).ToArray();
        var packed = bundles.Select(bundle => (bundle.Name, Data: bundle.Bundle.ToBytes())).ToList();
        packed.Add((ManifestName, Manifest(packed).ToBytes()));
        var checksums = JsonNode.NewObject();
        // Has to run before the next two additions: the checksum file can't list itself, and the
        // element map isn't listed either.
        foreach (var (name, data) in packed) checksums[name] = (long)Crc32.Of(data);
        packed.Add((ChecksumFile, Encoding.UTF8.GetBytes(checksums.ToString())));
        packed.Add((ElementMapFile, Encoding.UTF8.GetBytes(families.MakeMap().ToString())));

        // They are small lists: made already, each is its own fingerprint.
        return packed.Select(bundle =>
            new BakeJob($"{Name}/{bundle.Name}", [], () => bundle.Data) { Settings = Crc32.Of(bundle.Data).ToString() });
    }

    public IEnumerable<string> Check() => [];

    private static AssetBundle Manifest(IEnumerable<(string Name, byte[] Data)> packed)
    {
        // The manifest holds each checksum as eight hex digits, the checksum file as a number: 255
        // is "000000ff" here and 255 there.
        var manifest = new BundleManifest(packed.Select(bundle => (bundle.Name, Crc32.Of(bundle.Data).ToString("x8"))));
        return new AssetBundle([new BundleEntry(ManifestAsset, BundleKinds.Manifest, manifest.ToString())]);
    }

    private static IEnumerable<BundleEntry> Read(string file, string[] outputs)
    {
        int number = 0;
        foreach (string line in File.ReadLines(file))
        {
            // Counts blank lines and comments too, so that a fault names the line an editor shows.
            number++;
            string text = line.Split('#')[0].Trim();
            if (text == "") continue;
            if (text.Split(' ', 2, StringSplitOptions.TrimEntries) is not [var kind, var pattern])
                throw new ContentFault($"{file}:{number}", $"expected a kind and a name, not '{text}'");
            var found = Find(kind, pattern, outputs).ToArray();
            // Only text, tutorials and baked kinds can come back empty; for other kinds Find
            // returns the name as it stands, so a misspelt kind isn't noticed here.
            if (found.Length == 0) throw new ContentFault($"{file}:{number}", $"there is no {kind} named '{pattern}'");
            foreach (var entry in found) yield return entry;
        }
    }

    private static IEnumerable<BundleEntry> Find(string kind, string pattern, string[] outputs)
    {
        if (kind == BundleKinds.Text)
            return Files(pattern).Select(file => new BundleEntry(Path.GetFileNameWithoutExtension(file), kind, File.ReadAllText(file)));
        // The list leaves out the prefix: "01*" is matched as "Tutorial01*", without regard to
        // case, unlike the baked kinds below. The scripts go into the bundle as plain text
        // entries.
        if (kind == Tutorials)
            return TutorialScripts.ReadAll()
                .Where(script => System.IO.Enumeration.FileSystemName.MatchesSimpleExpression("Tutorial" + pattern, script.Name))
                .Select(script => new BundleEntry(script.Name, BundleKinds.Text, script.Text));
        if (!BakedKinds.TryGetValue(kind, out var place)) return [new BundleEntry(pattern, kind, pattern)];
        // "pictures/interface/button.drawing" gives the id "interface/button". The '*' in a
        // pattern matches '/' as well, so it reaches into deeper folders.
        return outputs.Where(output => output.StartsWith(place.Folder) && output.EndsWith(place.Ending))
            .Select(output => output[place.Folder.Length..^place.Ending.Length])
            .Where(id => System.IO.Enumeration.FileSystemName.MatchesSimpleExpression(pattern, id, ignoreCase: false))
            .Select(id => new BundleEntry(id, kind, id));
    }

    /// <summary>Text files below content/, as in "tutorials/*.json".</summary>
    private static IEnumerable<string> Files(string pattern)
    {
        // The folder part of a pattern is taken literally, '*' works in the file name only. A
        // missing folder gives an empty result, which Read reports with its line.
        var folder = Path.Combine(Place.Sources, Path.GetDirectoryName(pattern)!);
        return Directory.Exists(folder) ? Directory.GetFiles(folder, Path.GetFileName(pattern)).Order(StringComparer.Ordinal) : [];
    }
}
