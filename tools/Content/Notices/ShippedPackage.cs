namespace Noxa.Content.Notices;

/// <summary>A package of somebody else's that a published game takes along.</summary>
/// <param name="Folder">Where the package lies as it was fetched, with its licence files if it has any.</param>
internal sealed record ShippedPackage(string Id, string Version, string Folder)
{
    private static readonly string[] Names = ["LICENSE", "LICENCE", "COPYING", "NOTICE", "THIRD-PARTY-NOTICES", "THIRDPARTYNOTICES"];

    public string Title => $"{Id} {Version}";

    /// <param name="line">Its name and version, as <c>Name|1.0</c>.</param>
    /// <param name="cache">Where the packages of this machine lie.</param>
    public static ShippedPackage Find(string line, string cache) =>
        line.Split('|') is [var id, var version]
            ? new(id, version, Path.Combine(cache, id.ToLowerInvariant(), version.ToLowerInvariant()))
            : throw new ContentFault(cache, $"\"{line}\" is no package");

    /// <summary>What the package says itself; nothing where it only names a licence.</summary>
    public IEnumerable<string> ReadOwnTexts() =>
        from file in Directory.EnumerateFiles(Folder).Order(StringComparer.Ordinal)
        where Names.Contains(Path.GetFileNameWithoutExtension(file).ToUpperInvariant())
        select File.ReadAllText(file);
}
