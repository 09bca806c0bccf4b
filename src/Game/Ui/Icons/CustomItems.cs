/*
 * Holds the ids, names and pictures of shop things that are no products, in two lookups filled
 * once from data. A picture is found in two steps: the id gives a CustomItem, and its name gives
 * the Sprite. Either step answers null when it finds nothing.
 */
using System.Globalization;

namespace Noxa;

/// <summary>Names a thing that is shown in the shop but is no product. 0 names none.</summary>
public readonly record struct CustomItemId(int Id)
{
    /// <summary>
    /// Anything below 0 becomes 0, so an id made from −5 equals Invalid.
    /// </summary>
    public int Id { get; } = Math.Max(0, Id);

    public static CustomItemId Invalid => default;

    public override string ToString() => Id.ToString(CultureInfo.InvariantCulture);

    public static implicit operator int(CustomItemId id) => id.Id;

    public static explicit operator CustomItemId(int id) => new(id);
}

public sealed record CustomItem(CustomItemId Id, string Name)
{
    /// <summary>
    /// Reads the keys that ToJson writes, Id and Name; the container's data has them in lower case.
    /// </summary>
    public CustomItem(JsonNode json) : this(new CustomItemId(json["Id"].AsInt), json["Name"].AsText)
    {
    }

    public JsonNode ToJson() => JsonNode.NewObject(("Id", Id.Id), ("Name", Name));

    public override string ToString() => $"CustomItem(name:{Name})";
}

/// <summary>All things of the shop that are no products.</summary>
public sealed class CustomItemsContainer
{
    private readonly Dictionary<CustomItemId, CustomItem> Items;

    /// <summary>
    /// Throws when an id comes twice.
    /// </summary>
    internal CustomItemsContainer(JsonNode data) => Items = data
        .Select(item => new CustomItem(new CustomItemId(item["id"].AsInt), item["name"].AsText)).ToDictionary(item => item.Id);

    public CustomItem? Get(CustomItemId customItem) => Items.GetValueOrDefault(customItem);
}

/// <summary>Their pictures, by name.</summary>
public sealed class CustomItemToIconMap
{
    private readonly Dictionary<string, string> Map;

    internal CustomItemToIconMap(JsonNode data) => Map = data.ToDictionary(item => item["name"].AsText, item => item["icon"].AsText);

    /// <summary>
    /// Upper and lower case count in the name.
    /// </summary>
    public Sprite? GetSpriteForCustomItem(string name) => Map.TryGetValue(name, out string? picture) ? Ui.Art.Find(picture) : null;
}
