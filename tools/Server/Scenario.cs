using System.Text.Json;

namespace Noxa.Server;

/// <summary>What goes on in the server's world. Each feature reads a section of its own, and rests when that is missing.</summary>
public sealed class Scenario
{
    private readonly Dictionary<string, JsonElement> sections;

    private Scenario(IEnumerable<KeyValuePair<string, JsonElement>> sections) => this.sections = new(sections);

    /// <summary>Something of everything.</summary>
    public static Scenario Shipped
    {
        get
        {
            using var file = new StreamReader(typeof(Scenario).Assembly.GetManifestResourceStream("scenario.json")!);
            return Parse(file.ReadToEnd());
        }
    }

    /// <summary>Nothing goes on.</summary>
    public static Scenario Quiet => new([]);

    public static Scenario Parse(string json) =>
        new(JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(json, Formats.Wire) ?? []);

    public Scenario Only(params IEnumerable<string> names) => new(names.Select(name => KeyValuePair.Create(name, sections[name])));

    /// <summary>With the sections of that JSON object in place of its own.</summary>
    public Scenario With(string json) => new(Parse(json).sections.UnionBy(sections, section => section.Key));

    public T? Read<T>(string section) => sections.TryGetValue(section, out var json) ? json.Deserialize<T>(Formats.Wire) : default;
}
