namespace Noxa;

/// <summary>The order of a register, which the runtime lacks without its cultures: neither case nor accents count at first.</summary>
public sealed class NameOrder : IComparer<string?>
{
    private const string Accented = "àáâãäåąçćčďèéêëęěìíîïłñńňòóôõöøőřśšßťùúûüůűýÿźżžё";
    private const string Bare = "aaaaaaacccdeeeeeeiiiilnnnooooooorssstuuuuuuyyzzzе";

    public static readonly NameOrder Instance = new();

    public int Compare(string? a, string? b) =>
        string.CompareOrdinal(Fold(a), Fold(b)) is not 0 and var order ? order : string.CompareOrdinal(a, b);

    private static string Fold(string? name) =>
        string.Concat((name ?? "").ToLowerInvariant().Select(letter => Accented.IndexOf(letter) is >= 0 and var at ? Bare[at] : letter));
}
