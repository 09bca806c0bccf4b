using Noxa.Switcher;

namespace Noxa;

/// <summary>One frame of a tutorial: who speaks, and what.</summary>
/// <param name="GuideData">The guide, if it is seen.</param>
/// <param name="TextData">The speech bubble, if there is one.</param>
/// <param name="Windows">Things of the screen below that stay bright, by name.</param>
/// <param name="Drag">A hand shows how to make this move.</param>
public sealed record FrameData(GuideData? GuideData, TutorialTextData? TextData, IReadOnlyList<string> Windows, Move? Drag = null)
{
    public static FrameData FromJson(JsonNode node) => new(
        node["GuideData"] is { IsObject: true } guide ? GuideData.FromJson(guide) : null,
        node["TextData"] is { IsObject: true } text ? TutorialTextData.FromJson(text) : null,
        [.. node["Windows"].Items.Select(name => name.AsText)],
        node["Drag"] is { Count: 4 } drag
            ? new Move(new Position(drag[0].AsInt, drag[1].AsInt), new Position(drag[2].AsInt, drag[3].AsInt)) : null);

    public JsonNode ToJson()
    {
        var node = JsonNode.NewObject();
        if (TextData is not null) node.Add("TextData", TextData.ToJson());
        if (GuideData is not null) node.Add("GuideData", GuideData.ToJson());
        if (Windows.Count > 0) node.Add("Windows", JsonNode.NewArray(Windows.Select(name => (JsonNode)name)));
        if (Drag is not null) node.Add("Drag", JsonNode.NewArray(Drag.From.x, Drag.From.y, Drag.To.x, Drag.To.y));
        return node;
    }
}
