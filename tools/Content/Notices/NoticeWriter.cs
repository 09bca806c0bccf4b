using System.Text;

namespace Noxa.Content.Notices;

/// <summary>
/// Gathers what the makers of all that is shipped ask to be passed on. A package that only names its licence needs the text in
/// <see cref="kept"/>, in a file called like the package or like the beginning of its name up to a dot.
/// </summary>
internal sealed class NoticeWriter(string kept)
{
    private const string Head =
        """
        Third-party notices

        Quillmere Tales is made with the software and the font named below. Their makers keep their rights, and ask for these notices.
        """;

    private static readonly string Rule = new('=', 100);

    public static int Run(string[] args)
    {
        if (args is not [var cache, var list, var output])
            throw new ContentFault(Place.Repository,
                "usage: notices PACKAGES_FOLDER LIST OUT.txt; the list has a line NAME|VERSION for each package");
        string text = new NoticeWriter(Path.Combine(Place.Repository, "src", "Desktop", "Notices"))
            .Write(File.ReadLines(list).Select(line => ShippedPackage.Find(line, cache)));
        File.WriteAllText(output, text);
        return 0;
    }

    /// <exception cref="ContentFault">A package has no notice.</exception>
    public string Write(IEnumerable<ShippedPackage> packages)
    {
        var text = new StringBuilder(Head);
        // Several packages of one maker often share a text: it then stands once below all their names.
        foreach (var alike in packages.OrderBy(package => package.Id, StringComparer.OrdinalIgnoreCase).GroupBy(FindNotice))
        {
            text.Append('\n').Append('\n').Append(Rule).Append('\n');
            foreach (var package in alike) text.Append(package.Title).Append('\n');
            text.Append(Rule).Append("\n\n").Append(alike.Key);
        }
        return text.Append('\n').ToString();
    }

    private string FindNotice(ShippedPackage package)
    {
        var own = package.ReadOwnTexts().Select(Tidy).ToArray();
        if (own.Length > 0) return string.Join("\n\n", own);
        for (string name = package.Id; name != ""; name = name[..Math.Max(0, name.LastIndexOf('.'))])
            if (Path.Combine(kept, name + ".txt") is var file && File.Exists(file)) return Tidy(File.ReadAllText(file));
        throw new ContentFault(Path.Combine(kept, package.Id + ".txt"),
            $"{package.Title} is shipped without a notice, and brings none: write its licence into this file");
    }

    private static string Tidy(string text) => text.TrimStart('\uFEFF').ReplaceLineEndings("\n").Trim();
}
