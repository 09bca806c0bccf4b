namespace Noxa;

/// <summary>Pictures of the signs beside level pins. An element goes by its own name.</summary>
public sealed class HintsToIconsMap
{
    private readonly Dictionary<string, string> pictures;

    private HintsToIconsMap(JsonNode data) => pictures = data.Members.ToDictionary(member => member.Key, member => member.Value.AsText);

    public static HintsToIconsMap Shipped { get; } = new(Ui.IconData.Section("mapHints"));

    public Sprite? GetSprite(string key)
    {
        string picture = pictures.GetValueOrDefault(key) ?? "elements/" + key;
        return Drawing.Exists(picture) ? Ui.Art.Find(picture) : null;
    }
}
