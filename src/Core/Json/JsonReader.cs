/*
 * Turns text into UTF-8 bytes and walks their tokens once, building JsonNode trees by recursion.
 * ReadValue expects the reader on the first token of a value and leaves it on the last one, so
 * each caller moves on itself. Unreadable input comes out as FormatException, the one type that
 * JsonNode.TryParse catches.
 */
using System.Text;
using System.Text.Json;

namespace Noxa;

/// <summary>Makes a tree of nodes from JSON text. Comments and a comma after the last item are allowed, as designers write them.</summary>
internal static class JsonReader
{
    private static readonly JsonReaderOptions Options =
        new() { AllowTrailingCommas = true, CommentHandling = JsonCommentHandling.Skip, MaxDepth = 256 };

    public static JsonNode Read(string text)
    {
        var reader = new Utf8JsonReader(Encoding.UTF8.GetBytes(text), Options);
        try
        {
            reader.Read();
            var root = ReadValue(ref reader);
            return reader.Read() ? throw new FormatException("Unreadable JSON: text after the end.") : root;
        }
        catch (JsonException error)
        {
            throw new FormatException($"Unreadable JSON: {error.Message}", error);
        }
    }

    /// <summary>
    /// The reader is a struct and must be passed by reference: a nested call on a copy would not
    /// move the caller's position.
    /// </summary>
    private static JsonNode ReadValue(ref Utf8JsonReader reader)
    {
        switch (reader.TokenType)
        {
            case JsonTokenType.StartObject:
                var members = JsonNode.NewObject();
                while (reader.Read() && reader.TokenType != JsonTokenType.EndObject)
                {
                    string key = Text(ref reader);
                    reader.Read();
                    // A repeated key replaces the earlier value but keeps its place:
                    // {"a":1,"b":2,"a":3} gives a = 3, then b = 2.
                    members[key] = ReadValue(ref reader);
                }
                return members;
            case JsonTokenType.StartArray:
                var items = JsonNode.NewArray();
                while (reader.Read() && reader.TokenType != JsonTokenType.EndArray) items.Add(ReadValue(ref reader));
                return items;
            case JsonTokenType.String:
                return Text(ref reader);
            case JsonTokenType.Number:
                // The cast keeps the two branches from meeting as double, which would lose
                // IsInteger and the exact digits of large numbers. So 5 becomes a whole number and
                // 5.5 a double.
                return reader.TryGetInt64(out long whole) ? (JsonNode)whole : reader.GetDouble();
            case JsonTokenType.True:
                return true;
            case JsonTokenType.False:
                return false;
            default:
                return JsonNode.Null;
        }
    }

    private static string Text(ref Utf8JsonReader reader)
    {
        try
        {
            return reader.GetString()!;
        }
        catch (InvalidOperationException error)
        {
            throw new FormatException("Unreadable JSON: a text holds half a character.", error);
        }
    }
}
