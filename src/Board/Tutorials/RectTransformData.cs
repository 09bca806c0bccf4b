/*
 * Converts a canvas placement to and from JSON, with each vector kept as a plain array of numbers
 * in the order x, y, z. FromJson reads the members by key through Flat and Read, and ToJson writes
 * the same keys through Write, so a key must change in both. LocalPosition is no constructor
 * parameter, which is why FromJson sets it in an initializer.
 */
using System.Numerics;

namespace Noxa;

/// <summary>The place of something on a canvas, as scripts keep it.</summary>
public sealed record RectTransformData(
    Vector2 AnchorMin, Vector2 AnchorMax, Vector2 Pivot, Vector2 AnchoredPosition, Vector2 SizeDelta, Vector3 Scale)
{
    /// <summary>Before the anchors count; they decide the final place, but for the depth.</summary>
    public Vector3 LocalPosition { get; init; }

    public static RectTransformData FromJson(JsonNode node) => new(
        Flat(node["AnchorMin"]), Flat(node["AnchorMax"]), Flat(node["Pivot"]),
        Flat(node["AnchoredPosition"]), Flat(node["SizeDelta"]), Read(node["Scale"]))
    {
        LocalPosition = Read(node["LocalPosition"]),
    };

    public JsonNode ToJson() => JsonNode.NewObject(
        ("LocalPosition", Write(LocalPosition)),
        ("AnchorMin", Write(AnchorMin)),
        ("AnchorMax", Write(AnchorMax)),
        ("Pivot", Write(Pivot)),
        ("AnchoredPosition", Write(AnchoredPosition)),
        ("SizeDelta", Write(SizeDelta)),
        ("Scale", Write(Scale)));

    private static Vector3 Read(JsonNode vector) => new(vector[0].AsFloat, vector[1].AsFloat, vector[2].AsFloat);

    /// <summary>
    /// Takes the first two numbers and ignores a third: [3, 4, 5] becomes (3, 4).
    /// </summary>
    private static Vector2 Flat(JsonNode vector) => new(vector[0].AsFloat, vector[1].AsFloat);

    private static JsonNode Write(Vector3 vector) => JsonNode.NewArray(vector.X, vector.Y, vector.Z);

    private static JsonNode Write(Vector2 vector) => JsonNode.NewArray(vector.X, vector.Y);
}
