namespace Noxa;

/// <summary>Icons of the catalogue's products, by their inner names.</summary>
public sealed class ProductToIconsMap
{
    private readonly Dictionary<string, Ui.IconPicture> Map;

    internal ProductToIconsMap(JsonNode data) =>
        Map = data.Members.ToDictionary(member => member.Key, member => new Ui.IconPicture(member.Value), StringComparer.OrdinalIgnoreCase);

    public IEnumerable<string> Names => Map.Keys;

    /// <summary>Null for a name without a picture.</summary>
    public Template? GetIcon(string? name) => Find(name)?.Template;

    public Sprite? GetSprite(string? name) => Find(name)?.Sprite;

    private Ui.IconPicture? Find(string? name) => name is null ? null : Map.GetValueOrDefault(name);
}
