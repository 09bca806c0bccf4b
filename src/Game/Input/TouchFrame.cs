/*
 * Copies a touch into a record that can be written as JSON and turned back into a Touch. ToJson
 * and Read must agree on their keys.
 */
using System.Numerics;

namespace Noxa.Internal;

/// <summary>A touch as a recording keeps it.</summary>
public sealed record TouchFrame(
    int FingerId, Vector2 Position, Vector2 RawPosition, Vector2 DeltaPosition, float DeltaTime, int TapCount, TouchPhase Phase)
{
    public TouchFrame(Touch touch)
        : this(touch.FingerId, touch.Position, touch.RawPosition, touch.DeltaPosition, touch.DeltaTime, touch.TapCount, touch.Phase)
    {
    }

    /// <summary>
    /// The constructor takes three of the values and the initializer the other four, so the touch
    /// gets back what the record holds.
    /// </summary>
    public Touch ToTouch() => new(FingerId, Position, Phase)
    {
        RawPosition = RawPosition, DeltaPosition = DeltaPosition, DeltaTime = DeltaTime, TapCount = TapCount,
    };

    internal JsonNode ToJson()
    {
        var node = JsonNode.NewObject();
        node.Add("FingerId", FingerId);
        node.Add("Position", Position.ToJson());
        node.Add("RawPosition", RawPosition.ToJson());
        node.Add("DeltaPosition", DeltaPosition.ToJson());
        node.Add("DeltaTime", DeltaTime);
        node.Add("TapCount", TapCount);
        // Stored as a number, so renumbering TouchPhase would change what saved touches mean.
        node.Add("Phase", (int)Phase);
        return node;
    }

    /// <summary>
    /// The cast to TouchPhase takes any number, even one that the enum doesn't name.
    /// </summary>
    internal static TouchFrame Read(JsonNode node) => new(
        node["FingerId"].AsInt, node["Position"].AsVector(), node["RawPosition"].AsVector(),
        node["DeltaPosition"].AsVector(), node["DeltaTime"].AsFloat, node["TapCount"].AsInt, (TouchPhase)node["Phase"].AsInt);
}
