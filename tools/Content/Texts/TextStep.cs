namespace Noxa.Content;

/// <summary>Text resources: settings, languages and translations. Their comments and line breaks stay behind.</summary>
internal sealed class TextStep : IContentStep
{
    private const string Settings = "config.json";
    private const string InitialData = "InitialData.json";

    private static readonly string Folder = Path.Combine(Place.Sources, "texts");

    public string Name => "texts";

    public string CodeFolder => "Texts";

    public IEnumerable<BakeJob> FindJobs() => Files.Select(file => new BakeJob(
        $"texts/{Path.GetFileName(file)}", CountsLevels(file) ? [file, .. LevelCatalogue.Sources] : [file],
        () => PlainText.Read(file, json => AddLevels(file, json)))).Append(LevelHints.Job);

    public IEnumerable<string> Check()
    {
        var tables = TranslationTable.LoadAll(Folder);
        var english = tables[Language.Default];
        var uses = TextUses.Find();
        return
        [
            .. tables.Values.SelectMany(table => table.FindFaults(english)),
            .. LevelCatalogue.Check(),
            .. TranslationTable.CompareWithLanguages(Folder, tables.Keys),
            .. uses.FindMissing(english),
            .. uses.FindMissingSettings(new Config(File.ReadAllText(Path.Combine(Folder, Settings)))),
        ];
    }

    /// <summary>A text that no screen shows is no fault: its screen may be on its way.</summary>
    public IEnumerable<string> Remarks() =>
        TextUses.Find().FindUnused(TranslationTable.LoadAll(Folder)[Language.Default]).Select(key => $"no screen shows the text '{key}'");

    /// <summary>All that lies in the folder but for its README.</summary>
    private static IEnumerable<string> Files =>
        Directory.GetFiles(Folder).Where(file => !file.EndsWith(".md", StringComparison.Ordinal)).Order(StringComparer.Ordinal);

    private static bool CountsLevels(string file) => Path.GetFileName(file) is Settings or InitialData;

    /// <summary>Says how many levels there are, where a text resource has to know.</summary>
    private static JsonNode AddLevels(string file, JsonNode content)
    {
        if (Path.GetFileName(file) == Settings) content["level"]["limit"] = LevelCatalogue.Sources.Length;
        if (Path.GetFileName(file) == InitialData) content["universe"] = LevelCatalogue.MakeUniverse();
        return content;
    }
}
