namespace Noxa;

/// <summary>A speech bubble of a tutorial.</summary>
/// <param name="LocalizationKey">What it says.</param>
/// <param name="ShowsClickToContinue">Adds a line that asks for a click.</param>
/// <param name="RectTransformData">Where it stands.</param>
public sealed record TutorialTextData(string? LocalizationKey, bool ShowsClickToContinue, RectTransformData? RectTransformData)
{
    public static TutorialTextData FromJson(JsonNode node) => new(
        node["LocalizationKey"].Kind == JsonKind.Text ? node["LocalizationKey"].AsText : null,
        node["ShowsClickToContinue"].Kind == JsonKind.Bool && node["ShowsClickToContinue"].AsBool,
        node["RectTransformData"] is { IsObject: true } place ? RectTransformData.FromJson(place) : null);

    public JsonNode ToJson() => JsonNode.NewObject(
        ("LocalizationKey", LocalizationKey), ("ShowsClickToContinue", ShowsClickToContinue),
        ("RectTransformData", RectTransformData?.ToJson()));
}
