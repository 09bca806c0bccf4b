namespace Noxa;

/// <summary>Conversions between JSON nodes and plain values, for data that is handed on without being understood.</summary>
public static class JSONUtil
{
    public static JsonNode ConvertObject(object? value) => value switch
    {
        null => JsonNode.Null,
        JsonNode node => node,
        bool flag => flag,
        int number => number,
        long number => number,
        float number => number,
        double number => number,
        _ => value.ToString(),
    };

    /// <param name="node">What to convert; a missing node gives null.</param>
    /// <param name="collectionAsString">Gives an object or array as its JSON text instead of a dictionary or an array of values.</param>
    public static object? ConvertNode(JsonNode? node, bool collectionAsString) => node?.Kind switch
    {
        null or JsonKind.Missing or JsonKind.Null => null,
        JsonKind.Object when !collectionAsString => node.Members.ToDictionary(m => m.Key, m => ConvertNode(m.Value, false)),
        JsonKind.Array when !collectionAsString => node.Items.Select(item => ConvertNode(item, false)).ToArray(),
        JsonKind.Bool => node.AsBool,
        JsonKind.Number => node.AsDouble,
        _ => node.AsText,
    };
}
