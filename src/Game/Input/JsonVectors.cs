/*
 * Turns vectors into JSON objects and back for the frames of a recording; reading takes x and y
 * alone, so the forms with and without z give the same vector.
 */
using System.Numerics;

namespace Noxa.Internal;

internal static class JsonVectors
{
    public static JsonNode ToJson(this Vector2 vector)
    {
        var node = JsonNode.NewObject();
        node.Add("x", vector.X);
        node.Add("y", vector.Y);
        return node;
    }

    /// <summary>With a depth, as places of the pointer are kept.</summary>
    public static JsonNode ToDeepJson(this Vector2 vector)
    {
        var node = vector.ToJson();
        node.Add("z", 0f);
        return node;
    }

    public static Vector2 AsVector(this JsonNode node) => new(node["x"].AsFloat, node["y"].AsFloat);
}
