namespace Noxa;

/// <summary>How the frames of a tutorial look, for players with a pointer in a browser and for all others.</summary>
public sealed record TutorialUIData(IReadOnlyList<FrameData>? WebCanvasFrames, IReadOnlyList<FrameData>? MobileCanvasFrames)
{
    public static TutorialUIData FromJson(JsonNode node) =>
        new(LoadFrames(node["WebCanvasFrames"]), LoadFrames(node["MobileCanvasFrames"]));

    public JsonNode ToJson()
    {
        var node = JsonNode.NewObject(("WebCanvasFrames", SaveFrames(WebCanvasFrames)));
        if (MobileCanvasFrames is { Count: > 0 }) node.Add("MobileCanvasFrames", SaveFrames(MobileCanvasFrames));
        return node;
    }

    private static List<FrameData>? LoadFrames(JsonNode frames) => frames.IsArray ? [.. frames.Items.Select(FrameData.FromJson)] : null;

    private static JsonNode SaveFrames(IEnumerable<FrameData>? frames) => JsonNode.NewArray((frames ?? []).Select(frame => frame.ToJson()));
}
