namespace Noxa.StateFlow;

/// <summary>Picks bundles by how their names begin.</summary>
internal static class BundleNames
{
    private const string Base = "base";

    /// <summary>What every screen of this platform needs.</summary>
    public static IEnumerable<string> Common() => StartingWith(Base, Platform.AssetPrefix);

    public static IEnumerable<string> StartingWith(params string[] prefixes) =>
        (AssetBundles.instance?.All ?? []).Where(name => prefixes.Any(prefix => name.StartsWith(prefix, StringComparison.Ordinal)));
}
