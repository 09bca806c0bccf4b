namespace Noxa;

/// <summary>One frame of a tutorial: who speaks, and what.</summary>
/// <param name="GuideData">The guide, if it is seen.</param>
/// <param name="TextData">The speech bubble, if there is one.</param>
/// <param name="Windows">Things of the screen below that stay bright, by name.</param>
public sealed record FrameData(GuideData? GuideData, TutorialTextData? TextData, IReadOnlyList<string> Windows)
{
    public static FrameData FromJson(JsonNode node) => new(
        node["GuideData"] is { IsObject: true } guide ? GuideData.FromJson(guide) : null,
        node["TextData"] is { IsObject: true } text ? TutorialTextData.FromJson(text) : null,
        [.. node["Windows"].Items.Select(name => name.AsText)]);

    public JsonNode ToJson()
    {
        var node = JsonNode.NewObject();
        if (TextData is not null) node.Add("TextData", TextData.ToJson());
        if (GuideData is not null) node.Add("GuideData", GuideData.ToJson());
        if (Windows.Count > 0) node.Add("Windows", JsonNode.NewArray(Windows.Select(name => (JsonNode)name)));
        return node;
    }
}
