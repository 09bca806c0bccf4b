namespace Noxa;

/// <summary>Pictures of the signs beside level pins. An element goes by its own name.</summary>
public sealed class MapHintIcons
{
    private readonly Dictionary<string, string> pictures;

    internal MapHintIcons(JsonNode data) => pictures = data.Members.ToDictionary(member => member.Key, member => member.Value.AsText);

    public Sprite? Find(string key)
    {
        string picture = pictures.GetValueOrDefault(key) ?? "elements/" + key;
        return Drawing.Exists(picture) ? Ui.Art.Find(picture) : null;
    }
}
