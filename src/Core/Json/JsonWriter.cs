/*
 * Writes a node tree as JSON text, compact or indented. Write sets up the buffer and the writer,
 * and WriteValue goes through the tree depth first, choosing the output by the node's kind.
 * JsonNode.ToString ends here, and so does AsText for arrays, objects, numbers and flags.
 */
using System.Buffers;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Noxa;

internal static class JsonWriter
{
    public static string Write(JsonNode node, bool indented)
    {
        var buffer = new ArrayBufferWriter<byte>();
        // The relaxed encoder leaves letters such as "ü" readable instead of escaping them. The
        // fixed line break makes indented output the same on every system, and the depth limit is
        // the one JsonReader uses.
        var options = new JsonWriterOptions
        {
            Indented = indented, Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping, NewLine = "\n", MaxDepth = 256,
        };
        // Disposing the writer flushes its last bytes into the buffer, so the buffer may be read
        // only after this statement.
        using (var writer = new Utf8JsonWriter(buffer, options)) WriteValue(writer, node);
        return Encoding.UTF8.GetString(buffer.WrittenSpan);
    }

    private static void WriteValue(Utf8JsonWriter writer, JsonNode node)
    {
        switch (node.Kind)
        {
            case JsonKind.Object:
                writer.WriteStartObject();
                foreach (var (key, value) in node.Members)
                {
                    writer.WritePropertyName(key);
                    WriteValue(writer, value);
                }
                writer.WriteEndObject();
                break;
            case JsonKind.Array:
                writer.WriteStartArray();
                foreach (var item in node.Items) WriteValue(writer, item);
                writer.WriteEndArray();
                break;
            case JsonKind.Text:
                writer.WriteStringValue(node.AsText);
                break;
            case JsonKind.Bool:
                writer.WriteBooleanValue(node.AsBool);
                break;
            // Whole numbers are written from the long, because a double holds them exactly only up
            // to 2^53: 9007199254740993 would end in 2.
            case JsonKind.Number when node.IsInteger:
                writer.WriteNumberValue(node.AsLong);
                break;
            case JsonKind.Number when double.IsFinite(node.AsDouble):
                writer.WriteNumberValue(node.AsDouble);
                break;
            // Null and Missing nodes arrive here as well.
            default:
                // JSON has no word for what is not a finite number.
                writer.WriteNullValue();
                break;
        }
    }
}
