namespace Noxa;

/// <summary>Where the guide stands in a frame, and what it does.</summary>
public sealed record GuideData(
    RectTransformData? GuideRectTransform, bool FlipX = false, int PlayTimes = 1, string AnimationName = GuideData.Talk)
{
    private const string Talk = "guideTalkAnim";

    /// <summary>What it does when a script names nothing.</summary>
    public const string OhNo = "guideOhNoAnim";

    public static GuideData FromJson(JsonNode node) => new(
        node["RectTransformData"] is { IsObject: true } place ? RectTransformData.FromJson(place) : null,
        node["FlipX"].Kind == JsonKind.Bool && node["FlipX"].AsBool,
        node["PlayTimes"].Kind == JsonKind.Number ? node["PlayTimes"].AsInt : 1,
        node["AnimationName"].Kind == JsonKind.Text ? node["AnimationName"].AsText : Talk);

    public JsonNode ToJson() => JsonNode.NewObject(
        ("FlipX", FlipX),
        ("RectTransformData", GuideRectTransform?.ToJson()),
        ("PlayTimes", PlayTimes),
        ("AnimationName", AnimationName));
}
