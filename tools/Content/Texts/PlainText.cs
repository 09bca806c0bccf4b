using System.Text;

namespace Noxa.Content;

/// <summary>Text files as the game reads them: without comments and line breaks.</summary>
internal static class PlainText
{
    /// <param name="complete">Adds to a JSON file what it can't know.</param>
    public static byte[] Read(string file, Func<JsonNode, JsonNode>? complete = null)
    {
        string text = File.ReadAllText(file);
        try
        {
            if (Path.GetExtension(file) != ".json") return Encoding.UTF8.GetBytes(text.Trim());
            var json = JsonNode.Parse(text);
            return Encoding.UTF8.GetBytes((complete?.Invoke(json) ?? json).ToString());
        }
        catch (FormatException fault)
        {
            throw new ContentFault(file, fault.Message, fault);
        }
    }
}
