using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace Noxa;

/// <summary>
/// One node of a JSON tree. Reading never fails: a missing member or item is a node of kind <see cref="JsonKind.Missing"/>
/// that reads as 0, false, no text or an empty list. Objects keep their members in the order in which they were added.
/// </summary>
public sealed class JsonNode : IEnumerable<JsonNode>
{
    private static readonly JsonNode Missing = new(JsonKind.Missing);

    private readonly string? text;
    private readonly double number;
    private readonly long integer;
    private readonly List<JsonNode>? items;
    private readonly JsonMembers? members;

    private JsonNode(JsonKind kind) => Kind = kind;

    private JsonNode(string text) : this(JsonKind.Text) => this.text = text;

    private JsonNode(bool value) : this(JsonKind.Bool) => integer = value ? 1 : 0;

    private JsonNode(long value) : this(JsonKind.Number)
    {
        integer = value;
        number = value;
        IsInteger = true;
    }

    private JsonNode(double value) : this(JsonKind.Number)
    {
        number = value;
        integer = ToLong(value);
    }

    private JsonNode(List<JsonNode> items) : this(JsonKind.Array) => this.items = items;

    private JsonNode(JsonMembers members) : this(JsonKind.Object) => this.members = members;

    public static JsonNode Null { get; } = new(JsonKind.Null);

    public JsonKind Kind { get; }

    /// <summary>True for a number that was written without a fraction and fits 64 bits.</summary>
    public bool IsInteger { get; }

    public bool IsMissing => Kind == JsonKind.Missing;

    /// <summary>True when there is nothing here to read: a missing node or a JSON null.</summary>
    public bool IsNothing => Kind is JsonKind.Missing or JsonKind.Null;

    public bool IsObject => Kind == JsonKind.Object;

    public bool IsArray => Kind == JsonKind.Array;

    public int Count => items?.Count ?? members?.Count ?? 0;

    public int AsInt => unchecked((int)AsLong);

    public long AsLong =>
        Kind != JsonKind.Text ? integer
        : long.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out long exact) ? exact
        : ToLong(AsDouble);

    public float AsFloat => (float)AsDouble;

    public double AsDouble => Kind switch
    {
        JsonKind.Number => number,
        JsonKind.Bool => integer,
        JsonKind.Text => double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var value) ? value : 0,
        _ => 0,
    };

    /// <summary>A text that is neither a flag nor a whole number says yes by being there.</summary>
    public bool AsBool => Kind switch
    {
        JsonKind.Bool => integer != 0,
        JsonKind.Number => number != 0,
        JsonKind.Text => bool.TryParse(text, out bool value) ? value
            : long.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out long exact) ? exact != 0
            : text != "",
        _ => false,
    };

    /// <summary>The text of a text, number or boolean; the JSON text of an array or object; empty when there is nothing.</summary>
    public string AsText => Kind switch
    {
        JsonKind.Text => text!,
        JsonKind.Missing or JsonKind.Null => "",
        _ => ToString(),
    };

    /// <summary>Like <see cref="AsText"/>, but tells an empty text from none.</summary>
    public string? TextOrNone => IsNothing ? null : AsText;

    public IReadOnlyList<JsonNode> Items => items ?? (IReadOnlyList<JsonNode>)[];

    public IReadOnlyList<KeyValuePair<string, JsonNode>> Members => members?.List ?? (IReadOnlyList<KeyValuePair<string, JsonNode>>)[];

    public JsonNode this[int index]
    {
        get => items is not null && (uint)index < (uint)items.Count ? items[index] : Missing;
        set => (items ?? throw new InvalidOperationException($"A JSON {Kind} has no items."))[index] = value;
    }

    [AllowNull]
    public JsonNode this[string key]
    {
        get => members?.Find(key) ?? Missing;
        set => (members ?? throw new InvalidOperationException($"A JSON {Kind} has no members.")).Set(key, value ?? Null);
    }

    public static JsonNode NewArray(params IEnumerable<JsonNode> items) => new(new List<JsonNode>(items));

    public static JsonNode NewObject(params ReadOnlySpan<(string Key, JsonNode? Value)> members)
    {
        var node = new JsonNode(new JsonMembers());
        foreach (var (key, value) in members) node.Add(key, value);
        return node;
    }

    /// <exception cref="FormatException">The text is no JSON; the message names the line.</exception>
    public static JsonNode Parse(string text) => JsonReader.Read(text);

    public static bool TryParse(string text, out JsonNode node)
    {
        try
        {
            node = Parse(text);
            return true;
        }
        catch (FormatException)
        {
            node = Missing;
            return false;
        }
    }

    public bool Has(string key) => members?.Find(key) is not null;

    public bool Remove(string key) => members?.Remove(key) ?? false;

    public void Add(JsonNode item) => (items ?? throw new InvalidOperationException($"A JSON {Kind} has no items.")).Add(item);

    public void Add(string key, JsonNode? value) => this[key] = value;

    public override string ToString() => JsonWriter.Write(this, indented: false);

    public string ToString(bool indented) => JsonWriter.Write(this, indented);

    public IEnumerator<JsonNode> GetEnumerator() => Items.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public static implicit operator JsonNode(string? value) => value is null ? Null : new JsonNode(value);

    public static implicit operator JsonNode(bool value) => new(value);

    public static implicit operator JsonNode(int value) => new((long)value);

    public static implicit operator JsonNode(long value) => new(value);

    public static implicit operator JsonNode(float value) => new((double)value);

    public static implicit operator JsonNode(double value) => new(value);

    private static long ToLong(double value) =>
        double.IsNaN(value) ? 0 : value >= long.MaxValue ? long.MaxValue : value <= long.MinValue ? long.MinValue : (long)value;
}
