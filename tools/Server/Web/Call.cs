using System.Globalization;
using System.Text;
using System.Text.Json;
using Microsoft.AspNetCore.WebUtilities;
using Microsoft.Extensions.Primitives;

namespace Noxa.Server;

/// <summary>A request as it came. Asking for a field that is missing or makes no sense refuses the call.</summary>
/// <param name="Path">Without the leading slash and the query.</param>
/// <param name="Cookie">The value of the session's cookie.</param>
public record Call(string Method, string Path, string Query, byte[] Body, string? Cookie)
{
    private Dictionary<string, StringValues>? fields;

    /// <summary>What stood in the path where the route has a name in braces.</summary>
    internal IReadOnlyDictionary<string, string> Captures { get; init; } = new Dictionary<string, string>();

    public string BodyText => Encoding.UTF8.GetString(Body);

    /// <summary>A part of the path, a field of the form or one of the query; nothing when it is missing or empty.</summary>
    public string? this[string name]
    {
        get
        {
            fields ??= QueryHelpers.ParseQuery(BodyText + "&" + Query.TrimStart('?'));
            string? text = Captures.GetValueOrDefault(name) ?? fields.GetValueOrDefault(name).FirstOrDefault();
            return text == "" ? null : text;
        }
    }

    public string Text(string name) => this[name] ?? throw Refusal.Unacceptable($"'{name}' is missing.");

    public bool Flag(string name) => this[name] is "1" or "true";

    public int Int(string name, int min = 0, int max = int.MaxValue) => (int)Long(name, min, max);

    public long Long(string name, long min = 0, long max = long.MaxValue) =>
        long.TryParse(Text(name), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out long value)
        && value >= min && value <= max
            ? value
            : throw Refusal.Unacceptable($"'{name}' is no number from {min} to {max}.");

    public T Json<T>(string name) => Parse<T>(Text(name), $"'{name}'");

    public T BodyJson<T>() => Parse<T>(BodyText, "The body");

    private static T Parse<T>(string json, string what)
    {
        try
        {
            return JsonSerializer.Deserialize<T>(json, Formats.Wire) ?? throw new JsonException("It is null.");
        }
        catch (JsonException error)
        {
            throw Refusal.Unacceptable($"{what} is not the JSON that belongs there: {error.Message}");
        }
    }
}
