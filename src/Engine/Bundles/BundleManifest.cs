namespace Noxa.Engine;

/// <summary>The names of all bundles, each with a hash of its content.</summary>
public sealed class BundleManifest(IEnumerable<(string Name, string Hash)> bundles)
{
    private readonly OrderedDictionary<string, string> hashes =
        new(bundles.Select(bundle => KeyValuePair.Create(bundle.Name, bundle.Hash)));

    public IReadOnlyList<string> Names => hashes.Keys;

    /// <summary>Null for a bundle that doesn't exist.</summary>
    public string? HashOf(string name) => hashes.GetValueOrDefault(name);

    public static BundleManifest Read(string text) =>
        new(text.Split('\n', StringSplitOptions.RemoveEmptyEntries).Select(line => line.Split(' ')).Select(words => (words[0], words[1])));

    public override string ToString() => string.Join('\n', hashes.Select(bundle => $"{bundle.Key} {bundle.Value}"));
}
