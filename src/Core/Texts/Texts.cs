/*
 * Loads one language's table from a resource and resolves keys against it. Language.instance must
 * be set before a Texts is constructed, since loading reads it. From then on Language's event
 * leads to a reload, and both a reload and Update end by raising Changed.
 */
using System.Text.RegularExpressions;

namespace Noxa;

/// <summary>The translation table of the current language. A translation may name other keys in braces.</summary>
public sealed partial class Texts : ITexts
{
    public delegate void TextChanged();

    public const string ResourceName = "Texts_";

    public static Texts? instance;

    private readonly Dictionary<string, string> Translations = [];
    private string CurrentLanguage = "";

    public Texts()
    {
        LoadFromResources();
        TriggerChanged();
        Language.OnLanguageChanged += OnLanguageChanged;
    }

    public static event TextChanged? Changed;

    public bool ChangeAllowed { get; set; } = true;

    public static void TriggerChanged() => Changed?.Invoke();

    /// <summary>The translation, or the key itself when there is none. References are followed to the given depth.</summary>
    public string Get(string key, int maxRecursion = 2)
    {
        if (maxRecursion < 0 || !Translations.TryGetValue(key.ToLowerInvariant(), out string? text)) return key;
        // Each reference uses up one level, so that texts naming each other come to an end. With a
        // = {b}, b = {c} and c = {d}, Get of a at depth 2 answers {d}, whatever d holds.
        return text.Contains('{') ? Reference().Replace(text, match => ReplaceKey(match, maxRecursion)) : text;
    }

    public void Update(IEnumerable<KeyValuePair<string, string>> texts)
    {
        foreach (var (key, text) in texts) Translations[key.ToLowerInvariant()] = text;
        TriggerChanged();
    }

    [GeneratedRegex(@"\{[\w\.]+\}")]
    private static partial Regex Reference();

    private string ReplaceKey(Match match, int maxRecursion)
    {
        string name = match.Value[1..^1];
        string text = Get(name, maxRecursion - 1);
        // Get answers the bare name when it finds nothing or the depth is used up; the braces then
        // stay in the text.
        return text == name ? match.Value : text;
    }

    private void OnLanguageChanged()
    {
        // A change skipped while ChangeAllowed is false is not caught up when it turns true; the
        // table waits for the next event.
        if (!ChangeAllowed || Language.instance!.CurrentLang == CurrentLanguage) return;
        LoadFromResources();
        TriggerChanged();
    }

    private void LoadFromResources()
    {
        string language = Language.instance!.CurrentLang;
        var table = ReadTable(language);
        if (table is null && language != Language.Default)
        {
            Logger.LogError($"The texts for '{language}' are missing or broken; the game goes on in '{Language.Default}'.");
            table = ReadTable(language = Language.Default);
        }
        if (table is null) throw new InvalidDataException($"There is no readable text resource '{ResourceName}{language}'.");
        // Cleared only once a table has been read, so a missing one leaves the old texts; what
        // Update added goes here.
        Translations.Clear();
        foreach (var (key, text) in table.Members) Translations[key] = text.AsText;
        CurrentLanguage = language;
    }

    private static JsonNode? ReadTable(string language) =>
        JsonNode.TryParse(Machine.Texts.Read(ResourceName + language) ?? "", out var table) && table.IsObject ? table : null;
}
